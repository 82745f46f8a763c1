import { apiClient } from '#/core/api/apiClient';

export const changePassword = (currentPassword: string, newPassword: string) =>
  apiClient.patch('/auth/password', { currentPassword, newPassword }).then(({ data }) => data);
