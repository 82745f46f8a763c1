import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useIsDark } from '#/design/theme/useTheme';
import { ModaleGlissee } from './ModaleGlissee';
import { useBarreAvantFenetre } from './useBarreAvantFenetre';

interface PageGlisseeProps
  extends Pick<
    ComponentProps<typeof ModaleGlissee>,
    'onRequestClose' | 'fermer' | 'apresDescente' | 'page' | 'children'
  > {
  visible: boolean;
  /** A light page under a dark theme: the status bar needs dark content. */
  fondClair?: boolean;
}

/** A page that slides up over the whole screen instead of being pushed. */
export function PageGlissee({ visible, fondClair = false, ...page }: PageGlisseeProps) {
  const sombre = useIsDark();
  const montree = useBarreAvantFenetre(visible, sombre && !fondClair);
  return <ModaleGlissee {...page} styleFeuille={styles.page} visible={montree} />;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
