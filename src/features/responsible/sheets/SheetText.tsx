import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

/** Explains a sheet, on the edge of its title. */
export function SheetText({ children, testID }: { children: string; testID?: string }) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <TexteV2 couleur={texteSecondaire} style={sheetStyles.inset} testID={testID} typo="corpsSerre">
      {children}
    </TexteV2>
  );
}

export const sheetStyles = StyleSheet.create({
  body: { gap: ESPACES_V2.l, marginTop: ESPACES_V2.m },
  inset: { paddingHorizontal: ESPACES_V2.xs },
});
