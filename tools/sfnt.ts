/** Just enough of TrueType to read a face, change its tables and write it back. All numbers are big-endian. */
export type Tables = Map<string, Buffer>;

export function readTables(font: Buffer): Tables {
  const tables: Tables = new Map();
  for (let i = 0; i < font.readUInt16BE(4); i++) {
    const record = 12 + i * 16;
    const start = font.readUInt32BE(record + 8);
    const bytes = font.subarray(start, start + font.readUInt32BE(record + 12));
    tables.set(font.toString('latin1', record, record + 4), Buffer.from(bytes));
  }
  return tables;
}

export function table(tables: Tables, tag: string): Buffer {
  const found = tables.get(tag);
  if (!found) throw new Error(`The face has no ${tag} table`);
  return found;
}

const padded = (bytes: Buffer) => Buffer.concat([bytes, Buffer.alloc((4 - (bytes.length % 4)) % 4)]);

export function checksum(bytes: Buffer): number {
  const whole = padded(bytes);
  let sum = 0;
  for (let i = 0; i < whole.length; i += 4) sum = (sum + whole.readUInt32BE(i)) >>> 0;
  return sum;
}

export function writeFont(tables: Tables): Buffer {
  const head = table(tables, 'head');
  head.writeUInt32BE(0, 8);
  const tags = [...tables.keys()].sort();
  const directory = Buffer.alloc(12 + tags.length * 16);
  const power = Math.floor(Math.log2(tags.length));
  directory.writeUInt32BE(0x00010000, 0);
  directory.writeUInt16BE(tags.length, 4);
  directory.writeUInt16BE(16 * 2 ** power, 6);
  directory.writeUInt16BE(power, 8);
  directory.writeUInt16BE(16 * (tags.length - 2 ** power), 10);
  let start = directory.length;
  tags.forEach((tag, i) => {
    const bytes = table(tables, tag);
    const record = 12 + i * 16;
    directory.write(tag, record, 'latin1');
    directory.writeUInt32BE(checksum(bytes), record + 4);
    directory.writeUInt32BE(start, record + 8);
    directory.writeUInt32BE(bytes.length, record + 12);
    start += padded(bytes).length;
  });
  const join = () => Buffer.concat([directory, ...tags.map((tag) => padded(table(tables, tag)))]);
  head.writeUInt32BE((0xb1b0afba - checksum(join())) >>> 0, 8);
  return join();
}

/** Code point to glyph, from the face's format 4 map. */
export function readCharacters(cmap: Buffer): Map<number, number> {
  const characters = new Map<number, number>();
  const map = cmap.subarray(cmap.readUInt32BE(8));
  if (map.readUInt16BE(0) !== 4) throw new Error('The first character map is not of format 4');
  const segments = map.readUInt16BE(6) / 2;
  for (let i = 0; i < segments; i++) {
    const end = map.readUInt16BE(14 + i * 2);
    const start = map.readUInt16BE(16 + (segments + i) * 2);
    const delta = map.readUInt16BE(16 + (segments * 2 + i) * 2);
    const offsetAt = 16 + (segments * 3 + i) * 2;
    const offset = map.readUInt16BE(offsetAt);
    for (let code = start; code <= end && code < 0xffff; code++) {
      const found = offset === 0 ? code : map.readUInt16BE(offsetAt + offset + (code - start) * 2);
      if (found !== 0) characters.set(code, (found + delta) & 0xffff);
    }
  }
  return characters;
}

/** A format 4 map, one segment for each run in which code points and glyphs grow together. */
export function writeCharacters(characters: ReadonlyMap<number, number>): Buffer {
  const runs: { start: number; end: number; delta: number }[] = [];
  for (const [code, glyph] of [...characters].sort((a, b) => a[0] - b[0])) {
    const delta = (glyph - code) & 0xffff;
    const last = runs.at(-1);
    if (last && last.end === code - 1 && last.delta === delta) last.end = code;
    else runs.push({ start: code, end: code, delta });
  }
  runs.push({ start: 0xffff, end: 0xffff, delta: 1 });
  const power = Math.floor(Math.log2(runs.length));
  const length = 16 + runs.length * 8;
  const words = [4, length, 0, runs.length * 2, 2 * 2 ** power, power, 2 * (runs.length - 2 ** power)];
  words.push(...runs.map((run) => run.end), 0, ...runs.map((run) => run.start), ...runs.map((run) => run.delta));
  words.push(...runs.map(() => 0));
  // One map, which both the Unicode and the Windows record name.
  const header = Buffer.from([0, 0, 0, 2, 0, 0, 0, 3, 0, 0, 0, 20, 0, 3, 0, 1, 0, 0, 0, 20]);
  return Buffer.concat([header, bigEndian(words)]);
}

export function bigEndian(words: readonly number[]): Buffer {
  const bytes = Buffer.alloc(words.length * 2);
  words.forEach((word, i) => {
    bytes.writeUInt16BE(word, i * 2);
  });
  return bytes;
}

/** The outline of every glyph; an empty one has no bytes. */
export function readOutlines(tables: Tables): Buffer[] {
  const [loca, glyf] = [table(tables, 'loca'), table(tables, 'glyf')];
  const long = table(tables, 'head').readUInt16BE(50) === 1;
  const at = (glyph: number) => (long ? loca.readUInt32BE(glyph * 4) : loca.readUInt16BE(glyph * 2) * 2);
  const count = table(tables, 'maxp').readUInt16BE(4);
  return Array.from({ length: count }, (_, glyph) => glyf.subarray(at(glyph), at(glyph + 1)));
}

/** The glyphs that a composite outline is put together from. */
export function partsOf(outline: Buffer): number[] {
  if (outline.length === 0 || outline.readInt16BE(0) >= 0) return [];
  const parts: number[] = [];
  let at = 10;
  let flags: number;
  do {
    flags = outline.readUInt16BE(at);
    parts.push(outline.readUInt16BE(at + 2));
    at += 4 + (flags & 0x1 ? 4 : 2);
    if (flags & 0x8) at += 2;
    else if (flags & 0x40) at += 4;
    else if (flags & 0x80) at += 8;
  } while (flags & 0x20);
  return parts;
}

export function writeOutlines(tables: Tables, outlines: readonly Buffer[]): void {
  const even = outlines.map((outline) => Buffer.concat([outline, Buffer.alloc(outline.length % 2)]));
  const starts = [0];
  for (const outline of even) starts.push((starts.at(-1) ?? 0) + outline.length);
  tables.set('glyf', Buffer.concat(even));
  tables.set('loca', bigEndian(starts.map((start) => start / 2)));
  table(tables, 'head').writeUInt16BE(0, 50);
  table(tables, 'maxp').writeUInt16BE(outlines.length, 4);
}

/** Width of a glyph, in units of the em. */
export function advance(tables: Tables, glyph: number): number {
  const last = table(tables, 'hhea').readUInt16BE(34) - 1;
  return table(tables, 'hmtx').readUInt16BE(Math.min(glyph, last) * 4) / table(tables, 'head').readUInt16BE(18);
}
