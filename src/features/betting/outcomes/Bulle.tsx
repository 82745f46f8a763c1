import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { couleursDeCamp } from '#/design/color/couleursDeCamp';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useContrasteAccru } from '#/design/theme/systemSettings';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { margeTactile } from '#/ui/button/buttonLook';
import { Icon } from '#/ui/icon/Icon';
import { type JoueurPerche, PercheAvatars } from '#/ui/outcomes/PercheAvatars';
import { TexteV2 } from '#/ui/text/TexteV2';
import { etatAria } from '#/ui/touch/ariaState';
import { Touchable } from '#/ui/touch/Touchable';

export interface BulleAParier {
  code: string;
  libelle: string;
  /** At the end of the bubble: the share, as it is written. */
  droite?: string | null;
  /** Takes no more bets. */
  fermee?: boolean;
  part?: number | null;
}

interface BulleProps {
  bulle: BulleAParier;
  /** Its place among the outcomes, from 0. */
  rang: number;
  choisie: boolean;
  taille: 'normale' | 'grande';
  ligne: boolean;
  perche?: JoueurPerche | null;
  anneauPerche: string;
  onPress?: () => void;
}

const TAILLES = {
  normale: { hauteur: HAUTEURS_V2.bulle, rembourrage: COMPOSANTS_V2.bulles.rembourrage },
  grande: { hauteur: HAUTEURS_V2.bulleGrande, rembourrage: COMPOSANTS_V2.bulles.rembourrageGrand },
};
const ICONE = 14;

export function Bulle({
  bulle: { code, libelle, droite, fermee = false },
  rang,
  choisie,
  taille,
  ligne,
  perche,
  anneauPerche,
  onPress,
}: BulleProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const contraste = useContrasteAccru();
  const { hauteur, rembourrage } = TAILLES[taille];
  const { fond, encre } =
    fermee && !choisie
      ? { fond: p.secondaire, encre: p.texteTertiaire }
      : couleursDeCamp(rang, p, choisie ? 'choisi' : 'repos', contraste);
  const typo = choisie ? 'issueGras' : 'issue';
  const lue = {
    accessibilityLabel: fermee
      ? t('refonte.issue.fermeeA11y', { issue: libelle })
      : [libelle, droite].filter(Boolean).join(', '),
    accessibilityRole: 'radio' as const,
    accessibilityState: { checked: choisie, selected: choisie, disabled: fermee },
    testID: `bulle-${code}`,
  };
  const corps = (
    <View
      style={[styles.corps, { minHeight: hauteur, paddingHorizontal: rembourrage, backgroundColor: fond }]}
      testID={`corps-${code}`}
    >
      {fermee ? <Icon color={encre} name="lock-closed-outline" size={ICONE} /> : null}
      {choisie && !fermee ? <Icon color={encre} name="checkmark" size={ICONE} weight="bold" /> : null}
      <TexteV2 couleur={encre} numberOfLines={1} style={styles.libelle} typo={typo}>
        {libelle}
      </TexteV2>
      {droite ? (
        <TexteV2 couleur={encre} style={styles.droite} typo={taille === 'grande' ? 'partGrande' : typo}>
          {droite}
        </TexteV2>
      ) : null}
    </View>
  );

  return (
    <View style={ligne && styles.part}>
      {fermee || onPress ? (
        <Touchable {...lue} disabled={fermee} hitSlop={margeTactile(hauteur)} onPress={onPress}>
          {corps}
        </Touchable>
      ) : (
        <View {...lue} {...etatAria(lue.accessibilityState, 'radio')} accessible>
          {corps}
        </View>
      )}
      {perche ? <PercheAvatars anneau={anneauPerche} joueurs={[perche]} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  part: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 0 },
  corps: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.s,
    borderRadius: RAYONS_V2.bulle,
    borderCurve: 'continuous',
  },
  libelle: { flex: 1 },
  droite: { flexShrink: 0, fontVariant: ['tabular-nums'] },
});
