import { QueryClient, QueryClientContext } from '@tanstack/react-query';
import { useContext } from 'react';

let inert: QueryClient | undefined;
const inertClient = () => {
  inert ??= new QueryClient();
  return inert;
};

/** For views that are also drawn outside the app's providers, as for a shared picture: they then read nothing. */
export function useClientOptionnel() {
  const provided = useContext(QueryClientContext);
  return { client: provided ?? inertClient(), fourni: provided !== undefined };
}
