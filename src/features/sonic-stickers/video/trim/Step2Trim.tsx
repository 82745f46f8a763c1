/*
 * Second step of the video path: choosing the extract, the crop and the sound while watching a
 * preview. The extract belongs to the parent; this step keeps only the zoom, the drag and the part
 * of the video the strip shows. Drags and button steps share one route, which reports the new
 * extract and then moves the player to the edge concerned. During a drag the strip's view is
 * frozen and the preview is held, and both are let go when the finger lifts.
 */
import { memo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { secondes } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TitreEtape } from '#/features/sonic-stickers/creation/kit/TitreEtape';
import { type Cadre, estLeCadreDuServeur } from '#/features/sonic-stickers/video/cadre';
import type { VideoChoisie } from '#/features/sonic-stickers/video/chosenVideo';
import { type Extrait, etatDeLExtrait, sameBounds } from '#/features/sonic-stickers/video/extrait';
import { BandeDeDecoupe } from '#/features/sonic-stickers/video/filmstrip/BandeDeDecoupe';
import { POIGNEE } from '#/features/sonic-stickers/video/filmstrip/geometry';
import type { Poignee } from '#/features/sonic-stickers/video/filmstrip/stripValues';
import type { VideoFacts } from '#/features/sonic-stickers/video/player/LecteurVideo';
import { SceneVideo } from '#/features/sonic-stickers/video/scene/SceneVideo';
import { ConversionSection } from '#/features/sonic-stickers/video/steps/ConversionSection';
import { useImageFixe } from '#/features/sonic-stickers/video/thumbnails';
import { vueEntiere, vueSuivante, zoomUtile } from '#/features/sonic-stickers/video/vueDeBande';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EdgeTiles, stepped } from './EdgeTiles';
import { SoundOptions } from './SoundOptions';
import type { ReglagesSonores } from './soundSettings';
import { Transport } from './Transport';
import { usePreview } from './usePreview';

interface Step2TrimProps {
  video: VideoChoisie;
  extrait: Extrait;
  cadre: Cadre | null;
  /** Absent when the server converts: it neither fades nor changes the volume. */
  son: ReglagesSonores | undefined;
  onExtrait: (extrait: Extrait) => void;
  /** Null for the square that is taken anyway. */
  onCadre: (cadre: Cadre | null) => void;
  onSon: (son: ReglagesSonores) => void;
  /**
   * Not given to the player directly: it goes through usePreview, whose own handler is the one the
   * scene calls.
   */
  onPret: (facts: VideoFacts) => void;
  onAutreVideo: () => void;
}

/** What the filmstrip shows. It stands still under a finger, whose place on it would mean another time. */
function useStripView(extrait: Extrait, dureeMs: number, zoom: boolean, isDragged: boolean) {
  // The whole video is only the starting view. Later changes of length, extract or zoom arrive
  // through `vueSuivante`.
  const [vue, setVue] = useState(() => vueEntiere(dureeMs));
  // While dragging, the next view is the current one, so the comparison below finds nothing to
  // change.
  const next = isDragged ? vue : vueSuivante(vue, extrait, dureeMs, zoom);
  // Setting state during render makes React render again at once, before the children see the
  // outdated view. The test ends that loop, so `vueSuivante` must return the same bounds when it
  // is given its own result with the same inputs.
  if (!sameBounds(next, vue)) setVue(next);
  return vue;
}

export const Step2Trim = memo(function Step2Trim(props: Step2TrimProps) {
  const { video, extrait, cadre, son, onExtrait, onCadre, onSon, onPret, onAutreVideo } = props;
  // A width or height of 0 turns off cropping in the scene.
  const { uri, dureeMs, largeur, hauteur } = video;
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const { lecteurRef, phase, enLecture, position, tempsSV, aller, hold, release, onBasculer, ...player } = usePreview(
    extrait,
    onPret,
  );
  // The user's wish. The switch is withheld when `zoomUtile` says that the video's length makes it
  // pointless.
  const [zoom, setZoom] = useState(false);
  const [isDragged, setDragged] = useState(false);
  const vue = useStripView(extrait, dureeMs, zoom, isDragged);
  // The still is asked for while the player cannot show the picture itself. It follows the start
  // of the extract, and no new one is taken once the player is ready.
  const imageFixe = useImageFixe(uri, extrait.debutMs, phase !== 'ready');

  // Called all through a drag as well as for single steps. The extract is reported first, then the
  // player goes to the edge that moved, so the user sees the frame being chosen. A handle other
  // than 'fin' leads to the start.
  const move = (moved: Extrait, poignee: Poignee) => {
    onExtrait(moved);
    aller(poignee === 'fin' ? moved.finMs : moved.debutMs);
  };
  // Serves both the strip's handles and the tiles' buttons, so a step gives the same result from
  // either.
  const step = (edge: 'debut' | 'fin', sens: number) => move(stepped(extrait, edge, sens, dureeMs), edge);

  // No verdict is given while loading. After that, a video too short for an extract replaces the
  // whole editor with a way to choose another; a length of 0 is described as unreadable rather
  // than too short. This return must stay below the hooks, which React needs to run in the same
  // order each time.
  if (phase !== 'loading' && etatDeLExtrait(extrait, dureeMs) === 'video_trop_courte') {
    return (
      <ConversionSection
        icon="close-circle"
        outcome="failure"
        phrase={t(dureeMs > 0 ? 'sonic.video.refusedTooShort' : 'sonic.video.editor.unreadable')}
        testID="editeur-illisible"
        title={t('sonic.video.editor.unusable')}
      >
        <BoutonV2
          libelle={t('sonic.video.chooseOtherVideo')}
          onPress={onAutreVideo}
          pleineLargeur
          style={styles.remedy}
          taille="grand"
        />
      </ConversionSection>
    );
  }

  return (
    <>
      <TitreEtape phrase={t('sonic.video.editor.phrase')} serre titre={t('sonic.video.editor.title')} />
      <SceneVideo
        cadre={cadre}
        enLecture={enLecture}
        hauteur={hauteur}
        imageFixe={imageFixe}
        indisponible={phase === 'unavailable'}
        largeur={largeur}
        lecteurRef={lecteurRef}
        onBasculer={onBasculer}
        onCadre={(framed) => onCadre(estLeCadreDuServeur(framed, largeur, hauteur) ? null : framed)}
        onIndisponible={player.onIndisponible}
        onPret={player.onPret}
        onTemps={player.onTemps}
        pret={phase === 'ready'}
        recadrable={largeur > 0 && hauteur > 0}
        uri={uri}
      />
      <TexteV2 couleur={texteTertiaire} style={styles.note} typo="meta">
        {t(phase === 'unavailable' ? 'sonic.video.editor.noPreview' : 'sonic.video.editor.cropHelp')}
      </TexteV2>
      <Transport
        canPlay={phase === 'ready'}
        enLecture={enLecture}
        lengthMs={extrait.finMs - extrait.debutMs}
        onBasculer={onBasculer}
        onZoom={() => setZoom(!zoom)}
        position={position}
        zoom={zoomUtile(dureeMs) ? zoom : undefined}
      />
      <View style={styles.strip}>
        <BandeDeDecoupe
          dureeMs={dureeMs}
          extrait={extrait}
          onAller={aller}
          onGlisse={move}
          onGlisseDebut={() => {
            // Freezes the strip's view from the start of the drag: if it shifted, the same finger
            // position would stand for another time.
            setDragged(true);
            hold();
          }}
          onGlisseFin={(kept) => {
            // The extract and the end of the drag are set together, so React draws once and the
            // view moves straight to suit the final extract.
            onExtrait(kept);
            setDragged(false);
            // The kept extract is passed along because the `extrait` of this render is still the
            // one from before the call above.
            release(kept);
          }}
          onPas={step}
          tempsSV={tempsSV}
          uri={uri}
          vue={vue}
        />
      </View>
      <View aria-hidden style={styles.ends}>
        <TexteV2 couleur={texteTertiaire} typo="petit">
          {secondes(vue.debutMs / 1000)}
        </TexteV2>
        <TexteV2 couleur={texteTertiaire} typo="petit">
          {secondes(vue.finMs / 1000)}
        </TexteV2>
      </View>
      <EdgeTiles dureeMs={dureeMs} extrait={extrait} onPas={step} />
      {son ? <SoundOptions onSon={onSon} son={son} /> : null}
    </>
  );
});

const styles = StyleSheet.create({
  remedy: { marginTop: ESPACES_V2.xl },
  note: { marginTop: ESPACES_V2.m },
  // Lines the handles up with the page's margin, and gives the track the width.
  strip: { marginTop: ESPACES_V2.xs, marginHorizontal: -POIGNEE },
  ends: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: POIGNEE },
});
