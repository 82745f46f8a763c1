import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import type { KeyboardSafeViewProps } from './KeyboardSafeView';

function suivreEcran(raconter: () => void) {
  window.visualViewport?.addEventListener('resize', raconter);
  return () => window.visualViewport?.removeEventListener('resize', raconter);
}

/** What the keyboard of a phone hides of the page. A page that is zoomed in hides something too, but nothing to avoid. */
function hauteurDuClavier() {
  const ecran = window.visualViewport;
  return ecran && ecran.scale === 1 ? Math.max(0, Math.round(window.innerHeight - ecran.height)) : 0;
}

export function KeyboardSafeView({ children, style, extraOffset = 0 }: KeyboardSafeViewProps) {
  const clavier = useSyncExternalStore(suivreEcran, hauteurDuClavier);
  const bas = clavier > 0 ? clavier + extraOffset : 0;
  return <View style={[styles.plein, style, bas > 0 && { paddingBottom: bas }]}>{children}</View>;
}

export default KeyboardSafeView;

const styles = StyleSheet.create({ plein: { flex: 1 } });
