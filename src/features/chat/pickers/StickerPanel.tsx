import { memo, useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useColors } from '#/design/theme/useTheme';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { useConversationV2 } from '#/features/chat/bubbles/ConversationV2';
import { SegmentsV2 } from '#/ui/controls/SegmentsV2';
import { Icon } from '#/ui/icon/Icon';
import { SelecteurEmoji } from '#/ui/pickers/emoji/SelecteurEmoji';
import { PickerNotice } from '#/ui/pickers/PickerNotice';
import { EchelleOrdinaire } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { LazySonicStickerPicker } from './LazySonicStickerPicker';

const TABS = { emoji: 'directChat.tabEmoji', sonic: 'directChat.tabSonic', stickers: 'directChat.stickers' } as const;

export type StickerPanelTab = keyof typeof TABS;

interface StickerPanelProps {
  visible: boolean;
  activeTab: StickerPanelTab;
  onTabChange: (tab: StickerPanelTab) => void;
  onEmojiSelected: (glyph: string) => void;
  onSonicStickerSelected: (stickerId: string) => void;
  onCreateSonicSticker?: (() => void) | undefined;
  showSonicTab?: boolean | undefined;
  /** The search brings up the keyboard, above which the host must lift the panel. */
  onSearchToggle?: ((open: boolean) => void) | undefined;
}

/** In the keyboard's place: emojis and stickers. It fills its parent. */
export const StickerPanel = memo(function StickerPanel(props: StickerPanelProps) {
  const { visible, activeTab, onTabChange, showSonicTab = true, onSearchToggle } = props;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { brand } = useColors();
  const redesigned = useConversationV2();
  const tabs = (Object.keys(TABS) as StickerPanelTab[]).filter((key) => key !== 'sonic' || showSonicTab);
  const tab = tabs.includes(activeTab) ? activeTab : 'emoji';
  const [searching, setSearching] = useState(false);
  if (searching && (!visible || tab !== 'emoji')) setSearching(false);
  const tellSearch = useEffectEvent((open: boolean) => onSearchToggle?.(open));
  useEffect(() => tellSearch(searching), [searching]);

  const testID = redesigned ? 'panneau-emoji-sonic' : undefined;
  if (!visible) return <View style={styles.fill} testID={testID} />;
  return (
    // As high as the keyboard: its tabs have one line.
    <EchelleOrdinaire>
      <View style={[styles.panel, { backgroundColor: redesigned ? p.carte : brand.surface }]} testID={testID}>
        <View style={styles.header}>
          <SegmentsV2
            actif={tab}
            onChange={(key) => {
              if (key !== 'emoji') setSearching(false);
              onTabChange(key as StickerPanelTab);
            }}
            options={tabs.map((cle) => ({ cle, libelle: t(TABS[cle]) }))}
            selonContenu
            serres="moyen"
            style={styles.tabs}
            testID="panneau-onglet"
          />
          {tab === 'emoji' ? (
            <Touchable
              accessibilityLabel={t('directChat.searchEmoji')}
              accessibilityState={{ expanded: searching }}
              onPress={() => setSearching(!searching)}
              style={[styles.search, searching && { backgroundColor: p.secondaire }]}
              testID="panneau-recherche"
            >
              <Icon color={p.texte} name="search" size={20} />
            </Touchable>
          ) : null}
        </View>
        {tab === 'emoji' ? (
          <SelecteurEmoji
            onChoisir={props.onEmojiSelected}
            paddingHorizontal={redesigned ? MESURES_V2.marge : ESPACES_V2.ml}
            rechercheAutoFocus
            rechercheVisible={searching}
          />
        ) : null}
        {tab === 'sonic' ? (
          <LazySonicStickerPicker
            onCreatePress={props.onCreateSonicSticker}
            onSelect={props.onSonicStickerSelected}
            visible
          />
        ) : null}
        {tab === 'stickers' ? (
          <PickerNotice
            hint={t('directChat.comingSoonMessage')}
            icon="happy-outline"
            title={t('directChat.comingSoon')}
          />
        ) : null}
      </View>
    </EchelleOrdinaire>
  );
});

const { cible } = MESURES_V2;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  panel: { flex: 1, overflow: 'hidden', borderTopLeftRadius: RAYONS_V2.champ, borderTopRightRadius: RAYONS_V2.champ },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: cible + 2 * ESPACES_V2.xs,
    paddingHorizontal: ESPACES_V2.m,
  },
  tabs: { flexShrink: 1 },
  search: { width: cible, height: cible, alignItems: 'center', justifyContent: 'center', borderRadius: RAYONS_V2.rond },
});
