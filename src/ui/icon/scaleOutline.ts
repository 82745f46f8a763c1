const COMMANDS = /([a-z])([^a-z]*)/gi;
const FIGURES = /-?(?:\d*\.\d+|\d+)/g;
/** An arc has seven figures, of which these are an angle and two flags. */
const NO_LENGTHS = [2, 3, 4];

/** The same path at another size. */
export const scaleOutline = (d: string, factor: number) =>
  d.replace(COMMANDS, (_, command: string, figures: string) => {
    const isArc = command.toLowerCase() === 'a';
    const scaled = (figures.match(FIGURES) ?? []).map((figure, place) =>
      isArc && NO_LENGTHS.includes(place % 7) ? figure : Math.round(Number(figure) * factor * 1e4) / 1e4,
    );
    return command + scaled.join(' ');
  });
