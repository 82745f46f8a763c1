import { formatDuration } from '#/core/format/durations';

export const formatChrono = formatDuration;
