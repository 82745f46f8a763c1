// Arithmetic in the field of 256 elements, by logarithms.
const EXP: number[] = [];
const LOG: number[] = [];
for (let power = 0, value = 1; power < 255; power += 1) {
  EXP[power] = value;
  EXP[power + 255] = value;
  LOG[value] = power;
  value = value & 128 ? (value << 1) ^ 0x11d : value << 1;
}
const times = (a: number, b: number) => (a && b ? (EXP[(LOG[a] ?? 0) + (LOG[b] ?? 0)] ?? 0) : 0);

/** The bytes that let a reader mend what is dirty or covered. */
export function errorCorrection(data: number[], length: number): number[] {
  let divisor = [1];
  for (let root = 0; root < length; root += 1) {
    const shifted = [...divisor, 0];
    divisor = shifted.map((value, index) => value ^ times(divisor[index - 1] ?? 0, EXP[root] ?? 0));
  }
  const rest = [...data, ...Array<number>(length).fill(0)];
  for (let index = 0; index < data.length; index += 1) {
    const factor = rest[index] ?? 0;
    divisor.forEach((value, offset) => {
      rest[index + offset] = (rest[index + offset] ?? 0) ^ times(value, factor);
    });
  }
  return rest.slice(data.length);
}
