import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { Routes } from '#/core/navigation/navigationRef';
import { EchelleEtendue } from '#/ui/text/textScale';
import { PageEvenements } from './PageEvenements';

export const PopularEventsScreen = ({ navigation, route }: NativeStackScreenProps<Routes, 'PopularEvents'>) => (
  <EchelleEtendue>
    <PageEvenements
      {...route.params}
      key={`${route.params?.category} ${route.params?.sort}`}
      onRetour={navigation.goBack}
    />
  </EchelleEtendue>
);
