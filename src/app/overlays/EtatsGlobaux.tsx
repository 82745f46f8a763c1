import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import {
  fermerFinDeSession,
  lireEtatsGlobaux,
  sAbonnerEtatsGlobaux,
  verifierMaintenance,
} from '#/core/session/globalStates';
import { URL_CGU } from '#/features/auth/legalVersions';
import { ADRESSE_SUPPORT, lienMailto } from '#/features/settings/help/supportContacts';
import { i18n } from '#/i18n/i18n';
import { links } from '#/platform/links';
import { useOuvrirLien } from '#/ui/links/useOuvrirLien';
import { Couche } from './Couche';
import { EcranCompteSuspendu } from './EcranCompteSuspendu';
import { EcranMaintenance } from './EcranMaintenance';
import { EcranSessionExpiree } from './EcranSessionExpiree';

const rien = () => {};

/** Answers what to tell the member when no mail app opened. */
async function ecrireAuSupport(): Promise<string | null> {
  const sujet = i18n.t('refonteV2.securiteAide.sujet.compte');
  const lien = lienMailto(i18n.t('refonteV2.securiteAide.objetMail', { sujet }), '');
  try {
    if (await links.canOpen(lien)) {
      await links.open(lien);
      return null;
    }
  } catch {
    // Told like a phone without a mail app.
  }
  return i18n.t('refonteV2.securiteAide.emailIntrouvable', { email: ADRESSE_SUPPORT });
}

function Suspension() {
  const { ouvrirDansLeNavigateur } = useOuvrirLien();
  const [message, setMessage] = useState<string | null>(null);
  const contester = () => {
    setMessage(null);
    ecrireAuSupport().then(setMessage);
  };
  const lireRegles = () => {
    setMessage(null);
    ouvrirDansLeNavigateur(URL_CGU).catch(() => setMessage(i18n.t('legal.published.openError')));
  };
  return <EcranCompteSuspendu message={message} onContester={contester} onLireRegles={lireRegles} />;
}

/** After a maintenance nothing that is on screen can be trusted to be of today. */
function useRelecture(enMaintenance: boolean) {
  const client = useQueryClient();
  const avant = useRef(enMaintenance);
  useEffect(() => {
    if (avant.current && !enMaintenance) client.invalidateQueries();
    avant.current = enMaintenance;
  }, [client, enMaintenance]);
}

/** Covers the app while the server lets nobody, or not this member, go on. */
export function EtatsGlobaux() {
  const { maintenance, finDeSession } = useSyncExternalStore(sAbonnerEtatsGlobaux, lireEtatsGlobaux, lireEtatsGlobaux);
  const [verification, setVerification] = useState(false);
  useRelecture(maintenance !== null);

  if (maintenance) {
    const reessayer = () => {
      setVerification(true);
      verifierMaintenance().finally(() => setVerification(false));
    };
    return (
      <Couche onRetour={rien}>
        <EcranMaintenance {...maintenance} onReessayer={reessayer} verification={verification} />
      </Couche>
    );
  }
  if (!finDeSession) return null;
  return (
    <Couche onRetour={fermerFinDeSession}>
      {finDeSession === 'suspendue' ? <Suspension /> : <EcranSessionExpiree onReconnecter={fermerFinDeSession} />}
    </Couche>
  );
}
