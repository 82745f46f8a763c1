import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { iconeDeCategorie } from './pickerCategories';
import type { RangeeChoixProps } from './RangeeChoixEvenement';

const VIGNETTE = 44;

/** One event to choose. */
export const RangeeChoixEvenementV2 = memo(function RangeeChoixEvenementV2({
  evenement,
  vignette,
  sousTitre,
  onChoisir,
  testID,
}: RangeeChoixProps) {
  const { carte, texteTertiaire } = useRefonteV2();
  return (
    <Touchable
      accessibilityHint={sousTitre}
      accessibilityLabel={evenement.title}
      onPress={() => onChoisir(evenement.id)}
      scale="subtle"
      style={styles.rangee}
      testID={testID}
    >
      {vignette ? (
        <OptimizedImage borderRadius={RAYONS_V2.bulle} decodeWidth={VIGNETTE} size={VIGNETTE} uri={vignette} />
      ) : (
        <View style={[styles.vignette, { backgroundColor: carte }]}>
          <Icon color={texteTertiaire} name={iconeDeCategorie(evenement)} size={COMPOSANTS_V2.rangee.icone} />
        </View>
      )}
      <View style={styles.textes}>
        <TexteV2 numberOfLines={2} typo="titreEvenement">
          {evenement.title}
        </TexteV2>
        <TexteV2 couleur={texteTertiaire} numberOfLines={1} typo="meta">
          {sousTitre}
        </TexteV2>
      </View>
      <Icon color={texteTertiaire} name="chevron-forward" size={16} />
    </Touchable>
  );
});

const styles = StyleSheet.create({
  rangee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: HAUTEURS_V2.rangee + ESPACES_V2.m,
    paddingHorizontal: MESURES_V2.marge,
    paddingVertical: ESPACES_V2.m,
  },
  vignette: {
    width: VIGNETTE,
    height: VIGNETTE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.bulle,
    borderCurve: 'continuous',
  },
  textes: { flex: 1, minWidth: 0, gap: ESPACES_V2.micro },
});
