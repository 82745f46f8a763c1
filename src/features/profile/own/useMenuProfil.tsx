import { useTranslation } from 'react-i18next';
import { useTheme } from '#/design/theme/useTheme';
import { BoutonRondVerre } from '#/features/profile/poster/BoutonRondVerre';
import { usePosterMenu } from '#/features/profile/poster/usePosterMenu';

/** `bouton` goes on the poster, `menu` over the whole page. */
export function useMenuProfil({ onPartager, onParametres }: Record<'onPartager' | 'onParametres', () => void>) {
  const { t } = useTranslation();
  const { isDark, toggleTheme } = useTheme();
  const { open, menu, behind } = usePosterMenu([
    {
      cle: 'theme',
      icone: isDark ? 'sunny-outline' : 'moon-outline',
      libelle: t(isDark ? 'profile.menu.lightMode' : 'profile.menu.darkMode'),
      onPress: toggleTheme,
    },
    { cle: 'partager', icone: 'share-outline', libelle: t('profile.shareProfile'), onPress: onPartager },
    { cle: 'parametres', icone: 'options-outline', libelle: t('profile.settings'), onPress: onParametres },
  ]);
  const bouton = (
    <BoutonRondVerre
      icone="ellipsis-horizontal"
      libelle={t('profile.menu.open')}
      onPress={open}
      testID="menu-profil-bouton"
    />
  );
  return { bouton, menu, behind };
}
