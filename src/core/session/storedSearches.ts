import { keyValue } from '#/platform/keyValue';

/** The first terms of a stored list of searches. What can't be read is an empty list. */
export async function readStoredSearches(key: string, max: number): Promise<string[]> {
  try {
    const list: unknown = JSON.parse((await keyValue.getItem(key)) || '[]');
    return Array.isArray(list) ? list.filter((one): one is string => typeof one === 'string').slice(0, max) : [];
  } catch {
    return [];
  }
}
