import { createContext } from 'react';

/** Whether the photos stand on a card that leaves the app as a picture. */
export const IsCaptured = createContext(false);
