import { createContext, type ReactNode, use, useState } from 'react';
import { Keyboard, type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { EnSombre } from './EnSombre';
import { GEOMETRIE_STATUT } from './geometry';
import { usePaletteStatut } from './usePaletteStatut';

/** `repos`: the greatest height that the card had without the keyboard. */
const SANS_CARTE = { hauteur: 0, repos: 0, largeur: 0 };
const Tailles = createContext(SANS_CARTE);

export const useHauteurCarte = () => use(Tailles);
export const useLargeurCarte = () => use(Tailles).largeur;

interface CarteStatutProps {
  /** A text status paints its own background. */
  pique?: boolean;
  children?: ReactNode;
  /** Over the content, in the theme around the card. */
  surcouche?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export function CarteStatut({ pique = false, children, surcouche, style, testID }: CarteStatutProps) {
  const { carte } = usePaletteStatut();
  const [tailles, setTailles] = useState(SANS_CARTE);

  const mesurer = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const hauteur = Math.round(layout.height);
    const repos = Keyboard.isVisible() ? tailles.repos : Math.max(tailles.repos, hauteur);
    if (hauteur === tailles.hauteur && repos === tailles.repos && layout.width === tailles.largeur) return;
    setTailles({ hauteur, repos, largeur: layout.width });
  };

  return (
    <View onLayout={mesurer} style={[styles.carte, !pique && { backgroundColor: carte }, style]} testID={testID}>
      <EnSombre>
        <Tailles value={tailles}>{children}</Tailles>
      </EnSombre>
      {surcouche}
    </View>
  );
}

const { sousEntete, sousCarte } = GEOMETRIE_STATUT;

const styles = StyleSheet.create({
  carte: { flex: 1, marginTop: sousEntete, marginBottom: sousCarte, overflow: 'hidden' },
});
