import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { EnTetePacksV2 } from './EnTetePacksV2';

/** Goes back, where there is a screen to go back to. */
export function useLeavePage() {
  const navigation = useNavigation();
  return () => {
    if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
  };
}

interface PacksPageProps {
  title: string;
  action?: ReactNode;
  testID: string;
  children: ReactNode;
}

/** The frame of the screens about packs. */
export function PacksPage({ title, action, testID, children }: PacksPageProps) {
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const leave = useLeavePage();
  return (
    <View style={{ flex: 1, backgroundColor: page, paddingTop: top }} testID={testID}>
      <EnTetePacksV2 droite={action} onRetour={leave} titre={title} />
      {children}
    </View>
  );
}
