import type { AxiosResponse } from 'axios';
import { apiClient } from '#/core/api/apiClient';
import type { CurrencyRate } from '#/core/format/currency';

export interface RegionalConfig {
  currencies?: CurrencyRate[];
}

/** The language of the texts that the server writes, or the currency beside the amounts. */
type RegionalPreferences = { locale: string } | { currency: string };

const body = ({ data }: AxiosResponse) => data;

export const getRegionalConfig = (): Promise<RegionalConfig> => apiClient.get('/regional/config').then(body);

export const getRegionalCurrencies = () => apiClient.get('/regional/currencies').then(body);

export async function updateRegionalPreferences(preferences: RegionalPreferences): Promise<void> {
  await apiClient.patch('/regional/preferences', preferences);
}
