import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

export interface Call {
  /** Such as "GET /wallet". */
  route: string;
  token?: string;
  headers: Record<string, string | string[] | undefined>;
  body?: unknown;
}

/** 'cut' ends the connection without an answer. */
export type Answer = { status: number; body?: unknown; headers?: Record<string, string> } | 'cut';

/** A small real server for tests of the client: each test says how it answers, and reads what it received. */
export async function startTestServer() {
  const calls: Call[] = [];
  const server = createServer(async (request, response) => {
    let text = '';
    for await (const part of request) text += part;
    const call: Call = {
      route: `${request.method} ${request.url}`,
      token: request.headers.authorization?.replace('Bearer ', ''),
      headers: request.headers,
      body: text ? JSON.parse(text) : undefined,
    };
    calls.push(call);
    const answer = await testServer.answer(call);
    if (answer === 'cut') return request.socket.destroy();
    response.writeHead(answer.status, { 'content-type': 'application/json', ...answer.headers });
    response.end(JSON.stringify(answer.body ?? {}));
  });
  const testServer = {
    address: '',
    calls,
    answer: (_call: Call): Answer | Promise<Answer> => ({ status: 200 }),
    routes: () => calls.map((call) => call.route),
    stop: () => {
      server.closeAllConnections();
      server.close();
    },
  };
  await new Promise<void>((ready) => {
    server.listen(0, '127.0.0.1', ready);
  });
  testServer.address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  return testServer;
}
