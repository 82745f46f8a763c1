import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BoutonEntete } from '#/ui/pages/BoutonEntete';
import { BoutonRetourRond } from './BoutonRetourRond';

interface RetourDeFeuilleProps {
  rond: boolean;
  onPress: () => void;
}

/** The step back of a sheet, drawn past the edge of its row, so that the arrow in it stands on the edge. */
export function RetourDeFeuille({ rond, onPress }: RetourDeFeuilleProps) {
  const { t } = useTranslation();
  if (rond) return <BoutonRetourRond onPress={onPress} />;
  return (
    <BoutonEntete icone="chevron-back" libelle={t('refonte.commun.retour')} onPress={onPress} style={styles.carre} />
  );
}

const styles = StyleSheet.create({ carre: { marginLeft: -ESPACES_V2.ml } });
