import { useNavigation } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import type { Routes } from '#/core/navigation/navigationRef';
import { MESURES_V2 } from '#/design/tokens/layout';
import { type Group, memberCountOf } from '#/features/leagues/group';
import { useGroupDetail } from '#/features/leagues/leagueQueries';
import { isOutOfReach } from '#/features/leagues/leagueRequests';
import { isManager } from '#/features/leagues/rights';
import { BanniereSection } from '#/features/leagues/settings/identity/BanniereSection';
import { InformationSection } from '#/features/leagues/settings/identity/InformationSection';
import { isValidName } from '#/features/leagues/settings/identity/identityRules';
import { pickLeagueCover } from '#/features/leagues/settings/identity/pickLeagueCover';
import { ManagementPage } from '#/features/leagues/settings/ManagementPage';
import { MissingLeague } from '#/features/leagues/settings/MissingLeague';
import { PersonalizationSection } from '#/features/leagues/settings/wallpapers';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { useLeaveQuestion } from '#/ui/dialogs/useLeaveQuestion';
import { ActionCollee } from '#/ui/sheets/ActionCollee';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { KeyboardSafeView } from '#/ui/sheets/KeyboardSafeView';
import { RulesSection } from './RulesSection';
import { useLeagueEdit } from './useLeagueEdit';

export function EditGroupScreen({ route }: NativeStackScreenProps<Routes, 'EditGroupScreen'>) {
  const { t } = useTranslation();
  const query = useGroupDetail(route.params.groupId);
  const league = isOutOfReach(query.error) ? undefined : query.data;
  return (
    <ManagementPage testID="ligue-modification" titre={t('groups.editTitle')}>
      {league ? null : <MissingLeague query={query} />}
      {league && isManager(league.myRole) ? <EditForm key={league.id} league={league} /> : null}
      {league && !isManager(league.myRole) ? (
        <EtatV2
          icone="lock-closed-outline"
          phrase={t('ligueReglages.modifier.reserveTexte')}
          titre={t('ligueReglages.modifier.reserveTitre')}
          type="vide"
        />
      ) : null}
    </ManagementPage>
  );
}

function EditForm({ league }: { league: Group }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { form, edit, cover, setCover, stage, isChanged, canSave, save } = useLeagueEdit(league);
  const { name, description, maxMembers, emoji, wallpaper, ...rules } = form;
  const isSaved = stage === 'enregistree';
  const isSaving = stage === 'cover' || stage === 'fields';

  useLeaveQuestion({
    isHeld: isChanged && !isSaved,
    isSaving,
    titre: t('ligueReglages.modifier.quitterTitre'),
    phrase: t('ligueReglages.modifier.quitterTexte'),
    annuler: t('common.cancel'),
    confirmer: t('ligueReglages.modifier.abandonner'),
  });
  useEffect(() => {
    if (isSaved) navigation.goBack();
  }, [isSaved, navigation]);

  return (
    <KeyboardSafeView>
      <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
        <View style={[styles.form, isSaving && styles.frozen]}>
          <BanniereSection
            coverUrl={cover ?? league.coverUrl}
            emoji={emoji}
            isUploadingCover={stage === 'cover'}
            nom={name}
            onPickCover={() => pickLeagueCover(setCover)}
            onRetirer={cover ? () => setCover(undefined) : undefined}
          />
          <InformationSection
            description={description}
            emoji={emoji}
            maxMembers={maxMembers}
            membres={memberCountOf(league)}
            name={name}
            onDescriptionChange={(typed) => edit({ description: typed })}
            onEmojiChange={(chosen) => edit({ emoji: chosen })}
            onMaxMembersChange={(cap) => edit({ maxMembers: cap })}
            onNameChange={(typed) => edit({ name: typed })}
          />
          <PersonalizationSection
            chatWallpaper={wallpaper}
            onChatWallpaperChange={(chosen) => edit({ wallpaper: chosen })}
          />
          <RulesSection {...rules} myRole={league.myRole} onChange={edit} />
        </View>
      </ScrollView>
      <ActionCollee enPile>
        <BoutonV2
          accessibilityHint={isValidName(name) ? undefined : t('refonteV2.gestionLigue.nomTropCourt')}
          chargement={isSaving}
          desactive={!canSave && !isSaving}
          libelle={t('common.save')}
          onPress={() => {
            Keyboard.dismiss();
            save();
          }}
          pleineLargeur
          taille="feuille"
          testID="ligue-enregistrer"
          variante="principal"
        />
      </ActionCollee>
    </KeyboardSafeView>
  );
}

const styles = StyleSheet.create({
  form: { paddingBottom: MESURES_V2.sectionsDenses },
  // What is changed during a save would not be sent.
  frozen: { pointerEvents: 'none' },
});
