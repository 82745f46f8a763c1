import type { NavigationProp } from '@react-navigation/native';
import { useState } from 'react';
import { useContester } from '#/features/betting/dispute/useContester';
import { PlaceBetSheet } from '#/features/betting/sheet/PlaceBetSheet';
import type { MesParis } from '#/features/event-detail/data/useMesParis';
import { DisputeModal } from '#/features/event-detail/shared/bettingViews';
import type { Event } from '#/features/events/event';

const FERMEE = { visible: false, issue: null as string | null };

/** Which of the sheets is open. */
export function useFeuilles() {
  const [pari, setPari] = useState(FERMEE);
  const [contestation, setContestation] = useState(false);
  return {
    pari,
    /** Without an outcome the member chooses it in the sheet. */
    parier: (issue: string | null) => setPari({ visible: true, issue }),
    fermerPari: () => setPari((avant) => ({ ...avant, visible: false })),
    contestation,
    contester: () => setContestation(true),
    fermerContestation: () => setContestation(false),
  };
}

interface FeuillesProps {
  event: Event;
  mesParis: MesParis;
  feuilles: ReturnType<typeof useFeuilles>;
  navigation: Pick<NavigationProp<ReactNavigation.RootParamList>, 'dispatch'>;
  /** The page has come to rest: what it doesn't need yet may be built. */
  pret: boolean;
}

/** What slides over the event page. */
export function Feuilles({ event, mesParis, feuilles, navigation, pret }: FeuillesProps) {
  const { pari } = feuilles;
  const contester = useContester(event.id);
  return (
    <>
      {pret || pari.visible ? (
        <PlaceBetSheet
          event={event}
          existingBet={mesParis.tenus}
          navigation={navigation}
          onClose={feuilles.fermerPari}
          selectedIssue={pari.issue}
          visible={pari.visible}
        />
      ) : null}
      {mesParis.resultat?.type === 'perdu' ? (
        <DisputeModal
          eventId={event.id}
          eventTitle={event.title}
          onClose={feuilles.fermerContestation}
          onSubmit={contester}
          resolvedAt={event.resolvedAt ?? ''}
          visible={feuilles.contestation}
        />
      ) : null}
    </>
  );
}
