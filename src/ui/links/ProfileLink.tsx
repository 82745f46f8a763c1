import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useOuvrirProfil } from '#/core/navigation/useOuvrirProfil';
import { Touchable } from '#/ui/touch/Touchable';

interface Props {
  /** None for an anonymous or deleted member: the row then leads nowhere. */
  memberId: string | null | undefined;
  accessibilityLabel: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/** A row that names a member, and opens their profile. */
export function ProfileLink({ memberId, ...row }: Props) {
  const open = useOuvrirProfil();
  return memberId ? <Touchable {...row} flat noScale onPress={() => open(memberId)} /> : <View {...row} accessible />;
}
