import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { toast } from '#/core/toast';
import { useTheme } from '#/design/theme/useTheme';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { definirMisePardefaut, usePreferencesPari } from '#/features/betting/preferences/betPreferences';
import { CarteVersionV2 } from '#/features/update/CarteVersionV2';
import type { useAppUpdate } from '#/features/update/overTheAir/useAppUpdate';
import { i18n } from '#/i18n/i18n';
import { DialogueV2 } from '#/ui/dialogs/DialogueV2';
import { clearPictures } from '#/ui/images/clearPictures';
import { FeuilleChoix } from '#/ui/settingsKit/rows/FeuilleChoix';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { FeuilleMiseParDefautV2 } from './FeuilleMiseParDefautV2';
import { THEME_CHOICES } from './themeChoices';

export type SettingsWindow = 'stake' | 'theme' | 'cache' | 'version';

interface WindowProps {
  onClose: () => void;
  miseAJour: ReturnType<typeof useAppUpdate>;
}

const clearImages = () =>
  clearPictures().then(
    () => toast.success(i18n.t('settings.clearCacheDone')),
    () => toast.outcome({ type: 'error', message: i18n.t('settings.clearCacheError') }),
  );

function FeuilleVersion({ visible, onClose, miseAJour }: WindowProps & { visible: boolean }) {
  const { t } = useTranslation();
  return (
    <FeuilleV2 hauteurAuto onClose={onClose} titre={t('update.sectionTitle')} visible={visible}>
      <View style={styles.version} testID="feuille-version">
        <CarteVersionV2 miseAJour={miseAJour} />
      </View>
    </FeuilleV2>
  );
}

/** What is set without leaving the settings. */
export function SettingsWindows({ open, onClose, miseAJour }: WindowProps & { open: SettingsWindow | null }) {
  const { t } = useTranslation();
  const { mise } = usePreferencesPari();
  const { mode, setTheme } = useTheme();
  return (
    <>
      <FeuilleMiseParDefautV2
        onChoisir={definirMisePardefaut}
        onClose={onClose}
        valeur={mise}
        visible={open === 'stake'}
      />
      <FeuilleChoix
        choix={THEME_CHOICES}
        onChoisir={(chosen) => {
          setTheme(chosen);
          onClose();
        }}
        onClose={onClose}
        testID="theme"
        titre={t('settings.theme')}
        valeur={mode}
        visible={open === 'theme'}
      />
      <FeuilleVersion miseAJour={miseAJour} onClose={onClose} visible={open === 'version'} />
      <DialogueV2
        annuler={t('common.cancel')}
        confirmer={t('settings.clearCacheCta')}
        onAnnuler={onClose}
        onConfirmer={() => {
          onClose();
          clearImages();
        }}
        phrase={t('settings.clearCacheConfirm')}
        titre={t('settings.clearCache')}
        visible={open === 'cache'}
      />
    </>
  );
}

const styles = StyleSheet.create({ version: { marginTop: ESPACES_V2.l, marginHorizontal: ESPACES_V2.xs } });
