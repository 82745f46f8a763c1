/*
 * The row under the video: play or pause, the current position, the length of the extract and the
 * zoom switch. Playing and zooming are held by the parent, which is told of presses. The position
 * comes from a store instead, read here so that its frequent changes stay within this row.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { type Store, useStore } from '#/core/createStore';
import { secondes } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { complementDeCible } from '#/ui/controls/cible';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { Bascule } from './Bascule';

interface TransportProps {
  /**
   * When false the button is disabled and greyed, but the zoom switch still works.
   */
  canPlay: boolean;
  enLecture: boolean;
  /** In milliseconds. Only this row is drawn again as the video plays. */
  position: Store<number>;
  /**
   * The extract's length, not the video's: from 2000 to 9500 it is 7500, formatted from 7.5
   * seconds.
   */
  lengthMs: number;
  /** Absent for a video that is too short to need it. */
  zoom: boolean | undefined;
  onBasculer: () => void;
  onZoom: () => void;
}

export function Transport({ canPlay, enLecture, position, lengthMs, zoom, onBasculer, onZoom }: TransportProps) {
  const { t } = useTranslation();
  const { secondaire, texte, texteTertiaire, desactive } = useRefonteV2();
  // Subscribes this component alone. Reading the store in the parent would draw the scene and the
  // strip again at each change of position.
  const ms = useStore(position);
  return (
    <View style={styles.row}>
      <Touchable
        accessibilityLabel={t(enLecture ? 'sonic.video.editor.pause' : 'sonic.video.editor.play')}
        accessibilityState={{ disabled: !canPlay }}
        disabled={!canPlay}
        hitSlop={complementDeCible(HAUTEURS_V2.boutonPetit)}
        onPress={() => onBasculer()}
        style={[styles.play, { backgroundColor: secondaire }]}
        testID="editeur-lecture"
      >
        <Icon color={canPlay ? texte : desactive} name={enLecture ? 'pause' : 'play'} size={16} weight="fill" />
      </Touchable>
      <TexteV2 couleur={texteTertiaire} style={[styles.figures, styles.position]} testID="editeur-position" typo="meta">
        {secondes(ms / 1000)}
      </TexteV2>
      <TexteV2 style={styles.figures} testID="editeur-longueur" typo="corpsSerreFort">
        {t('sonic.video.editor.length', { duree: secondes(lengthMs / 1000) })}
      </TexteV2>
      {zoom === undefined ? null : (
        <Bascule
          actif={zoom}
          icone="search"
          libelle={t('sonic.video.editor.zoom')}
          libelleA11y={t('sonic.video.editor.zoomA11y')}
          onPress={onZoom}
        />
      )}
    </View>
  );
}

/**
 * Digits of equal width keep the running time from jittering. The position takes up the spare
 * width, which pushes the length and the zoom to the far end, and the row wraps when the text
 * grows too large for one line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: ESPACES_V2.ml, marginTop: ESPACES_V2.ml },
  play: {
    width: HAUTEURS_V2.boutonPetit,
    height: HAUTEURS_V2.boutonPetit,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.rond,
  },
  figures: { fontVariant: ['tabular-nums'] },
  position: { flexGrow: 1 },
});
