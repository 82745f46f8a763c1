import { act, render, screen, userEvent } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Dimensions, StyleSheet, Text, type ViewStyle } from 'react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { EchelleEtendue } from '#/ui/text/textScale';
import { GroupeRangees } from './GroupeRangees';
import { Rangee } from './Rangee';
import { Registre } from './Registre';

const show = (children: ReactNode) =>
  render(
    <ThemeProvider>
      <EchelleEtendue>{children}</EchelleEtendue>
    </ThemeProvider>,
  );

const grandeur = (fontScale: number) =>
  act(() => {
    const { window, screen: ecran } = { window: Dimensions.get('window'), screen: Dimensions.get('screen') };
    Dimensions.set({ window: { ...window, fontScale }, screen: ecran });
  });
afterEach(() => grandeur(1));

const onPress = jest.fn();

test('a row is read as one thing, with the spoken form of its value', async () => {
  await show(
    <>
      <Rangee libelle="Délai" sousTexte="Après la fermeture" testID="delai" valeur="5 min" valeurLue="5 minutes" />
      <Rangee choisie libelle="Ami" onPress={onPress} valeur="" />
      <Rangee droite={<Text>{'Ouvrir'}</Text>} libelle="Avec son bouton" testID="jamais" />
    </>,
  );
  expect(screen.getByTestId('delai').props.accessibilityLabel).toBe('Délai, Après la fermeture, 5 minutes');
  await userEvent.press(screen.getByRole('button', { name: 'Ami', selected: true }));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.queryByTestId('jamais')).toBeNull();
});

test('a row with a switch is the switch', async () => {
  const onChange = jest.fn();
  await show(
    <>
      <Rangee interrupteur={{ actif: true, onChange }} libelle="Sons" onPress={onPress} />
      <Rangee interrupteur={{ actif: true, onChange, desactive: true }} libelle="Vibrations" />
    </>,
  );
  await userEvent.press(screen.getByRole('switch', { name: 'Sons', checked: true }));
  await userEvent.press(screen.getByRole('switch', { name: 'Vibrations', disabled: true }));
  expect(onChange.mock.calls).toEqual([[false]]);
});

test('the first row that is there has no line above it', async () => {
  await show(
    <GroupeRangees>
      {null}
      <Rangee libelle="Une" testID="une" />
      <Rangee libelle="Deux" premiere testID="deux" />
    </GroupeRangees>,
  );
  const traits = ['une', 'deux'].map(
    (testID) => (StyleSheet.flatten(screen.getByTestId(testID).props.style) as ViewStyle).borderTopWidth,
  );
  expect(traits).toEqual([undefined, 1]);
});

test('under very large text, values go below their labels', async () => {
  const lignes = [{ libelle: 'Mise', valeur: '500 ZUV' }];
  await show(
    <>
      <Rangee libelle="Langue" testID="langue" valeur="Français" />
      <Registre lignes={lignes} />
      <Registre aLaLigneEnTresGrand lignes={lignes} />
      <Registre lignes={lignes} variante="releve" />
    </>,
  );
  const passent = () =>
    screen.getAllByText('500 ZUV').map(({ parent }) => (StyleSheet.flatten(parent?.props.style) as ViewStyle).flexWrap);
  const aDroite = () => screen.getByTestId('rangee-valeur').parent === screen.getByTestId('langue');
  expect(passent()).toEqual([undefined, undefined, undefined]);
  expect(aDroite()).toBe(true);
  await grandeur(1.5);
  expect(passent()).toEqual([undefined, 'wrap', 'wrap']);
  expect(aDroite()).toBe(false);
});
