/*
 * Shows the blocks of an event page: the member's position, the curve of stakes with and without
 * points, the personal result and the free prediction. The curve samples are computed once on load
 * from a fixed end instant, so the drawing stays the same from one visit to the next. Only the
 * chosen period is state, and both curves share it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { JOUR } from '#/core/format/dates';
import { teinteDeRang } from '#/design/color/couleursDeCamp';
import { MESURES_V2 } from '#/design/tokens/layout';
import { rien } from '#/features/devtools/catalogue/exemples';
import { EvolutionDesMises } from '#/features/event-detail/evolution/EvolutionDesMises';
import type { Periode } from '#/features/event-detail/evolution/periods';
import { ResultatPourMoiBloc } from '#/features/event-detail/position/ResultatPourMoiBloc';
import { TaPosition } from '#/features/event-detail/position/TaPosition';
import { PronosticGratuit } from '#/features/event-detail/prediction/PronosticGratuit';

/**
 * Date.UTC counts months from zero, so 6 is July. Points and bets are placed backwards from this
 * instant.
 */
const FIN = Date.UTC(2026, 6, 10, 19);
const OUI = [50, 50, 54, 53, 48, 46, 49, 56, 57, 54, 60, 59, 63, 66, 61, 62, 62];
const ISSUES = [
  { code: 'A', libelle: 'Oui' },
  { code: 'B', libelle: 'Non' },
];
/**
 * Spreads 17 points over seven days, ending exactly on FIN: rang 16 subtracts nothing, and rang 0
 * falls 16/17 of a week earlier, about 6.6 days. The two parts always make 100, and the total
 * climbs from 300 000 to 5 100 000.
 */
const POINTS = OUI.map((part, rang) => ({
  instant: FIN - ((OUI.length - 1 - rang) * 7 * JOUR) / OUI.length,
  parts: { A: part, B: 100 - part },
  total: 300_000 * (rang + 1),
  paris: 13 * rang,
}));
/**
 * Colours follow the order of ISSUES but are looked up by code, so these codes must match the keys
 * of parts in POINTS.
 */
const COULEURS = new Map(ISSUES.map(({ code }, rang) => [code, teinteDeRang(rang)]));
const MOI = { id: 'noor', username: 'noor' };
/**
 * At 2.7 days before the end, the bet falls between the points of rang 9 and 10, not on one of
 * them.
 */
const PARIS = [{ id: 'b', issue: 'A', amount: 50_000, createdAt: new Date(FIN - 2.7 * JOUR).toISOString() }];
const POT = { apparie: 70_000, enAttente: 30_000, auPot: 0, rendu: 0, nom: null, adversaire: null, betId: 'b' };
/**
 * The two montant values, 100 000 and 50 000, add up to mise. The const assertions keep each type
 * as a literal; without them it would widen to string.
 */
const POSITION = {
  mise: 150_000,
  apparie: 120_000,
  gainAuMoins: 73_500,
  contextes: [
    { ...POT, cle: 'commun', type: 'commun' as const, montant: 100_000 },
    { ...POT, cle: 'defi', type: 'defi' as const, montant: 50_000, enAttente: 0, adversaire: 'karim_b' },
  ],
};
const ISSUE = { code: 'A', libelle: 'Oui', part: 58 };

function Exemples() {
  const [periode, setPeriode] = useState<Periode>('7D');
  const courbe = { couleurs: COULEURS, issues: ISSUES, onPeriode: setPeriode, periode };
  const suites = { onContester: rien, onPartager: rien };
  return (
    // The blocks keep the margins of their page.
    <View style={{ marginHorizontal: -MESURES_V2.marge }}>
      <TaPosition ferme={false} libelleTenu="Oui" onGerer={rien} position={POSITION} />
      <EvolutionDesMises {...courbe} mesParis={PARIS} moi={MOI} points={POINTS} vivant />
      <EvolutionDesMises {...courbe} points={[]} />
      <ResultatPourMoiBloc {...suites} resultat={{ type: 'gagne', net: 190_000 }} />
      <ResultatPourMoiBloc {...suites} resteAContester={5_400_000} resultat={{ type: 'perdu', montant: 200_000 }} />
      <PronosticGratuit etat={{ type: 'fait', issue: ISSUE }} />
      <PronosticGratuit etat={{ type: 'resolu', issue: ISSUE, juste: true }} justes={{ justes: 7, total: 11 }} />
    </View>
  );
}

export const pageEvenement = {
  titre: "Page d'un événement",
  recette: 'La courbe se lit au doigt, à la souris et aux flèches',
  Exemples,
};
