import type { UseQueryResult } from '@tanstack/react-query';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2 } from '#/design/tokens/layout';
import { useEtatDistant } from '#/features/progression/levels/useEtatDistant';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { TexteV2 } from '#/ui/text/TexteV2';

interface EtatDeListeXpProps {
  enAttente: boolean;
  /** The wait is longer than usual. */
  lente?: boolean;
  enPanne: boolean;
  titrePanne: string;
  phrasePanne: string;
  titreVide?: string;
  phraseVide?: string;
  onReessayer: () => void;
}

/** How a source stands while it has nothing to show. */
export function useSourceState({ data, isLoading, isError, refetch }: UseQueryResult) {
  // A read that waits for the network goes on by itself: it is never given up.
  const phase = useEtatDistant({
    chargement: isLoading,
    enErreur: isError,
    aDesDonnees: data !== undefined,
  });
  return {
    enAttente: phase === 'chargement' || phase === 'lente',
    lente: phase === 'lente',
    enPanne: phase === 'panne',
    onReessayer: () => void refetch(),
  };
}

export function EtatDeListeXp({
  enAttente,
  lente = false,
  enPanne,
  titrePanne,
  phrasePanne,
  titreVide,
  phraseVide,
  onReessayer,
}: EtatDeListeXpProps) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const isOnline = useIsOnline();
  if (enAttente && !isOnline) {
    return (
      <EtatV2
        compact
        phrase={t('xp.etats.horsLigne')}
        titre={t('refonteV2.progression.succesHorsLigneTitre')}
        type="horsLigne"
      />
    );
  }
  if (enAttente) {
    return (
      <EnChargement style={styles.waiting}>
        <SqueletteV2 hauteur={HAUTEURS_V2.rangee} />
        <SqueletteV2 hauteur={HAUTEURS_V2.rangee} />
        <SqueletteV2 hauteur={HAUTEURS_V2.rangee} largeur="80%" />
        {lente ? (
          <TexteV2 couleur={texteTertiaire} typo="meta">
            {t('xp.etats.lente')}
          </TexteV2>
        ) : null}
      </EnChargement>
    );
  }
  if (!enPanne) return <EtatV2 compact icone="sparkles" phrase={phraseVide} titre={titreVide} type="vide" />;
  return (
    <EtatV2
      action={{ libelle: t('common.retry'), onPress: onReessayer }}
      compact
      phrase={phrasePanne}
      titre={titrePanne}
      type="erreur"
    />
  );
}

const styles = StyleSheet.create({ waiting: { gap: ESPACES_V2.ml, padding: MESURES_V2.marge } });
