import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre, formatPct, formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { EventOutcome } from '#/features/events/event';
import { type etatDeRangee, RANGEES_VISIBLES } from '#/features/events/market/rowState';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { type AllureDeBulle, BulleGrande } from './BulleGrande';

type EtatDeRangee = ReturnType<typeof etatDeRangee>;
type IssueMontree = Pick<EventOutcome, 'code' | 'label' | 'iconUrl' | 'percentage'>;

interface RepartitionIssuesProps {
  issues: readonly IssueMontree[];
  /** In hundredths of a ZUV, by outcome code. */
  montantParIssue: Readonly<Record<string, number>>;
  parisParIssue: Readonly<Record<string, number>>;
  etats: Readonly<Record<string, EtatDeRangee>>;
  /** What the outcome that the member holds is called. */
  libelleTenu?: string | null;
  toutes: boolean;
  onVoirToutes: () => void;
  /** Without it nothing can be chosen. */
  onIssue?: ((code: string) => void) | undefined;
  aide?: string | null;
}

function allureDe({ gagnante, estompee, position }: EtatDeRangee): AllureDeBulle {
  if (gagnante) return 'gagnante';
  if (estompee) return 'eteinte';
  return position ? 'position' : 'libre';
}

const LIBRE: EtatDeRangee = { position: false, gagnante: false, verrouillee: false, estompee: false };

function lue({ label, percentage }: IssueMontree, { gagnante, position }: EtatDeRangee, suite: string, t: TFunction) {
  const words = [
    label,
    percentage !== null && formatPct(percentage),
    gagnante && t('refonte.issue.gagnante'),
    position && t('refonteV2.issue.toi'),
    suite,
  ];
  return words.filter(Boolean).join(', ');
}

/** Where the stakes lie; a press on an outcome is the start of a bet on it. */
export function RepartitionIssues(props: RepartitionIssuesProps) {
  const { issues, montantParIssue, parisParIssue, etats, libelleTenu, toutes, onVoirToutes, onIssue, aide } = props;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const visibles = toutes ? issues : issues.slice(0, RANGEES_VISIBLES);
  const cachees = issues.slice(visibles.length);
  const miseDe = ({ code }: { code: string }) => montantParIssue[code] ?? 0;
  const voirToutes = t('refonte.detail.voirLesIssues', { count: issues.length });

  return (
    <View style={styles.bloc} testID="event-detail-repartition">
      <View style={styles.entete}>
        <TexteV2 accessibilityRole="header" style={styles.titre} typo="titreSection">
          {t('refonte.detail.repartition')}
        </TexteV2>
        <TexteV2 couleur={p.texteTertiaire} typo="meta">
          {t('refonte.detail.nIssues', { count: issues.length })}
        </TexteV2>
      </View>
      <View style={styles.bulles}>
        {visibles.map((issue, rang) => {
          const etat = etats[issue.code] ?? LIBRE;
          const paris = parisParIssue[issue.code] ?? 0;
          const montant = formatZuv(miseDe(issue));
          const sousLigne = t('refonte.detail.detailIssue', { montant, count: paris, n: formatNombre(paris) });
          const verrou = etat.verrouillee && libelleTenu ? t('refonte.detail.tuEsSur', { issue: libelleTenu }) : null;
          return (
            <BulleGrande
              accessibilityLabel={lue(issue, etat, verrou ?? sousLigne, t)}
              allure={allureDe(etat)}
              issue={issue}
              key={issue.code}
              onPress={onIssue && !etat.verrouillee ? () => onIssue(issue.code) : undefined}
              rang={rang}
              sousLigne={sousLigne}
              verrou={verrou}
            />
          );
        })}
      </View>
      {cachees.length > 0 ? (
        <Touchable
          accessibilityLabel={voirToutes}
          onPress={() => onVoirToutes()}
          style={[styles.toutes, { backgroundColor: p.carte }]}
          testID="event-detail-voir-toutes"
        >
          <TexteV2 style={styles.retreci} typo="corpsSerreFort">
            {voirToutes}
          </TexteV2>
          <TexteV2 couleur={p.texteTertiaire} style={styles.autres} typo="meta">
            {t('refonte.detail.autresIssues', {
              count: cachees.length,
              montant: formatZuv(cachees.reduce((total, issue) => total + miseDe(issue), 0)),
            })}
          </TexteV2>
          <Icon color={p.texteSecondaire} name="chevron-forward" size={14} />
        </Touchable>
      ) : null}
      {aide ? (
        <TexteV2 couleur={p.texteTertiaire} style={styles.aide} typo="meta">
          {aide}
        </TexteV2>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bloc: { marginHorizontal: MESURES_V2.marge },
  entete: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: ESPACES_V2.ml,
    marginTop: MESURES_V2.sectionsDenses,
    marginBottom: ESPACES_V2.ml,
  },
  titre: { flexShrink: 1 },
  bulles: { gap: COMPOSANTS_V2.bulles.ecart },
  toutes: {
    minHeight: MESURES_V2.cible,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    marginTop: COMPOSANTS_V2.bulles.ecart,
    paddingVertical: ESPACES_V2.s,
    paddingHorizontal: COMPOSANTS_V2.bulles.rembourrageGrand,
    borderRadius: RAYONS_V2.bulle,
    borderCurve: 'continuous',
  },
  retreci: { flexShrink: 1 },
  autres: { flexGrow: 1, flexShrink: 1, textAlign: 'right' },
  aide: { marginTop: ESPACES_V2.ml },
});
