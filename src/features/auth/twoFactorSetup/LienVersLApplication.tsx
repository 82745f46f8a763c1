import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { links } from '#/platform/links';
import { BoutonV2 } from '#/ui/button/BoutonV2';

const estUnLienDeCle = (lien: string) => /^otpauth:\/\//i.test(lien);

/** On the phone that holds the authenticator app, a touch takes the key there. Nothing where no app would open. */
export function LienVersLApplication({ lien }: { lien: string }) {
  const { t } = useTranslation();
  const [ouvrable, setOuvrable] = useState(false);
  useEffect(() => {
    if (!estUnLienDeCle(lien)) return;
    let monte = true;
    links.canOpen(lien).then(
      (oui) => monte && setOuvrable(oui),
      () => {},
    );
    return () => {
      monte = false;
    };
  }, [lien]);
  if (!ouvrable) return null;
  return (
    <BoutonV2
      libelle={t('twoFactor.openApp')}
      onPress={() => links.open(lien).catch(() => setOuvrable(false))}
      pleineLargeur
      taille="grand"
      testID="2fa-ouvrir-application"
    />
  );
}
