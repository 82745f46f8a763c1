import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { toast } from '#/core/toast';
import { useAuth } from '#/features/auth/useAuth';
import { useRegionalConfig, useUpdateRegionalPreferences } from '#/features/settings/regionalConfig';
import { usePaiementsOuverts } from '#/features/wallet/cashflow/usePaiementsOuverts';
import { PastilleV2 } from '#/ui/controls/PastilleV2';
import { RangeeRadioV2 } from '#/ui/settingsKit/groupRows';
import { GroupeV2, NoteV2 } from '#/ui/settingsKit/groups';
import { TitledPage } from '#/ui/settingsKit/pages';
import { type Currency, choixAffiche, choixProposes, exempleDevise } from './currencyChoices';

export function CurrencySettingsScreen() {
  const { t } = useTranslation();
  const { user, updateUser, refreshBalance } = useAuth();
  const paymentsOpen = usePaiementsOuverts();
  const served = useRegionalConfig().data?.currencies;
  const { mutateAsync: save } = useUpdateRegionalPreferences();
  const [pending, setPending] = useState<Currency | null>(null);
  const shown = choixAffiche(paymentsOpen, user?.currency);
  const chosen = pending ?? shown;

  const choose = async (currency: Currency) => {
    if (currency === chosen || currency === 'ZUV' || pending) return;
    const session = generationDeSession();
    setPending(currency);
    const isSaved = await save({ currency }).then(
      () => true,
      () => false,
    );
    if (!sessionToujours(session)) return;
    if (isSaved && user) await updateUser({ ...user, currency }).catch(() => refreshBalance());
    setPending(null);
    if (isSaved) toast.success(t('settings.currencyChanged'));
  };

  const title = t('refonte.parametres.devise');
  return (
    <TitledPage testID="devise-screen" titre={title}>
      <GroupeV2 accessibilityLabel={title} accessibilityRole="radiogroup">
        {choixProposes(paymentsOpen, served, shown).map((code) => (
          <RangeeRadioV2
            choisie={code === chosen}
            droite={<PastilleV2 libelle={code} />}
            key={code}
            libelle={code === 'ZUV' ? t('settings.currencyZuvOnly') : t(`settings.currencyNames.${code}`)}
            onPress={() => choose(code)}
            sousTexte={t('settings.currencyExample', { amount: exempleDevise(code) })}
            testID={`devise-${code}`}
          />
        ))}
      </GroupeV2>
      <NoteV2 testID="devise-note">
        {t(paymentsOpen ? 'settings.currencyFooterNote' : 'settings.currencyFooterNoteZuvOnly')}
      </NoteV2>
    </TitledPage>
  );
}
