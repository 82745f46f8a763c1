/*
 * Draws the composition being edited in the canvas of its form, with live fields. It keeps no
 * content of its own: each field shows a value from the composition and reports edits through
 * `changer`, so text and caption survive a change of form. Text has its own field and limit, while
 * the other canvases share one caption field.
 */
import { type Ref, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { TextInputInstance } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useEvent } from '#/features/events/queries/useEvent';
import type { PoigneeDEnregistrement } from '#/features/feed/publish/voice/useEnregistrementPost';
import type { ToileProps } from '#/features/status/canvases/canvas';
import { ToileAudio } from '#/features/status/canvases/ToileAudio';
import { ToileKlash } from '#/features/status/canvases/ToileKlash';
import { ToilePhoto } from '#/features/status/canvases/ToilePhoto';
import { ToileSondage } from '#/features/status/canvases/ToileSondage';
import { ToileSonic } from '#/features/status/canvases/ToileSonic';
import { useEnteteDeSondage } from '#/features/status/content/poll';
import type { Composition } from '#/features/status/draft/draftRecord';
import { ToilePique } from '#/features/status/text/ToilePique';
import type { Klash } from '#/features/wall/klash';
import { TexteV2 } from '#/ui/text/TexteV2';
import { compteurDe, LONGUEUR_MAX_LEGENDE, LONGUEUR_MAX_PIQUE } from './composition';
import { BoutonChoisir, CompteurLegende } from './controls';
import { type FormeAMedia, MEDIAS } from './media';

interface Props {
  composition: Composition;
  klash?: Klash;
  changer: (changement: Partial<Composition>) => void;
  onChoisir: (forme: FormeAMedia) => void;
  onEnregistrement: (enCours: boolean) => void;
  /**
   * Given only to the audio canvas, so there is no handle in the other forms.
   */
  prise: Ref<PoigneeDEnregistrement>;
  desactive: boolean;
}

/**
 * Stands in for a medium that isn't chosen yet; the canvas gets it as `vide`. The narrowed form
 * type guarantees an entry in MEDIAS, and so an icon.
 */
function Invitation({ forme, onChoisir }: { forme: FormeAMedia } & Pick<Props, 'onChoisir'>) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  return (
    <>
      <BoutonChoisir
        icone={MEDIAS[forme].icone}
        libelle={t(`status.create.choose.${forme}`)}
        onPress={() => onChoisir(forme)}
      />
      <TexteV2 align="center" couleur={texteSecondaire} typo="meta">
        {t(`status.create.chooseHint.${forme}`)}
      </TexteV2>
    </>
  );
}

/**
 * Writes `texte` rather than `legende`, with room for 280 signs instead of 140. Focus is tracked
 * here because the canvas takes it as a prop beside the field.
 */
function Pique({ composition: { texte, fond, style }, changer, desactive }: Props) {
  const { t } = useTranslation();
  const inputRef = useRef<TextInputInstance>(null);
  const [focus, setFocus] = useState(false);
  return (
    <ToilePique
      champ={{
        inputRef,
        valeur: texte,
        onChangeText: (valeur) => changer({ texte: valeur }),
        maxLength: LONGUEUR_MAX_PIQUE,
        editable: !desactive,
        onFocus: () => setFocus(true),
        onBlur: () => setFocus(false),
        accessibilityLabel: t('status.create.textLabel'),
        testID: 'statut-texte',
      }}
      compteur={compteurDe(texte, LONGUEUR_MAX_PIQUE)}
      focus={focus}
      fond={fond}
      invitation={t('status.create.textPlaceholder')}
      mode="ecriture"
      police={style}
    />
  );
}

/** The draft knows the title and the outcomes; the rest comes with the event. */
function Sondage({ evenement, ...toile }: ToileProps & { evenement: NonNullable<Composition['evenement']> }) {
  const entete = useEnteteDeSondage(useEvent(evenement.id).data);
  // A poll that isn't published yet has no votes, so its outcomes start at 0.
  const issues = evenement.options.map((option) => ({ ...option, votes: 0 }));
  // The title follows the spread, so the one in the draft stands even once the event has loaded.
  return <ToileSondage {...toile} evenement={{ ...entete, titre: evenement.title }} issues={issues} />;
}

/** The status as it will look, in the canvas of its form. */
export function ToileDuComposeur(props: Props) {
  const { composition, klash, changer, onChoisir, onEnregistrement, prise, desactive } = props;
  const { forme, legende, imageUri, audio, sonic, evenement } = composition;
  const { t } = useTranslation();
  // Null until 40 signs or fewer remain: 99 signs give null, 100 give `100/140`.
  const signes = compteurDe(legende, LONGUEUR_MAX_LEGENDE);
  // Shared by the canvases that take a caption. `Pique` gets the raw props instead, since its text
  // isn't one.
  const toile: ToileProps = {
    mode: 'ecriture',
    compteur: signes && <CompteurLegende texte={signes} />,
    champ: {
      valeur: legende,
      onChangeText: (valeur) => changer({ legende: valeur }),
      maxLength: LONGUEUR_MAX_LEGENDE,
      editable: !desactive,
      placeholder: t('status.create.captionPlaceholder'),
      accessibilityLabel: t('status.create.captionLabel'),
      testID: 'statut-legende',
    },
  };

  // Must come first: a klash keeps the form TEXT from the empty composition and would otherwise
  // fall into the text canvas.
  if (klash) return <ToileKlash {...toile} klash={klash} />;
  if (forme === 'TEXT') return <Pique {...props} />;
  if (forme === 'AUDIO') {
    return (
      <ToileAudio
        {...toile}
        ecriture={{
          audio,
          desactive,
          onEnregistrement,
          ref: prise,
          onAudioReady: (recue) => changer({ audio: recue }),
          onAudioCleared: () => changer({ audio: null }),
        }}
      />
    );
  }
  // From here on the form is one of the three whose medium is chosen, which is what lets it pass
  // as `FormeAMedia`.
  const vide = <Invitation forme={forme} onChoisir={onChoisir} />;
  if (forme === 'IMAGE') return <ToilePhoto {...toile} uri={imageUri} vide={vide} />;
  if (forme === 'SONIC_STICKER') return <ToileSonic {...toile} son={sonic} vide={vide} />;
  // Loading the event needs an id, so `Sondage` is mounted only once an event is chosen; until
  // then the plain canvas shows the invitation.
  return evenement ? (
    <Sondage {...toile} evenement={evenement} />
  ) : (
    <ToileSondage {...toile} evenement={null} issues={[]} vide={vide} />
  );
}
