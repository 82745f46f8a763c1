import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { resumeDesCategories } from '#/features/events/leagueCategories';
import { useCategoriesThematiques } from '#/features/events/queries/useCategories';
import { normaliserVisibilite } from '#/features/leagues/betVisibility';
import type { Group } from '#/features/leagues/group';
import { RangeeRegle, RowSection } from '#/features/leagues/settings/RangeeRegle';
import { type BettingRules, bettingRulesOf, direBorne } from './bettingRules';

export type RuleWithSheet = 'min' | 'max' | 'categories' | 'visibility';

interface RuleRowsProps {
  rules: BettingRules;
  onOpen: ((rule: RuleWithSheet | 'approval') => void) | undefined;
  /** Makes the approval a switch. */
  onApproval?: (isRequired: boolean) => void;
  testIDPrefix: string;
}

export function RuleRows({ rules, onOpen, onApproval, testIDPrefix }: RuleRowsProps) {
  const { t, i18n } = useTranslation();
  const categories = resumeDesCategories(rules.thematics, useCategoriesThematiques(), i18n.language, t);
  const opener = (rule: RuleWithSheet | 'approval') => onOpen && (() => onOpen(rule));
  const approval = onApproval
    ? {
        interrupteur: { actif: rules.requireApproval, onChange: onApproval },
        sousTitre: t('groups.requireApprovalHint'),
      }
    : {
        onPress: opener('approval'),
        valeur: t(rules.requireApproval ? 'refonteV2.gestionLigue.actif' : 'refonteV2.gestionLigue.inactif'),
      };
  return (
    <RowSection titre={t('groups.rulesTitle')}>
      <RangeeRegle
        icone="flash-outline"
        onPress={opener('min')}
        testID={`${testIDPrefix}-mise-min`}
        titre={t('groups.minBetRow')}
        valeur={direBorne(rules.minBetAmount, t('groups.minBetPlaceholder'))}
      />
      <RangeeRegle
        icone="flash-outline"
        onPress={opener('max')}
        testID={`${testIDPrefix}-mise-max`}
        titre={t('groups.maxBetRow')}
        valeur={direBorne(rules.maxBetAmount, t('groups.maxBetPlaceholder'))}
      />
      <RangeeRegle
        icone="compass-outline"
        onPress={opener('categories')}
        sousTitre={categories.detail}
        testID={`${testIDPrefix}-categories`}
        titre={t('groups.categoriesRow')}
        valeur={categories.valeur}
      />
      <RangeeRegle
        {...approval}
        icone="shield-checkmark-outline"
        testID={`${testIDPrefix}-approbation`}
        titre={t('groups.requireApprovalLabel')}
      />
      <RangeeRegle
        icone="eye-outline"
        onPress={opener('visibility')}
        testID={`${testIDPrefix}-visibilite`}
        titre={t('groups.betVisibilityRow')}
        valeur={t(`groups.betVisibility.${normaliserVisibilite(rules.betVisibility)}.label`)}
      />
    </RowSection>
  );
}

interface RulesSectionProps {
  group: Group;
  onModifier?: (() => void) | undefined;
}

export const RulesSection = memo(function RulesSection({ group, onModifier }: RulesSectionProps) {
  return (
    <RuleRows onOpen={onModifier && (() => onModifier())} rules={bettingRulesOf(group)} testIDPrefix="reglages-regle" />
  );
});
