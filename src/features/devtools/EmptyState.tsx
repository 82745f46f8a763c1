import type { ComponentProps } from 'react';
import { EmptyState as Drawn } from '#/ui/emptyStates/EmptyState';

type Passed = Pick<ComponentProps<typeof Drawn>, 'icon' | 'title' | 'actionLabel' | 'onAction' | 'ton'>;

/** The kit's empty state, for callers that name its message `description`. */
export const EmptyState = ({ description, ...passed }: Passed & { description?: string }) => (
  <Drawn {...passed} message={description} />
);
