import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { once } from '#/core/once';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Rangee } from '#/ui/controls/Rangee';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { usePageEnd } from '#/ui/pages/DetailPage';
import { EntetePageV2 } from '#/ui/settingsKit/EntetePageV2';
import { TitreGroupeV2 } from '#/ui/settingsKit/groups';
import { SettingsPage, useGoBack } from '#/ui/settingsKit/pages';
import { TexteV2 } from '#/ui/text/TexteV2';
import licences from '#assets/licences/licences.json';
import { identifiantsLicence, type Library, licencesWithText, sectionsParLicence } from './licenceSections';

// Written by `tools/licences.ts`.
const BIBLIOTHEQUES: Library[] = licences.libraries;
const TEXTES_LICENCES: Record<string, string> = licences.texts;

type LibraryLine = { type: 'library'; key: string; bibliotheque: Library; premiere: boolean; derniere: boolean };
type Line = LibraryLine | { type: 'section'; key: string; count: number } | { type: 'texts' | 'text'; key: string };

const allLines = once((): Line[] => [
  ...sectionsParLicence(BIBLIOTHEQUES).flatMap(({ licence, data }): Line[] => [
    { type: 'section', key: licence, count: data.length },
    ...data.map(
      (bibliotheque, index): Line => ({
        type: 'library',
        key: bibliotheque.nom,
        bibliotheque,
        premiere: index === 0,
        derniere: index === data.length - 1,
      }),
    ),
  ]),
  // Rows too: as a footer, pages of text would be laid out before the first library shows.
  { type: 'texts', key: '' },
  ...licencesWithText(BIBLIOTHEQUES, TEXTES_LICENCES).map((key): Line => ({ type: 'text', key })),
]);

function LigneLicence({ bibliotheque: { nom, version, mentions }, premiere, derniere }: Omit<LibraryLine, 'key'>) {
  const { t } = useTranslation();
  const { carte } = useRefonteV2();
  return (
    <View style={[styles.card, { backgroundColor: carte }, premiere && styles.top, derniere && styles.bottom]}>
      <Rangee
        libelle={nom}
        premiere={premiere}
        sousTexte={mentions.join('\n')}
        testID={`licence-${nom}`}
        valeur={version}
        valeurLue={t('legal.licences.version', { version })}
      />
    </View>
  );
}

function LicenceText({ id }: { id: string }) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <View>
      <TitreGroupeV2 haut={ESPACES_V2.lx} titre={id} />
      <TexteV2
        accessibilityLanguage="en"
        couleur={texteSecondaire}
        style={styles.text}
        testID={`licence-texte-${id}`}
        typo="corpsSerre"
      >
        {TEXTES_LICENCES[id]}
      </TexteV2>
    </View>
  );
}

const Row = memo(function Row({ item }: RowProps<Line>) {
  const { t } = useTranslation();
  if (item.type === 'library') {
    return (
      <LigneLicence bibliotheque={item.bibliotheque} derniere={item.derniere} premiere={item.premiere} type="library" />
    );
  }
  if (item.type === 'section') {
    const licence = identifiantsLicence(item.key).join(' + ');
    return (
      <TitreGroupeV2
        haut={MESURES_V2.sectionsDenses}
        titre={t('legal.licences.section', { licence, count: item.count })}
      />
    );
  }
  if (item.type === 'text') return <LicenceText id={item.key} />;
  return (
    <TexteV2
      accessibilityRole="header"
      style={[styles.text, styles.heading]}
      testID="licences-textes"
      typo="titreSection"
    >
      {t('legal.licences.textes')}
    </TexteV2>
  );
});

const keyOf = ({ type, key }: Line) => `${type}:${key}`;
const typeOf = ({ type }: Line) => type;

export function LegalScreen() {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const back = useGoBack();
  const end = usePageEnd();
  return (
    <SettingsPage testID="licences-screen">
      <EntetePageV2 onRetour={back} testIDRetour="licences-retour" titre={t('settings.openSourceLicenses')} />
      <LongList
        contentContainerStyle={end}
        data={allLines()}
        keyOf={keyOf}
        ListHeaderComponent={
          <TexteV2 couleur={texteSecondaire} style={styles.text}>
            {t('legal.licencesIntro', { count: BIBLIOTHEQUES.length })}
          </TexteV2>
        }
        Row={Row}
        // Without a control in it, a keyboard couldn't scroll it.
        tabIndex={0}
        testID="licences-liste"
        typeOf={typeOf}
      />
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: MESURES_V2.marge, borderCurve: 'continuous' },
  top: { borderTopLeftRadius: RAYONS_V2.groupe, borderTopRightRadius: RAYONS_V2.groupe },
  bottom: { borderBottomLeftRadius: RAYONS_V2.groupe, borderBottomRightRadius: RAYONS_V2.groupe },
  text: { marginHorizontal: MESURES_V2.retraitTexte },
  heading: { marginTop: MESURES_V2.sections },
});
