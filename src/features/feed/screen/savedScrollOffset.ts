import { createStore } from '#/core/createStore';
import { auFinDeSession } from '#/core/session/purge';

/** Where the member was, for a feed that is mounted again. */
const offset = createStore(0);
auFinDeSession(offset.reset);

export const getSavedScrollOffset = offset.read;
export const setSavedScrollOffset = offset.set;
