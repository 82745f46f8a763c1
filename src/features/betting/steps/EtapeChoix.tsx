import { type ReactNode, useDeferredValue } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2 } from '#/design/tokens/layout';
import type { BulleAParier } from '#/features/betting/outcomes/Bulle';
import { BullesParier } from '#/features/betting/outcomes/BullesParier';
import { Registre } from '#/ui/controls/Registre';
import type { JoueurPerche } from '#/ui/outcomes/PercheAvatars';
import { Reglette } from '#/ui/ruler/Reglette';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { BlocChiffres } from './blocks/BlocChiffres';
import { Libelle } from './blocks/Libelle';
import { LigneChiffre, type LigneChiffreProps } from './blocks/LigneChiffre';
import { RappelEvenement, type RappelEvenementProps } from './blocks/RappelEvenement';
import { RETRAIT } from './blocks/retrait';
import { INCONNU, lignesDuGain } from './gainEstime';
import { tiennentCoteACote } from './tiennentCoteACote';
import { useFenetreCourte } from './useFenetreCourte';

/** Amounts are in whole ZUV. */
interface MiseAChoisir {
  valeurZuv: number;
  minZuv: number;
  maxZuv: number;
  /** The ruler shows the stake and can't be moved. */
  inerte?: boolean;
  erreur?: string | null;
  indication?: string | null;
  onChange: (zuv: number) => void;
}

/** What the stake may bring. Amounts are in hundredths of a ZUV; null stands for a figure that nobody knows yet. */
export type Estimation =
  | { type: 'binaire'; gainNet: number | null; commission: number | null; libelleCommission: string }
  /** Nobody can tell before the group of bettors has formed. */
  | { type: 'multi' };

interface EtapeChoixProps {
  issues: readonly BulleAParier[];
  issue: string | null;
  estMulti: boolean;
  moi: JoueurPerche;
  onChoisirIssue: (code: string) => void;
  rappel: RappelEvenementProps;
  rappelCamp?: string | null;
  noteDejaMise?: string | null;
  /** In hundredths of a ZUV; null while nobody knows it. */
  soldeCentimes: number | null;
  mise: MiseAChoisir;
  encart?: Estimation | null;
  options: readonly Omit<LigneChiffreProps, 'gain'>[];
  alertes?: ReactNode;
}

/** With more, the outcomes fill the sheet. */
const ISSUES_AVANT_LE_BORD = 6;

/** The side and the stake. */
export function EtapeChoix({
  issues,
  issue,
  estMulti,
  moi,
  onChoisirIssue,
  rappel,
  rappelCamp,
  noteDejaMise,
  soldeCentimes,
  mise,
  encart,
  options,
  alertes,
}: EtapeChoixProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const { width } = useWindowDimensions();
  // The sheet rises once it is drawn: what lies below its edge comes in a later commit.
  const courte = useFenetreCourte();
  const chiffresMontres = useDeferredValue(true, !courte && !tresGrand && !estMulti);
  const miseMontree = chiffresMontres || issues.length <= ISSUES_AVANT_LE_BORD;
  const tonCamp = estMulti ? t('refonte.pari.tonCampMulti', { count: issues.length }) : t('refonte.pari.tonCamp');
  const toutLeSolde = soldeCentimes !== null && mise.maxZuv === Math.trunc(soldeCentimes / 100);
  const solde = soldeCentimes === null ? INCONNU : formatZuv(soldeCentimes);
  const lignes = [...(encart?.type === 'binaire' ? lignesDuGain(encart, t) : []), ...options];
  return (
    <View style={styles.etape}>
      <RappelEvenement {...rappel} />
      <View style={styles.section}>
        <Libelle texte={tonCamp} />
        {/* The member comes to sit on the chosen outcome: the place is there from the start. */}
        {estMulti && issue === null ? <View style={styles.place} /> : null}
        <BullesParier
          accessibilityLabel={tonCamp}
          bulles={issues}
          choisie={issue}
          disposition={estMulti || tresGrand || !tiennentCoteACote(issues, width) ? 'colonne' : 'ligne'}
          moi={estMulti ? moi : null}
          onChoisir={onChoisirIssue}
          taille={estMulti ? 'grande' : 'normale'}
        />
        {rappelCamp ? (
          <TexteV2
            accessibilityLiveRegion="polite"
            couleur={p.texteSecondaire}
            style={styles.texte}
            testID="pari-rappel-camp"
            typo="metaFort"
          >
            {rappelCamp}
          </TexteV2>
        ) : null}
        {noteDejaMise ? (
          <TexteV2 couleur={p.texteSecondaire} style={styles.texte} typo="meta">
            {noteDejaMise}
          </TexteV2>
        ) : null}
      </View>
      {miseMontree ? (
        <View style={styles.section}>
          <Libelle
            droite={
              <TexteV2 couleur={p.texteSecondaire} style={styles.chiffres} typo="corpsSerre">
                {`${t('refonte.pari.soldeLibelle')} ${solde}`}
              </TexteV2>
            }
            texte={t('refonte.pari.taMise')}
          />
          <Reglette
            boutonSaisie={{ libelle: t('refonteV2.parier.saisirLaMise') }}
            dansFeuille
            indication={mise.erreur ? undefined : (mise.indication ?? undefined)}
            maxZuv={mise.inerte ? mise.minZuv - 1 : mise.maxZuv}
            minZuv={mise.minZuv}
            onChange={mise.onChange}
            phraseMax={
              toutLeSolde ? t('refonte.pari.auMaximumSolde', { montant: formatZuv(mise.maxZuv * 100) }) : undefined
            }
            tailleMontant={40}
            testID="pari-champ-mise"
            valeurZuv={mise.valeurZuv}
          />
          {mise.erreur ? (
            <TexteV2
              accessibilityLiveRegion="polite"
              couleur={p.erreur}
              style={[styles.texte, styles.centre]}
              typo="meta"
            >
              {mise.erreur}
            </TexteV2>
          ) : null}
        </View>
      ) : null}
      {chiffresMontres && encart?.type === 'multi' ? (
        <View style={styles.lot}>
          <Registre lignes={[{ libelle: t('refonte.pari.gainMulti'), valeur: t('refonte.pari.fixeALot') }]} />
          <TexteV2 couleur={p.texteTertiaire} typo="meta">
            {t('refonte.pari.explicationLot')}
          </TexteV2>
        </View>
      ) : null}
      {chiffresMontres ? alertes : null}
      {chiffresMontres && lignes.length > 0 ? (
        <BlocChiffres>
          {lignes.map((ligne) => (
            <LigneChiffre key={ligne.libelle} {...ligne} />
          ))}
        </BlocChiffres>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  etape: { gap: ESPACES_V2.ml },
  section: { gap: ESPACES_V2.m, marginTop: ESPACES_V2.m },
  place: { height: COMPOSANTS_V2.perche.remontee, marginBottom: -ESPACES_V2.m },
  texte: { marginHorizontal: RETRAIT },
  centre: { textAlign: 'center' },
  chiffres: { fontVariant: ['tabular-nums'] },
  lot: { gap: ESPACES_V2.xs, marginHorizontal: RETRAIT },
});
