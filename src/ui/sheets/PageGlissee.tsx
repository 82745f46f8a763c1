import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useIsDark } from '#/design/theme/useTheme';
import { ModaleGlissee } from './ModaleGlissee';
import { useBarreAvantFenetre } from './useBarreAvantFenetre';

interface PageGlisseeProps {
  visible: boolean;
  onRequestClose?: (() => void) | undefined;
  /** A light page under a dark theme: the status bar needs dark content. */
  fondClair?: boolean;
  apresDescente?: (() => void) | undefined;
  /** What it shows, where that changes while it is open. */
  page?: string | undefined;
  children?: ReactNode;
}

/** A page that slides up over the whole screen instead of being pushed. */
export function PageGlissee({ visible, fondClair = false, ...page }: PageGlisseeProps) {
  const sombre = useIsDark();
  const montree = useBarreAvantFenetre(visible, sombre && !fondClair);
  return <ModaleGlissee {...page} styleFeuille={styles.page} visible={montree} />;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
