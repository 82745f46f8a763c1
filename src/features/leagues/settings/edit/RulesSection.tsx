import { memo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { normaliserVisibilite } from '#/features/leagues/betVisibility';
import type { GroupRole } from '#/features/leagues/group';
import { bornesDeLaRegle } from '#/features/leagues/leagueRules';
import {
  GROUP_EVENT_CREATION_POLICIES,
  GROUP_INVITE_POLICIES,
  GROUP_LEADERBOARD_VISIBILITIES,
} from '#/features/leagues/policies';
import { type GroupRights, peutChangerLesDroits } from '#/features/leagues/rights';
import { RangeeRegle, RowSection } from '#/features/leagues/settings/RangeeRegle';
import type { BettingRules } from '#/features/leagues/settings/rules/bettingRules';
import { FeuilleCategories } from '#/features/leagues/settings/rules/FeuilleCategories';
import { FeuilleChoix, FeuilleVisibilite } from '#/features/leagues/settings/rules/FeuilleChoix';
import { FeuilleMontant } from '#/features/leagues/settings/rules/FeuilleMontant';
import { RuleRows } from '#/features/leagues/settings/rules/RulesSection';

type Rules = BettingRules & GroupRights;

interface RulesSectionProps extends Rules {
  myRole: GroupRole | undefined;
  onChange: (change: Partial<Rules>) => void;
}

const BOUNDS = [
  { kind: 'min', field: 'minBetAmount' },
  { kind: 'max', field: 'maxBetAmount' },
] as const;

const RIGHTS = [
  { right: 'invitePolicy', values: GROUP_INVITE_POLICIES, icon: 'person-add-outline', id: 'invitation' },
  { right: 'eventCreationPolicy', values: GROUP_EVENT_CREATION_POLICIES, icon: 'sword', id: 'defi' },
  { right: 'leaderboardVisibility', values: GROUP_LEADERBOARD_VISIBILITIES, icon: 'trophy-outline', id: 'classement' },
] as const;

/** Each rule is a prop of its own: typing in the form's fields doesn't draw the rows and their sheets again. */
export const RulesSection = memo(function RulesSection({ myRole, onChange, ...rules }: RulesSectionProps) {
  const { t } = useTranslation();
  const [opened, setOpened] = useState<string>();
  const isOwner = peutChangerLesDroits(myRole);
  const open = (name: string) => {
    Keyboard.dismiss();
    setOpened(name);
  };
  const close = () => setOpened(undefined);
  const sheet = <Rule extends keyof Rules>(name: string, rule: Rule) => ({
    visible: opened === name,
    onFermer: close,
    onValider: (value: Rules[Rule]) => {
      onChange({ [rule]: value });
      close();
    },
  });

  return (
    <>
      <RuleRows
        onApproval={(requireApproval) => onChange({ requireApproval })}
        onOpen={open}
        rules={rules}
        testIDPrefix="ligue-regle"
      />
      <RowSection
        note={isOwner ? undefined : t('ligueReglages.droits.reserves')}
        titre={t('ligueReglages.droits.titre')}
      >
        {RIGHTS.map(({ right, icon, id }) => (
          <RangeeRegle
            icone={icon}
            key={right}
            onPress={isOwner ? () => open(right) : undefined}
            testID={`ligue-regle-${id}`}
            titre={t(`ligueReglages.droits.${id}.titre`)}
            valeur={t(`ligueReglages.droits.valeur.${rules[right]}`)}
          />
        ))}
      </RowSection>
      {BOUNDS.map(({ kind, field }) => (
        <FeuilleMontant
          {...sheet(kind, field)}
          bornes={bornesDeLaRegle(kind, rules.minBetAmount, rules.maxBetAmount)}
          key={kind}
          libelleSansBorne={t(`ligueReglages.mise.${kind}.sansBorne`)}
          note={t(`ligueReglages.mise.${kind}.note`)}
          titre={t(`groups.${kind}BetRow`)}
          valeurCentimes={rules[field]}
        />
      ))}
      <FeuilleCategories {...sheet('categories', 'thematics')} choisies={rules.thematics} />
      <FeuilleVisibilite
        {...sheet('visibility', 'betVisibility')}
        choisie={normaliserVisibilite(rules.betVisibility)}
      />
      {RIGHTS.map(({ right, values, id }) => (
        <FeuilleChoix<GroupRights[typeof right]>
          {...sheet(right, right)}
          choisie={rules[right]}
          key={right}
          note={t(`ligueReglages.droits.${id}.note`)}
          options={values.map((valeur) => ({
            valeur,
            libelle: t(`ligueReglages.droits.valeur.${valeur}`),
            description: t(`ligueReglages.droits.detail.${valeur}`),
          }))}
          testIDPrefixe={`ligue-droit-${id}`}
          titre={t(`ligueReglages.droits.${id}.titre`)}
        />
      ))}
    </>
  );
});
