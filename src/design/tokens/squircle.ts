import type { StyleProp } from 'react-native';

const CONTINU = { borderCurve: 'continuous' } as const;

/** The same box, its rounded corners drawn as one continuous curve where the system can. */
export const avecSquircle = <T>(style: StyleProp<T>): StyleProp<T> => [style, CONTINU as T];
