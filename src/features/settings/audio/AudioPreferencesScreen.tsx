import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { separateurDecimal } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { useAudioAutoResumePref, useAudioPlaybackSpeedPref } from '#/features/feed/audio/audioPreferences';
import { RangeeInterrupteurV2, RangeeRadioV2 } from '#/ui/settingsKit/groupRows';
import { GroupeV2, NoteV2, TitreGroupeV2 } from '#/ui/settingsKit/groups';
import { TitledPage } from '#/ui/settingsKit/pages';
import { basculerSonsApp, useSonsApp } from '#/ui/sounds/appSounds';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

const SPEEDS = [
  { speed: 0.75, name: 'Slow' },
  { speed: 1, name: 'Normal' },
  { speed: 1.5, name: 'Fast' },
  { speed: 2, name: 'Fastest' },
] as const;

const nombreVitesse = (speed: number, language: string) => String(speed).replace('.', separateurDecimal(language));

function SpeedRow({ speed, name, premiere }: (typeof SPEEDS)[number] & { premiere?: boolean }) {
  const { t, i18n } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const isStacked = useTexteTresGrand();
  const [chosen, choose] = useAudioPlaybackSpeedPref();
  const titre = t(`settings.audioPrefs.speed${name}`);
  const raison = t(`settings.audioPrefs.speed${name}Reason`);
  const vitesse = nombreVitesse(speed, i18n.language);
  const figure = (
    <TexteV2 couleur={texteSecondaire} style={styles.figure} typo="corpsSerre">
      {`${vitesse}×`}
    </TexteV2>
  );
  return (
    <RangeeRadioV2
      accessibilityLabel={t('settings.audioPrefs.speedA11y', { titre, vitesse, raison })}
      choisie={speed === chosen}
      droite={isStacked ? null : figure}
      libelle={isStacked ? `${titre} · ${vitesse}×` : titre}
      onPress={() => choose(speed)}
      premiere={premiere}
      sousTexte={raison}
      testID={`audio-vitesse-${speed}`}
    />
  );
}

export function AudioPreferencesScreen() {
  const { t } = useTranslation();
  const hasSounds = useSonsApp();
  const [resumes, setResumes] = useAudioAutoResumePref();
  return (
    <TitledPage testID="audio-screen" titre={t('refonte.parametres.audio')}>
      <GroupeV2>
        <RangeeInterrupteurV2
          actif={hasSounds}
          description={t('settings.audioPrefs.appSoundsDescription')}
          libelle={t('settings.audioPrefs.appSounds')}
          onChange={() => basculerSonsApp()}
          testID="audio-sons"
        />
        <RangeeInterrupteurV2
          actif={resumes}
          description={t('settings.audioPrefs.autoResumeDescription')}
          libelle={t('settings.audioPrefs.autoResume')}
          onChange={setResumes}
          testID="audio-reprise"
        />
      </GroupeV2>
      <TitreGroupeV2 haut={ESPACES_V2.lx} titre={t('settings.audioPrefs.speedSection')} />
      <GroupeV2 accessibilityLabel={t('settings.audioPrefs.speedSection')} accessibilityRole="radiogroup">
        {SPEEDS.map((one) => (
          <SpeedRow key={one.speed} {...one} />
        ))}
      </GroupeV2>
      <NoteV2>{t('settings.audioPrefs.speedDescription')}</NoteV2>
    </TitledPage>
  );
}

const styles = StyleSheet.create({ figure: { fontVariant: ['tabular-nums'] } });
