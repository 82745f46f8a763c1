import { StyleSheet, View } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { LogoGoogle } from '#/features/auth/providers/LogoGoogle';
import { BoutonV2 } from '#/ui/button/BoutonV2';

interface BoutonGoogleProps {
  libelle: string;
  onPress: () => void;
  chargement?: boolean;
  testID?: string;
}

export const BoutonGoogle = ({ libelle, onPress, chargement = false, testID }: BoutonGoogleProps) => (
  <BoutonV2
    chargement={chargement}
    libelle={libelle}
    onPress={onPress}
    pleineLargeur
    prefixe={
      <View style={styles.logo}>
        <LogoGoogle />
      </View>
    }
    taille="feuille"
    testID={testID}
    variante="principal"
  />
);

// The button puts its own gap after it.
const styles = StyleSheet.create({ logo: { marginRight: ESPACES_V2.ml - ESPACES_V2.m } });
