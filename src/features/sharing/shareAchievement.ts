import { minusculeInitiale } from '#/core/format/amounts';
import { lienApp, shareText } from '#/core/links/shareText';
import { equipmentSuffix } from '#/features/betting/sharing/equipmentSuffix';
import type { Equipment } from '#/features/shop/shopRecords';
import { i18n } from '#/i18n/i18n';
import type { AchievementCardData } from './shareCardData';

export const shareAchievement = (
  { name, description }: Pick<AchievementCardData, 'name' | 'description'>,
  equipment?: Equipment | null,
) =>
  shareText(
    i18n.t('share.succes.titre', { nom: name }),
    i18n.t(description ? 'share.succes.message' : 'share.succes.messageSeul', {
      nom: name,
      description: minusculeInitiale(description ?? ''),
      equipement: equipmentSuffix(equipment),
    }),
    lienApp('android'),
  );
