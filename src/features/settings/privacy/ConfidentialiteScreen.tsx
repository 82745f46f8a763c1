import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDoor } from '#/core/navigation/doors';
import { useIsOnline } from '#/core/network/useIsOnline';
import { MESURES_V2 } from '#/design/tokens/layout';
import { updatePrivacySettings } from '#/features/members/accountApi';
import type { PrivacySettings } from '#/features/members/accountRecords';
import { useFieldSave } from '#/features/settings/useFieldSave';
import { useIdentity } from '#/features/settings/useIdentity';
import { useWallFlags } from '#/features/wall/wallFlags';
import type { PlainKey } from '#/i18n/plainKey';
import { EnTeteReglages } from '#/ui/settingsKit/EnTeteReglages';
import { GroupeV2 } from '#/ui/settingsKit/groups';
import { SettingsPage, SettingsScroll, useGoBack } from '#/ui/settingsKit/pages';
import { cleDuChoix } from '#/ui/settingsKit/rows/choices';
import { FeuilleChoix } from '#/ui/settingsKit/rows/FeuilleChoix';
import { PanneEnLigne } from '#/ui/settingsKit/rows/PanneEnLigne';
import { RangeeReglage } from '#/ui/settingsKit/rows/RangeeReglage';
import { TitreSection } from '#/ui/settingsKit/rows/TitreSection';
import { ApercuProfil } from './ApercuProfil';
import { CHOIX_MESSAGES, CHOIX_PARIS, rangeesApercu, type Spectateur } from './privacyChoices';
import { privacyQuery } from './privacyQuery';

function Preview({ privacy, enChargement }: { privacy: PrivacySettings | undefined; enChargement: boolean }) {
  const { t } = useTranslation();
  const { identifiant, pseudo, photoUrl, ligneNiveau } = useIdentity();
  const klashsLisibles = useWallFlags().canRead;
  const [viewer, setViewer] = useState<Spectateur>('inconnu');
  const lines = rangeesApercu(privacy, viewer, { klashsLisibles, enChargement }).map((row) => ({
    ...row,
    libelle: t(`refonte.confidentialite.ligne.${row.cle}`),
  }));
  return (
    <ApercuProfil
      identifiant={identifiant}
      lignes={lines}
      onSpectateur={setViewer}
      photoUrl={photoUrl}
      pseudo={pseudo}
      sousLigne={ligneNiveau}
      spectateur={viewer}
    />
  );
}

export function ConfidentialiteScreen() {
  const { t } = useTranslation();
  const back = useGoBack();
  const openBlocked = useDoor('BlockedUsersScreen');
  const openHidden = useDoor('MasquagesDuFilScreen');
  const isOnline = useIsOnline();
  const { data, isLoading, refetch } = useQuery(privacyQuery);
  const { mutate } = useFieldSave<PrivacySettings>(privacyQuery.queryKey, updatePrivacySettings);
  const [sheet, setSheet] = useState<keyof PrivacySettings | null>(null);

  const close = () => setSheet(null);
  const save = (patch: Partial<PrivacySettings>) => {
    close();
    mutate(patch);
  };
  const label = (key: PlainKey | null) => (key ? t(key) : undefined);

  return (
    <SettingsPage testID="confidentialite-screen">
      <EnTeteReglages
        onRetour={back}
        testIDRetour="confidentialite-retour"
        titre={t('refonte.confidentialite.titre')}
      />
      <SettingsScroll>
        <Preview enChargement={isLoading} privacy={data} />
        <TitreSection haut={MESURES_V2.sectionsDenses} titre={t('refonte.confidentialite.tesChoix')} />
        {data || isLoading ? (
          <GroupeV2>
            <RangeeReglage
              libelle={t('refonte.confidentialite.quiVoit')}
              onPress={() => setSheet('betsVisibility')}
              testID="confidentialite-paris"
              valeur={label(cleDuChoix(CHOIX_PARIS, data?.betsVisibility))}
            />
            <RangeeReglage
              libelle={t('refonte.confidentialite.quiEcrit')}
              onPress={() => setSheet('dmPolicy')}
              testID="confidentialite-messages"
              valeur={label(cleDuChoix(CHOIX_MESSAGES, data?.dmPolicy))}
            />
          </GroupeV2>
        ) : (
          <PanneEnLigne
            horsLigne={!isOnline}
            onReessayer={refetch}
            testID="confidentialite-panne"
            texte={t('settings.privacyScreen.unavailable')}
          />
        )}
        <TitreSection haut={MESURES_V2.sectionsDenses} titre={t('refonte.confidentialite.aDistance')} />
        <GroupeV2>
          <RangeeReglage
            icone="ban-outline"
            libelle={t('social.blockedUsersTitle')}
            onPress={openBlocked}
            testID="confidentialite-bloques"
          />
          <RangeeReglage
            icone="eye-off-outline"
            libelle={t('settings.masquagesFil.titre')}
            onPress={openHidden}
            testID="confidentialite-masquages"
          />
        </GroupeV2>
      </SettingsScroll>
      <FeuilleChoix
        choix={CHOIX_PARIS}
        note={t('refonte.confidentialite.noteParis')}
        onChoisir={(betsVisibility) => save({ betsVisibility })}
        onClose={close}
        testID="choix-paris"
        titre={t('refonte.confidentialite.quiVoit')}
        valeur={data?.betsVisibility}
        visible={sheet === 'betsVisibility'}
      />
      <FeuilleChoix
        choix={CHOIX_MESSAGES}
        note={t('refonte.confidentialite.noteMessages')}
        onChoisir={(dmPolicy) => save({ dmPolicy })}
        onClose={close}
        testID="choix-messages"
        titre={t('refonte.confidentialite.quiEcrit')}
        valeur={data?.dmPolicy}
        visible={sheet === 'dmPolicy'}
      />
    </SettingsPage>
  );
}
