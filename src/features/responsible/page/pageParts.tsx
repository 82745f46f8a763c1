import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { BoutonV2, type BoutonV2Props } from '#/ui/button/BoutonV2';
import { PanneEnLigne } from '#/ui/settingsKit/rows/PanneEnLigne';
import { TitreSection } from '#/ui/settingsKit/rows/TitreSection';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

export const SectionTitle = ({ titre }: { titre: string }) => (
  <TitreSection haut={MESURES_V2.sectionsDenses} titre={titre} />
);

export function Card({ style, ...props }: ViewProps) {
  const { carte } = useRefonteV2();
  return <View {...props} style={[styles.card, { backgroundColor: carte }, style]} />;
}

/** A sentence, and what can be done about it. */
export function OfferCard({ text, testID, children }: { text: string; testID: string; children?: ReactNode }) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <Card testID={testID}>
      <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
        {text}
      </TexteV2>
      {children}
    </Card>
  );
}

export function DurationButtons({ buttons, testID }: { buttons: BoutonV2Props[]; testID?: string | undefined }) {
  const isStacked = useTexteTresGrand();
  const place = isStacked ? { pleineLargeur: true } : { serre: true, style: styles.share };
  return (
    <View style={[styles.buttons, !isStacked && styles.row]} testID={testID}>
      {buttons.map((button) => (
        <BoutonV2 key={button.testID} variante="neutre" {...place} {...button} />
      ))}
    </View>
  );
}

/** The card that stands in for a record which isn't there and isn't coming; null otherwise. */
export function useLoadFailure({ data, isError, refetch }: UseQueryResult, text: string, testID: string) {
  const { t } = useTranslation();
  const isOnline = useIsOnline();
  if (data !== undefined || (isOnline && !isError)) return null;
  return (
    <PanneEnLigne
      horsLigne={!isOnline}
      onReessayer={refetch}
      testID={testID}
      texte={isOnline ? text : t('states.networkTitle')}
    />
  );
}

const styles = StyleSheet.create({
  card: {
    gap: ESPACES_V2.l,
    marginHorizontal: MESURES_V2.marge,
    padding: ESPACES_V2.l,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
  },
  buttons: { gap: ESPACES_V2.m },
  row: { flexDirection: 'row' },
  // Of equal parts the longest label would be cut on a narrow phone.
  share: { flexGrow: 1, flexShrink: 1 },
});
