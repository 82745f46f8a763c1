// In a browser reports are only kept, so that a test of a whole road can read them; nothing is sent.
export { monitoring } from './recorder';
export type * from './types';
