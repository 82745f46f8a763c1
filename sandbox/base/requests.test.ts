import { createApi } from '../api.ts';
import { createMishaps } from './mishaps.ts';
import { createWorld } from './world.ts';

const part =
  '--abc\r\nContent-Disposition: form-data; name="file"; filename="a.png"\r\nContent-Type: image/png\r\n\r\nx';

test.each([
  ['multipart/form-data; boundary=abc', `${part}\r\n--abc--\r\n`, 200],
  ['multipart/form-data; boundary=abc', part, 400],
  ['multipart/form-data', part, 400],
])('an upload as %s that reads %j is answered with %i', async (type, body, status) => {
  const world = createWorld();
  const api = createApi(world, createMishaps());
  const [member] = world.members;
  if (!member) throw new Error('Nobody is there.');
  const headers = { Authorization: `Bearer ${world.sessions.open(member).accessToken}`, 'Content-Type': type };
  const answer = await api.request('/api/v1/media/upload/post-image', { method: 'POST', headers, body });
  expect(answer.status).toBe(status);
});
