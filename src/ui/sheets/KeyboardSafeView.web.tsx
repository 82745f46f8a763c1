import { useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { hauteurDuClavier, suivreEcran } from './hauteurDuClavier.web';
import type { KeyboardSafeViewProps } from './KeyboardSafeView';

export function KeyboardSafeView({ children, style, extraOffset = 0 }: KeyboardSafeViewProps) {
  const clavier = useSyncExternalStore(suivreEcran, hauteurDuClavier);
  const bas = clavier > 0 ? clavier + extraOffset : 0;
  useEffect(() => {
    // The field stood in sight until the keyboard took the room around it.
    if (bas > 0) document.activeElement?.scrollIntoView({ block: 'nearest' });
  }, [bas]);
  return <View style={[styles.plein, style, bas > 0 && { paddingBottom: bas }]}>{children}</View>;
}

export default KeyboardSafeView;

const styles = StyleSheet.create({ plein: { flex: 1 } });
