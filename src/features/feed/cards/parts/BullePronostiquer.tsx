import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { COMPOSANTS_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { SUR_IMAGE_V2 } from '#/design/tokens/surfaceColors';
import { contour } from '#/design/tokens/surfaceStyles';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Appui } from './Appui';

const ZONE = Math.max(0, (MESURES_V2.cible - HAUTEURS_V2.boutonPetit) / 2);

interface Props {
  titre: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export function BullePronostiquer({ titre, onPress, style }: Props) {
  const { t } = useTranslation();
  const libelle = t('refonte.fil.pronostiquer');
  return (
    <Appui
      hitSlop={ZONE}
      libelle={`${libelle}, ${titre}`}
      onPress={onPress}
      style={[styles.bulle, style]}
      testID="evenement-pronostiquer"
    >
      <TexteV2 couleur={SUR_IMAGE_V2.texte} typo="boutonPetit">
        {libelle}
      </TexteV2>
    </Appui>
  );
}

const styles = StyleSheet.create({
  bulle: {
    alignSelf: 'flex-end',
    justifyContent: 'center',
    minHeight: HAUTEURS_V2.boutonPetit,
    paddingHorizontal: COMPOSANTS_V2.bouton.rembourragePetit,
    borderRadius: RAYONS_V2.rond,
    backgroundColor: SUR_IMAGE_V2.boutonRondDense,
    ...contour(SUR_IMAGE_V2.boutonRondLisere),
  },
});
