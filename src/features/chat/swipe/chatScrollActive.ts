import { makeMutable } from 'react-native-reanimated';

/** 0 while the chat's list is at rest. Both threads read and write it. */
export const chatScrollActive = makeMutable(0);
