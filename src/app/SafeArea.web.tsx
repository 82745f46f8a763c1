import type { ReactNode } from 'react';
import { SafeAreaInsetsContext, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { IN_PHONE_FRAME } from './phoneFrame.web';

/**
 * A browser's window mostly has no bars of its own, and what floats at its bottom would touch the edge. In the phone
 * frame the round corners take more.
 */
const LEAST = IN_PHONE_FRAME ? { top: 20, bottom: 16 } : { top: 0, bottom: 8 };

function WithMargins({ children }: { children: ReactNode }) {
  const { top, bottom, left, right } = useSafeAreaInsets();
  const insets = { left, right, top: Math.max(top, LEAST.top), bottom: Math.max(bottom, LEAST.bottom) };
  return <SafeAreaInsetsContext value={insets}>{children}</SafeAreaInsetsContext>;
}

export const SafeArea = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider>
    <WithMargins>{children}</WithMargins>
  </SafeAreaProvider>
);
