import type { TFunction } from 'i18next';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { pickerChipLabel, resolvePickerCategoryKey } from '#/features/events/pickers/pickerCategories';
import type { Tendance } from '#/features/wall/search/trends';
import { Icon } from '#/ui/icon/Icon';
import { RecentSearchRow } from '#/ui/lists/RecentSearchRow';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Diese, Ligne, Meta, rowStyles, useFiletAuDessus } from './rowParts';

export function RangeeChercher({ requete, onValider }: { requete: string; onValider: () => void }) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const texte = t('wallSearch.searchFor', { query: requete });
  return (
    <Ligne lecture={[texte]} onPress={onValider} suit={false} testID="wall-search-valider">
      <Icon color={texteTertiaire} name="search" size={18} />
      <TexteV2 numberOfLines={2} style={rowStyles.textes} typo="corpsFort">
        {texte}
      </TexteV2>
    </Ligne>
  );
}

interface RecenteProps {
  terme: string;
  suit: boolean;
  onChoisir: (terme: string) => void;
  onRetirer: (terme: string) => void;
}

export const RangeeRecente = memo(function RangeeRecente({ terme, suit, onChoisir, onRetirer }: RecenteProps) {
  const { t } = useTranslation();
  return (
    <RecentSearchRow
      label={t('wallSearch.searchFor', { query: terme })}
      onChoose={onChoisir}
      onRemove={onRetirer}
      removeLabel={t('wallSearch.removeRecent', { term: terme })}
      style={useFiletAuDessus(suit)}
      term={terme}
    />
  );
});

function motsDe(tendance: Tendance, t: TFunction) {
  if (tendance.genre === 'hashtag') {
    const { tag, publications: count } = tendance;
    const compte = count > 0 ? t('wallSearch.tendancePublications', { count }) : null;
    return { contexte: t('wallSearch.tendanceDuMur'), titre: `#${tag}`, compte };
  }
  const { evenement, paris: count } = tendance;
  return {
    contexte: t('wallSearch.tendanceCategorie', { theme: pickerChipLabel(resolvePickerCategoryKey(evenement), t) }),
    titre: evenement.title,
    compte: count > 0 ? t('wallSearch.tendanceParis', { count }) : null,
  };
}

interface TendanceProps {
  tendance: Tendance;
  rang: number;
  suit: boolean;
  onHashtag: (tag: string) => void;
  onEvenement: (eventId: string) => void;
}

export const RangeeTendance = memo(function RangeeTendance(props: TendanceProps) {
  const { tendance, rang, suit, onHashtag, onEvenement } = props;
  const { t } = useTranslation();
  const { contexte, titre, compte } = motsDe(tendance, t);
  const ouvrir = () => (tendance.genre === 'hashtag' ? onHashtag(tendance.tag) : onEvenement(tendance.evenement.id));
  return (
    <Ligne
      lecture={[contexte, titre, compte]}
      onPress={ouvrir}
      suit={suit}
      testID={`wall-search-tendance-${tendance.cle}`}
    >
      <View style={rowStyles.textes}>
        <Meta>{[rang, contexte].join(' · ')}</Meta>
        <TexteV2 numberOfLines={2} typo="titreCarte">
          {titre}
        </TexteV2>
        {compte ? <Meta>{compte}</Meta> : null}
      </View>
    </Ligne>
  );
});

interface HashtagProps {
  tag: string;
  suit: boolean;
  onPress: (tag: string) => void;
}

export const RangeeHashtag = memo(function RangeeHashtag({ tag, suit, onPress }: HashtagProps) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <Ligne lecture={[`#${tag}`]} onPress={() => onPress(tag)} suit={suit} testID={`wall-search-hashtag-${tag}`}>
      <Diese couleur={texteTertiaire} />
      <TexteV2 numberOfLines={1} style={rowStyles.textes} typo="corpsFort">{`#${tag}`}</TexteV2>
    </Ligne>
  );
});
