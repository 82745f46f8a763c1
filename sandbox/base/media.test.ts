import { Hono } from 'hono';
import { keepMedium, serveMedia } from './media.ts';
import { createWorld } from './world.ts';

const world = createWorld();
keepMedium(world, 'voice.m4a', { type: 'audio/mp4', body: Buffer.from('0123456789') });
const files = new Hono().get('/files/:name', serveMedia(world));

test.each([
  [undefined, 200, '0123456789', null],
  ['bytes=2-4', 206, '234', 'bytes 2-4/10'],
  ['bytes=7-', 206, '789', 'bytes 7-9/10'],
  ['bytes=8-99', 206, '89', 'bytes 8-9/10'],
  ['bytes=-2', 206, '89', 'bytes 8-9/10'],
  ['bytes=10-', 416, '', 'bytes */10'],
])('a sound asked for with the range %s', async (range, status, body, served) => {
  const answer = await files.request('/files/voice.m4a', { headers: range ? { range } : {} });
  expect([answer.status, await answer.text(), answer.headers.get('content-range')]).toEqual([status, body, served]);
});
