import type { AxiosResponse } from 'axios';
import { apiClient } from '#/core/api/apiClient';

const body = ({ data }: AxiosResponse) => data;

export const changePassword = (currentPassword: string, newPassword: string) =>
  apiClient.patch('/auth/password', { currentPassword, newPassword }).then(body);
