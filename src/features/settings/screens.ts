import { TwoFactorManageScreen } from '#/features/auth/twoFactorSetup/TwoFactorManageScreen';
import { TwoFactorSetupScreen } from '#/features/auth/twoFactorSetup/TwoFactorSetupScreen';

/** The settings pages, by route. All of them are for members. */
export const settingsScreens = {
  TwoFactorSetup: { getComponent: () => TwoFactorSetupScreen },
  TwoFactorManage: { getComponent: () => TwoFactorManageScreen },
};
