/** The settings of a request whose sender tells its failure: no general message comes before theirs. */
export const SILENTLY = { headers: { 'X-Silent-Error': 'true' } };
