import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type Echeance, formatEcheance } from '#/core/format/deadlines';
import { enPhrases } from '#/core/format/spoken';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { EventThumbnail } from '#/features/social/challenges/rows/EventThumbnail';
import { useMaintenantEcheance } from '#/ui/kitR/useMaintenantEcheance';
import { LigneMeta, type Morceau } from '#/ui/text/LigneMeta';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

const useFinDesParis = (iso: string | null | undefined) => formatEcheance(iso, useMaintenantEcheance(iso));

/** The time left to bet, as a piece of a line of facts. */
function useTimeLeft(fin: Echeance | null): Morceau | null {
  const { t } = useTranslation();
  const { urgence } = useRefonteV2();
  if (!fin || fin.passee) return null;
  const text = t('refonteV2.parier.finDesParisDans', { duree: fin.court });
  return fin.urgente ? { fort: text, typo: 'metaGras', couleur: urgence } : text;
}

interface Reminded {
  titre: string;
  imageUrl: string | null | undefined;
  echeanceIso: string | null | undefined;
}

interface RappelProps extends Reminded {
  categorie: string;
  onChanger: () => void;
}

const { largeur, hauteur } = COMPOSANTS_V2.carteKlash.vignette;

/** The event that was chosen, and the way back to the others. */
export function RappelDefi({ titre, imageUrl, categorie, echeanceIso, onChanger }: RappelProps) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const fin = useFinDesParis(echeanceIso);
  const timeLeft = useTimeLeft(fin);
  const change = t('refonte.commun.changer');
  return (
    <Touchable
      accessibilityHint={change}
      accessibilityLabel={enPhrases(titre, `${categorie}${timeLeft ? `, ${fin?.lecteur}` : ''}`)}
      onPress={() => onChanger()}
      scale="subtle"
      style={[styles.row, styles.reminder]}
      testID="defier-changer-evenement"
    >
      <EventThumbnail height={hauteur} uri={imageUrl} width={largeur} />
      <View style={styles.texts}>
        <TexteV2 numberOfLines={2} typo="titreCarte">
          {titre}
        </TexteV2>
        <LigneMeta morceaux={[categorie, timeLeft, { fort: change, typo: 'metaGras', couleur: texteSecondaire }]} />
      </View>
    </Touchable>
  );
}

interface CarteProps extends Reminded {
  issueA: string;
  issueB: string;
  style?: StyleProp<ViewStyle>;
}

export function CarteEvenementDefi({ titre, imageUrl, issueA, issueB, echeanceIso, style }: CarteProps) {
  const { t } = useTranslation();
  const { carte } = useRefonteV2();
  const fin = useFinDesParis(echeanceIso);
  const timeLeft = useTimeLeft(fin);
  const sides = t('refonteV2.defier.issuesOu', { a: issueA, b: issueB });
  return (
    <View style={[styles.row, styles.card, { backgroundColor: carte }, style]} testID="defier-carte-evenement">
      <EventThumbnail height={44} uri={imageUrl} width={44} />
      <View style={styles.texts}>
        <TexteV2 numberOfLines={2} typo="corpsSerreGras">
          {titre}
        </TexteV2>
        <LigneMeta morceaux={[sides, fin?.passee ? t('challenge.closed') : timeLeft]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  reminder: { minHeight: MESURES_V2.cible, paddingVertical: ESPACES_V2.m, paddingHorizontal: ESPACES_V2.xs },
  card: { padding: ESPACES_V2.ml, borderRadius: RAYONS_V2.carteListe },
  texts: { flex: 1, gap: ESPACES_V2.micro },
});
