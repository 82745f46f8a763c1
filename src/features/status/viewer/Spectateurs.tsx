import { useTranslation } from 'react-i18next';
import { useOuvrirProfil } from '#/core/navigation/useOuvrirProfil';
import { useStatusViewers } from '#/features/status/statusQueries';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { useUneAction } from '#/ui/sheets/useUneAction';
import { FeuilleSpectateurs } from './FeuilleSpectateurs';

/** The sheet of those who saw one of the member's own statuses. */
export function Spectateurs({
  statusId,
  visible,
  onClose,
}: {
  statusId: string;
  visible: boolean;
  onClose: () => void;
}) {
  const { t } = useTranslation();
  const { data, isError, refetch } = useStatusViewers(statusId, visible);
  const ouvrirProfil = useOuvrirProfil();
  const tour = useUneAction(visible, onClose);
  return (
    <FeuilleV2
      apresDescente={tour.apresDescente}
      hauteur={0.6}
      onClose={onClose}
      titre={t('status.viewer.seenBy')}
      visible={visible}
    >
      {isError && !data ? (
        <EtatV2
          action={{ libelle: t('common.retry'), onPress: () => void refetch() }}
          compact
          titre={t('status.viewer.loadFailed')}
          type="erreur"
        />
      ) : (
        <FeuilleSpectateurs
          chargement={!data}
          onOuvrir={(id) => tour.choisir(() => ouvrirProfil(id))}
          spectateurs={data ?? []}
        />
      )}
    </FeuilleV2>
  );
}
