import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStore } from '#/core/createStore';
import { MESURES_V2 } from '#/design/tokens/layout';
import { coveredTop } from './coveredTop';
import { ToastItem } from './ToastItem';
import type { ToastEntry } from './toastHost';

interface ListeToastsProps {
  toasts: readonly ToastEntry[];
  onHide: (id: string) => void;
}

/** Under the header: the way back stays within reach. */
export function ListeToasts({ toasts, onHide }: ListeToastsProps) {
  const { top } = useSafeAreaInsets();
  const paddingTop = top + Math.max(MESURES_V2.entete, useStore(coveredTop));
  return (
    <View pointerEvents="box-none" style={[styles.liste, { paddingTop }]}>
      {toasts.map((toast) => (
        <ToastItem key={toast.id} onHide={() => onHide(toast.id)} toast={toast} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  liste: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 9999, maxWidth: 640, marginHorizontal: 'auto' },
});
