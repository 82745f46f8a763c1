import { useTranslation } from 'react-i18next';
import { useDiscoverSuggested } from '#/features/social/discovery/discoveryQueries';
import { SUGGESTIONS_SHOWN, SuggestionRail } from '#/features/social/discovery/SuggestionsPourToi';
import { useReadWhenOld } from '#/features/social/useReadWhenOld';

export function ProfilsADecouvrir({ actif }: { actif: boolean }) {
  const { t } = useTranslation();
  const query = useDiscoverSuggested(SUGGESTIONS_SHOWN, actif);
  useReadWhenOld(query);
  return (
    <SuggestionRail
      cardTestID="decouvrir"
      query={query}
      testID="profil-a-decouvrir"
      titre={t('refonteV2.monProfil.decouvrir.titre')}
    />
  );
}
