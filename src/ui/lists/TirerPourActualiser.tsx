import { RefreshControl, type RefreshControlProps } from 'react-native';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';

/** For the `refreshControl` of a list. */
export function TirerPourActualiser(props: RefreshControlProps) {
  const { texteSecondaire, feuille } = useRefonteV2();
  // Offline a request rests without failing: the spinner would stay until the network is back.
  const isOnline = useIsOnline();
  return (
    <RefreshControl
      {...props}
      colors={[texteSecondaire]}
      progressBackgroundColor={feuille}
      refreshing={props.refreshing && isOnline}
      tintColor={texteSecondaire}
    />
  );
}
