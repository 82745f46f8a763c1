import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { StyleSheet, type TextStyle } from 'react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { CLAIR_V2 as set } from '#/design/tokens/colorSets';
import '#/i18n/i18n';
import { EchelleEtendue } from '#/ui/text/textScale';
import { ChampRechercheV2 } from './ChampRechercheV2';
import { ChampV2, type ChampV2Props } from './ChampV2';

const champ = (props?: Partial<ChampV2Props>) => (
  <ThemeProvider>
    <ChampV2 libelle="Code" {...props} />
  </ThemeProvider>
);
const look = () => {
  const style = StyleSheet.flatten(screen.getByLabelText('Code').props.style) as TextStyle;
  const { borderColor, borderWidth = 0, paddingVertical = 0 } = style;
  return { borderColor, haut: Number(borderWidth) + Number(paddingVertical) };
};

test('an outline shows the cursor, then the mistake, and moves nothing', async () => {
  const onFocus = jest.fn();
  await render(champ({ onFocus }));
  const repos = look();
  expect(repos.borderColor).toBeUndefined();
  await fireEvent(screen.getByLabelText('Code'), 'focus');
  expect(onFocus).toHaveBeenCalledTimes(1);
  expect(look()).toEqual({ ...repos, borderColor: set.vertContour });
  await screen.rerender(champ({ erreur: 'Ce code a expiré.' }));
  expect(look()).toEqual({ ...repos, borderColor: set.erreur });
  expect(screen.getByText('Ce code a expiré.').props.accessibilityLiveRegion).toBe('polite');
});

test('text grows up to twice its size where the screen allows it', async () => {
  await render(
    <ThemeProvider>
      <ChampV2 accessibilityLabel="Ici" />
      <EchelleEtendue>
        <ChampV2 accessibilityLabel="Là" />
      </EchelleEtendue>
    </ThemeProvider>,
  );
  expect(['Ici', 'Là'].map((nom) => screen.getByLabelText(nom).props.maxFontSizeMultiplier)).toEqual([1.35, 2]);
});

test('a search can be cleared while it holds a text', async () => {
  const onTexte = jest.fn();
  const recherche = (valeur: string) => (
    <ThemeProvider>
      <ChampRechercheV2 indice="Un événement" onTexte={onTexte} testIDEffacer="effacer" valeur={valeur} />
    </ThemeProvider>
  );
  await render(recherche('v'));
  await userEvent.press(screen.getByTestId('effacer'));
  expect(onTexte).toHaveBeenCalledWith('');
  await screen.rerender(recherche(''));
  expect(screen.queryByTestId('effacer')).toBeNull();
});
