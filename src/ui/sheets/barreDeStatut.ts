import { StatusBar } from 'react-native';

/** Gives the phone's status bar light or dark content, until the function that it answers is called. */
export function empilerBarreDeStatut(claire: boolean) {
  const entree = StatusBar.pushStackEntry({ barStyle: claire ? 'light-content' : 'dark-content', animated: false });
  return () => StatusBar.popStackEntry(entree);
}
