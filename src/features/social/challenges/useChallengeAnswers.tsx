import { useQueryClient } from '@tanstack/react-query';
import { useTranslation } from 'react-i18next';
import { queryKeys } from '#/core/cache/queryKeys';
import { toast } from '#/core/toast';
import { showAlert } from '#/ui/dialogs/showAlert';
import { useFeuilleRetenue } from '#/ui/sheets/useFeuilleRetenue';
import { AcceptationDuDefi, type DefiAAccepter } from './acceptance/AcceptationDuDefi';
import type { CampDuDefi, Challenge } from './challenge';
import { useCancelChallenge } from './challengeChanges';
import { adversaire, oppose } from './challengeSides';
import { useRefusDeDefi } from './deferredDecline';

function useRetraitDuDefi() {
  const { t } = useTranslation();
  const { mutateAsync: cancel } = useCancelChallenge();
  const retirer = (challengeId: string) =>
    cancel(challengeId).then(
      () => toast.success(t('challenge.withdraw.done')),
      () => {},
    );
  return (challengeId: string) =>
    showAlert(t('challenge.withdraw.title'), t('challenge.withdraw.body'), [
      { text: t('challenge.withdraw.keep'), style: 'cancel' },
      { text: t('challenge.withdraw.confirm'), style: 'destructive', onPress: () => void retirer(challengeId) },
    ]);
}

/** What the buttons of a challenge do. The screen draws `sheet`, in which an acceptance is confirmed. */
export function useChallengeAnswers() {
  const client = useQueryClient();
  const { cible, ouverte, ouvrir, fermer, liberer } = useFeuilleRetenue<DefiAAccepter>();
  const onDeclineChallenge = useRefusDeDefi();
  const onCancelChallenge = useRetraitDuDefi();

  /** `issue` is the side that the member would take; `shown` the record that they were looking at. */
  const onAcceptChallenge = (challengeId: string, amount: number, issue: CampDuDefi, shown?: Challenge) => {
    const defi = shown ?? client.getQueryData<Challenge>(queryKeys.social.challenge(challengeId));
    const lanceur = defi && adversaire(defi, true);
    ouvrir({ challengeId, amount, issue, event: defi?.event ?? null, adversaire: lanceur?.id ? lanceur : null });
  };

  const accept = (defi: Challenge) => onAcceptChallenge(defi.id, defi.amount, oppose(defi.issue), defi);

  const sheet = cible && <AcceptationDuDefi apresDescente={liberer} defi={cible} onClose={fermer} visible={ouverte} />;
  return { accept, onAcceptChallenge, onDeclineChallenge, onCancelChallenge, sheet };
}
