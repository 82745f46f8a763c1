export * from './colorSets';
export * from './hues';
export * from './surfaceColors';
export * from './surfaceStyles';
