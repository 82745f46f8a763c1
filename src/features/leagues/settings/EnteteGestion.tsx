import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { BoutonEntete } from '#/ui/pages/BoutonEntete';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

interface EnteteGestionProps {
  titre: string;
  onRetour: () => void;
  droite?: ReactNode;
}

export function EnteteGestion({ titre, onRetour, droite }: EnteteGestionProps) {
  const { t } = useTranslation();
  const lines = useTexteTresGrand() ? 2 : 1;
  return (
    <View style={styles.row}>
      <BoutonEntete icone="chevron-back" libelle={t('common.back')} onPress={onRetour} testID="gestion-ligue-retour" />
      <TexteV2 accessibilityRole="header" numberOfLines={lines} style={styles.title} typo="titreSection">
        {titre}
      </TexteV2>
      {droite ? <View>{droite}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    minHeight: MESURES_V2.entete,
    paddingLeft: 2,
    paddingRight: MESURES_V2.marge,
  },
  title: { flex: 1, minWidth: 0, paddingVertical: ESPACES_V2.xs },
});
