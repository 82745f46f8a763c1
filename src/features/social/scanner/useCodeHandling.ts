import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { routerDansLApp } from '#/core/links/openLink';
import { toast } from '#/core/toast';
import { failureText } from '#/core/write/failures';
import { useApplyReferralCode, useReferralInfo } from '#/features/progression/referral/referralQueries';
import { camera } from '#/platform/camera';
import { imagePicker } from '#/platform/imagePicker';
import { showAlert } from '#/ui/dialogs/showAlert';
import { lireCode } from './lireCode';

const MESSAGES = {
  autreApp: 'scanner.notZebrolan',
  pasDansLApp: 'scanner.pasDansLApp',
  photoSansCode: 'scanner.photoSansCode',
  parrainageMoi: 'scanner.parrainage.monCode',
  parrainageDeja: 'scanner.parrainage.deja',
  parrainageRefuse: 'scanner.parrainage.refuse',
} as const;

export interface Refusal {
  message: string;
  /** Tells a refusal from the one before it, which may have the same words. */
  count: number;
}

/** Acts on the texts that are read, one at a time: the camera reports a code for as long as it sees it. */
export function useCodeHandling() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const referral = useReferralInfo().data;
  const { mutateAsync: applyCode } = useApplyReferralCode();
  const [refusal, setRefusal] = useState<Refusal | null>(null);
  const isBusy = useRef(false);
  const lastText = useRef<string | null>(null);
  const refusals = useRef(0);

  function release(text: string | null) {
    lastText.current = text;
    isBusy.current = false;
  }

  function tell(message: string | null, text: string) {
    release(text);
    refusals.current += 1;
    setRefusal(message === null ? null : { message, count: refusals.current });
  }
  const refuse = (reason: keyof typeof MESSAGES, text: string) => tell(t(MESSAGES[reason]), text);

  function applied() {
    // The member may have closed the scanner while the answer was on its way.
    if (navigation.isFocused()) navigation.goBack();
    toast.success(t('scanner.parrainage.applique'));
  }

  function offer(code: string, text: string) {
    const shown = code.toUpperCase();
    if (shown === referral?.referralCode?.toUpperCase()) return refuse('parrainageMoi', text);
    if (referral?.referredBy) return refuse('parrainageDeja', text);
    const apply = () =>
      void applyCode(code).then(applied, (failure) => tell(failureText(failure, t(MESSAGES.parrainageRefuse)), text));
    showAlert(
      t('scanner.parrainage.titre'),
      t('scanner.parrainage.texte', { code: shown }),
      [
        { text: t('common.cancel'), style: 'cancel', onPress: () => release(text) },
        { text: t('scanner.parrainage.utiliser'), onPress: apply },
      ],
      { cancelable: false },
    );
  }

  function handle(read: string) {
    const text = read.trim();
    if (isBusy.current || text === lastText.current) return;
    isBusy.current = true;
    setRefusal(null);
    const found = lireCode(text);
    if (found.type === 'refus') return refuse(found.raison, text);
    if (found.type === 'parrainage') return offer(found.code, text);
    navigation.goBack();
    routerDansLApp(found.lien);
  }

  async function readPhoto() {
    if (isBusy.current) return;
    isBusy.current = true;
    // A code on a poster is a small part of its photo.
    const photo = await imagePicker.pick({ quality: 1, longestSide: 4096 }).catch(() => null);
    if (!photo) return release(lastText.current);
    const [text] = await camera.readCodes(photo.uri).catch(() => []);
    release(null);
    if (!navigation.isFocused()) return;
    if (text?.trim()) handle(text);
    else refuse('photoSansCode', `photo:${photo.uri}`);
  }

  return { refusal, handle, readPhoto };
}
