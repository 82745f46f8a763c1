import { createContext } from 'react';
import type { Onglet, OngletParams } from '#/core/navigation/tabRequests';

interface TabRequest {
  requestedTab?: Onglet;
  ongletParams?: OngletParams;
  clearRequestedTab: () => void;
}

/** A tab that another screen or a link asked for. */
export const TabRequestContext = createContext<TabRequest>({ clearRequestedTab: () => {} });
