import { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { apiClient } from './apiClient';

/** 'cut' ends the connection without an answer. */
export type GivenAnswer = { status?: number; body?: unknown } | 'cut';

/** Stands in for the network. A test that moves the clock needs it: real connections keep to the real time. */
export function answerRequests(answer: (config: InternalAxiosRequestConfig) => GivenAnswer | Promise<GivenAnswer>) {
  apiClient.defaults.adapter = async (config) => {
    const given = await answer(config);
    if (given === 'cut') throw new AxiosError('Network Error', 'ERR_NETWORK', config);
    const { status = 200, body = {} } = given;
    const response = { status, data: body, statusText: '', headers: {}, config };
    if (status < 400) return response;
    throw new AxiosError('Refused', 'ERR_BAD_REQUEST', config, null, response);
  };
}
