import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { BoutonEntete } from '#/ui/pages/BoutonEntete';
import { Touchable } from '#/ui/touch/Touchable';

const ROND = 36;

interface RetourDeFeuilleProps {
  rond: boolean;
  onPress: () => void;
}

/** The step back of a sheet, drawn past the edge of its row, so that the arrow in it stands on the edge. */
export function RetourDeFeuille({ rond, onPress }: RetourDeFeuilleProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const libelle = t('refonte.commun.retour');
  if (!rond) return <BoutonEntete icone="chevron-back" libelle={libelle} onPress={onPress} style={styles.carre} />;
  return (
    <Touchable
      accessibilityLabel={libelle}
      hitSlop={(MESURES_V2.cible - ROND) / 2}
      onPress={onPress}
      style={[styles.rond, { backgroundColor: p.surFeuille }]}
      testID="feuille-retour-rond"
    >
      <Icon color={p.texte} name="chevron-back" size={18} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  carre: { marginLeft: -ESPACES_V2.ml },
  rond: {
    width: ROND,
    height: ROND,
    borderRadius: RAYONS_V2.rond,
    marginLeft: -ESPACES_V2.xs,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
