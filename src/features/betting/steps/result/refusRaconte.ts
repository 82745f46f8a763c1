import type { TFunction } from 'i18next';
import { formatZuv } from '#/core/format/amounts';
import { formatJourEtHeure } from '#/core/format/dates';
import type { PariRefuse } from '#/features/betting/placement/placementResult';
import { cleDuRefus, type RaisonDeRefus } from '#/features/betting/placement/refusalReasons';
import { INCONNU } from '#/features/betting/steps/gainEstime';
import type { LigneDeRegistre } from '#/ui/controls/Registre';
import type { ContexteDuResultat } from './contexte';

/** What the member can do about it besides closing. */
export type IssueDuRefus = 'modifierMise' | 'voirMonPari' | 'reessayer';

interface Refus {
  icone: string;
  /** Key of the sentence. */
  texte?: keyof typeof TEXTES;
  /** The server's own sentence says more, where there is one. */
  texteServi?: boolean;
  action?: IssueDuRefus;
}

const TEXTES = {
  autre: 'refonte.pari.refus.autreTexte',
  autreIssue: 'refonte.pari.refus.autreIssueTexte',
  horsLigne: 'refonte.pari.refus.horsLigneTexte',
  issueInvalide: 'refonte.pari.refus.issueInvalideTexte',
  ligue: 'refonte.pari.refus.ligueTexte',
  limite: 'refonte.pari.refus.limiteTexte',
  parisFermes: 'refonte.pari.refus.parisFermesTexte',
  partage: 'refonte.pari.refus.parisFermesPartage',
  pasOuvert: 'refonte.pari.refus.pasOuvertTexte',
  solde: 'refonte.pari.refus.soldeTexte',
} as const;

const BOUCLIER = 'shield-checkmark-outline';
const CADENAS = 'lock-closed-outline';
const GROUPE = 'people-outline';

const REFUS: Partial<Record<RaisonDeRefus, Refus>> = {
  parisFermes: { icone: CADENAS, texte: 'parisFermes' },
  parisFermesPartage: { icone: CADENAS, texte: 'partage' },
  pasOuvert: { icone: 'time-outline', texte: 'pasOuvert' },
  autreIssue: { icone: CADENAS, texte: 'autreIssue', action: 'voirMonPari' },
  solde: { icone: 'wallet-outline', texte: 'solde', action: 'modifierMise' },
  horsLigne: { icone: 'cloud-offline', texte: 'horsLigne', action: 'reessayer' },
  issueInvalide: { icone: 'alert-circle-outline', texte: 'issueInvalide' },
  ligue: { icone: GROUPE, texte: 'ligue', texteServi: true },
  ligueMise: { icone: GROUPE, texte: 'ligue', texteServi: true, action: 'modifierMise' },
  limiteMise: { icone: BOUCLIER, texte: 'limite', texteServi: true, action: 'modifierMise' },
  limiteJour: { icone: BOUCLIER, texte: 'limite', texteServi: true },
  pause: { icone: BOUCLIER },
  exclusion: { icone: BOUCLIER },
  suspension: { icone: BOUCLIER },
};

const INATTENDU: Refus = { icone: 'alert-circle-outline' };

/** The server's sentence with one full stop, and what became of the money. */
const phraseServie = (texte: string, t: TFunction) =>
  `${texte.replace(/[.\s]+$/, '')}. ${t('refonte.pari.refus.rienPreleve')}`;

function titreDuRefus({ raison, jusquau }: PariRefuse, { issueTenue }: ContexteDuResultat, t: TFunction): string {
  const date = formatJourEtHeure(jusquau);
  if (raison === 'autreIssue' && issueTenue) return t('refonte.pari.refus.autreIssue', { issue: issueTenue });
  if (raison === 'pause' && date) return t('refonte.parametres.jeu.pauseJusquau', { date });
  if (raison === 'exclusion') {
    return date
      ? t('refonte.parametres.jeu.exclusionJusquau', { date })
      : t('refonte.parametres.jeu.exclusionDefinitive');
  }
  const key = cleDuRefus(raison);
  return key ? t(key) : '';
}

function texteDuRefus({ raison, texte, jusquau }: PariRefuse, refus: Refus, t: TFunction): string {
  const rienPreleve = t('refonte.pari.refus.rienPreleve');
  if (raison === 'exclusion' && !formatJourEtHeure(jusquau)) {
    return `${t('refonteV2.cloture.refusDefinitifTexte')} ${rienPreleve}`;
  }
  if (raison === 'pause' || raison === 'exclusion' || raison === 'suspension') {
    return `${t('refonteV2.cloture.refusCompteTexte')} ${rienPreleve}`;
  }
  if (raison === 'parcours' && texte) return texte;
  return refus.texteServi && texte ? phraseServie(texte, t) : t(TEXTES[refus.texte ?? 'autre']);
}

/** What a refusal says and offers. */
export function refusRaconte(resultat: PariRefuse, contexte: ContexteDuResultat, t: TFunction) {
  const refus = REFUS[resultat.raison] ?? INATTENDU;
  const lignes: LigneDeRegistre[] =
    resultat.raison === 'solde'
      ? [
          { libelle: t('refonte.pari.taMise'), valeur: formatZuv(contexte.miseCentimes) },
          {
            libelle: t('refonteV2.parier.tonSolde'),
            valeur: contexte.soldeCentimes === null ? INCONNU : formatZuv(contexte.soldeCentimes),
          },
        ]
      : [];
  return {
    icone: refus.icone,
    titre: titreDuRefus(resultat, contexte, t),
    texte: texteDuRefus(resultat, refus, t),
    lignes,
    action: refus.action,
  };
}
