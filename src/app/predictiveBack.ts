import type { BackHandler } from 'react-native';
import type { ZuvRetour } from '#/native/retour';

/** The navigation container always listens to the back button itself. */
export const ECOUTEURS_DE_NAVIGATION = 1;

/** The system's back button, as far as this needs it. */
export type BackButton = Pick<typeof BackHandler, 'addEventListener'>;

interface Navigation {
  isReady: () => boolean;
  canGoBack: () => boolean;
  addListener: (event: 'state' | 'ready', listener: () => void) => () => void;
}

interface State {
  navigationPrete: boolean;
  peutRevenir: boolean;
  ecouteurs: number;
}

/** Whether the app has something to do with a back gesture. */
export const rappelDoitResterActif = ({ navigationPrete, peutRevenir, ecouteurs }: State) =>
  !navigationPrete || peutRevenir || ecouteurs !== ECOUTEURS_DE_NAVIGATION;

interface Tracker {
  nombre: () => number;
  surChangement: (callback: () => void) => () => void;
}

const trackers = new WeakMap<BackButton, Tracker>();

const quietly = (work: () => void) => {
  try {
    work();
  } catch {
    // Whoever listens beside it has to hear of the change too.
  }
};

function track(backButton: BackButton): Tracker {
  let count = 0;
  const callbacks = new Set<() => void>();
  const change = (by: number) => {
    count += by;
    for (const tell of [...callbacks]) quietly(tell);
  };
  const add = backButton.addEventListener.bind(backButton);
  backButton.addEventListener = (event, listener) => {
    const subscription = add(event, listener);
    let isHeld = true;
    change(1);
    return {
      remove: () => {
        subscription.remove();
        if (isHeld) change(-1);
        isHeld = false;
      },
    };
  };
  return {
    nombre: () => count,
    surChangement: (callback) => {
      callbacks.add(callback);
      return () => {
        callbacks.delete(callback);
      };
    },
  };
}

/** Counts who listens to the back button from now on: the system doesn't say. */
export function installerSuiviEcouteurs(backButton: BackButton): Tracker {
  const tracker = trackers.get(backButton) ?? track(backButton);
  trackers.set(backButton, tracker);
  return tracker;
}

export function estPilotable(module: ZuvRetour | null | undefined): module is ZuvRetour {
  try {
    return module?.pilotable() === true;
  } catch {
    return false;
  }
}

interface Parts {
  module: ZuvRetour | null | undefined;
  backHandler: BackButton;
  navigation: Navigation;
  /** Runs something a little later in the same turn. */
  planifier?: (work: () => void) => void;
}

/**
 * Leaves the back gesture to the system, with its preview of where it leads, while the app has nothing to do with it.
 * Answers the function that ends this, or nothing where the phone doesn't offer it.
 */
export function demarrerRetourPredictif({ module, backHandler, navigation, planifier = queueMicrotask }: Parts) {
  if (!estPilotable(module)) return;
  const tracker = installerSuiviEcouteurs(backHandler);
  let sent = true;
  let isPlanned = false;
  let isOver = false;

  const wanted = () => {
    try {
      const navigationPrete = navigation.isReady();
      const peutRevenir = navigationPrete && navigation.canGoBack();
      return rappelDoitResterActif({ navigationPrete, peutRevenir, ecouteurs: tracker.nombre() });
    } catch {
      return true;
    }
  };
  // A switch that fails is tried again at the next change.
  const send = (isActive: boolean) =>
    quietly(() => {
      if (isActive === sent) return;
      module.activerRappel(isActive);
      sent = isActive;
    });
  const request = () => {
    if (isPlanned || isOver) return;
    isPlanned = true;
    planifier(() => {
      isPlanned = false;
      if (!isOver) send(wanted());
    });
  };

  const stops = [
    tracker.surChangement(request),
    navigation.addListener('state', request),
    navigation.addListener('ready', request),
  ];
  request();
  return () => {
    isOver = true;
    for (const stop of stops) stop();
    send(true);
  };
}
