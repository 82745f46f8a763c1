/** A drawing about (0, 0), within 45 of it, at the moment `t` of its loop, which runs from 0 to 1. */
type Draw = (t: number) => string;

export type Cartoon = {
  key: string;
  name: string;
  /** What finds it, in both languages. */
  words: string;
  draw: Draw;
  /** Its sound, in semitones above the A of 440 Hz. */
  notes: number[];
};

const INK = '#1B1512';
const GOLD = '#FFC83D';
const LINE = `fill="none" stroke="${INK}" stroke-width="3.5" stroke-linecap="round" stroke-linejoin="round"`;

const swing = (t: number, times = 1) => Math.sin(2 * Math.PI * times * t);
const hop = (t: number) => Math.sin(Math.PI * t);
const around = (count: number, shape: string) =>
  Array.from({ length: count }, (_, at) => `<g transform="rotate(${(360 * at) / count})">${shape}</g>`).join('');
const spark = (x: number, y: number, size: number) =>
  `<path transform="translate(${x} ${y}) scale(${size})" d="M0-8Q1-1 8 0Q1 1 0 8Q-1 1-8 0Q-1-1 0-8Z" fill="#fff"/>`;
const face = (tilt: number, features: string) =>
  `<g transform="rotate(${tilt})"><circle r="34" fill="${GOLD}"/>${features}</g>`;
const tear = (x: number, y: number) =>
  `<path transform="translate(${x} ${y})" d="M0-7Q9 6 0 7Q-9 6 0-7Z" fill="#4DB8FF"/>`;

const ball: Draw = (t) => `<ellipse cy="38" rx="${24 - 10 * hop(t)}" ry="4" opacity=".2"/>
  <clipPath id="b"><circle r="27"/></clipPath><g transform="translate(0 ${9 - 22 * hop(t)}) rotate(${144 * t})" clip-path="url(#b)">
  <circle r="27" fill="#fff"/><path d="M0-11 10.5-3.4 6.5 9h-13L-10.5-3.4Z" fill="${INK}"/>
  ${around(5, `<path d="M0-10v-10l-9-8h18l-9 8" fill="${INK}" stroke="${INK}" stroke-width="1.5"/>`)}</g>`;

const cup: Draw = (t) => `<g transform="rotate(${9 * swing(t)} 0 30)">
  <path d="M-20-22h-11q-1 20 17 22M20-22h11q1 20-17 22" fill="none" stroke="#F0A81C" stroke-width="5" stroke-linejoin="round"/>
  <path d="M-21-31h42q2 36-16 42v11h-10v-11q-18-6-16-42Z" fill="${GOLD}"/><rect x="-17" y="21" width="34" height="11" rx="3" fill="${INK}"/></g>
  ${spark(-8, -16, 0.8 + 0.3 * swing(t, 2))}${spark(33, 20, 0.7 - 0.3 * swing(t, 2))}`;

const flame: Draw = (t) => `<g transform="translate(0 36) skewX(${7 * swing(t, 2)}) scale(1 ${1 + 0.07 * swing(t, 3)})">
  <path d="M0 0C-34 0-36-32-18-52q2 10 8 12Q-12-62 6-73 4-56 20-43C36-28 30 0 0 0Z" fill="#FF5A2A"/>
  <path d="M0 0C-20 0-16-22 1-37 3-26 14-22 14-12Q13 0 0 0Z" fill="${GOLD}"/></g>`;

const laugh: Draw = (t) =>
  face(
    12 * swing(t, 2),
    `<path d="m-20-12 11 5-11 4M20-12 9-7l11 4" ${LINE}/><path d="M-19 5h38q-2 ${21 + 3 * swing(t, 4)}-19 ${21 + 3 * swing(t, 4)}T-19 5Z" fill="${INK}"/>
    <path d="M-16 7h32l-2 5h-28Z" fill="#fff"/>${tear(-31 - 5 * t, 2 + 12 * t)}${tear(31 + 5 * t, 2 + 12 * t)}`,
  );

const shock: Draw = (t) =>
  face(
    3 * swing(t, 4),
    `<g fill="#fff"><circle cx="-12" cy="-9" r="9"/><circle cx="12" cy="-9" r="9"/></g>
    <g fill="${INK}"><circle cx="${-12 + 4 * swing(t)}" cy="-9" r="4"/><circle cx="${12 + 4 * swing(t)}" cy="-9" r="4"/>
    <ellipse cy="16" rx="7" ry="${8 + 4 * hop(t)}"/></g>`,
  );

const sob: Draw = (t) =>
  face(
    5 * swing(t),
    `<path d="M-21-7q6 6 13 0M8-7q7 6 13 0M-11 19q11-${11 + 3 * swing(t, 3)} 22 0" ${LINE}/>${tear(-18, 6 + 26 * t)}${tear(18, 6 + 26 * ((t + 0.5) % 1))}`,
  );

const heart: Draw = (t) => `<path transform="scale(${1 + 0.14 * Math.max(0, swing(t, 2))})" fill="#F2385A"
  d="M0 31C-52-4-24-44 0-17 24-44 52-4 0 31Z"/>${spark(-16, -11, 0.7)}`;

const rocket: Draw = (
  t,
) => `${[-32, -8, 20, 36].map((x, at) => spark(x, -44 + 88 * ((t + at * 0.37) % 1), 0.45)).join('')}
  <g transform="rotate(35) translate(${1.5 * swing(t, 3)} 0)"><path d="M-8 20 0 ${42 + 6 * swing(t, 4)} 8 20Z" fill="${GOLD}"/>
  <path d="M-12 2-23 25l14-5h18l14 5L12 2Z" fill="#F2385A"/><path d="M0-40Q22-16 11 21h-22Q-22-16 0-40Z" fill="#fff"/><circle cy="-10" r="7" fill="#2A74D8"/></g>`;

const star: Draw = (
  t,
) => `<g transform="rotate(${45 * t})">${around(8, `<path d="M0-${36 + 4 * hop(t)}v-5" stroke="#fff" stroke-width="3.5" stroke-linecap="round"/>`)}</g>
  <g transform="scale(${1 + 0.1 * swing(t)})"><path d="m0-27 8 18 20 2-15 13 4 19L0 15l-17 10 4-19-15-13 20-2Z" fill="${GOLD}" stroke="${GOLD}" stroke-width="5" stroke-linejoin="round"/>
  <path d="M-6-3v1M6-3v1M-5 6q5 5 10 0" ${LINE}/></g>`;

const clock: Draw = (
  t,
) => `<g transform="rotate(${6 * swing(t, 3)})"><circle r="31" fill="#fff" stroke="${INK}" stroke-width="5"/>
  ${around(4, `<path d="M0-24v3" ${LINE}/>`)}<path d="M0 0-11-8" ${LINE}/><path transform="rotate(${360 * t})" d="M0 4v-23" stroke="#F2385A" stroke-width="3" stroke-linecap="round"/></g>`;

export const CARTOONS: Cartoon[] = [
  { key: 'but', name: 'Buuut', words: 'but ballon foot goal ball', draw: ball, notes: [-5, 0, 4, 7, 7, 4, 7, 7] },
  { key: 'bravo', name: 'Bravo', words: 'bravo etoile star well done', draw: star, notes: [3, 7, 10, 15, 10, 15] },
  {
    key: 'champion',
    name: 'Champion',
    words: 'champion coupe gagne cup win',
    draw: cup,
    notes: [0, 0, 0, 5, 5, 9, 12, 12],
  },
  { key: 'feu', name: 'En feu', words: 'feu chaud fire hot', draw: flame, notes: [-7, -4, -2, -7, -4, -1, -2] },
  { key: 'rire', name: 'Fou rire', words: 'rire mdr laugh lol', draw: laugh, notes: [12, 9, 11, 8, 10, 7, 9, 5] },
  { key: 'quoi', name: 'Quoi ?', words: 'quoi choc wow what shock', draw: shock, notes: [-2, -3, 6, 6, 6] },
  { key: 'snif', name: 'Snif', words: 'snif triste perdu sad cry', draw: sob, notes: [-2, -2, -3, -3, -4, -4, -5, -5] },
  { key: 'coeur', name: 'Merci', words: 'merci coeur amour thanks heart love', draw: heart, notes: [4, 7, 12, 11, 12] },
  {
    key: 'fusee',
    name: 'Décollage',
    words: 'decollage fusee rocket go',
    draw: rocket,
    notes: [-9, -5, -2, 3, 7, 10, 15],
  },
  {
    key: 'attente',
    name: 'Tic tac',
    words: 'attente temps wait time clock',
    draw: clock,
    notes: [7, 0, 7, 0, 7, 0, 12],
  },
];

export const GROUNDS = ['#1E8A5A', '#5E6AD2', '#2A74D8', '#12343B', '#E07A5F', '#8A5CC9', '#5E86C9', '#F7C6CF'];
