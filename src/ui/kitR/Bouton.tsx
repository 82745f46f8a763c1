import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import type { RefonteColors } from '#/design/tokens/colorSets';
import { ESPACES, HAUTEURS, RAYONS } from '#/design/tokens/layout';
import { VERRE } from '#/design/tokens/surfaceColors';
import { contour } from '#/design/tokens/surfaceStyles';
import type { Role } from '#/design/tokens/textRoles';
import { margeTactile } from '#/ui/button/buttonLook';
import { Icon } from '#/ui/icon/Icon';
import { TexteR } from '#/ui/text/TexteR';
import { Touchable } from '#/ui/touch/Touchable';
import { type MomentDeVibration, vibrer } from '#/ui/touch/vibrer';

type Haptique = 'aucune' | 'pari' | MomentDeVibration;

export interface BoutonProps {
  libelle: string;
  onPress?: (() => void) | undefined;
  /** A name outside the first three is a button of glass, for photos. */
  variante?: 'principal' | 'secondaire' | 'texte' | 'verre' | undefined;
  taille?: 'ligne' | 'feuille' | 'petit' | undefined;
  icone?: string | undefined;
  desactive?: boolean | undefined;
  chargement?: boolean | undefined;
  pleineLargeur?: boolean | undefined;
  /** Its share of a row. */
  part?: number | undefined;
  gras?: boolean | undefined;
  haptique?: Haptique | undefined;
  accessibilityLabel?: string | undefined;
  accessibilityHint?: string | undefined;
  testID?: string | undefined;
  style?: StyleProp<ViewStyle>;
}

interface Look {
  fond?: string;
  encre: string;
  cerne?: string;
}

const LOOKS: Record<string, (set: RefonteColors, inactif: boolean) => Look> = {
  principal: (set, inactif) =>
    inactif ? { fond: set.secondaire, encre: set.desactive } : { fond: set.vert, encre: set.surVert },
  secondaire: (set, inactif) => ({ fond: set.secondaire, encre: inactif ? set.desactive : set.texte }),
  texte: (set, inactif) => ({ encre: inactif ? set.desactive : set.texte }),
};
const EN_VERRE: Look = { fond: VERRE.panneau, encre: VERRE.texte, cerne: VERRE.contourPanneau };

interface Mesures {
  hauteur: number;
  rembourrage: number;
  icone: number;
  typo: Role;
  typoGras: Role;
}

const grand = (hauteur: number): Mesures => ({
  hauteur,
  rembourrage: ESPACES.xl,
  icone: 18,
  typo: 'bouton',
  typoGras: 'boutonGras',
});
const TAILLES: Record<NonNullable<BoutonProps['taille']>, Mesures> = {
  ligne: grand(HAUTEURS.boutonLigne),
  feuille: grand(HAUTEURS.boutonFeuille),
  petit: {
    hauteur: HAUTEURS.petitBouton,
    rembourrage: ESPACES.ml,
    icone: 16,
    typo: 'boutonPetit',
    typoGras: 'boutonPetit',
  },
};

export function momentDeVibration(haptique: Haptique): MomentDeVibration | undefined {
  if (haptique === 'aucune') return undefined;
  return haptique === 'pari' ? 'pariConfirme' : haptique;
}

export function Bouton({
  libelle,
  onPress,
  variante = 'principal',
  taille = 'ligne',
  icone,
  desactive = false,
  chargement = false,
  pleineLargeur = false,
  part,
  gras = false,
  haptique = 'aucune',
  accessibilityLabel = libelle,
  accessibilityHint,
  testID,
  style,
}: BoutonProps) {
  const set = useRefonte();
  const inactif = desactive || chargement;
  const { fond, encre, cerne } = LOOKS[variante]?.(set, inactif) ?? EN_VERRE;
  const mesures = TAILLES[taille];

  const press = () => {
    const moment = momentDeVibration(haptique);
    if (moment) vibrer(moment);
    onPress?.();
  };

  return (
    <Touchable
      accessibilityHint={accessibilityHint}
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ disabled: inactif, busy: chargement }}
      containerStyle={[pleineLargeur && styles.large, part !== undefined && { flex: part }, style]}
      disabled={inactif}
      hitSlop={margeTactile(mesures.hauteur)}
      onPress={onPress && press}
      style={[
        styles.corps,
        { height: mesures.hauteur, backgroundColor: fond },
        // In a shared row the width is given, and wide margins would only cut the label.
        { paddingHorizontal: part === undefined ? mesures.rembourrage : ESPACES.ml },
        cerne !== undefined && contour(cerne),
      ]}
      testID={testID}
    >
      {/* Stays while the button is busy, unseen: nothing around it moves. */}
      <View aria-hidden={chargement || undefined} style={[styles.contenu, chargement && styles.efface]}>
        {icone ? <Icon color={encre} name={icone} size={mesures.icone} /> : null}
        <TexteR couleur={encre} numberOfLines={1} style={styles.libelle} typo={gras ? mesures.typoGras : mesures.typo}>
          {libelle}
        </TexteR>
      </View>
      {chargement ? (
        <View aria-hidden style={styles.attente}>
          <ActivityIndicator color={encre} size="small" />
        </View>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  large: { alignSelf: 'stretch' },
  corps: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS.controle,
    borderCurve: 'continuous',
  },
  contenu: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES.m,
    maxWidth: '100%',
  },
  efface: { opacity: 0 },
  libelle: { flexShrink: 1 },
  attente: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
