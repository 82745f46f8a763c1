import { readKlashComments } from './readKlashComments';

test('a masked author keeps no name or picture that the server let slip, in a reply neither', () => {
  const author = { id: null, displayName: 'Anonyme #1', username: 'noor', avatarUrl: 'noor.png' };
  const page = readKlashComments({
    comments: [{ id: 'a', content: 'a', author, replies: [{ id: 'b', content: 'b', author }] }],
  });
  expect(page.comments[0]?.replies?.[0]?.author.username).toBe('Anonyme #1');
  expect(JSON.stringify(page)).not.toContain('noor');
});

test('an answer that is no page is a failed load', () => expect(() => readKlashComments('<html>')).toThrow());
