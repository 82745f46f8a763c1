const over: string[] = [];

const columns = (name: string, value: string, remark: string) =>
  console.log(`  ${name.padEnd(50)}${value.padStart(9)}  ${remark}`);

export const heading = (title: string) => console.log(`\n${title}`);

/** A count or a size: the same on every machine, so one over its figure fails the run. */
export function count(name: string, value: number, most = Infinity, unit = '') {
  const isOver = Math.round(value) > most;
  if (isOver) over.push(name);
  columns(name, `${Math.round(value)}${unit}`, most === Infinity ? '' : `at most ${most}${isOver ? '  OVER' : ''}`);
}

/** A time says something only beside another one of the same run. */
export function ratio(name: string, own: number, other: number, aim?: number) {
  const times = `${Math.round(own)} against ${Math.round(other)} ms`;
  columns(name, `× ${(own / other).toFixed(2)}`, aim ? `${times}, aim × ${aim}` : times);
}

export const lateFrames = (name: string, own: number, calm: number) =>
  columns(name, own.toFixed(1), `against ${calm.toFixed(1)}, aim 3`);

export function verdict() {
  console.log(over.length ? `\nOver its figure: ${over.join('; ')}.` : '\nEvery count and size is within its figure.');
  return over.length ? 1 : 0;
}
