import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

/** Closes the collection, and leads to what is not in it yet. */
export function TuileBoutique({ nombre, onPress }: { nombre: number | null; onPress: () => void }) {
  const { t } = useTranslation();
  const { piste, texteSecondaire } = useRefonteV2();
  const texte =
    nombre && nombre > 0 ? t('refonteV2.progression.objetsTAttendent', { count: nombre }) : t('shop.openShop');
  return (
    <Touchable
      accessibilityLabel={texte}
      flat
      onPress={() => onPress()}
      scale="subtle"
      style={[styles.tuile, contour(piste, 1.5)]}
      testID="collection-vers-boutique"
    >
      <ObjetIllustre objet="chest" taille={48} />
      <TexteV2 align="center" couleur={texteSecondaire} typo="corpsSerreFort">
        {texte}
      </TexteV2>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tuile: {
    flexGrow: 1,
    minHeight: 180,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.m,
    paddingHorizontal: ESPACES_V2.xl,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
  },
});
