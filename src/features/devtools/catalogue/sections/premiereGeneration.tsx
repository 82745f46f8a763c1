/*
 * Shows the controls from the legacy folder along with a few others drawn beside them: buttons,
 * sliders, list rows, linked text, switches, checkboxes, dots and brand marks. Exemples places
 * them in rows and margins; Lignes and Curseurs are separate components because they read the
 * palette through hooks. The states are fixed props and the handlers do nothing useful beyond
 * filling the prop.
 */
import { View } from 'react-native';
import { useColors, useV2Palette } from '#/design/theme/useTheme';
import { ESPACES, RAYONS } from '#/design/tokens/layout';
import { spacing } from '#/design/tokens/spacing';
import { rien } from '#/features/devtools/catalogue/exemples';
import { Marge, Rangee } from '#/features/devtools/catalogue/Section';
import { Icon } from '#/ui/icon/Icon';
import { Bascule } from '#/ui/legacy/Bascule';
import { BrandMark } from '#/ui/legacy/BrandMark';
import { Button } from '#/ui/legacy/Button';
import { CaseACocher } from '#/ui/legacy/CaseACocher';
import { CustomSlider } from '#/ui/legacy/CustomSlider';
import { LoadingDots } from '#/ui/legacy/LoadingDots';
import { INSET_RANGEE_AVEC_PASTILLE, RowSeparator } from '#/ui/legacy/RowSeparator';
import { LinkifiedText } from '#/ui/links/LinkifiedText';
import { PastilleIcone } from '#/ui/motion/PastilleIcone';
import { Text } from '#/ui/text/Text';

/**
 * Serves as key, title and variant at once, so an entry must be a valid Button variant and appear
 * a single time. The const assertion keeps the literal types that the variant prop needs. Exemples
 * walks the list twice, giving five enabled and five small disabled buttons.
 */
const VARIANTES = ['primary', 'secondary', 'danger', 'outline', 'ghost'] as const;

function Lignes() {
  const { surface } = useV2Palette();
  const { role } = useColors();
  // A plain function called in the JSX, not a component: it closes over role and must not call
  // hooks itself.
  const ligne = (titre: string, icone: string) => (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 13, paddingVertical: spacing.md }}>
      <PastilleIcone fill={role.accentFill} name={icone} />
      <Text style={{ flex: 1 }}>{titre}</Text>
    </View>
  );
  // The separator takes the inset meant for rows with an icon badge, which is what ligne draws.
  return (
    <View style={{ backgroundColor: surface, borderRadius: RAYONS.carte, paddingHorizontal: spacing.base }}>
      {ligne('Portefeuille', 'wallet')}
      <RowSeparator inset={INSET_RANGEE_AVEC_PASTILLE} />
      {ligne('Succès', 'trophy')}
    </View>
  );
}

function Curseurs() {
  const { surface, gauge } = useV2Palette();
  // Values are odds in hundredths, kept as integers: 230 is spoken as "2.3 pour 1" and 100 as "1
  // pour 1". The range runs from 100 to 500 by 10, so 230 falls on the thirteenth step.
  const curseur = (libelle: string, value: number) => (
    <CustomSlider
      formatVocal={(cote) => `${cote / 100} pour 1`}
      libelleValeur={libelle}
      maximumValue={500}
      minimumValue={100}
      onValueChange={rien}
      step={10}
      trackColor={gauge.track}
      value={value}
    />
  );
  // The second slider sits exactly on the minimum, which shows the track at its empty end.
  return (
    <View style={{ gap: ESPACES.m, padding: ESPACES.l, backgroundColor: surface, borderRadius: RAYONS.carte }}>
      {curseur('Cote minimale', 230)}
      {curseur('Cote au plus bas', 100)}
    </View>
  );
}

/**
 * The sample sentence holds both a mention and a hashtag, so each of the two link handlers has
 * something to act on. A bare value or coche means true, which is why the off samples spell out
 * false.
 */
const Exemples = () => (
  <>
    <Rangee>
      {VARIANTES.map((variante) => (
        <Button key={variante} onPress={rien} title={variante} variant={variante} />
      ))}
    </Rangee>
    <Rangee>
      {VARIANTES.map((variante) => (
        <Button disabled key={variante} onPress={rien} size="sm" title={variante} variant={variante} />
      ))}
    </Rangee>
    <Rangee>
      <Button icon={<Icon name="share-outline" size={18} />} onPress={rien} title="icon" variant="secondary" />
      <Button loading onPress={rien} title="loading" />
      <Button loading onPress={rien} title="loading" variant="outline" />
    </Rangee>
    <Marge>
      <Button fullWidth onPress={rien} size="lg" title="Full width" />
      <Curseurs />
      <Lignes />
      <LinkifiedText onHashtagPress={rien} onMentionPress={rien}>
        Bravo @awa.diop, tout le monde parle du #Ventoux.
      </LinkifiedText>
    </Marge>
    <Rangee>
      <Bascule accessibilityLabel="Allumée" onValueChange={rien} value />
      <Bascule accessibilityLabel="Éteinte" onValueChange={rien} value={false} />
      <Bascule accessibilityLabel="Désactivée" disabled onValueChange={rien} value />
      <CaseACocher coche />
      <CaseACocher coche={false} />
    </Rangee>
    <Rangee>
      <LoadingDots size="small" />
      <LoadingDots />
      <LoadingDots size="large" />
      <BrandMark size="small" />
      <BrandMark />
      <BrandMark size="large" />
    </Rangee>
  </>
);

export const premiereGeneration = {
  titre: 'Première génération',
  planche: 'Encore en place sur quelques écrans',
  Exemples,
};
