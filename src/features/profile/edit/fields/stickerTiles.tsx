import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import type { AutocollantPossede } from '#/features/profile/edit/ownedStickers';
import { ApercuAutocollant } from '#/features/shop/art/ApercuAutocollant';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

const useTileWidth = () => ({ width: useTexteTresGrand() ? 156 : 104 });

interface Props {
  autocollant: AutocollantPossede;
  equipe: boolean;
  enVol: boolean;
  onPress: () => void;
}

export function TuileAutocollant({ autocollant: { shopItemId, nom, autocollant }, equipe, enVol, onPress }: Props) {
  const { t } = useTranslation();
  const { carte, texte, texteTertiaire } = useRefonteV2();
  const width = useTileWidth();
  const state = t(equipe ? 'refonte.profilModifier.equipe' : 'refonte.profilModifier.possede');
  return (
    <Touchable
      accessibilityHint={t(equipe ? 'refonte.profilModifier.indiceRetirer' : 'refonte.profilModifier.indiceEquiper')}
      accessibilityLabel={`${nom}, ${state}`}
      accessibilityState={{ selected: equipe, disabled: enVol }}
      disabled={enVol}
      flat
      onPress={() => onPress()}
      style={[
        styles.tile,
        width,
        contour(equipe ? texte : carte, COMPOSANTS_V2.champ.contourActif),
        { backgroundColor: carte },
      ]}
      testID={`autocollant-${shopItemId}`}
    >
      <ApercuAutocollant autocollant={autocollant} taille={48} />
      <TexteV2 align="center" numberOfLines={2} typo="corpsSerreGras">
        {nom}
      </TexteV2>
      <TexteV2 couleur={equipe ? texte : texteTertiaire} typo={equipe ? 'petitGras' : 'petit'}>
        {state}
      </TexteV2>
    </Touchable>
  );
}

export function ShopTile({ onPress }: { onPress: () => void }) {
  const label = useTranslation().t('refonte.profilModifier.boutique');
  const { liserePourtour, texteSecondaire } = useRefonteV2();
  const width = useTileWidth();
  return (
    <Touchable
      accessibilityLabel={label}
      accessibilityRole="link"
      flat
      onPress={() => onPress()}
      style={[styles.tile, width, contour(liserePourtour)]}
      testID="autocollant-boutique"
    >
      <Icon color={texteSecondaire} name="storefront-outline" size={24} />
      <TexteV2 align="center" couleur={texteSecondaire} typo="corpsSerreFort">
        {label}
      </TexteV2>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.xs,
    minHeight: 120,
    paddingVertical: ESPACES_V2.ml,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.carteListe,
    borderCurve: 'continuous',
  },
});
