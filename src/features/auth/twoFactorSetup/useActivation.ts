import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { navigationRef, useAppNavigation } from '#/core/navigation/navigationRef';
import { useIsOnline } from '#/core/network/useIsOnline';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { toast } from '#/core/toast';
import { useSingleFlight } from '#/core/useSingleFlight';
import { useUnmountSafeTimers } from '#/core/useUnmountSafeTimers';
import { LONGUEUR_CODE } from '#/features/auth/fields/codeDigits';
import { generate2FA } from '#/features/auth/twoFactorApi';
import { accessibility } from '#/platform/accessibility';
import { withoutWindows } from '#/ui/sheets/openWindows';
import { vibrer } from '#/ui/touch/vibrer';
import { type CleDeLApplication, cleDeLaReponse } from './setupKey';
import {
  type Etape,
  type EtapeNumerotee,
  etapePrecedente,
  NUMERO_ETAPE,
  TITRES_DES_ETAPES,
  TOTAL_ETAPES,
} from './setupSteps';
import { cleDeRefus, dejaActive, erreurDeuxFacteurs } from './twoFactorRefusals';
import { switchOn } from './twoFactorSwitch';
import { etatDeuxFacteurs, useTwoFactorStatus } from './useTwoFactorStatus';

const cleDuStatut = queryKeys.settings.twoFactorStatus;
/** Long enough to read and to press: without backup codes a lost phone closes the account. */
const ANNONCE_MS = 10_000;

/** Turns the second factor on, from the first explanation to the backup codes. */
export function useActivation() {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const client = useQueryClient();
  const statut = useTwoFactorStatus();
  const enLigne = useIsOnline();
  const [etape, setEtape] = useState<Etape>('chargement');
  const [cle, setCle] = useState<CleDeLApplication | null>(null);
  const [code, setCode] = useState('');
  const [codesDeSecours, setCodesDeSecours] = useState<readonly string[]>([]);
  const [erreur, setErreur] = useState<string | null>(null);
  const { isRunning: enCours, run: lancer } = useSingleFlight();
  const { isMounted } = useUnmountSafeTimers();
  const [session] = useState(generationDeSession);

  const etat = etatDeuxFacteurs(statut);
  // Without an answer we start all the same: the next request tells.
  if (etape === 'chargement' && (etat === 'inactive' || statut.isError || !enLigne)) setEtape('intro');

  const ouvrirLaGestion = useEffectEvent(() => navigation.replace('TwoFactorManage'));
  const dejaEnPlace = etape === 'chargement' && etat === 'active';
  useEffect(() => {
    if (dejaEnPlace) ouvrirLaGestion();
  }, [dejaEnPlace]);

  const aller = (vers: EtapeNumerotee) => {
    setErreur(null);
    setEtape(vers);
    const lieu = { step: NUMERO_ETAPE[vers], total: TOTAL_ETAPES, titre: t(TITRES_DES_ETAPES[vers]) };
    accessibility.announce(t('refonteV2.securiteAide.etapeLue', lieu));
  };

  /** It is on, and there is nothing more to show here. */
  const passerALaGestion = () => {
    client.setQueryData(cleDuStatut, { enabled: true });
    invalidate(client, cleDuStatut);
    navigation.replace('TwoFactorManage');
  };

  /** The member left while the code was checked, and hasn't seen the backup codes. */
  const direActivee = () => {
    if (!sessionToujours(session)) return;
    invalidate(client, cleDuStatut);
    const obtenir = {
      label: t('twoFactor.myCodes'),
      onPress: () => withoutWindows(() => navigationRef.navigate('TwoFactorManage')),
    };
    toast.info(t('twoFactor.setupComplete'), obtenir, ANNONCE_MS);
  };

  const refuser = ({ message }: Error) => {
    setCode('');
    if (!dejaActive(message)) {
      setErreur(t(cleDeRefus(message)));
      if (erreurDeuxFacteurs(message) === 'code') vibrer('refus');
      return;
    }
    toast.info(t('refonteV2.securiteAide.dejaActive'));
    passerALaGestion();
  };

  const commencer = () => {
    setErreur(null);
    if (cle) return aller('scan');
    lancer(() =>
      generate2FA().then((reponse) => {
        setCle(cleDeLaReponse(reponse));
        aller('scan');
      }, refuser),
    );
  };

  const activer = (chiffres: string) =>
    lancer(() =>
      switchOn(chiffres).then(({ backupCodes }) => {
        if (!isMounted()) return direActivee();
        // Without codes to keep, the next page offers new ones.
        if (backupCodes.length === 0) return passerALaGestion();
        invalidate(client, cleDuStatut);
        setCodesDeSecours(backupCodes);
        aller('codes');
      }, refuser),
    );

  const saisir = (chiffres: string) => {
    setCode(chiffres);
    if (chiffres) setErreur(null);
    if (chiffres.length === LONGUEUR_CODE) activer(chiffres);
  };

  const reculer = () => {
    const precedente = etapePrecedente(etape);
    if (!precedente) return navigation.goBack();
    setCode('');
    aller(precedente);
  };

  return {
    etape,
    cle,
    code,
    codesDeSecours,
    erreur,
    enCours,
    aller,
    commencer,
    saisir,
    reculer,
    rienAColler: () => setErreur(t('auth.twoFactorNothingToPaste')),
    quitter: () => navigation.goBack(),
  };
}

export type Activation = ReturnType<typeof useActivation>;
