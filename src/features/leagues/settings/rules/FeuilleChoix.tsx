import { useTranslation } from 'react-i18next';
import { type BetVisibility, VISIBILITES_PARI } from '#/features/leagues/betVisibility';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { GroupeDeFeuille, RangeeChoix, type RuleSheet, SheetNote, Terminer, useWorkingCopy } from './sheetParts';

interface FeuilleChoixProps<Value> extends RuleSheet<Value> {
  titre: string;
  note: string;
  options: readonly { valeur: Value; libelle: string; description?: string }[];
  choisie: Value;
  testIDPrefixe: string;
}

export function FeuilleChoix<Value extends string>(props: FeuilleChoixProps<Value>) {
  const { visible, titre, note, options, choisie, testIDPrefixe, onFermer, onValider } = props;
  const [value, setValue] = useWorkingCopy(choisie, visible);
  return (
    <FeuilleV2
      hauteur={0.85}
      onClose={onFermer}
      piedFixe={<Terminer onPress={() => onValider(value)} testID={`${testIDPrefixe}-valider`} />}
      titre={titre}
      visible={visible}
    >
      <SheetNote>{note}</SheetNote>
      <GroupeDeFeuille accessibilityRole="radiogroup">
        {options.map(({ valeur, libelle, description }) => (
          <RangeeChoix
            choisie={valeur === value}
            key={valeur}
            onPress={() => setValue(valeur)}
            precision={description}
            testID={`${testIDPrefixe}-${valeur}`}
            titre={libelle}
          />
        ))}
      </GroupeDeFeuille>
    </FeuilleV2>
  );
}

export function FeuilleVisibilite(props: RuleSheet<BetVisibility> & { choisie: BetVisibility }) {
  const { t } = useTranslation();
  const options = VISIBILITES_PARI.map((valeur) => ({
    valeur,
    libelle: t(`groups.betVisibility.${valeur}.label`),
    description: t(`groups.betVisibility.${valeur}.description`),
  }));
  return (
    <FeuilleChoix
      {...props}
      note={t('groups.betVisibilityHint')}
      options={options}
      testIDPrefixe="ligue-visibilite"
      titre={t('groups.betVisibilityRow')}
    />
  );
}
