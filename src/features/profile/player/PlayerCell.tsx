import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { PostCard } from '#/features/feed/actions/PostCard';
import { KlashDuFil } from '#/features/feed/cards/betting/KlashDuFil';
import { postRowType } from '#/features/feed/lists/postRowType';
import type { FeedRowShared } from '#/features/feed/screen/FeedRow';
import { dateDeDeblocage } from '#/features/progression/achievements/achievementRules';
import type { RowProps } from '#/ui/lists/LongList';
import { FiletPublications } from '#/ui/pages/FiletPublications';
import { EtatDOnglet } from './EtatDOnglet';
import type { CelluleDOnglet } from './playerTabs';
import { RangeeSucces } from './RangeeSucces';

interface Shared extends FeedRowShared {
  pseudo: string;
  /** Of the open tab. */
  reload: () => void;
}

export const cellType = (cell: CelluleDOnglet) => (cell.genre === 'publication' ? postRowType(cell.post) : cell.genre);

export const PlayerCell = memo(function PlayerCell({ item, shared }: RowProps<CelluleDOnglet, Shared>) {
  const { t, i18n } = useTranslation();
  const { posts, klashs, maintenant, pseudo, reload } = shared;
  switch (item.genre) {
    case 'etat':
      return <EtatDOnglet etat={item.etat} onglet={item.onglet} onReessayer={reload} pseudo={pseudo} />;
    case 'publication':
      return <PostCard handlers={posts} maintenant={maintenant} post={item.post} />;
    case 'klash':
      return (
        <View style={styles.klash}>
          <KlashDuFil {...klashs} klash={item.bet} maintenant={maintenant} />
        </View>
      );
    case 'succes': {
      const date = dateDeDeblocage(item.succes.unlockedAt, i18n.language);
      return (
        <RangeeSucces ligneDeBas={date ? t('profile.succes.unlockedOn', { date }) : undefined} succes={item.succes} />
      );
    }
  }
});

export function SeparateurDuProfil({ leadingItem }: { leadingItem?: CelluleDOnglet }) {
  if (leadingItem?.genre === 'publication') return <FiletPublications />;
  if (leadingItem?.genre === 'klash') return <View style={styles.underKlash} />;
  return leadingItem?.genre === 'succes' ? <View style={styles.underAchievement} /> : null;
}

const styles = StyleSheet.create({
  klash: { paddingHorizontal: MESURES_V2.marge },
  underKlash: { height: ESPACES_V2.lx },
  underAchievement: { height: ESPACES_V2.m },
});
