import { type ComponentRef, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { ChampRechercheV2 } from '#/ui/controls/ChampRechercheV2';
import { LongList } from '#/ui/lists/LongList';
import { type MesureVue, mesurerVue } from '#/ui/motion/mesurerVue';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EmojiLine } from './EmojiLine';
import type { LigneEmoji } from './emojiLines';
import type { EntreeEmoji } from './emojiTable';
import { type OpenTones, TonePopover } from './TonePopover';
import { CELL_GAP, tonePlace } from './tonePlace';
import { useSelecteurEmoji } from './useSelecteurEmoji';

interface SelecteurEmojiProps {
  onChoisir: (glyph: string) => void;
  rechercheVisible?: boolean;
  rechercheAutoFocus?: boolean;
  paddingHorizontal: number;
  /** On a page, not in a sheet: the search field needs another ground to stand out. */
  surPage?: boolean;
}

const cleDeLigne = ({ cle }: LigneEmoji) => cle;
const typeDeLigne = ({ type }: LigneEmoji) => type;
const FROM_THE_TOP = { disabled: true };

/** The app's one emoji picker. It fills its parent, and never closes by itself. */
export function SelecteurEmoji(props: SelecteurEmojiProps) {
  const { onChoisir, rechercheVisible = false, rechercheAutoFocus = false, paddingHorizontal, surPage = false } = props;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { pret, lignes, aucunResultat, requete, setRequete, ton, choisir, retry } = useSelecteurEmoji(onChoisir);
  const picker = useRef<ComponentRef<typeof View>>(null);
  const [tones, setTones] = useState<OpenTones | null>(null);
  if (requete && !rechercheVisible) setRequete('');

  const onTons = async (entree: EntreeEmoji, cell: MesureVue) => {
    const frame = await mesurerVue(picker.current);
    const topLimit = rechercheVisible ? HAUTEURS_V2.champ + CELL_GAP : 0;
    if (frame) setTones({ entree, ...tonePlace(cell, frame, paddingHorizontal, topLimit) });
  };
  const hands = { ton, pressedColor: p.secondaire, onChoisir: choisir, onTons };
  const searching = lignes[0]?.type !== 'titre';

  return (
    <View collapsable={false} ref={picker} style={[styles.picker, { paddingHorizontal }]} testID="selecteur-emoji">
      {rechercheVisible ? (
        <View style={styles.search}>
          <ChampRechercheV2
            autoFocus={rechercheAutoFocus}
            fond={surPage ? p.carte : p.surFeuille}
            indice={t('directChat.searchEmoji')}
            libelleEffacer={t('emoji.clearSearch')}
            onTexte={setRequete}
            testID="emoji-recherche"
            valeur={requete}
          />
        </View>
      ) : null}
      {retry ? <BoutonV2 libelle={t('common.retry')} onPress={retry} style={styles.notice} /> : null}
      {aucunResultat ? (
        <TexteV2 align="center" couleur={p.texteTertiaire} numberOfLines={2} style={styles.notice} typo="corpsSerre">
          {t('emoji.noResults', { requete })}
        </TexteV2>
      ) : null}
      {pret ? (
        <LongList
          contentContainerStyle={searching ? styles.results : styles.sections}
          data={lignes}
          // Results begin at their top, however far the sections were scrolled.
          key={String(searching)}
          keyOf={cleDeLigne}
          maintainVisibleContentPosition={FROM_THE_TOP}
          Row={EmojiLine}
          // In a sheet, this scroll view keeps a finger that the sheet would otherwise follow.
          renderScrollComponent={ScrollView}
          shared={hands}
          testID="emoji-liste"
          typeOf={typeDeLigne}
        />
      ) : null}
      {tones ? (
        <TonePopover
          {...tones}
          onClose={() => setTones(null)}
          onPick={(glyph) => {
            choisir(tones.entree, glyph);
            setTones(null);
          }}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { flex: 1 },
  search: { flexDirection: 'row' },
  notice: { alignSelf: 'center', marginTop: ESPACES_V2.lx },
  sections: { paddingBottom: ESPACES_V2.m },
  results: { paddingVertical: ESPACES_V2.m },
});
