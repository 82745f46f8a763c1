import { createContext } from 'react';

/** True inside a row that leaves its chips room for a whole touch target. */
export const CibleComplete = createContext(false);
