import type { ReactNode } from 'react';

// Places in the tree that are waiting for their feature. Each passes its children on, or draws nothing; the feature
// takes its place in Providers.tsx or ThemedApp.tsx and its line here goes.

const Through = ({ children }: { children: ReactNode }) => children;
const Nothing = () => null;

export const NotificationsProvider = Through;
export const CeremonyProvider = Through;
export const CelebrationProvider = Through;

export const GroupSocketRouter = Nothing;
export const VerrouApp = Nothing;
export const MiseAJourApp = Nothing;
