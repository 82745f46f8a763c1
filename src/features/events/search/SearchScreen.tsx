import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { Routes } from '#/core/navigation/navigationRef';
import { EchelleEtendue } from '#/ui/text/textScale';
import { Recherche } from './Recherche';

export const SearchScreen = (props: NativeStackScreenProps<Routes, 'SearchScreen'>) => (
  <EchelleEtendue>
    <Recherche {...props} />
  </EchelleEtendue>
);
