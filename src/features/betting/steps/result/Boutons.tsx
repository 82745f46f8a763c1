import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BoutonV2, type BoutonV2Props } from '#/ui/button/BoutonV2';

/** What one can do next, one under the other. */
export const Boutons = ({ children }: { children: ReactNode }) => <View style={styles.colonne}>{children}</View>;

type Bouton = Pick<BoutonV2Props, 'libelle' | 'variante' | 'icone' | 'testID'> & { onPress: () => void };

export const BoutonDeResultat = ({ variante = 'principal', ...bouton }: Bouton) => (
  <BoutonV2 pleineLargeur taille="feuille" variante={variante} {...bouton} />
);

export function BoutonTerminer({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return <BoutonDeResultat libelle={t('refonte.pari.resultat.termine')} onPress={onPress} testID="pari-terminer" />;
}

export function BoutonFermer({ onPress, neutre = false }: { onPress: () => void; neutre?: boolean }) {
  const { t } = useTranslation();
  return (
    <BoutonDeResultat
      libelle={t('refonte.commun.fermer')}
      onPress={onPress}
      testID="pari-fermer"
      variante={neutre ? 'neutre' : 'principal'}
    />
  );
}

export function BoutonPartager({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <BoutonDeResultat
      icone="share-outline"
      libelle={t('refonte.pari.resultat.partager')}
      onPress={onPress}
      testID="pari-partager"
      variante="neutre"
    />
  );
}

const styles = StyleSheet.create({ colonne: { gap: ESPACES_V2.m } });
