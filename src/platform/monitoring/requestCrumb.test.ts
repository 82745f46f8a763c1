import { withoutPrivateAddress } from './requestCrumb';

test.each([
  ['https://api.example/api/v1/events?search=divorce', 'https://api.example/api/v1/events'],
  ['https://api.example/api/v1/users/noor/bets', 'https://api.example/api/v1/users'],
  ['https://images.example/avatars/42.png', 'https://images.example'],
  ['/users/42', undefined],
])('of a request to %s a report keeps %s', (url, kept) => {
  const crumb = { data: { url, method: 'GET', status_code: 200, 'http.query': 'search=divorce' } };
  expect(withoutPrivateAddress(crumb).data).toEqual({ url: kept, method: 'GET', status_code: 200 });
});

test("the app's own crumbs stay whole", () => {
  const crumb = { data: { url: 'zebrolan://event/[REDACTED]', source: 'launch' } };
  expect(withoutPrivateAddress(crumb)).toBe(crumb);
});
