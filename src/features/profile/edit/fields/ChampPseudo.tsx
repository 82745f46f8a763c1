import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { PSEUDO_MAX } from '#/features/members/usernameRules';
import { PSEUDO_MIN, type UsernameState } from '#/features/profile/edit/editRules';
import type { VerdictPseudo } from '#/features/profile/edit/useVerdictPseudo';
import { PuceV2 } from '#/ui/controls/PuceV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Etiquette } from './Etiquette';
import { FieldNote } from './FieldNote';
import { FormInput, formStyles } from './FormInput';

const PHRASES = {
  inchange: 'onboarding.usernameRule',
  court: 'refonte.profilModifier.pseudoCourt',
  caracteres: 'refonte.profilModifier.pseudoCaracteres',
  verification: 'onboarding.usernameChecking',
  libre: 'onboarding.usernameAvailable',
  pris: 'onboarding.usernameTaken',
  refuse: 'onboarding.usernameRefused',
  injoignable: 'onboarding.usernameCheckFailed',
} as const;

const ERRORS: readonly UsernameState[] = ['court', 'caracteres', 'pris', 'refuse'];

export const phraseDuVerdict = (state: UsernameState, length: number, t: TFunction) =>
  state === 'court' ? t(PHRASES.court, { count: PSEUDO_MIN - length }) : t(PHRASES[state]);

interface Props {
  valeur: string;
  peutChanger: boolean;
  /** How long the name stays locked. */
  delai: string | null;
  verdict: VerdictPseudo;
  onChange: (name: string) => void;
  onSuivant: () => void;
}

function LockedName({ valeur, delai }: Props) {
  const { t } = useTranslation();
  const label = t('refonte.profilModifier.pseudo');
  const { carte, texteSecondaire, texteTertiaire } = useRefonteV2();
  return (
    <View>
      <Etiquette droite={delai} libelle={label} masquee />
      <View
        accessibilityLabel={[t('refonte.pari.optionA11y', { libelle: label, valeur }), delai]
          .filter(Boolean)
          .join(', ')}
        accessibilityRole="text"
        accessible
        style={[formStyles.box, styles.row, { backgroundColor: carte }]}
        testID="profil-pseudo-verrouille"
      >
        <TexteV2 couleur={texteSecondaire} numberOfLines={1} style={styles.rest}>
          {valeur}
        </TexteV2>
        <Icon color={texteTertiaire} name="lock-closed-outline" size={16} />
      </View>
    </View>
  );
}

export function ChampPseudo(props: Props) {
  const { valeur, peutChanger, verdict, onChange, onSuivant } = props;
  const { t } = useTranslation();
  const { erreur, texte, texteTertiaire } = useRefonteV2();
  if (!peutChanger) return <LockedName {...props} />;

  const { etat, suggestions } = verdict;
  const label = t('refonte.profilModifier.pseudo');
  const isError = ERRORS.includes(etat);
  const calm = etat === 'libre' ? { ink: texte, icon: 'checkmark' } : { ink: texteTertiaire, icon: null };
  const { ink, icon } = isError ? { ink: erreur, icon: 'alert-circle' } : calm;
  return (
    <View>
      <Etiquette libelle={label} />
      <FormInput
        accessibilityLabel={label}
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={PSEUDO_MAX}
        onChangeText={onChange}
        onSubmitEditing={() => onSuivant()}
        outline={isError && erreur}
        returnKeyType="next"
        submitBehavior="submit"
        testID="profil-pseudo"
        value={valeur}
      />
      <FieldNote
        icon={icon}
        ink={ink}
        testID={`profil-pseudo-${etat}`}
        text={phraseDuVerdict(etat, valeur.trim().length, t)}
      />
      {etat === 'pris' && suggestions.length > 0 ? (
        <View style={styles.suggestions}>
          {suggestions.map((pseudo) => (
            <PuceV2
              accessibilityLabel={t('onboarding.usernameSuggestionA11y', { pseudo })}
              key={pseudo}
              libelle={pseudo}
              onPress={() => onChange(pseudo)}
              testID={`profil-suggestion-${pseudo}`}
            />
          ))}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.s },
  rest: { flex: 1 },
  suggestions: { flexDirection: 'row', flexWrap: 'wrap', gap: ESPACES_V2.m, marginTop: ESPACES_V2.m },
});
