import type { ReactNode } from 'react';
import { LigneMeta } from '#/ui/text/LigneMeta';

/** The line under a title: a text with its dots, or a view of its own. */
export const metaDeCarte = (meta: ReactNode) =>
  meta && typeof meta === 'string' ? <LigneMeta morceaux={[meta]} /> : meta;
