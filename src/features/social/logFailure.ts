import { devLog } from '#/core/devLog';

/** Tells developers which request failed; its caller gets the failure all the same. */
export const logFailure =
  (request: string) =>
  (failure: unknown): never => {
    devLog(`[API] ${request} error:`, failure instanceof Error ? failure.message : failure);
    throw failure;
  };
