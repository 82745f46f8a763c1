import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useColors, useV2Palette } from '#/design/theme/useTheme';
import { Icon } from '#/ui/icon/Icon';
import { KeyboardSafeView } from '#/ui/sheets/KeyboardSafeView';
import { BanniereFlux } from './BanniereFlux';
import { BarreAction, EnteteFlux } from './kit/frame';
import { panel } from './kit/panel';
import { Prose } from './kit/RoleText';
import { type CashflowKind, inWords, mentionLimites } from './limits';

interface FlowPageProps {
  title: string;
  isOffline: boolean;
  action: ReactNode;
  sheet: ReactNode;
  testID: string;
  children: ReactNode;
}

/** The frame of an open flow. */
export function FlowPage({ title, isOffline, action, sheet, testID, children }: FlowPageProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { brand } = useColors();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[panel.fill, { backgroundColor: brand.canvasMain, paddingTop: top }]} testID={testID}>
      <EnteteFlux labelRetour={t('common.back')} onBack={() => navigation.goBack()} titre={title} />
      <KeyboardSafeView>
        <ScrollView
          contentContainerStyle={styles.form}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
        >
          {isOffline ? (
            <BanniereFlux
              corps={t('wallet.offlineBody')}
              icone="wifi-slash"
              testID="flux-hors-ligne"
              titre={t('wallet.offlineTitle')}
              ton="alerte"
            />
          ) : null}
          {children}
        </ScrollView>
        <BarreAction>{action}</BarreAction>
      </KeyboardSafeView>
      {sheet}
    </View>
  );
}

export function LimitsLine({ kind }: { kind: CashflowKind }) {
  const { t } = useTranslation();
  return (
    <Prose ink="secondary" style={panel.shrinks} typo="meta">
      {inWords(mentionLimites(kind), t)}
    </Prose>
  );
}

export function AmountError({ text }: { text: string | null }) {
  const { semantic } = useV2Palette();
  return text ? (
    <Prose
      accessibilityLiveRegion="polite"
      align="center"
      color={semantic.lossText}
      style={panel.inset}
      testID="flux-erreur"
      typo="label"
    >
      {text}
    </Prose>
  ) : null;
}

export function FlowNote({ text }: { text: string }) {
  const { status } = useColors();
  return (
    <View style={[panel.card, styles.note, { backgroundColor: status.warningBg }]}>
      <Icon color={status.warning} name="information-circle" size={18} />
      <Prose ink="secondary" style={panel.fill} typo="secondary">
        {text}
      </Prose>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 14, paddingTop: 4, paddingBottom: 16 },
  note: { flexDirection: 'row', gap: 10, padding: 14 },
});
