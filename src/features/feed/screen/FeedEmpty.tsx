import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { SqueletteFilV2 } from '#/features/feed/lists/SqueletteFilV2';
import { usePorteDecouvrir } from '#/features/social/PorteDecouvrir';
import { EtatV2, type EtatV2Props } from '#/ui/sheets/EtatV2';
import type { EtatDuFil } from './etatDuFil';

interface Props {
  etat: EtatDuFil;
  /** Only klashs are asked for. */
  isWall: boolean;
  requete: string;
  onRetry: () => void;
  onReset: () => void;
}

type Case = 'horsLigne' | 'panne' | 'recherche' | 'filtres' | 'rien';
type Shown = EtatV2Props & { testID?: string };

/** What stands in the place of the rows. */
export function FeedEmpty({ etat, isWall, requete, onRetry, onReset }: Props) {
  const { t } = useTranslation();
  const discover = usePorteDecouvrir();
  const addFriend = useDoor('AddFriendScreen');
  if (etat.type === 'liste') return null;
  if (etat.type === 'chargement') return <SqueletteFilV2 />;

  const findPlayers = discover ?? addFriend;
  const retry = { libelle: t('refonte.fil.reessayer'), onPress: onRetry };
  const reset = { libelle: t('wall.filterReset'), onPress: onReset };
  const ofFeed: Record<Case, Shown> = {
    horsLigne: {
      testID: 'fil-hors-ligne',
      type: 'horsLigne',
      titre: t('refonte.fil.horsLigneTitre'),
      phrase: t('refonte.fil.horsLigneTexte'),
      action: retry,
    },
    panne: {
      testID: 'fil-panne',
      type: 'erreur',
      titre: t('refonte.fil.panneTitre'),
      phrase: t('refonte.fil.panneTexte'),
      action: retry,
    },
    recherche: {
      testID: 'fil-recherche-vide',
      type: 'vide',
      titre: t('refonte.fil.rechercheVide', { requete }),
      phrase: t('refonte.fil.rechercheVideTexte'),
    },
    filtres: {
      testID: 'fil-filtres-vide',
      type: 'vide',
      icone: 'filter',
      titre: t('refonte.fil.filtresVide'),
      phrase: t('refonte.fil.filtresVideTexte'),
      action: reset,
    },
    rien: {
      testID: 'fil-vide',
      type: 'vide',
      icone: 'people',
      titre: t('refonte.fil.videTitre'),
      phrase: t('refonte.fil.videTexte'),
      action: findPlayers && { libelle: t('refonte.fil.trouverJoueurs'), onPress: () => findPlayers() },
    },
  };
  const ofWall: Record<Case, Shown> = {
    horsLigne: ofFeed.horsLigne,
    panne: {
      testID: 'mur-panne',
      type: 'erreur',
      titre: t('wall.errorTitle'),
      phrase: t('wall.errorBody'),
      action: retry,
    },
    recherche: { type: 'vide', titre: t('feed.noKlashSearch', { requete }), phrase: t('wall.emptyFilteredBody') },
    filtres: {
      type: 'vide',
      icone: 'filter',
      titre: t('wall.emptyFilteredTitle'),
      phrase: t('wall.emptyFilteredBody'),
      action: reset,
    },
    rien: { type: 'vide', icone: 'flash', titre: t('wall.emptyTitle'), phrase: t('wall.emptyBody') },
  };
  const { testID, ...shown } = (isWall ? ofWall : ofFeed)[etat.type === 'vide' ? etat.motif : etat.type];
  return (
    <View testID={testID}>
      <EtatV2 {...shown} />
    </View>
  );
}
