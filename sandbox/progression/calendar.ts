export type Period = 'daily' | 'weekly' | 'season';

/** When the period around a moment starts and ends. Weeks start on Monday, a season is a quarter of the year. */
export function periodAround(period: Period, moment: number) {
  const date = new Date(moment);
  const [year, month, day] = [date.getFullYear(), date.getMonth(), date.getDate()];
  const starts = {
    daily: (later: number) => new Date(year, month, day + later),
    weekly: (later: number) => new Date(year, month, day - ((date.getDay() + 6) % 7) + 7 * later),
    season: (later: number) => new Date(year, month - (month % 3) + 3 * later),
  };
  return { start: starts[period](0).getTime(), end: starts[period](1).getTime() };
}

export const dayOf = (moment: number) => periodAround('daily', moment).start;
