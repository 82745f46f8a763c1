import { CommonActions, useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { Fragment, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { whenIdle } from '#/core/cache/whenIdle';
import { preloadScreen } from '#/core/navigation/doors';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { matchingPreferencesQuery } from '#/features/settings/account/accountQueries';
import { cleEtatVersion } from '#/features/settings/summaries';
import { useIdentity } from '#/features/settings/useIdentity';
import { useAppUpdate } from '#/features/update/overTheAir/useAppUpdate';
import { LIGNE_DE_VERSION } from '#/features/update/versionLine';
import { ChampRechercheV2 } from '#/ui/controls/ChampRechercheV2';
import { useRetourMateriel } from '#/ui/navigation/useRetourMateriel';
import { BoutonRetour } from '#/ui/settingsKit/BoutonRetour';
import { EnTeteReglages } from '#/ui/settingsKit/EnTeteReglages';
import { RangeeReglageV2, type RangeeReglageV2Props } from '#/ui/settingsKit/groupRows';
import { GroupeV2, TitreGroupeV2 } from '#/ui/settingsKit/groups';
import { SettingsPage, SettingsScroll, useGoBack } from '#/ui/settingsKit/pages';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EchelleOrdinaire } from '#/ui/text/textScale';
import { CarteIdentite } from './CarteIdentite';
import { Pied } from './Pied';
import { type SettingsWindow, SettingsWindows } from './SettingsWindows';
import { SignOutButton } from './SignOutButton';
import { PAGES_AHEAD, SETTINGS_GROUPS, type SettingsRow } from './settingsRows';
import { correspond } from './settingsSearch';
import { useRowSummaries } from './useRowSummaries';

function usePagesAhead() {
  const client = useQueryClient();
  useEffect(() => {
    let isOpen = true;
    whenIdle().then(() => {
      if (!isOpen) return;
      for (const route of PAGES_AHEAD) preloadScreen(route);
      client.prefetchQuery(matchingPreferencesQuery);
    });
    return () => {
      isOpen = false;
    };
  }, [client]);
}

/** `query` is null while the search is closed. */
function Header({ query, onQuery }: { query: string | null; onQuery: (query: string | null) => void }) {
  const { t } = useTranslation();
  const back = useGoBack();
  const close = () => onQuery(null);
  useRetourMateriel(query !== null, close);
  const search = {
    libelle: t('settings.search'),
    icone: 'search',
    onPress: () => onQuery(''),
    testID: 'parametres-chercher',
  };
  if (query === null) {
    return (
      <EnTeteReglages
        actions={[search]}
        onRetour={back}
        testIDRetour="parametres-retour"
        titre={t('profile.settings')}
      />
    );
  }
  return (
    <View style={styles.search}>
      <BoutonRetour onRetour={close} testID="parametres-fermer-recherche" />
      <EchelleOrdinaire>
        <ChampRechercheV2
          autoFocus
          indice={search.libelle}
          onTexte={onQuery}
          testID="parametres-recherche"
          valeur={query}
        />
      </EchelleOrdinaire>
    </View>
  );
}

function Groups({ query, onPress }: { query: string; onPress: (row: SettingsRow) => void }) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const summaries: Record<string, Partial<RangeeReglageV2Props> | undefined> = useRowSummaries();
  const groups = SETTINGS_GROUPS.map((group) => ({
    ...group,
    lignes: group.lignes.filter(({ cle, libelle, mots }) =>
      correspond(query, [t(libelle), mots && t(mots), summaries[cle]?.valeur]),
    ),
  })).filter(({ lignes }) => lignes.length > 0);

  if (groups.length === 0) {
    return (
      <TexteV2
        accessibilityLiveRegion="polite"
        align="center"
        couleur={texteSecondaire}
        style={styles.noMatch}
        testID="parametres-aucun"
      >
        {t('settings.noMatch', { query: query.trim() })}
      </TexteV2>
    );
  }
  return groups.map(({ cle, titre, lignes }) => (
    <Fragment key={cle}>
      <TitreGroupeV2 haut={MESURES_V2.sectionsDenses} titre={t(titre)} />
      <GroupeV2 testID={`parametres-groupe-${cle}`}>
        {lignes.map((row) => (
          <RangeeReglageV2
            actionTexte={row.cle === 'cache' ? t('settings.clearCacheCta') : undefined}
            icone={row.icone}
            key={row.cle}
            libelle={t(row.libelle)}
            onPress={() => onPress(row)}
            testID={`settings-item-${row.cle}`}
            {...summaries[row.cle]}
          />
        ))}
      </GroupeV2>
    </Fragment>
  ));
}

export function ParametresScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const identity = useIdentity();
  const miseAJour = useAppUpdate();
  const [query, setQuery] = useState<string | null>(null);
  const [open, setOpen] = useState<SettingsWindow | null>(null);
  usePagesAhead();

  const isSearching = Boolean(query?.trim());
  const phase = cleEtatVersion(miseAJour.phase);
  const version = t('settings.version', { version: LIGNE_DE_VERSION });
  const openRow = (row: SettingsRow) =>
    'route' in row ? navigation.dispatch(CommonActions.navigate(row.route)) : setOpen(row.window);

  return (
    <SettingsPage testID="settings-screen">
      <Header onQuery={setQuery} query={query} />
      <SettingsScroll>
        {isSearching ? null : (
          <CarteIdentite {...identity} onModifier={() => navigation.navigate('EditProfileScreen')} />
        )}
        <Groups onPress={openRow} query={query ?? ''} />
        {isSearching ? null : (
          <>
            <GroupeV2 style={styles.developers}>
              <RangeeReglageV2
                icone="flag-outline"
                libelle="Dev Flags"
                onPress={() => navigation.navigate('DevFlagsScreen')}
                testID="settings-dev-flags-row"
              />
            </GroupeV2>
            <SignOutButton />
          </>
        )}
        <Pied
          avecLiens={!isSearching}
          ligneVersion={phase ? `${version} · ${t(phase)}` : version}
          onLicences={() => navigation.navigate('LegalScreen', { type: 'licenses' })}
          onVersion={() => setOpen('version')}
        />
      </SettingsScroll>
      <SettingsWindows miseAJour={miseAJour} onClose={() => setOpen(null)} open={open} />
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  search: { flexDirection: 'row', alignItems: 'center', height: MESURES_V2.entete, paddingRight: MESURES_V2.marge },
  noMatch: { marginTop: ESPACES_V2.xxl, marginHorizontal: MESURES_V2.retraitTexte },
  developers: { marginTop: MESURES_V2.sections },
});
