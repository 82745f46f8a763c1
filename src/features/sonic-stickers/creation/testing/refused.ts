import { AxiosError, type AxiosResponse } from 'axios';

/** A failed request; without a status, one that got no answer. */
export const refused = (status?: number, data?: object) =>
  new AxiosError('Failed', undefined, undefined, null, status ? ({ status, data } as AxiosResponse) : undefined);
