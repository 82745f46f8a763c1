/*
 * Walks through the pieces of placing a bet: the event reminder, the notice, the league choice,
 * the advanced options, the result step, the common pot page and the dispute window. A table of
 * sample results produces one button each, and pressing one stores that result, which opens the
 * sheet that displays it. All samples share one context, so the same stake can be compared across
 * outcomes. Every callback stays local: nothing is placed, shared or disputed.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { DisputeModal } from '#/features/betting/dispute/DisputeModal';
import type { ResultatDuPari } from '#/features/betting/placement/placementResult';
import { AdvancedOptions } from '#/features/betting/preferences/AdvancedOptions';
import { PagePotCommun } from '#/features/betting/preferences/PagePotCommun';
import type { PoolMode } from '#/features/betting/preferences/poolOdds';
import { FeuilleParier } from '#/features/betting/sheet/FeuilleParier';
import { CaseLigne } from '#/features/betting/steps/blocks/CaseLigne';
import { Encart } from '#/features/betting/steps/blocks/Encart';
import { RappelEvenement } from '#/features/betting/steps/blocks/RappelEvenement';
import { EtapeResultat } from '#/features/betting/steps/EtapeResultat';
import { ChoixLigue } from '#/features/betting/steps/pool/ChoixLigue';
import type { ContexteDuResultat } from '#/features/betting/steps/result/contexte';
import { Rang } from '#/features/devtools/galerie/Section';
import { BoutonV2 } from '#/ui/button/BoutonV2';

/**
 * Spread into the results that have a bet behind them; the check and the refusal carry neither id
 * nor opponents.
 */
const PARI = { betId: '7f3a91c2', adversaires: ['karim_b', 'léa.m'] };
/**
 * The keys become the button labels, in this order. The amounts fit the 250 000 stake of CONTEXTE:
 * in the partial case, 150 000 taken and 100 000 waiting.
 */
const RESULTATS: Record<string, ResultatDuPari> = {
  Apparié: { type: 'apparie', ...PARI, pris: 250_000 },
  Partiel: { type: 'partiel', ...PARI, pris: 150_000, enAttente: 100_000 },
  'En attente': { type: 'enAttente', ...PARI, enAttente: 250_000 },
  Groupe: { type: 'lot', ...PARI, mise: 250_000, potentialWin: 480_000, participants: 8 },
  'À vérifier': { type: 'verification' },
  Refusé: { type: 'refus', raison: 'solde' },
};
/**
 * The figures hold together: two stakes of 250 000 make 500 000, 5 % of that is the 25 000
 * commission, and taking off the commission and the member's own stake leaves 225 000. The same
 * sum on the 150 000 taken in the partial case gives the 135 000 of auMoinsPartPrise.
 */
const CONTEXTE: ContexteDuResultat = {
  issue: 'Oui',
  issueAdverse: 'Non',
  estMulti: false,
  miseCentimes: 250_000,
  soldeCentimes: 1_250_000,
  moi: { id: 'noor', pseudo: 'noor' },
  auMoins: { taux: '5 %', commission: 25_000, gainNet: 225_000 },
  auMoinsPartPrise: 135_000,
  siPersonne: 'Pot commun',
  attente: '12 minutes',
  resultatAttenduIso: '2026-07-13T21:00:00Z',
};
const LIGUES = [
  { id: '1', name: 'Les Nocturnes', emoji: '🌙' },
  { id: '2', name: 'Le bureau', emoji: null },
];

/**
 * Negative minutes give a past time: -10 is ten minutes ago, and 192 is 3 h 12 ahead. It reads the
 * clock at each call, so the result must be kept if it has to stay put.
 */
const fromNow = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();

function Exemples() {
  // Computed once, on the first render. Without the initialiser function, each press in this
  // section would push the closing time forward again.
  const [{ ferme, resolu }] = useState(() => ({ ferme: fromNow(192), resolu: fromNow(-10) }));
  // null means the sheet is closed. The result step still needs a value then, which is why it
  // falls back to the 'verification' sample.
  const [resultat, setResultat] = useState<ResultatDuPari | null>(null);
  const [contestation, setContestation] = useState(false);
  // The button toggles the page, while the page's own return can only close it. It is mounted on
  // demand, in a box of fixed height.
  const [potCommun, setPotCommun] = useState(false);
  const [ligue, setLigue] = useState<string | null>('1');
  // AdvancedOptions is given this value and reports changes through setPot. It begins in
  // 'min_odds' with no minPoolOdds, the case where no minimum has been chosen yet.
  const [pot, setPot] = useState<{ pool: PoolMode; minPoolOdds?: number }>({ pool: 'min_odds' });
  const [cochee, setCochee] = useState(true);
  // Closing the sheet and all six actions of the result step end here, so whichever button is
  // pressed, the gallery simply returns to the list of results.
  const fermer = () => setResultat(null);
  return (
    <>
      <RappelEvenement categorie="Football" echeanceIso={ferme} titre="La France gagne la finale dimanche ?" />
      <Encart lien={{ libelle: 'Comment ça marche', onPress: () => {} }} texte="Les paris ferment bientôt." />
      <ChoixLigue choisie={ligue} ligues={LIGUES} onChoisir={setLigue} />
      <CaseLigne cochee={cochee} desactivee={false} libelle="J'ai compris" onPress={() => setCochee(!cochee)} />
      <AdvancedOptions amountCentimes={300_000} onChange={setPot} preferences={pot} />
      <Rang>
        {Object.entries(RESULTATS).map(([nom, exemple]) => (
          <BoutonV2 key={nom} libelle={nom} onPress={() => setResultat(exemple)} taille="petit" />
        ))}
        <BoutonV2 libelle="Contester" onPress={() => setContestation(true)} taille="petit" />
        <BoutonV2 libelle="Pot commun" onPress={() => setPotCommun(!potCommun)} taille="petit" />
      </Rang>
      {potCommun ? (
        <View style={{ height: 700 }}>
          <PagePotCommun onRetour={() => setPotCommun(false)} />
        </View>
      ) : null}
      <FeuilleParier onClose={fermer} sansEntete tenue visible={resultat !== null}>
        <EtapeResultat
          actions={{
            onTerminer: fermer,
            onPartager: fermer,
            onAnnuler: fermer,
            onVoirMesParis: fermer,
            onModifierMise: fermer,
            onReessayer: fermer,
          }}
          contexte={CONTEXTE}
          resultat={resultat ?? { type: 'verification' }}
        />
      </FeuilleParier>
      <DisputeModal
        eventTitle="La France gagne la finale dimanche ?"
        onClose={() => setContestation(false)}
        onSubmit={async () => {}}
        resolvedAt={resolu}
        visible={contestation}
      />
    </>
  );
}

export const pari = {
  titre: 'Un pari',
  recette: 'Le montant d’abord, puis ce qui l’explique ; la suite reste sous le pouce',
  Exemples,
};
