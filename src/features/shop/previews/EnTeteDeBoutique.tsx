import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { BoutonEntete } from '#/ui/pages/BoutonEntete';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EchelleOrdinaire } from '#/ui/text/textScale';

interface EnTeteDeBoutiqueProps {
  titre: string;
  onRetour: () => void;
  testIDRetour: string;
  /** At the end of the row. */
  children: ReactNode;
}

/** The header of the shop and of the collection. */
export function EnTeteDeBoutique({ titre, onRetour, testIDRetour, children }: EnTeteDeBoutiqueProps) {
  const { t } = useTranslation();
  return (
    <EchelleOrdinaire>
      <View style={styles.rangee}>
        <BoutonEntete icone="chevron-back" libelle={t('common.back')} onPress={onRetour} testID={testIDRetour} />
        <TexteV2 accessibilityRole="header" numberOfLines={1} style={styles.titre} typo="titreSection">
          {titre}
        </TexteV2>
        <View>{children}</View>
      </View>
    </EchelleOrdinaire>
  );
}

const styles = StyleSheet.create({
  rangee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    minHeight: MESURES_V2.entete,
    paddingLeft: 2,
    paddingRight: MESURES_V2.marge,
  },
  titre: { flex: 1, minWidth: 0 },
});
