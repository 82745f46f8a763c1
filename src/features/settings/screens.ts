import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

/** The settings pages, by route. All of them are for members. */
export const settingsScreens = {
  TwoFactorSetup: lazyScreen(
    () => import('#/features/auth/twoFactorSetup/TwoFactorSetupScreen'),
    'TwoFactorSetupScreen',
  ),
  TwoFactorManage: lazyScreen(
    () => import('#/features/auth/twoFactorSetup/TwoFactorManageScreen'),
    'TwoFactorManageScreen',
  ),
} satisfies Ecrans;
