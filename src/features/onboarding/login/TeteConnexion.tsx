import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { contour, SUR_IMAGE_V2 } from '#/design/tokens/colors';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { MarqueEntree } from '#/ui/corridor/MarqueEntree';
import { Icon } from '#/ui/icon/Icon';
import { Touchable } from '#/ui/touch/Touchable';

/** The wall goes on under the round corners of the sheet. */
export const TETE_CONNEXION = { feuille: 240, mur: 286 };

const COTE = 36;

/** The way back, where there is one, and the name of the app, over the wall. */
export function TeteConnexion() {
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  const navigation = useAppNavigation();
  return (
    <View style={{ height: top + TETE_CONNEXION.feuille, paddingTop: top + ESPACES_V2.m }}>
      <View style={styles.rangee}>
        {navigation.canGoBack() ? (
          <Touchable
            accessibilityLabel={t('common.back')}
            hitSlop={(MESURES_V2.cible - COTE) / 2}
            noScale
            onPress={() => navigation.goBack()}
            style={styles.retour}
            testID="login-back"
          >
            <Icon color={SUR_IMAGE_V2.texte} name="chevron-back" size={20} />
          </Touchable>
        ) : null}
        <MarqueEntree />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  rangee: {
    flexDirection: 'row',
    alignItems: 'center',
    // As high with the way back as without it: the name stays where it is.
    minHeight: COTE,
    gap: ESPACES_V2.ml,
    paddingHorizontal: MESURES_V2.retraitTexte,
  },
  retour: {
    width: COTE,
    height: COTE,
    borderRadius: RAYONS_V2.rond,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: SUR_IMAGE_V2.boutonRond,
    ...contour(SUR_IMAGE_V2.boutonRondLisere),
  },
});
