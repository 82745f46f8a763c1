import { useTranslation } from 'react-i18next';
import type { GroupMember } from '#/features/leagues/group';
import { RangeeMembre } from '#/features/leagues/page/members/RangeeMembre';
import { GroupeDeFeuille, SheetNote } from '#/features/leagues/settings/rules/sheetParts';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';

interface SuccessorSheetProps {
  visible: boolean;
  isAlone: boolean;
  /** The other members, once they are known. */
  others: readonly GroupMember[] | undefined;
  /** Given when they couldn't be loaded. */
  onRetry: (() => void) | undefined;
  onChoose: (member: GroupMember) => void;
  onClose: () => void;
  apresDescente: () => void;
}

export function SuccessorSheet({ isAlone, others, onRetry, onChoose, ...sheet }: SuccessorSheetProps) {
  const { t } = useTranslation();
  const hasNobody = others ? others.length === 0 : isAlone;
  const choice = others ? (
    <GroupeDeFeuille>
      {others.map((member) => (
        <RangeeMembre cadre={false} estMoi={false} key={member.userId} membre={member} onPress={onChoose} />
      ))}
    </GroupeDeFeuille>
  ) : (
    <EtatV2
      action={onRetry && { libelle: t('common.retry'), onPress: onRetry }}
      compact
      titre={t('groupSettings.membersError')}
      type={onRetry ? 'erreur' : 'chargement'}
    />
  );
  return (
    <FeuilleV2
      {...sheet}
      hauteur={0.85}
      titre={t(hasNobody ? 'ligueReglages.quitter.seulTitre' : 'ligueReglages.quitter.choisirTitre')}
    >
      <SheetNote>{t(hasNobody ? 'ligueReglages.quitter.seulNote' : 'ligueReglages.quitter.choisirNote')}</SheetNote>
      {hasNobody ? null : choice}
    </FeuilleV2>
  );
}
