import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { enPhrases } from '#/core/format/spoken';
import { cloudinaryPresets } from '#/design/images/cdn';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES, RAYONS } from '#/design/tokens/layout';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteR } from '#/ui/text/TexteR';
import { Touchable } from '#/ui/touch/Touchable';

interface Props {
  titre: string;
  imageUrl?: string | null;
  /** Shown together or not at all. */
  etiquette?: string;
  valeur?: string;
  onPress?: () => void;
}

const VIGNETTE = 52;

/** Recalls an event by its picture and its title. */
export function RappelPronostic({ titre, imageUrl, etiquette, valeur, onPress }: Props) {
  const { t } = useTranslation();
  const p = useRefonte();
  const precision = etiquette && valeur ? t('refonte.pari.optionA11y', { libelle: etiquette, valeur }) : null;
  return (
    <Touchable
      accessibilityLabel={enPhrases(titre, precision)}
      accessibilityRole={onPress ? 'button' : 'none'}
      disabled={!onPress}
      noScale
      onPress={onPress}
      style={[styles.carte, { backgroundColor: p.carte }]}
      testID="rappel-pronostic"
    >
      {imageUrl ? (
        <OptimizedImage
          borderRadius={RAYONS.pastille}
          decodeWidth={VIGNETTE}
          size={VIGNETTE}
          style={{ backgroundColor: p.piste }}
          uri={cloudinaryPresets.eventThumbnail(imageUrl) || imageUrl}
        />
      ) : null}
      <View style={styles.textes}>
        <TexteR numberOfLines={2} typo="titreRail">
          {titre}
        </TexteR>
        {precision ? (
          <View style={styles.precision}>
            <TexteR couleur={p.texteTertiaire} typo="petit">
              {etiquette}
            </TexteR>
            <View style={[styles.pastille, { backgroundColor: p.texte }]}>
              <TexteR couleur={p.feuille} numberOfLines={1} typo="petitGras">
                {valeur}
              </TexteR>
            </View>
          </View>
        ) : null}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  carte: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES.l,
    padding: ESPACES.l,
    borderRadius: RAYONS.controle,
  },
  textes: { flex: 1, gap: ESPACES.m },
  precision: { flexDirection: 'row', alignItems: 'center', gap: ESPACES.s },
  pastille: { flexShrink: 1, paddingVertical: 1, paddingHorizontal: ESPACES.s, borderRadius: RAYONS.vignette },
});
