import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { TexteV2 } from '#/ui/text/TexteV2';
import { PAGE_ETAT } from './pageEtat';

export interface ContenuEtatCoucheProps {
  /** An icon on its tile, the brand mark. */
  visuel?: ReactNode;
  titre: string;
  phrase?: string | undefined;
  /** Between the title and the sentence. */
  ecartPhrase?: number;
  /** What changes while one waits: a message, a download. */
  complement?: ReactNode;
  actions?: ReactNode;
  mention?: string | undefined;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Says what state the app is in, and offers the way out of it. */
export function ContenuEtatCouche({
  visuel,
  titre,
  phrase,
  ecartPhrase = PAGE_ETAT.apresTitre,
  complement,
  actions,
  mention,
  style,
  testID,
}: ContenuEtatCoucheProps) {
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  return (
    <View style={[styles.colonne, style]} testID={testID}>
      {visuel}
      <TexteV2 accessibilityRole="header" align="center" style={styles.titre} typo="titreEtat">
        {titre}
      </TexteV2>
      {phrase ? (
        <TexteV2 align="center" couleur={texteSecondaire} style={{ marginTop: ecartPhrase }}>
          {phrase}
        </TexteV2>
      ) : null}
      {complement}
      {actions ? <View style={styles.actions}>{actions}</View> : null}
      {mention ? (
        <TexteV2 align="center" couleur={texteTertiaire} style={styles.mention} typo="meta">
          {mention}
        </TexteV2>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  colonne: { alignItems: 'center', paddingHorizontal: PAGE_ETAT.cotes },
  titre: { marginTop: PAGE_ETAT.apresObjet },
  actions: { alignSelf: 'stretch', marginTop: PAGE_ETAT.avantActions, gap: PAGE_ETAT.entreActions },
  mention: { marginTop: PAGE_ETAT.avantMention },
});
