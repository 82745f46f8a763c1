import { useState } from 'react';
import type { MesuresDeBulle } from '#/features/chat/menu/menuTypes';
import { mesurerBulle, type RowViews } from '#/features/chat/menu/mesurerBulle';
import { BUDGET_OUVERTURE_MS, marquerAppui, mesurerOuverture } from '#/features/chat/menu/openTiming';
import type { Message } from '#/features/chat/messages/message';
import { monitoring } from '#/platform/monitoring';

const MENU = 'chat.menu.open.duration';

interface Raised {
  message: Message;
  views: RowViews;
  mesures: MesuresDeBulle | null;
}

function reportOpening() {
  const duration = mesurerOuverture(MENU);
  if (duration === null) return;
  monitoring.distribution(MENU, duration, {
    unit: 'millisecond',
    attributes: { late: duration > BUDGET_OUVERTURE_MS },
  });
}

/** The message under the open menu. Its row is hidden only while a copy stands in for it. */
export function useRaisedMessage() {
  const [raised, setRaised] = useState<Raised>();
  const [raisedId, setRaisedId] = useState<string>();
  return {
    raised,
    raisedId,
    raise: async (message: Message, views: RowViews) => {
      // The server doesn't know it yet: nothing can be done with it.
      if (message.status === 'sending') return;
      marquerAppui(MENU);
      const found = await mesurerBulle(views);
      const mesures = found && { rangee: found.rangee, cible: found.bulle };
      setRaised((open) => open ?? { message, views, mesures });
    },
    owner: {
      mesures: raised?.mesures ?? null,
      remesurer: () => mesurerBulle(raised?.views),
      onAffiche: () => {
        reportOpening();
        if (raised?.mesures) setRaisedId(raised.message.id);
      },
      onRepose: () => setRaisedId(undefined),
      onFerme: () => setRaised(undefined),
    },
  };
}
