/**
 * Plays random histories: a server whose lists change, answers that take their time, and a phone that scrolls, goes away,
 * comes back, writes and hears pushes. At rest it must show what a fresh reading would, and read on to the end.
 */
import { type InfiniteData, InfiniteQueryObserver, QueryClient } from '@tanstack/react-query';
import { getMessagesNextPageParam } from '#/core/messages/pages';
import { pageSuivanteActivite, sansListesFinies } from '#/features/leagues/page/activity/activityPages';
import { invalidate } from './invalidate';
import { patchCaches } from './optimistic';
import type { NewestFirst } from './pagedRows';
import { patchQuery } from './patchQuery';
import { noteAbsence, readAgain, trimWhenLeft } from './readAgain';

const HISTORIES = 200;

// Time that passes as fast as it can.
const real = { setImmediate, setTimeout, clearTimeout, now: Date.now };
const timers = new Map<number, { at: number; run: () => void }>();
let now = 0;
let made = 0;

const wait = (ms: number) => new Promise<void>((done) => void setTimeout(done, ms));

async function passUntil(end: number) {
  for (;;) {
    await new Promise<void>((done) => void real.setImmediate(done));
    const due = [...timers].filter(([, { at }]) => at <= end).sort(([, a], [, b]) => a.at - b.at)[0];
    if (!due) break;
    timers.delete(due[0]);
    now = Math.max(now, due[1].at);
    due[1].run();
  }
  now = end;
}

beforeAll(() => {
  Date.now = () => now;
  const set = (run: () => void, ms = 0) => {
    made += 1;
    timers.set(made, { at: now + ms, run });
    return made;
  };
  Object.assign(globalThis, { setTimeout: set, clearTimeout: (id: number) => void timers.delete(id) });
});
afterAll(() => {
  Date.now = real.now;
  Object.assign(globalThis, { setTimeout: real.setTimeout, clearTimeout: real.clearTimeout });
});

/** The same throws for the same seed. */
function dice(seed: number) {
  let state = seed * 7919 + 17;
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
  return {
    chance: (p: number) => next() < p,
    from: (a: number, b: number) => a + Math.floor(next() * (b - a + 1)),
    pick: <T>(list: readonly T[]) => list[Math.floor(next() * list.length)] as T,
  };
}

interface Row {
  id: string;
  version: number;
  createdAt: number;
}

type Change = 'add' | 'insert' | 'remove' | 'change' | 'move';

interface List {
  name: string;
  size: number;
  /** What happens to it, as often as it stands here. */
  changes: Change[];
  first?: unknown;
  page: (rows: Row[], asked: never) => object;
  next: (last: never, pages: never[], asked: never) => unknown;
  rowsOf: (page: never) => Row[];
  meta?: NewestFirst;
}

interface Page {
  items: Row[];
  hasMore: boolean;
  nextCursor: string | null;
}

const byTime = (rows: Row[], size: number, cursor?: string | null): Page => {
  const rest = rows.filter(({ createdAt }) => !cursor || createdAt < Number(cursor));
  const items = rest.slice(0, size);
  const hasMore = rest.length > size;
  return { items, hasMore, nextCursor: hasMore ? String(items.at(-1)?.createdAt) : null };
};
const byOffset = (rows: Row[], size: number, offset: number): Page => {
  const hasMore = offset + size < rows.length;
  return { items: rows.slice(offset, offset + size), hasMore, nextCursor: hasMore ? String(offset + size) : null };
};
const cursorOf = ({ nextCursor }: Page) => nextCursor ?? undefined;
const itemsOf = ({ items }: Page) => items;
const isEvent = ({ id }: Row) => Number(id.slice(1)) % 4 === 0;

const LISTS: List[] = [
  {
    name: 'notifications',
    size: 20,
    changes: ['add'],
    page: (rows, cursor) => byTime(rows, 20, cursor),
    next: cursorOf,
    rowsOf: itemsOf,
    meta: { newestIn: 'items' },
  },
  {
    name: 'klashs',
    size: 20,
    changes: ['add', 'add', 'remove', 'change'],
    page: (rows, cursor) => byTime(rows, 20, cursor),
    next: cursorOf,
    rowsOf: itemsOf,
  },
  {
    name: 'comments, best first',
    size: 20,
    changes: ['insert', 'remove', 'change', 'move'],
    page: (rows, cursor) => byOffset(rows, 20, Number(cursor ?? 0)),
    next: cursorOf,
    rowsOf: itemsOf,
  },
  {
    name: 'a ranking',
    size: 50,
    changes: ['move', 'move', 'change', 'insert'],
    first: 0,
    page: (rows, offset) => byOffset(rows, 50, offset),
    next: ({ hasMore }: Page, pages) => (hasMore ? pages.length * 50 : undefined),
    rowsOf: itemsOf,
  },
  {
    name: "a league's activity",
    size: 20,
    changes: ['add', 'add', 'change'],
    page: (rows, asked: Parameters<typeof sansListesFinies>[1]) => {
      const events = byTime(rows.filter(isEvent), 5, asked?.eventsCursor);
      const others = rows.filter((row) => !isEvent(row));
      const movements = byTime(others, 20, asked?.movementsCursor);
      const page = {
        ...{ events: events.items, hasMoreEvents: events.hasMore, eventsCursor: events.nextCursor },
        ...{ movements: movements.items, hasMoreMovements: movements.hasMore, movementsCursor: movements.nextCursor },
      };
      return sansListesFinies(page as never, asked);
    },
    next: (page, _pages, asked) => pageSuivanteActivite(page, asked),
    rowsOf: ({ events, movements }: { events: Row[]; movements: Row[] }) => [...events, ...movements],
  },
  {
    name: 'a chat, the oldest first on a page',
    size: 30,
    changes: ['add', 'add', 'remove'],
    page: (rows, cursor) => {
      const { items, ...page } = byTime(rows, 30, cursor);
      return { ...page, messages: [...items].reverse() };
    },
    next: getMessagesNextPageParam,
    rowsOf: ({ messages }: { messages: Row[] }) => [...messages].reverse(),
  },
];

/** Answers what is wrong at the end. */
async function play({ size, changes, first, page, next, rowsOf, meta }: List, seed: number) {
  timers.clear();
  now = Date.parse('2026-01-05T12:00:00Z');
  const { chance, from, pick } = dice(seed);
  const slowness = pick([30, 150, 600]);
  const answer = () => wait(from(5, slowness));
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: 120_000, retry: 0 } } });
  trimWhenLeft(client);
  noteAbsence();

  let names = 0;
  const born = (createdAt: number): Row => ({ id: `r${names++}`, version: 0, createdAt });
  let rows = Array.from({ length: from(size, size * 5) }, (_, index) => born(now - 1000 * (index + 1)));
  let isHearing = true;

  const options = {
    queryKey: ['list'],
    queryFn: async ({ pageParam }: { pageParam: unknown }) => {
      await answer();
      const read = page(rows, pageParam as never);
      await answer();
      return read;
    },
    initialPageParam: first,
    getNextPageParam: next as never,
    ...(meta && { meta: meta as never }),
  };
  const observer = new InfiniteQueryObserver(client, options);
  const readOn = () => void observer.fetchNextPage();
  const pagesNow = () => client.getQueryData<InfiniteData<never>>(['list'])?.pages ?? [];
  const shownRows = () => [...new Map(pagesNow().flatMap((one) => rowsOf(one).map((row) => [row.id, row]))).values()];

  function change(kind: Change) {
    const at = from(0, rows.length - 1);
    const one = rows[at];
    if (kind === 'add') rows = [born(now), ...rows];
    else if (kind === 'insert') rows.splice(at, 0, born(now));
    else if (!one) return;
    else if (kind === 'remove') rows.splice(at, 1);
    else if (kind === 'change') rows[at] = { ...one, version: one.version + 1 };
    else rows.splice(from(0, rows.length - 1), 0, ...rows.splice(at, 1));
    setTimeout(() => isHearing && readAgain(client, ['list']), from(5, 60));
  }

  async function write() {
    const one = pick(shownRows());
    if (!one || meta) return;
    const written = (row: Row) => (row.id === one.id ? { ...row, version: one.version + 1 } : row);
    const patched = (old: object) =>
      Object.fromEntries(
        Object.entries(old).map(([key, list]) => [key, Array.isArray(list) ? list.map(written) : list]),
      );
    const onMutate = () =>
      patchCaches(client, [['list']], () =>
        patchQuery<InfiniteData<object>>(client, ['list'], (data) => ({ ...data, pages: data.pages.map(patched) })),
      );
    const mutationFn = async () => {
      await answer();
      rows = rows.map(written);
      await answer();
    };
    const onSettled = () => invalidate(client, ['list']);
    await client.getMutationCache().build(client, { onMutate, mutationFn, onSettled }).execute(undefined);
  }

  const open = () => observer.subscribe(() => {});
  let close: (() => void) | undefined = open();
  await passUntil(now + 1500);
  for (let step = from(5, 25); step > 0; step -= 1) {
    if (chance(0.55)) change(pick(changes));
    else if (close && chance(0.6)) readOn();
    else if (chance(0.3)) void write();
    else if (chance(0.5)) {
      isHearing = !isHearing;
      if (isHearing) readAgain(client, ['list']);
      else noteAbsence();
    } else if (close) close = void close();
    else close = open();
    await passUntil(now + from(1, pick([20, 100, 350, 350, 1500])));
  }
  isHearing = true;
  readAgain(client, ['list']);
  close ??= open();
  await passUntil(now + 30_000);

  const faults: string[] = [];
  /** All kinds of rows of a list, each from its top on without a gap. */
  const compare = (when: string) => {
    for (const isKind of rowsOf === LISTS[4]?.rowsOf ? [isEvent, (row: Row) => !isEvent(row)] : [() => true]) {
      const shown = shownRows().filter(isKind);
      const served = rows.filter(isKind).slice(0, shown.length);
      const told = (list: Row[]) => list.map(({ id, version }) => `${id}.${version}`).join(' ');
      if (told(shown) !== told(served)) faults.push(`${seed} ${when}: ${told(shown)} instead of ${told(served)}`);
    }
  };
  compare('at rest');
  for (let further = 0; observer.getCurrentResult().hasNextPage && further < 20; further += 1) {
    readOn();
    await passUntil(now + 5000);
  }
  compare('read on');
  if (shownRows().length !== rows.length) faults.push(`${seed} ends with ${shownRows().length} of ${rows.length}`);
  close();
  client.clear();
  return faults;
}

test.each(LISTS)('$name', async (list) => {
  const faults: string[] = [];
  for (let seed = 1; seed <= HISTORIES; seed += 1) faults.push(...(await play(list, seed)));
  expect(faults).toEqual([]);
});
