import { memo, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { type AmountTexts, amountTexts } from '#/features/wallet/hiddenAmounts';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

interface FigureTileProps {
  label: string;
  amount: AmountTexts;
  surface: string;
  ink?: string | undefined;
  withUnit?: boolean;
  testID?: string;
  valueTestID?: string;
}

export function FigureTile({ label, amount, surface, ink, withUnit, testID, valueTestID }: FigureTileProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const isStacked = useTexteTresGrand();
  return (
    <View
      accessibilityLabel={t('refonte.pari.optionA11y', { libelle: label, valeur: amount.spoken })}
      accessible
      style={[styles.tile, !isStacked && styles.shares, { backgroundColor: surface }]}
      testID={testID}
    >
      <TexteV2 couleur={p.texteSecondaire} typo="meta">
        {label}
      </TexteV2>
      <TexteV2
        adjustsFontSizeToFit={!isStacked}
        couleur={ink}
        numberOfLines={isStacked ? undefined : 1}
        testID={valueTestID}
        typo="titreSection"
      >
        {amount.shown}
      </TexteV2>
      {withUnit ? (
        <TexteV2 couleur={p.texteTertiaire} typo="petit">
          {'ZUV'}
        </TexteV2>
      ) : null}
    </View>
  );
}

/** Side by side, or one under the other in very large text. */
export function TileRow({ children, testID }: { children: ReactNode; testID?: string }) {
  const isStacked = useTexteTresGrand();
  return (
    <View style={[styles.tiles, !isStacked && styles.row]} testID={testID}>
      {children}
    </View>
  );
}

const fondDeTuile = ({ sombre, carte, page }: ReturnType<typeof useRefonteV2>) => (sombre ? carte : page);

interface TileProps {
  label: string;
  value: number;
  masque: boolean;
  testID: string;
}

export const ProfitCard = memo(function ProfitCard({ label, value, masque, testID }: TileProps) {
  const surface = fondDeTuile(useRefonteV2());
  const amount = amountTexts(value, masque, { signe: true });
  return <FigureTile amount={amount} label={label} surface={surface} testID={testID} withUnit={!masque} />;
});

export const TuileTotal = memo(function TuileTotal({
  label,
  value,
  gain = false,
  masque,
  testID,
}: TileProps & { gain?: boolean }) {
  const p = useRefonteV2();
  const amount = amountTexts(value, masque, { unite: true });
  const ink = gain && value > 0 && !masque ? p.vertTexte : p.texte;
  return <FigureTile amount={amount} ink={ink} label={label} surface={fondDeTuile(p)} testID={testID} />;
});

const styles = StyleSheet.create({
  tile: { gap: ESPACES_V2.micro, padding: ESPACES_V2.ml, borderRadius: RAYONS_V2.puce, borderCurve: 'continuous' },
  shares: { flex: 1 },
  tiles: { gap: ESPACES_V2.m },
  row: { flexDirection: 'row' },
});
