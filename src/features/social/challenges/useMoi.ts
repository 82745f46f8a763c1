import { useAuth } from '#/features/auth/useAuth';
import { joueurDe } from './challengeSides';

/** The signed-in member as one of the two players. */
export const useMoi = () => joueurDe(useAuth().user ?? { id: '' });
