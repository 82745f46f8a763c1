import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MARQUE_ACTION_VERTE } from '#/design/color/designAudits';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { type MomentDeVibration, vibrer } from '#/ui/touch/vibrer';
import {
  type Aplat,
  couleursDuBouton,
  margeTactile,
  TAILLES,
  type TailleDeBouton,
  type VarianteDeBouton,
} from './buttonLook';

type Ajout = ReactNode | ((encre: string) => ReactNode);

export interface BoutonV2Props {
  libelle: string;
  onPress?: () => void;
  variante?: VarianteDeBouton;
  taille?: TailleDeBouton;
  icone?: string;
  /** Before and after the label. A function is given the ink. */
  prefixe?: Ajout;
  suffixe?: Ajout;
  desactive?: boolean;
  chargement?: boolean;
  pleineLargeur?: boolean;
  /** Its share of a row. */
  part?: number;
  /** Gives its side padding up to the label, where several share a narrow row. */
  serre?: boolean;
  capsule?: boolean;
  haptique?: MomentDeVibration;
  /** A fill of its own. One that comes near the house green is ignored. */
  aplat?: Aplat;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

const dessiner = (ajout: Ajout, encre: string) => (typeof ajout === 'function' ? ajout(encre) : ajout);

export function BoutonV2({
  libelle,
  onPress,
  variante = 'neutre',
  taille = 'normal',
  icone,
  prefixe,
  suffixe,
  desactive = false,
  chargement = false,
  pleineLargeur = false,
  part,
  serre = false,
  capsule = false,
  haptique,
  aplat,
  accessibilityLabel = libelle,
  accessibilityHint,
  testID,
  style,
}: BoutonV2Props) {
  const set = useRefonteV2();
  const grand = useTexteGrand();
  const inactif = desactive || chargement;
  const { fond, encre, propre } = couleursDuBouton({ variante, inactif, aplat }, set);
  const mesures = TAILLES[taille];
  const actionVerte = variante === 'principal' && !inactif && !propre;

  const press = () => {
    if (haptique) vibrer(haptique);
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
      onPress={press}
      style={[
        styles.corps,
        {
          minHeight: mesures.hauteur,
          // For a label of two lines.
          paddingVertical: grand ? ESPACES_V2.xs : 0,
          paddingHorizontal: serre ? ESPACES_V2.s : mesures.rembourrage,
          backgroundColor: fond,
          borderRadius: capsule ? RAYONS_V2.rond : mesures.rayon,
          borderCurve: capsule ? 'circular' : 'continuous',
        },
      ]}
      testID={testID}
    >
      <View
        // Keeps the button as wide as it was: nothing around it moves while it loads.
        aria-hidden={chargement || undefined}
        nativeID={actionVerte ? MARQUE_ACTION_VERTE : undefined}
        style={[styles.contenu, chargement && styles.efface]}
      >
        {icone ? <Icon color={encre} name={icone} size={mesures.icone} /> : null}
        {dessiner(prefixe, encre)}
        <TexteV2
          couleur={encre}
          numberOfLines={grand ? undefined : 1}
          style={[styles.libelle, grand && styles.grand]}
          typo={mesures.typo}
        >
          {libelle}
        </TexteV2>
        {dessiner(suffixe, encre)}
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
  corps: { alignItems: 'center', justifyContent: 'center' },
  contenu: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.m,
    maxWidth: '100%',
  },
  efface: { opacity: 0 },
  libelle: { flexShrink: 1, fontVariant: ['tabular-nums'] },
  grand: { textAlign: 'center' },
  attente: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
