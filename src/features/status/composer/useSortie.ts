import { type NavigationAction, useIsFocused, usePreventRemove } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { aDuContenu, type Composition } from '#/features/status/draft/draftRecord';
import { garderBrouillonStatut, useBrouillonStatut } from '#/features/status/draft/statusDraft';
import { appState } from '#/platform/appState';

interface Sortie {
  composition: Composition;
  /** False for a shared klash, which is never kept. */
  avecBrouillon: boolean;
  onAbandonner: () => void;
  /** Ends the take that is under way, and adds it to the composition. */
  terminer: (() => void) | undefined;
  enCours: boolean;
  publie: boolean;
}

/** Every way out of the composer: nothing that was written is lost without the member's word. */
export function useSortie({ composition, avecBrouillon, onAbandonner, terminer, enCours, publie }: Sortie) {
  const navigation = useAppNavigation();
  const [retenue, setRetenue] = useState<NavigationAction | null>(null);
  const aPerdre = aDuContenu(composition);
  usePreventRemove((aPerdre || terminer !== undefined) && !enCours && !publie, ({ data }) => {
    terminer?.();
    setRetenue(data.action);
  });

  // Published under another screen, it leaves when the member comes back to it.
  const auPremierPlan = useIsFocused();
  useEffect(() => {
    if (publie && auPremierPlan && navigation.isFocused()) navigation.goBack();
  }, [publie, auPremierPlan, navigation]);

  const { brouillon } = useBrouillonStatut();
  // With nothing to keep or to clear, what is still being published is left alone.
  const garder = () => {
    if (avecBrouillon && !publie && (aPerdre || brouillon)) void garderBrouillonStatut(composition);
  };
  // The system may end an app in the background without a word.
  const surPhase = useEffectEvent((phase: string) => phase === 'background' && !enCours && garder());
  useEffect(() => appState.subscribe((phase) => surPhase(phase)), []);
  // A draft that the member has emptied doesn't come back.
  const surDepart = useEffectEvent(() => !aPerdre && garder());
  useEffect(() => navigation.addListener('beforeRemove', () => surDepart()), [navigation]);

  // The same action goes through now: it carries the mark of the screen that held it.
  const partir = () => retenue && navigation.dispatch(retenue);
  // What was said up to now is there to be kept, or was too short for that.
  const demande = retenue !== null && terminer === undefined;
  const sansQuestion = useEffectEvent(partir);
  useEffect(() => void (demande && !aPerdre && sansQuestion()), [demande, aPerdre]);
  return {
    visible: demande && aPerdre,
    avecBrouillon,
    onContinuer: () => setRetenue(null),
    onGarder: () => {
      garder();
      partir();
    },
    onAbandonner: () => {
      if (brouillon || !avecBrouillon) onAbandonner();
      partir();
    },
  };
}
