import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { Routes } from '#/core/navigation/navigationRef';

export type NavigationDuDetail = NativeStackNavigationProp<Routes, 'EventDetail'>;
