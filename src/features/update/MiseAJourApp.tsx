import { useEffect } from 'react';
import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';
import { nettoyerApkTelecharge } from './package/packageFile';
import { etatMiseAJour, useVersionPubliee, VERSION_INSTALLEE } from './package/publishedVersion';

const UpdateOffer = withSuspense(
  lazyWithPreload(() => import('./offer/UpdateOffer'), 'UpdateOffer'),
  null,
);

/** Offers or requires a newer package, to members and visitors alike. */
export function MiseAJourApp() {
  const { data, dataUpdatedAt, actif } = useVersionPubliee();
  useEffect(() => {
    if (actif) nettoyerApkTelecharge();
  }, [actif]);
  const state = etatMiseAJour(VERSION_INSTALLEE, data);
  if (!data || state === 'aucune') return null;
  return <UpdateOffer answeredAt={dataUpdatedAt} isRequired={state === 'obligatoire'} publiee={data} />;
}
