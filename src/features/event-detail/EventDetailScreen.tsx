import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { Routes } from '#/core/navigation/navigationRef';
import { useEvent } from '#/features/events/queries/useEvent';
import { EchelleEtendue } from '#/ui/text/textScale';
import { SqueletteDetail } from './hero/SqueletteDetail';
import type { NavigationDuDetail } from './page/navigation';
import { PageDuDetail } from './page/PageDuDetail';
import { PageEnPanne } from './page/PageEnPanne';

interface DetailProps {
  eventId: string;
  onglet: string | undefined;
  navigation: NavigationDuDetail;
}

function Detail({ eventId, onglet, navigation }: DetailProps) {
  const { data: event, error, refetch } = useEvent(eventId);
  if (event) return <PageDuDetail demande={onglet} event={event} navigation={navigation} />;
  return error ? (
    <PageEnPanne erreur={error} onReessayer={() => void refetch()} onRetour={navigation.goBack} />
  ) : (
    <SqueletteDetail onRetour={navigation.goBack} />
  );
}

/** One event. Another one is another page: nothing of the last may be read as its own. */
export function EventDetailScreen({ navigation, route }: NativeStackScreenProps<Routes, 'EventDetail'>) {
  const { eventId, onglet } = route.params;
  return (
    <EchelleEtendue>
      <Detail eventId={eventId} key={eventId} navigation={navigation} onglet={onglet} />
    </EchelleEtendue>
  );
}
