import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, StyleSheet } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { aPlusDeDeuxIssues } from '#/core/outcomes';
import { useOpening } from '#/core/useOpening';
import { cloudinaryPresets } from '#/design/images/cdn';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2 } from '#/design/tokens/layout';
import { useAuth } from '#/features/auth/useAuth';
import type { CampDuDefi } from '#/features/social/challenges/challenge';
import { campLibelle, joueurDe } from '#/features/social/challenges/challengeSides';
import { CarteEvenementDefi } from '#/features/social/challenges/kit/eventReminders';
import { PageDefier } from '#/features/social/challenges/kit/PageDefier';
import { useFriends } from '#/features/social/friends/friendQueries';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { vibrer } from '#/ui/touch/vibrer';
import { ChallengeDetailsStep } from './ChallengeDetailsStep';
import type { EventSummary } from './eventSummary';
import { FriendSelectionStep } from './FriendSelectionStep';
import { isMulti } from './offerKind';
import { filtrerAmis, nommerAdversaires, trierAmis } from './reglesDuDefi';
import { SendAction } from './SendAction';
import { useFriendChoice } from './useFriendChoice';
import { useSendChallenge } from './useSendChallenge';
import { useStake } from './useStake';

/** How long the page stays to say that it has left. */
const SHOWN_MS = { one: 1500, several: 2000 };

interface Props {
  visible: boolean;
  onClose: () => void;
  event: EventSummary;
  /** May still change until the side is shown. */
  preSelectedIssue?: CampDuDefi;
  /** Just before the page closes by itself. */
  onSuccess?: () => void;
  apresDescente?: () => void;
}

function Steps({ visible, onClose, event, preSelectedIssue = 'A', onSuccess, apresDescente }: Props) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { user } = useAuth();
  const { data: friends = [], isLoading, isError, isPaused, refetch } = useFriends({ enabled: visible });
  const { chosen, toggle, counter, forgetLimit } = useFriendChoice(friends);
  const [isOnTerms, setOnTerms] = useState(false);
  const [query, setQuery] = useState('');
  const [reviewed, setIssue] = useState<CampDuDefi>();
  const issue = reviewed ?? preSelectedIssue;
  const [error, setError] = useState<string | null>(null);
  const [sent, setSent] = useState<{ message: string; shownMs: number } | null>(null);
  const stake = useStake(chosen.length);
  const hasTooManyOutcomes = aPlusDeDeuxIssues(event);
  const opponents = chosen.map((friend) => joueurDe({ ...friend, avatarUrl: friend.avatar }));
  const nom = nommerAdversaires(
    opponents.map(({ pseudo }) => pseudo),
    t,
  );

  const { isSending, send } = useSendChallenge(visible, stake, {
    onSent: (message, offer) => setSent({ message, shownMs: isMulti(offer) ? SHOWN_MS.several : SHOWN_MS.one }),
    onFailure: setError,
  });
  const finish = () => {
    onSuccess?.();
    onClose();
  };
  const finishLater = useEffectEvent(finish);
  useEffect(() => {
    if (!sent || !visible) return;
    const timer = setTimeout(() => finishLater(), sent.shownMs);
    return () => clearTimeout(timer);
  }, [sent, visible]);

  const onSend = () => {
    if (sent || chosen.length === 0 || !stake.isValid) return;
    setError(null);
    send({ toUserIds: chosen.map(({ id }) => id), eventId: event.id, issue, amount: stake.miseZuv * 100 });
  };
  const next = () => {
    Keyboard.dismiss();
    forgetLimit();
    setIssue(issue);
    setOnTerms(true);
  };
  // Once it has left, the friends can't be changed any more: back then closes the page.
  const back = () => {
    if (sent) return finish();
    if (!isOnTerms || isSending) return onClose();
    setError(null);
    setOnTerms(false);
  };
  const changeIssue = (side: CampDuDefi) => {
    if (side === issue) return;
    vibrer('avatarRejoint');
    setIssue(side);
  };

  const montant = formatZuv(stake.miseZuv * 100);
  const sending = (
    <SendAction
      chargement={isSending}
      desactive={hasTooManyOutcomes || !stake.isValid}
      libelle={t(chosen.length > 1 ? 'refonteV2.defier.envoyerChacun' : 'refonteV2.defier.envoyerMontant', { montant })}
      onPress={onSend}
      problem={hasTooManyOutcomes ? t('challenge.binaryOnly') : error}
      sentMessage={sent?.message}
    />
  );
  const choosing = (
    <>
      <TexteV2
        accessibilityLiveRegion="polite"
        couleur={chosen.length > 0 ? p.texteSecondaire : p.texteTertiaire}
        style={styles.counter}
        testID="defier-compteur"
        typo="corpsSerre"
      >
        {counter}
      </TexteV2>
      <BoutonV2
        desactive={chosen.length === 0}
        libelle={t('challenge.next')}
        onPress={next}
        part={1}
        taille="feuille"
        testID="defier-suivant"
        variante="principal"
      />
    </>
  );
  return (
    <PageDefier
      apresDescente={apresDescente}
      defilant={isOnTerms}
      entete={{
        bouton: isOnTerms ? 'retour' : 'fermer',
        onBouton: back,
        libelleBouton: t(isOnTerms ? 'common.back' : 'common.close'),
        surTitre: t('challenge.stepCounter', { step: isOnTerms ? 2 : 1, total: 2 }),
        titre: t(isOnTerms ? 'challenge.stepBet' : 'challenge.stepFriends'),
      }}
      fermer={sent ? finish : onClose}
      onClose={back}
      pied={isOnTerms ? sending : choosing}
      testID="defier-evenement"
      visible={visible}
    >
      <CarteEvenementDefi
        echeanceIso={event.bettingClosesAt ?? event.closesAt}
        imageUrl={cloudinaryPresets.eventBubble(event.imageUrl)}
        issueA={campLibelle(event, 'A')}
        issueB={campLibelle(event, 'B')}
        style={!isOnTerms && styles.inset}
        titre={event.title}
      />
      {isOnTerms ? (
        <ChallengeDetailsStep
          event={event}
          isLocked={isSending || sent !== null}
          moi={user && joueurDe(user)}
          nom={nom}
          onIssueChange={changeIssue}
          opponents={opponents}
          selectedIssue={issue}
          stake={stake}
        />
      ) : (
        <FriendSelectionStep
          friends={trierAmis(filtrerAmis(friends, query))}
          friendsError={isError || isPaused}
          friendsLoading={isLoading}
          onRetry={() => void refetch()}
          onSearchChange={setQuery}
          onToggleFriend={toggle}
          searchQuery={query}
          selectedIds={new Set(chosen.map(({ id }) => id))}
        />
      )}
    </PageDefier>
  );
}

/** Challenges one friend or several on an event: first who, then the side and the stake. */
export function ChallengeFromEventModal(props: Props) {
  return <Steps {...props} key={useOpening(props.visible)} />;
}

const styles = StyleSheet.create({
  inset: { marginHorizontal: MESURES_V2.marge },
  counter: { flex: 1, alignSelf: 'center' },
});
