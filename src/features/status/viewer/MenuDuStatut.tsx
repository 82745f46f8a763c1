import { useQueryClient } from '@tanstack/react-query';
import { useTranslation } from 'react-i18next';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { useCachedQuery } from '#/core/cache/useCachedQuery';
import { toast } from '#/core/toast';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { Status, StatusAuthor, StatusMuteMode, StatusTrayAnswer } from '#/features/status/status';
import {
  useDeleteStatus,
  useMuteStatusAuthor,
  useReportStatus,
  useUnmuteStatusAuthor,
} from '#/features/status/statusMutations';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';
import { ConfirmModal } from '#/ui/dialogs/ConfirmModal';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { useUneAction } from '#/ui/sheets/useUneAction';
import { entreeDuPlateau } from './viewerRules';

/** What lies over the status and holds it. `attente`: a sheet is on its way down, or a request on its way. */
export type Surcouche = 'reponse' | 'spectateurs' | 'menu' | 'supprimer' | 'signaler' | 'attente' | null;

interface Props {
  statusId: string;
  auteur: StatusAuthor;
  surcouche: Surcouche;
  onSurcouche: (surcouche: Surcouche) => void;
  /** Closes the viewer. */
  onQuitter: () => void;
}

export function MenuDuStatut({ statusId, auteur, surcouche, onSurcouche, onQuitter }: Props) {
  const { t } = useTranslation();
  const tray = useCachedQuery<StatusTrayAnswer>(queryKeys.status.tray);
  const { mutateAsync: taire } = useMuteStatusAuthor();
  const { mutateAsync: retablir } = useUnmuteStatusAuthor();
  const { mutateAsync: signaler } = useReportStatus();
  const tour = useUneAction(surcouche === 'menu', () => onSurcouche('attente'));
  const reprendre = () => onSurcouche(null);
  const { id: userId, username: name } = auteur;
  const entree = entreeDuPlateau(tray, userId);
  const estTu = entree?.muted || tray?.hidden?.some((one) => one === entree);

  const faire = (demande: Promise<unknown>, fait: string, ensuite?: () => void) => {
    onSurcouche('attente');
    void demande
      .then(
        () => {
          toast.success(fait);
          ensuite?.();
        },
        () => {},
      )
      .then(reprendre);
  };
  const faireTaire = (mode: StatusMuteMode, fait: string) =>
    tour.choisir(() => faire(taire({ userId, mode }), fait, onQuitter));

  return (
    <>
      <FeuilleV2
        apresDescente={tour.apresDescente}
        hauteurAuto
        onClose={reprendre}
        titre={name}
        visible={surcouche === 'menu'}
      >
        <GroupeRangees dansFeuille style={{ marginTop: ESPACES_V2.l }}>
          {estTu ? (
            <Rangee
              droite={null}
              icone="volume-high-outline"
              libelle={t('status.viewer.unmute')}
              onPress={() => tour.choisir(() => faire(retablir(userId), t('status.viewer.unmuted', { name })))}
              testID="statut-retablir"
            />
          ) : (
            <Rangee
              droite={null}
              icone="volume-mute-outline"
              libelle={t('status.viewer.mute')}
              onPress={() => faireTaire('MUTED', t('status.viewer.muted', { name }))}
              testID="statut-sourdine"
            />
          )}
          <Rangee
            droite={null}
            icone="eye-off-outline"
            libelle={t('status.viewer.hide')}
            onPress={() => faireTaire('HIDDEN', t('status.viewer.hidden', { name }))}
            testID="statut-masquer"
          />
          <Rangee
            droite={null}
            icone="flag-outline"
            libelle={t('status.viewer.report')}
            onPress={() => tour.choisir(() => onSurcouche('signaler'))}
            testID="statut-signaler"
          />
        </GroupeRangees>
      </FeuilleV2>
      <ConfirmModal
        confirmLabel={t('status.viewer.reportConfirm')}
        message={t('status.viewer.reportText')}
        onClose={reprendre}
        onConfirm={() => faire(signaler({ statusId }), t('status.viewer.reported'))}
        title={t('status.viewer.reportTitle')}
        visible={surcouche === 'signaler'}
      />
    </>
  );
}

export function SuppressionDuStatut({ statusId, auteur, surcouche, onSurcouche }: Omit<Props, 'onQuitter'>) {
  const { t } = useTranslation();
  const client = useQueryClient();
  const { mutateAsync: supprimer } = useDeleteStatus();
  const reprendre = () => onSurcouche(null);

  function retirer() {
    patchQuery<{ statuses: Status[] }>(client, queryKeys.status.userStatuses(auteur.id), ({ statuses }) => ({
      statuses: statuses.filter(({ id }) => id !== statusId),
    }));
    toast.success(t('status.viewer.deleted'));
  }

  return (
    <ConfirmModal
      confirmLabel={t('common.delete')}
      message={t('status.viewer.deleteText')}
      onClose={reprendre}
      onConfirm={() => {
        onSurcouche('attente');
        void supprimer(statusId)
          .then(retirer, () => {})
          .then(reprendre);
      }}
      title={t('status.viewer.deleteTitle')}
      visible={surcouche === 'supprimer'}
    />
  );
}
