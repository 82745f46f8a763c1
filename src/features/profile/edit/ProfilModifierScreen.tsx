import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type Routes, useAppNavigation } from '#/core/navigation/navigationRef';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { useLeaveQuestion } from '#/ui/dialogs/useLeaveQuestion';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EchelleEtendue } from '#/ui/text/textScale';
import { FeuilleChangerEmail } from './email/FeuilleChangerEmail';
import { BIO_HEIGHT } from './fields/ChampBio';
import { COVER_HEIGHT } from './fields/CouvertureEtPhoto';
import { EnteteModifier } from './fields/EnteteModifier';
import { ProfileFields } from './ProfileFields';
import { type ProfileForm, useProfileForm } from './useProfileForm';

const STRIP = 36;

/** Keeps its place when empty: the form doesn't move at the first letter typed. */
function UnsavedStrip({ changed }: Pick<ProfileForm, 'changed'>) {
  const { t } = useTranslation();
  const { carte, texte, texteSecondaire } = useRefonteV2();
  const count = changed.length;
  const champs = changed.map((field) => t(`refonte.profilModifier.champ.${field}`)).join(', ');
  return (
    <View
      accessibilityLiveRegion="polite"
      style={[styles.strip, count > 0 && { backgroundColor: carte }]}
      testID="profil-statut"
    >
      {count > 0 ? (
        <>
          <View style={[styles.dot, { backgroundColor: texte }]} />
          <TexteV2 couleur={texteSecondaire} style={styles.rest} testID="profil-non-enregistre" typo="meta">
            {t('refonte.profilModifier.nonEnregistre', { count, champs })}
          </TexteV2>
        </>
      ) : null}
    </View>
  );
}

function NoForm({ hasFailed, retry }: ProfileForm) {
  const { t } = useTranslation();
  const isOnline = useIsOnline();
  if (hasFailed) {
    return (
      <View testID="profil-panne">
        <EtatV2
          action={{ libelle: t('common.retry'), onPress: retry }}
          phrase={t('refonte.profilModifier.panneTexte')}
          titre={t('refonte.profilModifier.panneTitre')}
          type="erreur"
        />
      </View>
    );
  }
  if (!isOnline) {
    return (
      <View testID="profil-hors-ligne">
        <EtatV2
          phrase={t('refonteV2.monProfil.modifier.horsLigneTexte')}
          titre={t('refonteV2.monProfil.modifier.horsLigneTitre')}
          type="horsLigne"
        />
      </View>
    );
  }
  return (
    <EnChargement style={styles.loading} testID="profil-chargement">
      <SqueletteV2 hauteur={COVER_HEIGHT} rayon={RAYONS_V2.groupe} />
      <SqueletteV2 hauteur={HAUTEURS_V2.champ + ESPACES_V2.m} />
      <SqueletteV2 hauteur={BIO_HEIGHT} />
    </EnChargement>
  );
}

export function ProfilModifierScreen() {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const navigation = useAppNavigation();
  const isForEmail = useRoute<RouteProp<Routes, 'EditProfileScreen'>>().params?.ouvrir === 'email';
  const form = useProfileForm();
  const { baseline, changed, isSaving, isSaved } = form;
  const [isEmailOpen, setEmailOpen] = useState(isForEmail);

  useLeaveQuestion({
    isHeld: changed.length > 0 && !isSaved,
    isSaving: isSaving && !isSaved,
    titre: t('refonte.profilModifier.quitterTitre'),
    phrase: t('refonte.profilModifier.quitterTexte'),
    annuler: t('common.cancel'),
    confirmer: t('refonte.profilModifier.abandonner'),
  });
  useEffect(() => {
    if (isSaved) navigation.goBack();
  }, [isSaved, navigation]);

  const fermerFeuilleEmail = () => {
    setEmailOpen(false);
    if (isForEmail && changed.length === 0 && navigation.canGoBack()) navigation.goBack();
  };

  return (
    <View style={[styles.rest, { backgroundColor: page, paddingTop: top }]} testID="profil-modifier-screen">
      <EchelleEtendue>
        <EnteteModifier
          enregistrement={isSaving}
          onAnnuler={() => navigation.goBack()}
          onEnregistrer={() => {
            Keyboard.dismiss();
            form.enregistrer();
          }}
          peutEnregistrer={form.peutEnregistrer}
        />
        {baseline ? <UnsavedStrip changed={changed} /> : null}
        {baseline ? <ProfileFields baseline={baseline} form={form} /> : <NoForm {...form} />}
      </EchelleEtendue>
      <FeuilleChangerEmail onClose={fermerFeuilleEmail} visible={isEmailOpen} />
    </View>
  );
}

const styles = StyleSheet.create({
  rest: { flex: 1 },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    minHeight: STRIP,
    marginHorizontal: MESURES_V2.marge,
    paddingVertical: ESPACES_V2.xs,
    paddingHorizontal: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.puce,
  },
  dot: { width: 6, height: 6, borderRadius: 3 },
  loading: { gap: ESPACES_V2.xl, paddingTop: STRIP + ESPACES_V2.m, paddingHorizontal: MESURES_V2.marge },
});
