export * from './classic';
export * from './navBar';
export * from './separators';
export type { Palette } from './shapes';
