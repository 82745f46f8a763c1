import { type NavigationAction, usePreventRemove } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { showAlert } from '#/ui/dialogs/showAlert';

/** Keeps the member on a screen while it shows backup codes, until they say that they want to leave. */
export function useGardeDesCodes(codesVisibles: boolean) {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const [retenue, setRetenue] = useState<NavigationAction | null>(null);
  const [permis, setPermis] = useState(false);
  usePreventRemove(codesVisibles && !permis, ({ data }) => {
    if (navigation.isFocused()) return setRetenue(data.action);
    // Under several other pages this one is frozen, and would draw no dialog.
    showAlert(t('refonteV2.securiteAide.quitterCodesTitre'), t('refonteV2.securiteAide.quitterCodesPhrase'), [
      { text: t('refonteV2.securiteAide.rester'), style: 'cancel' },
      {
        text: t('refonteV2.securiteAide.quitter'),
        style: 'destructive',
        onPress: () => navigation.dispatch(data.action),
      },
    ]);
  });

  useEffect(() => {
    if (!codesVisibles) return;
    navigation.setOptions({ gestureEnabled: false });
    return () => navigation.setOptions({ gestureEnabled: true });
  }, [codesVisibles, navigation]);

  return {
    visible: retenue !== null,
    onRester: () => setRetenue(null),
    onQuitter: () => {
      setRetenue(null);
      setPermis(true);
      // The same action goes through now: it carries the mark of the screen that held it.
      if (retenue) navigation.dispatch(retenue);
    },
  };
}
