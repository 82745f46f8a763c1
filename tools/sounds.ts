// Synthesises the app's short sounds: `npx node tools/sounds.ts`.
import { writeFileSync } from 'node:fs';

const RATE = 44_100;

/** What a note gives `t` seconds after the start of the sound. */
type Note = (t: number) => number;

/** A struck tone: a quick, rounded start, then it dies away. */
function tone({
  at = 0,
  hertz,
  level,
  attack,
  decay,
}: Record<'hertz' | 'level' | 'attack' | 'decay', number> & { at?: number }): Note {
  return (time) => {
    const t = time - at;
    if (t < 0) return 0;
    const envelope = Math.sin((Math.min(1, t / attack) * Math.PI) / 2) ** 2 * Math.exp(-t / decay);
    return level * envelope * Math.sin(2 * Math.PI * hertz * t);
  };
}

function write(name: string, seconds: number, notes: readonly Note[]) {
  const count = Math.round(seconds * RATE);
  const wav = Buffer.alloc(44 + count * 2);
  wav.write('RIFF', 0);
  wav.writeUInt32LE(36 + count * 2, 4);
  wav.write('WAVEfmt ', 8);
  wav.writeUInt32LE(16, 16);
  wav.writeUInt16LE(1, 20); // PCM
  wav.writeUInt16LE(1, 22); // mono
  wav.writeUInt32LE(RATE, 24);
  wav.writeUInt32LE(RATE * 2, 28);
  wav.writeUInt16LE(2, 32);
  wav.writeUInt16LE(16, 34);
  wav.write('data', 36);
  wav.writeUInt32LE(count * 2, 40);
  let loudest = 0;
  for (let i = 0; i < count; i++) {
    // The last fifth fades to nothing: a cut wave would crackle.
    const left = Math.min(1, (5 * (count - 1 - i)) / count);
    const sample = notes.reduce((sum, note) => sum + note(i / RATE), 0) * Math.sin((left * Math.PI) / 2) ** 2;
    loudest = Math.max(loudest, Math.abs(sample));
    wav.writeInt16LE(Math.round(sample * 32_767), 44 + i * 2);
  }
  writeFileSync(new URL(`../assets/sounds/${name}.wav`, import.meta.url), wav);
  console.log(`${name}.wav ${Math.round(seconds * 1000)} ms, ${wav.length} bytes, peak ${loudest.toFixed(2)}`);
}

const soft = { attack: 0.006, decay: 0.04 };
write('like', 0.16, [
  tone({ ...soft, hertz: 659.3, level: 0.2 }),
  tone({ ...soft, hertz: 1318.5, level: 0.03 }),
  tone({ ...soft, at: 0.055, hertz: 987.8, level: 0.22 }),
  tone({ ...soft, at: 0.055, hertz: 1975.5, level: 0.03 }),
]);

// A small hard part on a larger one: a bright tick over a short, lower knock.
write('cran-reglette', 0.012, [
  tone({ hertz: 4100, level: 0.16, attack: 0.0003, decay: 0.0009 }),
  tone({ hertz: 2350, level: 0.16, attack: 0.0004, decay: 0.0018 }),
  tone({ hertz: 820, level: 0.09, attack: 0.0008, decay: 0.003 }),
]);
