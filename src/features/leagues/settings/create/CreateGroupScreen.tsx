import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, ScrollView, StyleSheet, type TextInputInstance, View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { forgetWords, takeWords } from '#/core/write/unsentWords';
import { MESURES_V2 } from '#/design/tokens/layout';
import { NEW_LEAGUE } from '#/features/leagues/leagueMutations';
import { LIGUES_PUBLIQUES_SERVIES } from '#/features/leagues/leagueRules';
import { BanniereSection } from '#/features/leagues/settings/identity/BanniereSection';
import { EmojisLigue } from '#/features/leagues/settings/identity/EmojisLigue';
import { ChampDescription, ChampNom, ChoixTaille, FieldNote } from '#/features/leagues/settings/identity/fields';
import { isValidName } from '#/features/leagues/settings/identity/identityRules';
import { pickLeagueCover } from '#/features/leagues/settings/identity/pickLeagueCover';
import { ManagementPage } from '#/features/leagues/settings/ManagementPage';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { useLeaveQuestion } from '#/ui/dialogs/useLeaveQuestion';
import { ActionCollee } from '#/ui/sheets/ActionCollee';
import { KeyboardSafeView } from '#/ui/sheets/KeyboardSafeView';
import { ChoixConfidentialite, type ChosenPrivacy } from './ChoixConfidentialite';
import { useLeagueCreation } from './useLeagueCreation';

export function CreateGroupScreen() {
  const { t } = useTranslation();
  const openLeague = useDoor('GroupDetailScreen', 'replace');
  const isFocused = useIsFocused();
  const descriptionField = useRef<TextInputInstance>(null);
  const [name, setName] = useState(() => takeWords(NEW_LEAGUE.name));
  const [description, setDescription] = useState(() => takeWords(NEW_LEAGUE.description));
  const [privacy, setPrivacy] = useState<ChosenPrivacy>('PRIVATE');
  const [maxMembers, setMaxMembers] = useState(20);
  const [emoji, setEmoji] = useState('');
  const [cover, setCover] = useState<string>();
  const isValid = isValidName(name);
  const { create, isCreating, foundedId } = useLeagueCreation();
  const isDone = isCreating || foundedId !== undefined;
  const isFilledIn = Boolean(name.trim() || description.trim() || emoji || cover);

  const showLeague = useEffectEvent((groupId: string) => openLeague({ groupId }));
  useEffect(() => {
    // Who reads another page by now finds the league on the way back.
    if (foundedId && isFocused) showLeague(foundedId);
  }, [foundedId, isFocused]);

  useLeaveQuestion({
    isHeld: isFilledIn && !isDone,
    titre: t('ligueReglages.creer.quitterTitre'),
    phrase: t('ligueReglages.creer.quitterTexte'),
    annuler: t('common.cancel'),
    confirmer: t('ligueReglages.modifier.abandonner'),
    onLeave: () => forgetWords({ [NEW_LEAGUE.name]: name, [NEW_LEAGUE.description]: description }),
  });

  return (
    <ManagementPage testID="ligue-creation" titre={t('groups.createTitle')}>
      <KeyboardSafeView>
        <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
          <BanniereSection
            coverUrl={cover}
            emoji={emoji}
            nom={name}
            onPickCover={() => pickLeagueCover(setCover)}
            onRetirer={() => setCover(undefined)}
          />
          <EmojisLigue emoji={emoji} onChange={setEmoji} />
          <View style={styles.fields}>
            <ChampNom autoFocus onChange={setName} onSuivant={() => descriptionField.current?.focus()} valeur={name} />
            <ChampDescription champRef={descriptionField} onChange={setDescription} valeur={description} />
            {LIGUES_PUBLIQUES_SERVIES ? <ChoixConfidentialite onChange={setPrivacy} valeur={privacy} /> : null}
            <ChoixTaille onChange={setMaxMembers} valeur={maxMembers} />
            <FieldNote>{t('refonteV2.gestionLigue.reglesApres')}</FieldNote>
          </View>
        </ScrollView>
        <ActionCollee enPile>
          <BoutonV2
            accessibilityHint={isValid ? undefined : t('refonteV2.gestionLigue.nomTropCourt')}
            chargement={isDone}
            desactive={!isValid}
            libelle={t('groups.createButton')}
            onPress={() => {
              Keyboard.dismiss();
              create({ name, description, privacy, maxMembers, emoji, cover });
            }}
            pleineLargeur
            taille="feuille"
            testID="ligue-creer"
            variante="principal"
          />
        </ActionCollee>
      </KeyboardSafeView>
    </ManagementPage>
  );
}

const styles = StyleSheet.create({
  fields: { marginHorizontal: MESURES_V2.marge, paddingBottom: MESURES_V2.sectionsDenses },
});
