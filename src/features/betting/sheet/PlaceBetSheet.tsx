import { useState } from 'react';
import { EchelleEtendue } from '#/ui/text/textScale';
import { FeuilleDuPari } from './FeuilleDuPari';
import type { FeuilleDuPariProps } from './useFeuilleDuPari';

type PlaceBetSheetProps = FeuilleDuPariProps;

/** The sheet in which a member bets on an event. Each opening starts a new bet. */
export function PlaceBetSheet(props: PlaceBetSheetProps) {
  const { visible, event } = props;
  const [ouverture, setOuverture] = useState({ visible, eventId: event.id, numero: 0 });
  const nouvelle = visible && (!ouverture.visible || ouverture.eventId !== event.id);
  if (nouvelle || visible !== ouverture.visible) {
    const numero = ouverture.numero + (nouvelle ? 1 : 0);
    setOuverture({ visible, eventId: visible ? event.id : ouverture.eventId, numero });
  }
  return (
    <EchelleEtendue>
      <FeuilleDuPari key={ouverture.numero} {...props} />
    </EchelleEtendue>
  );
}

export default PlaceBetSheet;
