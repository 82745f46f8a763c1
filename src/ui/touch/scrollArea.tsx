import { type Context, createContext, type ReactNode, use } from 'react';
import { ScrollView } from 'react-native';

/** `null`: outside. `undefined`: nobody said, as in a browser, whose scroll views mark nothing. */
export type ZoneDeDefilement = { horizontal: boolean } | null | undefined;

export const ContexteDeDefilement: Context<ZoneDeDefilement> =
  (ScrollView.Context as Context<ZoneDeDefilement> | undefined) ?? createContext<ZoneDeDefilement>(undefined);

export const useDansUnDefilement = () => Boolean(use(ContexteDeDefilement));

const VERTICALE = { horizontal: false };

/** For what moves under the finger without being a scroll view, such as a sheet. */
export function ZoneGlissable({ children }: { children?: ReactNode }) {
  return <ContexteDeDefilement value={VERTICALE}>{children}</ContexteDeDefilement>;
}

/** For what lies over a scrolling screen, such as a dialog: its buttons answer at once. */
export function HorsDefilement({ children }: { children?: ReactNode }) {
  return <ContexteDeDefilement value={null}>{children}</ContexteDeDefilement>;
}
