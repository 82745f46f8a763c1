import { createContext, use } from 'react';

/** Brings the member to the scene where players are found. There is none outside the Social tab. */
export const PorteDecouvrir = createContext<(() => void) | null>(null);

export const usePorteDecouvrir = () => use(PorteDecouvrir);
