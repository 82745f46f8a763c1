import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { initialesDeLigue } from '#/features/leagues/leagueRules';
import { BoutonEntete } from '#/ui/pages/BoutonEntete';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

interface Props {
  name: string;
  emoji: string;
  onBack: () => void;
  onLeague: (() => void) | undefined;
  onSettings: (() => void) | undefined;
}

export function LeagueChatHeader({ name, emoji, onBack, onLeague, onSettings }: Props) {
  const { t } = useTranslation();
  const { carte } = useRefonteV2();
  const lines = useTexteTresGrand() ? 2 : 1;
  return (
    <View style={styles.row}>
      <BoutonEntete icone="chevron-back" libelle={t('common.back')} onPress={onBack} testID="ligue-chat-retour" />
      <Touchable
        accessibilityLabel={t('refonte.ligue.ouvrirLigueA11y', { nom: name })}
        containerStyle={styles.free}
        disabled={!onLeague}
        noScale
        onPress={onLeague}
        style={styles.league}
        testID="ligue-chat-ouvrir"
      >
        <View aria-hidden style={[styles.tile, { backgroundColor: carte }]}>
          <TexteV2
            scalable={false}
            style={emoji ? styles.emoji : undefined}
            typo={emoji ? 'titreSection' : 'corpsSerreFort'}
          >
            {emoji || initialesDeLigue(name)}
          </TexteV2>
        </View>
        <TexteV2 numberOfLines={lines} style={styles.free} typo="titreEntete">
          {name}
        </TexteV2>
      </Touchable>
      {onSettings ? (
        <BoutonEntete
          icone="ellipsis-horizontal"
          libelle={t('groups.settingsA11y')}
          onPress={onSettings}
          testID="ligue-chat-reglages"
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: MESURES_V2.entete,
    paddingLeft: 2,
    paddingRight: ESPACES_V2.s,
  },
  free: { flex: 1, minWidth: 0 },
  league: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, minHeight: MESURES_V2.cible },
  tile: {
    width: 38,
    height: 38,
    borderRadius: 11,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
  },
  emoji: { fontSize: 20, lineHeight: 24 },
});
