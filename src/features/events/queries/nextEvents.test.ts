import type { EventsPage } from '#/features/events/api/eventsApi';
import type { Event } from '#/features/events/event';
import { type EventsPlace, FIRST_EVENTS, nextEvents } from './nextEvents';

const PER_PAGE = 10;
const ALL = Array.from({ length: 100 }, (_, index) => ({ id: String(index) }) as Event);
/** After each page, four of the first thirty close: the phone hears of it at once. */
const closesAfter = ({ id }: Event) => (Number(id) < 30 ? Math.ceil((Number(id) + 1) / 4) : Number.POSITIVE_INFINITY);

test.each([
  ['drops what has closed at once', 0, ALL.length],
  ['drops it some pages later', 4, ALL.length],
  ['never drops it', Number.POSITIVE_INFINITY, ALL.length],
  ['serves nothing from a depth on', Number.POSITIVE_INFINITY, 60],
])('a list whose server %s is read to its end, and skips nothing', (_server, pagesLater, depth) => {
  const pages: EventsPage[] = [];
  for (let place: EventsPlace | undefined = FIRST_EVENTS; place !== undefined; ) {
    const { offset, limit = PER_PAGE }: EventsPlace = place;
    const listed = ALL.filter((event) => pages.length < closesAfter(event) + pagesLater);
    const data = listed.slice(offset, Math.min(offset + limit, depth));
    const total = listed.length;
    const page: EventsPage = { data, pagination: { total, limit, offset, hasMore: offset + data.length < total } };
    pages.push(page);
    expect(pages.length).toBeLessThan(14);
    place = nextEvents(page, pages, PER_PAGE, (event) => pages.length >= closesAfter(event));
  }
  const read = new Set(pages.flatMap(({ data }) => data.map(({ id }) => id)));
  expect(ALL.slice(30, depth).filter(({ id }) => !read.has(id))).toEqual([]);
});

test('so many may have closed that no request brings the next ones with them', () => {
  const page = (events: Event[], offset: number, limit: number): EventsPage => ({
    data: events,
    pagination: { total: 200, limit, offset, hasMore: true },
  });
  const first = page(ALL, 0, ALL.length);
  const asked = nextEvents(first, [first], PER_PAGE, () => true);
  expect(asked).toEqual({ offset: 0, limit: 100 });
  const again = page(ALL, 0, 100);
  expect(nextEvents(again, [first, again], PER_PAGE, () => true)).toEqual({ offset: 100 });
});
