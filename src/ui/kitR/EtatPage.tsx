/*
 * Draws a centred message: an icon in a disc and a title, then a text and a button when they are
 * given. It keeps no state. The caller supplies the words and the press handler, and the theme
 * supplies the colours.
 */
import { StyleSheet, View } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteR } from '#/ui/text/TexteR';
import { Bouton } from './Bouton';

interface EtatPageProps {
  icone: string;
  titre: string;
  /**
   * An empty string counts as no text, so it leaves no blank line or margin.
   */
  texte?: string | undefined;
  /**
   * The label and its handler come together, so the button cannot appear without something to
   * call.
   */
  action?: { libelle: string; onPress: () => void } | undefined;
  /**
   * Only picks the look of the button, so it changes nothing without an action.
   */
  actionPrincipale?: boolean | undefined;
  testID?: string | undefined;
}

/** Says why a page has nothing to show, and what to do about it. */
export function EtatPage({ icone, titre, texte, action, actionPrincipale = false, testID }: EtatPageProps) {
  const set = useRefonte();
  return (
    <View style={styles.etat} testID={testID}>
      <View style={[styles.disque, { backgroundColor: set.piste }]}>
        <Icon color={set.texte} name={icone} size={24} />
      </View>
      <TexteR accessibilityRole="header" align="center" style={styles.titre} typo="titreSection">
        {titre}
      </TexteR>
      {texte ? (
        <TexteR align="center" couleur={set.texteSecondaire} style={styles.texte}>
          {texte}
        </TexteR>
      ) : null}
      {action ? (
        <Bouton
          libelle={action.libelle}
          onPress={action.onPress}
          style={styles.action}
          variante={actionPrincipale ? 'principal' : 'secondaire'}
        />
      ) : null}
    </View>
  );
}

/**
 * The radius is half of this, 28, which turns the 56 by 56 square into a circle.
 */
const DISQUE = 56;

const styles = StyleSheet.create({
  etat: { alignItems: 'center', paddingHorizontal: 40, paddingVertical: ESPACES.xxl },
  disque: {
    width: DISQUE,
    height: DISQUE,
    borderRadius: DISQUE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  titre: { marginTop: ESPACES.xl },
  texte: { marginTop: ESPACES.s },
  action: { marginTop: 18 },
});
