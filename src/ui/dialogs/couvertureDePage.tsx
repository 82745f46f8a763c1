import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { createStore, useStore } from '#/core/createStore';
import { DOUBLE_TAP_MS } from '#/ui/touch/secondTap';

const couverte = createStore(false);
let fin: ReturnType<typeof setTimeout> | undefined;

function couvrir() {
  clearTimeout(fin);
  couverte.set(true);
  fin = setTimeout(couverte.reset, DOUBLE_TAP_MS);
}

/** For a dialog: the second half of a double tap on its button must not reach the page that lay under it. */
export const useCouvrirEnPartant = (visible = true) => useEffect(() => (visible ? couvrir : undefined), [visible]);

/** Lies over every screen while a dialog has only just gone. */
export const CouvertureDePage = () =>
  useStore(couverte) ? <View style={styles.couverture} testID="page-couverte" /> : null;

const styles = StyleSheet.create({ couverture: { ...StyleSheet.absoluteFill, zIndex: 1 } });
