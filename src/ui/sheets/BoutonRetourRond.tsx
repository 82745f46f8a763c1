import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { Touchable } from '#/ui/touch/Touchable';

const COTE = 36;

export function BoutonRetourRond({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  return (
    <Touchable
      accessibilityLabel={t('refonte.commun.retour')}
      hitSlop={(MESURES_V2.cible - COTE) / 2}
      onPress={onPress}
      style={[styles.rond, { backgroundColor: p.surFeuille }]}
      testID="feuille-retour-rond"
    >
      <Icon color={p.texte} name="chevron-back" size={18} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  rond: {
    width: COTE,
    height: COTE,
    borderRadius: RAYONS_V2.rond,
    marginLeft: -ESPACES_V2.xs,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
