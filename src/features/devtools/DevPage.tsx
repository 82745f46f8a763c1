import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useColors } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { ScreenWrapper } from '#/ui/legacy/ScreenWrapper';
import { BoutonRetour } from '#/ui/settingsKit/BoutonRetour';
import { Text } from '#/ui/text/Text';

interface DevPageProps {
  title: string;
  caption: string;
  testID: string;
  children: ReactNode;
}

export function Caption({ text }: { text: string }) {
  const { muted } = useColors().text;
  return (
    <Text color={muted} variant="caption">
      {text}
    </Text>
  );
}

export function DevPage({ title, caption, testID, children }: DevPageProps) {
  const navigation = useNavigation();
  const { text } = useColors();
  return (
    <ScreenWrapper>
      <ScrollView contentContainerStyle={styles.content} testID={testID}>
        <View style={styles.head}>
          <BoutonRetour onRetour={() => navigation.canGoBack() && navigation.goBack()} />
          <Text accessibilityRole="header" color={text.main} style={styles.title} variant="h2">
            {title}
          </Text>
        </View>
        <Caption text={caption} />
        {children}
      </ScrollView>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.md, padding: spacing.base },
  head: { flexDirection: 'row', alignItems: 'center', marginLeft: -spacing.base },
  title: { flex: 1 },
});
