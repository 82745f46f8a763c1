import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RefonteV2Colors } from '#/design/tokens/colors';
import { COMPOSANTS_V2, ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { VoileTactile } from '#/ui/sheets/VoileTactile';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import type { TonDeBouton } from './tonsDesBoutons';

interface Peint {
  p: RefonteV2Colors;
}

interface BoutonDialogueProps extends Peint {
  libelle: string;
  ton: TonDeBouton;
  /** One of two in a row. */
  enLigne?: boolean;
  onPress: () => void;
}

export function BoutonDialogue({ libelle, ton, enLigne = false, onPress, p }: BoutonDialogueProps) {
  const couleurs = ton === 'encre' ? { fond: p.encre, texte: p.surEncre } : { fond: p.secondaire, texte: p.texte };
  return (
    <Touchable
      accessibilityLabel={libelle}
      activeOpacity={0.85}
      containerStyle={enLigne && styles.enLigne}
      onPress={onPress}
      style={[styles.bouton, { backgroundColor: couleurs.fond }]}
    >
      <TexteV2 adjustsFontSizeToFit couleur={couleurs.texte} minimumFontScale={0.85} numberOfLines={1} typo="bouton">
        {libelle}
      </TexteV2>
    </Touchable>
  );
}

interface CarteDialogueProps extends Peint {
  titre: string;
  message?: string | undefined;
  /** The buttons. */
  children?: ReactNode;
}

export function CarteDialogue({ titre, message, children, p }: CarteDialogueProps) {
  return (
    <View
      accessibilityLiveRegion="polite"
      accessibilityViewIsModal
      style={[stylesDialogue.carte, { backgroundColor: p.feuille }]}
    >
      <TexteV2 accessibilityRole="header" typo="titreDialogue">
        {titre}
      </TexteV2>
      {message ? (
        <TexteV2 couleur={p.texteSecondaire} style={styles.message}>
          {message}
        </TexteV2>
      ) : null}
      {children}
    </View>
  );
}

interface VoileDialogueProps extends Peint {
  onVoile: () => void;
  /** The card. */
  children?: ReactNode;
}

export function VoileDialogue({ onVoile, children, p }: VoileDialogueProps) {
  return (
    <View style={[stylesDialogue.voile, { backgroundColor: p.voile }]}>
      <VoileTactile onPress={onVoile} />
      {children}
    </View>
  );
}

const { haut, cotes, bas, marge, bouton } = COMPOSANTS_V2.dialogue;

/** The veil and the card of every dialog. */
export const stylesDialogue = StyleSheet.create({
  voile: { flex: 1, justifyContent: 'center', paddingHorizontal: marge },
  carte: {
    width: '100%',
    maxWidth: 440,
    alignSelf: 'center',
    paddingTop: haut,
    paddingHorizontal: cotes,
    paddingBottom: bas,
    borderRadius: RAYONS_V2.dialogue,
    borderCurve: 'continuous',
  },
});

export const stylesActionsDialogue = StyleSheet.create({
  actions: { marginTop: 18, gap: ESPACES_V2.m },
  rangee: { flexDirection: 'row' },
});

const styles = StyleSheet.create({
  message: { marginTop: ESPACES_V2.m },
  enLigne: { flexGrow: 1, flexShrink: 1, flexBasis: 'auto', minWidth: 0 },
  bouton: {
    height: bouton,
    paddingHorizontal: COMPOSANTS_V2.bouton.rembourrage,
    borderRadius: RAYONS_V2.boutonGrand,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
