import { PageAVenir } from './PageAVenir';

export const Classement = () => <PageAVenir onglet="classement" objet="trophy" />;
