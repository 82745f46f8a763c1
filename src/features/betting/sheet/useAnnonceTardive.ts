import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from '#/core/toast';

/** For a bet that turns out to be placed after the member has closed the sheet on « we are checking ». */
export function useAnnonceTardive(visible: boolean) {
  const { t } = useTranslation();
  const vue = useRef(visible);
  useEffect(() => {
    vue.current = visible;
    return () => {
      vue.current = false;
    };
  }, [visible]);
  return () => {
    if (!vue.current) toast.success(t('refonteV2.parier.passe'));
  };
}
