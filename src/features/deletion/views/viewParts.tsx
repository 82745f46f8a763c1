import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { BoutonV2, type BoutonV2Props } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';

/** The texts bring the unit. */
export const coins = (centimes: number) => (Number.isFinite(centimes) ? formatZuv(centimes, { unite: false }) : '—');

interface ViewFrameProps {
  title: string;
  step?: 1 | 2;
  intro?: string | undefined;
  testID: string;
  children: ReactNode;
}

export function ViewFrame({ title, step, intro, testID, children }: ViewFrameProps) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  return (
    <View style={styles.view} testID={testID}>
      <View style={styles.head}>
        <View style={styles.titleRow}>
          <TexteV2 accessibilityRole="header" style={styles.title} typo="titreFeuille">
            {title}
          </TexteV2>
          {step ? (
            <TexteV2 couleur={texteTertiaire} typo="meta">
              {t('settings.deleteStepCounter', { step })}
            </TexteV2>
          ) : null}
        </View>
        {intro ? (
          <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
            {intro}
          </TexteV2>
        ) : null}
      </View>
      {children}
    </View>
  );
}

export function Box({ children }: { children: ReactNode }) {
  const { surFeuille } = useRefonteV2();
  return <View style={[styles.box, { backgroundColor: surFeuille }]}>{children}</View>;
}

/** The way on, and under it the way out. */
export const Actions = ({ on, out }: { on: BoutonV2Props; out: BoutonV2Props }) => (
  <View style={styles.actions}>
    <BoutonV2 {...on} pleineLargeur taille="feuille" variante="encre" />
    <BoutonV2 {...out} pleineLargeur taille="grand" variante="neutre" />
  </View>
);

const styles = StyleSheet.create({
  view: { gap: ESPACES_V2.l },
  head: { gap: ESPACES_V2.m, paddingTop: ESPACES_V2.xs, paddingHorizontal: ESPACES_V2.xs },
  titleRow: { flexDirection: 'row', alignItems: 'baseline', gap: ESPACES_V2.ml },
  title: { flex: 1 },
  box: { gap: ESPACES_V2.m, padding: ESPACES_V2.l, borderRadius: RAYONS_V2.bloc, borderCurve: 'continuous' },
  actions: { gap: ESPACES_V2.m },
});
