import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { OBSIDIENNE } from '#/design/tokens/surfaceColors';
import { GEOMETRIE_STATUT } from '#/features/status/kit/geometry';
import type { PollOutcome } from '#/features/status/status';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface IssueDeSondageProps {
  issue: PollOutcome;
  /** In whole percent; absent while the results are hidden. */
  part?: number;
  choisie: boolean;
  /** Shares its line with another one. */
  etroite: boolean;
  /** Absent when no vote can be given. */
  onVote?: (code: string) => void;
}

const pasUnVote = () => {};

export function IssueDeSondage({ issue: { code, label, votes }, part, choisie, etroite, onVote }: IssueDeSondageProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const resultat = part === undefined ? [] : [formatPct(part), t('refonteV2.statuts.votes', { count: votes })];
  const remplissage = choisie ? OBSIDIENNE.translucideContraste : OBSIDIENNE.translucide;
  return (
    <Touchable
      accessibilityLabel={[label, ...resultat].join(', ')}
      accessibilityRole="radio"
      accessibilityState={{ checked: choisie, disabled: !onVote }}
      flat
      // Whoever holds a status wants it to stay, and a vote can't be taken back.
      onLongPress={pasUnVote}
      onPress={() => onVote?.(code)}
      style={[styles.issue, { backgroundColor: p.secondaire }, etroite && styles.etroite, !onVote && styles.inerte]}
      testID={`statut-issue-${code}`}
    >
      {part ? <View style={[styles.part, { width: `${part}%`, backgroundColor: remplissage }]} /> : null}
      <View style={styles.textes}>
        <TexteV2 numberOfLines={2} style={styles.nom} typo={etroite ? 'issuePetite' : 'issueMoyenne'}>
          {label}
        </TexteV2>
        {choisie && <Icon color={p.texte} name="checkmark" size={16} weight="bold" />}
        {part !== undefined && <TexteV2 typo={etroite ? 'issuePetiteGras' : 'partMoyenne'}>{formatPct(part)}</TexteV2>}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  issue: {
    width: '100%',
    minHeight: GEOMETRIE_STATUT.issue,
    justifyContent: 'center',
    borderRadius: RAYONS_V2.bulle,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  etroite: { width: '40%', flexGrow: 1 },
  inerte: { pointerEvents: 'none' },
  part: { position: 'absolute', top: 0, bottom: 0, left: 0 },
  textes: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.s, paddingHorizontal: ESPACES_V2.ml },
  nom: { flex: 1 },
});
