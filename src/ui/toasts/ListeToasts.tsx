import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ToastItem } from './ToastItem';
import type { ToastEntry } from './toastHost';

const SOUS_BARRE_ETAT = 12;

interface ListeToastsProps {
  toasts: readonly ToastEntry[];
  onHide: (id: string) => void;
}

export function ListeToasts({ toasts, onHide }: ListeToastsProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View pointerEvents="box-none" style={[styles.liste, { paddingTop: top + SOUS_BARRE_ETAT }]}>
      {toasts.map((toast) => (
        <ToastItem key={toast.id} onHide={() => onHide(toast.id)} toast={toast} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  liste: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 9999, maxWidth: 640, marginHorizontal: 'auto' },
});
