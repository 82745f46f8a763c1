import { request } from 'node:http';
import axios, { type AxiosAdapter, AxiosError, type AxiosResponse } from 'axios';

export const traffic = { open: 0, begun: 0 };

/** Axios as the phone loads it knows only the phone's own requests, which jest doesn't have. */
export const httpAdapter: AxiosAdapter = async (config) => {
  traffic.open += 1;
  traffic.begun += 1;
  const response = await new Promise<AxiosResponse>((resolve, reject) => {
    const headers = config.headers.toJSON(true) as Record<string, string>;
    request(axios.getUri(config), { method: config.method, headers, agent: false }, async (answer) => {
      const data = (await answer.setEncoding('utf8').toArray()).join('');
      const status = answer.statusCode ?? 0;
      resolve({ data, status, statusText: '', headers: answer.headers as Record<string, string>, config });
    })
      .on('error', (error) => reject(new AxiosError(error.message, AxiosError.ERR_NETWORK, config)))
      .end(config.data ?? undefined);
  }).finally(() => {
    traffic.open -= 1;
  });
  if (config.validateStatus?.(response.status) !== false) return response;
  const code = response.status < 500 ? AxiosError.ERR_BAD_REQUEST : AxiosError.ERR_BAD_RESPONSE;
  throw new AxiosError(`Request failed with status code ${response.status}`, code, config, undefined, response);
};
