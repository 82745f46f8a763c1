import { DAY, HOUR, MINUTE } from '../base/clock.ts';

/**
 * A block is three lines: facts, title, description. The facts are
 *   picture | subcategory | closing time > result time | outcomes | remarks
 * Times count from the start of the sandbox (+3h12, -40m, +1j2h). Outcomes carry the weight that the crowd gives them; a
 * lone number stands for « Oui »; brackets mean that the list is served; a star marks the winner. Remarks: `une`
 * (featured), `blasons` (clubs with a crest), `pot` (pool phase), `ouvre` with a time, `noor` with an outcome and ZUV.
 */
export type EventPlan = {
  title: string;
  description: string;
  picture?: string;
  subcategory: string;
  closes: number;
  result?: number;
  opens?: number;
  outcomes: { label: string; weight: number; wins: boolean }[];
  listed: boolean;
  calledOff: boolean;
  featured: boolean;
  crests: boolean;
  inPoolPhase: boolean;
  stake?: { label: string; zuv: number };
};

const UNITS = { j: DAY, h: HOUR, m: MINUTE } as const;

function readTime(text: string): number {
  const parts = text.match(/^([+-])(?:(\d+)j)?(?:(\d+)h)?(?:(\d+)m?)?$/);
  if (!parts) throw new Error(`« ${text} » is no time.`);
  const [, sign, days = 0, hours = 0, minutes = 0] = parts;
  const span = Number(days) * UNITS.j + Number(hours) * UNITS.h + Number(minutes) * UNITS.m;
  return sign === '-' ? -span : span;
}

function readOutcomes(text: string): EventPlan['outcomes'] {
  const yes = text.match(/^(?:annulé )?(\d+)$/);
  const list = yes ? `Oui ${yes[1]}, Non ${100 - Number(yes[1])}` : text.replace(/^\[|\]$/g, '');
  return list.split(', ').map((item) => {
    const parts = item.match(/^(.+?)(\*?) (\d+)$/);
    if (!parts?.[1]) throw new Error(`« ${item} » is no outcome.`);
    return { label: parts[1], weight: Number(parts[3]), wins: parts[2] === '*' };
  });
}

function readBlock(block: string): EventPlan {
  const [facts = '', title, description] = block.split('\n');
  const [picture, subcategory = '', times = '', outcomes = '', remarks = ''] = facts
    .split('|')
    .map((fact) => fact.trim());
  if (!title || !description) throw new Error(`An event lacks its title or description: ${block}`);
  const [closes = '', result] = times.split('>');
  const remark = (name: string) => remarks.split(', ').find((text) => text === name || text.startsWith(`${name} `));
  const opens = remark('ouvre')?.slice('ouvre '.length);
  const stake = remark('noor')?.match(/^noor (.+) (\d+)$/);
  return {
    title,
    description,
    picture: picture || undefined,
    subcategory,
    closes: readTime(closes),
    result: result === undefined ? undefined : readTime(result),
    opens: opens === undefined ? undefined : readTime(opens),
    outcomes: readOutcomes(outcomes),
    listed: outcomes.startsWith('['),
    calledOff: outcomes.startsWith('annulé'),
    featured: remark('une') !== undefined,
    crests: remark('blasons') !== undefined,
    inPoolPhase: remark('pot') !== undefined,
    stake: stake?.[1] ? { label: stake[1], zuv: Number(stake[2]) } : undefined,
  };
}

export const readEvents = (table: string) => table.trim().split(/\n\n+/).map(readBlock);
