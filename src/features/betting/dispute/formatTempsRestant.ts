const deux = (value: number) => String(Math.trunc(value)).padStart(2, '0');

/** Hours, minutes and seconds. */
export const formatTempsRestant = (ms: number) =>
  ms <= 0 ? '00:00:00' : [ms / 3_600_000, (ms % 3_600_000) / 60_000, (ms % 60_000) / 1000].map(deux).join(':');
