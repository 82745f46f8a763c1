import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { CLAIR_V2 } from '#/design/tokens/colors';
import { ChampEntree } from './ChampEntree';

const champ = () => screen.getByTestId('champ');
const boite = () => StyleSheet.flatten(champ().parent?.props.style);

test('the outline shows where the cursor is, and takes no room', async () => {
  const heard: string[] = [];
  await render(
    <ThemeProvider>
      <ChampEntree
        libelle="Email"
        onBlur={() => heard.push('blur')}
        onFocus={() => heard.push('focus')}
        testID="champ"
      />
    </ThemeProvider>,
  );
  const { borderColor: rien, ...ailleurs } = boite();
  await fireEvent(champ(), 'focus');
  const { borderColor: cerne, ...dedans } = boite();
  expect([rien, cerne]).toEqual(['transparent', CLAIR_V2.texte]);
  expect(dedans).toEqual(ailleurs);
  await fireEvent(champ(), 'blur');
  expect(boite()).toMatchObject({ borderColor: 'transparent' });
  expect(heard).toEqual(['focus', 'blur']);
});

test('the caller names a field without a label', async () => {
  await render(
    <ThemeProvider>
      <ChampEntree accessibilityLabel="Code de secours" testID="champ" />
    </ThemeProvider>,
  );
  expect(screen.getByLabelText('Code de secours')).toBe(champ());
});
