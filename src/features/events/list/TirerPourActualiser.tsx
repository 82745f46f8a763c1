import { RefreshControl, type RefreshControlProps } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';

/** For the `refreshControl` of a list. */
export function TirerPourActualiser(props: RefreshControlProps) {
  const { texteSecondaire, feuille } = useRefonteV2();
  return (
    <RefreshControl
      {...props}
      colors={[texteSecondaire]}
      progressBackgroundColor={feuille}
      tintColor={texteSecondaire}
    />
  );
}
