/*
 * Lets the user set the fades and the volume of the extract. The settings belong to the parent:
 * each press sends a full copy with one field changed, and the chips follow once the new value
 * comes back.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { pourcent } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Bascule } from './Bascule';
import { type ReglagesSonores, VOLUMES } from './soundSettings';

interface SoundOptionsProps {
  son: ReglagesSonores;
  /**
   * Receives the whole settings, not just the change, so the handler can store them as they are.
   * The copy starts from the `son` of the current render.
   */
  onSon: (son: ReglagesSonores) => void;
}

/**
 * The fades switch independently, while the volumes behave as one choice. The lit chip is the one
 * strictly equal to `son.volume`: a value outside VOLUMES lights none, and pressing the lit chip
 * sends the same volume again rather than turning it off.
 */
export function SoundOptions({ son, onSon }: SoundOptionsProps) {
  const { t } = useTranslation();
  const { carte } = useRefonteV2();
  return (
    <View style={[styles.card, { backgroundColor: carte }]} testID="editeur-son">
      <TexteV2 accessibilityRole="header" typo="titreCarte">
        {t('sonic.video.editor.sound')}
      </TexteV2>
      <View style={styles.chips}>
        <Bascule
          actif={son.fonduEntree}
          icone="trending-up"
          libelle={t('sonic.video.editor.fadeIn')}
          onPress={() => onSon({ ...son, fonduEntree: !son.fonduEntree })}
        />
        <Bascule
          actif={son.fonduSortie}
          icone="trending-down"
          libelle={t('sonic.video.editor.fadeOut')}
          onPress={() => onSon({ ...son, fonduSortie: !son.fonduSortie })}
        />
      </View>
      <View style={styles.chips}>
        {VOLUMES.map((volume) => (
          <Bascule
            actif={son.volume === volume}
            key={volume}
            libelle={pourcent(volume, 0)}
            libelleA11y={t('sonic.video.editor.volume', { volume: pourcent(volume, 0) })}
            onPress={() => onSon({ ...son, volume })}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * Chips that do not fit the width continue on another line.
 */
const styles = StyleSheet.create({
  card: {
    gap: ESPACES_V2.ml,
    marginTop: ESPACES_V2.m,
    padding: ESPACES_V2.l,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: ESPACES_V2.s, rowGap: ESPACES_V2.ml },
});
