import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { apiClient } from './apiClient';

export interface Call {
  /** Such as "GET /wallet". */
  route: string;
  token?: string;
  headers: Record<string, string | string[] | undefined>;
  body?: unknown;
}

/** 'cut' ends the connection without an answer. */
export type Answer = { status: number; body?: unknown; headers?: Record<string, string> } | 'cut';

/** A small real server: each test says how it answers, and reads what it received. */
export function createTestServer() {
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
    start: async () => {
      await new Promise<void>((ready) => {
        server.listen(0, '127.0.0.1', ready);
      });
      testServer.address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
    },
    stop: () => {
      server.closeAllConnections();
      server.close();
    },
  };
  return testServer;
}

/** For a whole test file: the app's client talks to this server, and each test starts with nothing received. */
export function serveTheClient() {
  const server = createTestServer();
  beforeAll(async () => {
    // The client tells developers of each failure, and these are made on purpose.
    jest.spyOn(console, 'log').mockImplementation(() => {});
    await server.start();
    apiClient.defaults.baseURL = server.address;
  });
  beforeEach(() => {
    server.calls.length = 0;
  });
  afterAll(server.stop);
  return server;
}
