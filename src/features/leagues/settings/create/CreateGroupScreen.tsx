import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, StyleSheet, type TextInputInstance, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { useDoor } from '#/core/navigation/doors';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { LIGUES_PUBLIQUES_SERVIES } from '#/features/leagues/leagueRules';
import { BanniereSection } from '#/features/leagues/settings/identity/BanniereSection';
import { EmojisLigue } from '#/features/leagues/settings/identity/EmojisLigue';
import { ChampDescription, ChampNom, ChoixTaille, FieldNote } from '#/features/leagues/settings/identity/fields';
import { isValidName } from '#/features/leagues/settings/identity/identityRules';
import { pickLeagueCover } from '#/features/leagues/settings/identity/pickLeagueCover';
import { ManagementPage } from '#/features/leagues/settings/ManagementPage';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { usePageEnd } from '#/ui/pages/DetailPage';
import { ChoixConfidentialite, type ChosenPrivacy } from './ChoixConfidentialite';
import { useLeagueCreation } from './useLeagueCreation';

export function CreateGroupScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const openLeague = useDoor('GroupDetailScreen', 'replace');
  const pageEnd = usePageEnd();
  const descriptionField = useRef<TextInputInstance>(null);
  const [name, setName] = useState('');
  const [description, setDescription] = useState('');
  const [privacy, setPrivacy] = useState<ChosenPrivacy>('PRIVATE');
  const [maxMembers, setMaxMembers] = useState(20);
  const [emoji, setEmoji] = useState('');
  const [cover, setCover] = useState<string>();
  const isValid = isValidName(name);
  // A member who has gone back meanwhile stays where they are.
  const { create, isCreating } = useLeagueCreation((groupId) => navigation.isFocused() && openLeague({ groupId }));

  return (
    <ManagementPage testID="ligue-creation" titre={t('groups.createTitle')}>
      <KeyboardAwareScrollView
        bottomOffset={ESPACES_V2.lx}
        contentContainerStyle={pageEnd}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
      >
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
          <BoutonV2
            accessibilityHint={isValid ? undefined : t('refonteV2.gestionLigue.nomTropCourt')}
            chargement={isCreating}
            desactive={!isValid}
            libelle={t('groups.createButton')}
            onPress={() => {
              Keyboard.dismiss();
              create({ name, description, privacy, maxMembers, emoji, cover });
            }}
            pleineLargeur
            style={styles.button}
            taille="feuille"
            testID="ligue-creer"
            variante="principal"
          />
        </View>
      </KeyboardAwareScrollView>
    </ManagementPage>
  );
}

const styles = StyleSheet.create({
  fields: { marginHorizontal: MESURES_V2.marge },
  button: { marginTop: ESPACES_V2.xl },
});
