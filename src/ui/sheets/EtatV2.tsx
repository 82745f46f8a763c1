import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { RoleV2 } from '#/design/tokens/textRoles';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { sansMotSeul } from '#/ui/text/sansMotSeul';
import { TexteV2 } from '#/ui/text/TexteV2';
import { signalerPannePleinEcran } from './pannePleinEcran';
import { SqueletteV2 } from './SqueletteV2';

export interface EtatV2Props {
  type: 'chargement' | 'vide' | 'erreur' | 'horsLigne';
  titre?: string | undefined;
  phrase?: string | undefined;
  /** Drawn in place of the icon. */
  objet?: ReactNode;
  icone?: string;
  action?: { libelle: string; onPress: () => void } | undefined;
  /** In a section or a list: closer to what stands above, and not a failure of the whole page. */
  compact?: boolean;
  signalerPanne?: boolean;
  titreTypo?: RoleV2;
}

const ICONES = { vide: 'search', erreur: 'alert-circle-outline', horsLigne: 'cloud-offline' } as const;

export function EtatV2({ type, compact = false, signalerPanne = true, ...etat }: EtatV2Props) {
  // A failed page that lies under another one tells the member nothing.
  const visible = useAuPremierPlan();
  const panne = (type === 'erreur' || type === 'horsLigne') && !compact && signalerPanne && visible;
  useEffect(() => (panne ? signalerPannePleinEcran() : undefined), [panne]);
  return type === 'chargement' ? <Chargement /> : <Message {...etat} compact={compact} type={type} />;
}

function Chargement() {
  return (
    <EnChargement style={styles.chargement}>
      <SqueletteV2 hauteur={20} largeur="60%" />
      <SqueletteV2 hauteur={56} />
      <SqueletteV2 hauteur={56} />
      <SqueletteV2 hauteur={56} largeur="80%" />
    </EnChargement>
  );
}

interface MessageProps extends Omit<EtatV2Props, 'signalerPanne'> {
  type: keyof typeof ICONES;
}

function Message({ type, titre, phrase, objet, icone, action, compact, titreTypo = 'titreEtat' }: MessageProps) {
  const p = useRefonteV2();
  return (
    <View accessibilityLiveRegion="polite" style={[styles.message, compact && styles.compact]}>
      {objet ?? (
        <View style={[styles.disque, { backgroundColor: p.carte }]}>
          <Icon color={type === 'erreur' ? p.erreur : p.texteSecondaire} name={icone ?? ICONES[type]} size={28} />
        </View>
      )}
      {titre ? (
        <TexteV2 accessibilityRole="header" align="center" style={styles.titre} typo={titreTypo}>
          {titre}
        </TexteV2>
      ) : null}
      {phrase ? (
        <TexteV2 align="center" couleur={p.texteSecondaire} style={styles.phrase}>
          {sansMotSeul(phrase)}
        </TexteV2>
      ) : null}
      {action ? (
        <BoutonV2 libelle={action.libelle} onPress={action.onPress} style={styles.action} taille="grand" />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  chargement: { gap: ESPACES_V2.l, padding: MESURES_V2.marge },
  message: { alignItems: 'center', paddingTop: COMPOSANTS_V2.etat.haut, paddingHorizontal: COMPOSANTS_V2.etat.cotes },
  compact: { paddingTop: 28 },
  disque: { width: 64, height: 64, borderRadius: RAYONS_V2.rond, alignItems: 'center', justifyContent: 'center' },
  titre: { marginTop: 22 },
  phrase: { marginTop: ESPACES_V2.ml },
  action: { marginTop: 26 },
});
