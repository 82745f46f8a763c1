import { type ReactNode, useState } from 'react';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { SafeAreaView } from 'react-native-safe-area-context';
import { type Mode, ModeRefonte, useRefonte } from '#/design/theme/ModeRefonte';
import { selectPalette, selectPaletteV2 } from '#/design/theme/selectPalette';
import { looks, ThemeContext, useTheme } from '#/design/theme/useTheme';
import { Segments } from '#/ui/kitR/Segments';
import { Marge, Section } from './Section';
import { sections } from './sections';

const MODES = [
  { cle: 'clair', libelle: 'Clair', icone: 'sunny-outline' },
  { cle: 'sombre', libelle: 'Sombre', icone: 'moon-outline' },
] as const;

/** The first generation reads the theme: it follows the mode of the catalogue too. */
function ThemeDuMode({ mode, children }: { mode: Mode; children: ReactNode }) {
  const theme = useTheme();
  const sombre = mode === 'sombre';
  const { contrasteAccru } = theme;
  const couleurs = looks(selectPalette(sombre, contrasteAccru), sombre, selectPaletteV2(sombre, contrasteAccru));
  return <ThemeContext value={{ ...theme, ...couleurs }}>{children}</ThemeContext>;
}

function FondDePage({ children }: { children: ReactNode }) {
  const { page } = useRefonte();
  return (
    <SafeAreaView edges={['top']} role="main" style={{ flex: 1, backgroundColor: page }} testID="catalogue-racine">
      {children}
    </SafeAreaView>
  );
}

const Contenu = ({ mode, onMode }: { mode: Mode; onMode: (mode: Mode) => void }) => (
  <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ paddingBottom: 64 }}>
    <Section planche="Les couleurs suivent ce choix, pas le téléphone" titre="Catalogue R">
      <Marge>
        <Segments accessibilityLabel="Mode" actif={mode} hauteur={36} onChange={onMode} options={MODES} testID="mode" />
      </Marge>
    </Section>
    {sections.map(({ titre, planche, Exemples }) => (
      <Section key={titre} planche={planche} titre={titre}>
        <Exemples />
      </Section>
    ))}
  </KeyboardAwareScrollView>
);

/** The first redesign kit on sample data, in light and dark. */
export default function RefonteCatalogueScreen() {
  const [mode, setMode] = useState<Mode>('clair');
  return (
    <ModeRefonte mode={mode}>
      <ThemeDuMode mode={mode}>
        <FondDePage>
          <Contenu mode={mode} onMode={setMode} />
        </FondDePage>
      </ThemeDuMode>
    </ModeRefonte>
  );
}
