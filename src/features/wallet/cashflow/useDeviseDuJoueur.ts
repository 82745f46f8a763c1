import { deviseLocale } from '#/core/format/currency';
import { useAuth } from '#/features/auth/useAuth';

export const useDeviseDuJoueur = () => deviseLocale(useAuth().user?.currency);
