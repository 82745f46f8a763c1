import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { WallpaperPattern } from '#/features/chat/messages/wallpaperPattern';
import { ChatWallpaper } from '#/features/chat/wallpaper/ChatWallpaper';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { choiceOutline } from './identity/choiceOutline';
import { LibelleChamp } from './identity/fields';

export const FONDS_DE_CHAT = [
  { key: 'doodle', name: 'groups.wallpaperDoodle' },
  { key: 'dots', name: 'groups.wallpaperDots' },
  { key: 'grid', name: 'groups.wallpaperGrid' },
  { key: 'waves', name: 'groups.wallpaperWaves' },
] as const;

export const cleDuFond = (pattern: string) =>
  (FONDS_DE_CHAT.find(({ key }) => key === pattern) ?? FONDS_DE_CHAT[0]).name;

/** Four names stand side by side. */
const NAME_SCALE = 1.35;

interface ApercusFondDeChatProps {
  choisi: WallpaperPattern;
  onChoisir: (pattern: WallpaperPattern) => void;
  dansFeuille?: boolean;
}

export function ApercusFondDeChat({ choisi, onChoisir, dansFeuille = false }: ApercusFondDeChatProps) {
  const { t } = useTranslation();
  const { carte, surFeuille, texte, texteTertiaire } = useRefonteV2();
  const backgroundColor = dansFeuille ? surFeuille : carte;
  return (
    <View accessibilityLabel={t('groupSettings.wallpaper')} accessibilityRole="radiogroup" style={styles.row}>
      {FONDS_DE_CHAT.map(({ key, name }) => (
        <Touchable
          accessibilityLabel={t(name)}
          accessibilityRole="radio"
          accessibilityState={{ checked: key === choisi }}
          containerStyle={styles.column}
          key={key}
          onPress={() => onChoisir(key)}
          testID={`ligue-fond-${key}`}
        >
          <View style={[styles.preview, { backgroundColor }, choiceOutline(key === choisi, texte)]}>
            <ChatWallpaper isSample pattern={key} />
          </View>
          <TexteV2
            align="center"
            couleur={key === choisi ? texte : texteTertiaire}
            maxFontSizeMultiplier={NAME_SCALE}
            numberOfLines={1}
            typo={key === choisi ? 'metaFort' : 'meta'}
          >
            {t(name)}
          </TexteV2>
        </Touchable>
      ))}
    </View>
  );
}

interface PersonalizationSectionProps {
  chatWallpaper: WallpaperPattern;
  onChatWallpaperChange: (pattern: WallpaperPattern) => void;
}

export function PersonalizationSection({ chatWallpaper, onChatWallpaperChange }: PersonalizationSectionProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.section}>
      <LibelleChamp libelle={t('groupSettings.wallpaper')} />
      <ApercusFondDeChat choisi={chatWallpaper} onChoisir={onChatWallpaperChange} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginHorizontal: MESURES_V2.marge },
  row: { flexDirection: 'row', gap: ESPACES_V2.m },
  column: { flex: 1, minWidth: 0 },
  preview: { height: 64, marginBottom: ESPACES_V2.s, borderRadius: RAYONS_V2.vignette, overflow: 'hidden' },
});
