/*
 * Shows the second redesign kit as one scrolling page with a button that swaps light and dark. The
 * screen owns the mode and hands it to ModeRefonte; Page and all below it read their colours from
 * that provider. Contenu puts the palette and the type scale first, then the sections in list
 * order.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ModeRefonte, useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Nuancier } from './Nuancier';
import { Section } from './Section';
import { sections } from './sections';
import { Typographie } from './Typographie';

/**
 * The two palettes the gallery can show; the same value goes to the provider and to the button
 * label.
 */
type Mode = 'clair' | 'sombre';

/**
 * titre is the React key, so two sections must not share a title.
 */
const Contenu = () => (
  <>
    <Section titre="Nuancier" recette="Les couleurs de la palette, par rôle">
      <Nuancier />
    </Section>
    <Section titre="Typographie" recette="Chaque ligne dans son rôle : taille et graisse">
      <Typographie />
    </Section>
    {sections.map(({ titre, recette, Exemples }) => (
      <Section key={titre} titre={titre} recette={recette}>
        <Exemples />
      </Section>
    ))}
  </>
);

function Page({ mode, onBascule }: { mode: Mode; onBascule: () => void }) {
  // Must be called below ModeRefonte to follow the chosen mode, which is why Page is separate from
  // the screen component.
  const { page } = useRefonteV2();
  // The button names the mode it leads to: in 'clair' it reads "Sombre". The header stays outside
  // the scroll view, so the button remains in reach. With "handled", a tap on a sample control
  // works while the keyboard is open instead of just closing it.
  return (
    <SafeAreaView testID="galerie-v2-racine" role="main" style={{ flex: 1, backgroundColor: page }}>
      <View
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          gap: 8,
          height: MESURES_V2.entete,
          paddingHorizontal: MESURES_V2.marge,
        }}
      >
        <TexteV2 typo="titreEcran" accessibilityRole="header" numberOfLines={1} style={{ flex: 1 }}>
          Refonte V2 — galerie
        </TexteV2>
        <BoutonV2 taille="petit" libelle={mode === 'clair' ? 'Sombre' : 'Clair'} onPress={onBascule} />
      </View>
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingHorizontal: MESURES_V2.marge, paddingBottom: 64 }}
      >
        <Contenu />
      </KeyboardAwareScrollView>
    </SafeAreaView>
  );
}

/** The redesign kit on sample data, in light and dark. */
export default function RefonteV2GalerieScreen() {
  // Local state, so the gallery opens in light each time it is mounted.
  const [mode, setMode] = useState<Mode>('clair');
  return (
    <ModeRefonte mode={mode}>
      <Page mode={mode} onBascule={() => setMode(mode === 'clair' ? 'sombre' : 'clair')} />
    </ModeRefonte>
  );
}
