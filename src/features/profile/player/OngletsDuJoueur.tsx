import { createContext, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { OngletsV2 } from '#/ui/controls/OngletsV2';
import { estCleOnglet, type PlayerTab } from './playerTabs';

interface Tabs {
  onglets: readonly { cle: PlayerTab; libelle: string }[];
  ouvert: PlayerTab;
  onChange: (tab: PlayerTab) => void;
}

/** The row stands in the list's header, which opening another tab must not draw again. */
export const ContexteOngletsDuJoueur = createContext<Tabs | null>(null);

export function OngletsDuJoueur() {
  const tabs = use(ContexteOngletsDuJoueur);
  if (!tabs) return null;
  const { onglets, ouvert, onChange } = tabs;
  return (
    // A post brings its own space above it.
    <View style={ouvert !== 'publications' && styles.aboveCards} testID="profil-autre-onglets">
      <OngletsV2 actif={ouvert} onChange={(key) => estCleOnglet(key) && onChange(key)} onglets={onglets} suitLActif />
    </View>
  );
}

const styles = StyleSheet.create({ aboveCards: { paddingBottom: ESPACES_V2.lx } });
