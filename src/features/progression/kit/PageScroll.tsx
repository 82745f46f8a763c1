import type { ReactNode } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COMPOSANTS_V2, ESPACES_V2 } from '#/design/tokens/layout';

export function useBottomPadding() {
  const { bottom } = useSafeAreaInsets();
  return { paddingBottom: Math.max(bottom, COMPOSANTS_V2.actionCollee.bas) + ESPACES_V2.l };
}

interface PageScrollProps {
  refreshControl: ScrollViewProps['refreshControl'];
  children: ReactNode;
}

export function PageScroll({ refreshControl, children }: PageScrollProps) {
  const end = useBottomPadding();
  return (
    <ScrollView
      contentContainerStyle={[styles.content, end]}
      refreshControl={refreshControl}
      showsVerticalScrollIndicator={false}
      tabIndex={0}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { paddingTop: ESPACES_V2.ml } });
