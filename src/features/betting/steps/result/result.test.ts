import type { PariRefuse } from '#/features/betting/placement/placementResult';
import type { Bet } from '#/features/betting/rules/bet';
import { i18n } from '#/i18n/i18n';
import type { ContexteDuResultat } from './contexte';
import { gainDuPariApparie } from './gainDuPariApparie';
import { refusRaconte } from './refusRaconte';

const { t } = i18n;
const contexte: ContexteDuResultat = {
  issue: 'Oui',
  estMulti: false,
  miseCentimes: 100_000,
  soldeCentimes: 50_000,
  moi: { id: 'm1', pseudo: 'noor' },
  siPersonne: 'Pot commun',
};

const RIEN = t('refonte.pari.refus.rienPreleve');
const FIN = '2026-07-13T19:04:00Z';

test.each<{ refus: Omit<PariRefuse, 'type'>; title: string; text: string; action?: string }>([
  {
    refus: { raison: 'ligueMise', texte: 'Au moins 5 000 ZUV. ' },
    title: t('refonte.pari.refus.ligue'),
    text: `Au moins 5 000 ZUV. ${RIEN}`,
    action: 'modifierMise',
  },
  { refus: { raison: 'ligue' }, title: t('refonte.pari.refus.ligue'), text: t('refonte.pari.refus.ligueTexte') },
  { refus: { raison: 'autreIssue' }, title: 'Tu as déjà misé sur « Non »', text: 'côté', action: 'voirMonPari' },
  { refus: { raison: 'pause', jusquau: FIN }, title: "En pause jusqu'au 13 juil. 2026 à", text: RIEN },
  { refus: { raison: 'pause', jusquau: 'soon' }, title: t('refonteV2.cloture.refusPause'), text: RIEN },
  { refus: { raison: 'exclusion', jusquau: FIN }, title: "Auto-exclusion jusqu'au 13 juil. 2026 à", text: RIEN },
  { refus: { raison: 'exclusion' }, title: 'définitive', text: t('refonteV2.cloture.refusDefinitifTexte') },
  { refus: { raison: 'parcours', texte: "Mets l'app à jour." }, title: 'Pari refusé', text: "Mets l'app à jour." },
  { refus: { raison: 'inconnue' as 'autre' }, title: '', text: t('refonte.pari.refus.autreTexte') },
])('$refus', ({ refus, title, text, action }) => {
  const dit = refusRaconte({ type: 'refus', ...refus }, { ...contexte, issueTenue: 'Non' }, t);
  const plain = (value: string) => value.replace(/\s/g, ' ');
  expect(plain(dit.titre)).toContain(plain(title));
  expect(plain(dit.texte)).toContain(plain(text));
  expect(dit.action).toBe(action);
});

const bet = (fields: Partial<Bet>): Bet => ({ id: 'b1', issue: 'A', amount: 100_000, status: 'MATCHED', ...fields });
const estime = { taux: '5 %', commission: 10_000, gainNet: 90_000 };
const REEL = bet({ matches: [{ amount: 100_000 }], potentialWin: 190_000, potentialCommission: 10_000 });

test.each<[name: string, context: Partial<ContexteDuResultat>, taken: number, gain: string, commission: string]>([
  ['the real figures win over the promise', { detail: REEL, auMoins: estime }, 100_000, '+900 ZUV', '−100 ZUV'],
  [
    'two opponents leave the promise',
    { detail: bet({ matches: [{}, {}] }), auMoins: estime },
    100_000,
    'au moins +900 ZUV',
    '−100 ZUV',
  ],
  ['a part of the stake has no promise', { auMoins: estime }, 60_000, '—', '—'],
])('%s', (_, context, taken, gain, commission) => {
  const lignes = gainDuPariApparie({ ...contexte, ...context }, taken, t, 'fr');
  expect([lignes.gain.valeur, lignes.commission.valeur]).toEqual([gain, commission]);
});
