import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { createStore, useStore } from '#/core/createStore';
import { GARDE_DE_PAGE_MS } from '#/ui/sheets/useGardeDePage';

const couverte = createStore(false);
let fin: ReturnType<typeof setTimeout> | undefined;

function couvrir() {
  clearTimeout(fin);
  couverte.set(true);
  fin = setTimeout(couverte.reset, GARDE_DE_PAGE_MS);
}

/** For a window: the second half of a double tap that closes it must not reach the page or the sheet under it. */
export const useCouvrirEnPartant = (visible = true) => useEffect(() => (visible ? couvrir : undefined), [visible]);

/** Lies over every screen, and over each window, while another window has only just gone. */
export const CouvertureDePage = () =>
  useStore(couverte) ? <View style={styles.couverture} testID="page-couverte" /> : null;

const styles = StyleSheet.create({ couverture: { ...StyleSheet.absoluteFill, zIndex: 1 } });
