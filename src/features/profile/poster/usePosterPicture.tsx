import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { useUneAction } from '#/ui/sheets/useUneAction';
import { LazyVisionneuse } from '#/ui/viewer/LazyVisionneuse';
import { comportementPhoto, urlVisionneuseCouverture, urlVisionneusePhoto } from './photoBehaviour';

const UNDER_THE_TITLE = { marginTop: ESPACES_V2.ml };

const KINDS = {
  avatar: {
    title: 'refonte.profil.entete.photo',
    view: 'refonte.profil.entete.voirPhoto',
    change: 'refonte.profilModifier.changerPhoto',
    inViewer: urlVisionneusePhoto,
  },
  couverture: {
    title: 'refonte.profil.entete.couverture',
    view: 'refonte.profil.entete.voirCouverture',
    change: 'refonte.profil.entete.changerCouverture',
    inViewer: urlVisionneuseCouverture,
  },
} as const;

/** What a press on the photo or the cover does: show it, change it, or ask which. Mount `overlays` once. */
export function usePosterPicture(kind: keyof typeof KINDS, address: string | null | undefined, onChange?: () => void) {
  const { t } = useTranslation();
  const [open, setOpen] = useState<'choice' | 'viewer'>();
  const { title, view, change, inViewer } = KINDS[kind];
  const behaviour = comportementPhoto(address, onChange !== undefined);

  const close = () => setOpen(undefined);
  const show = () => setOpen('viewer');
  const { choisir, apresDescente } = useUneAction(open === 'choice', close);
  const press = {
    voir: { accessibilityLabel: t(view), onPress: show },
    choix: { accessibilityLabel: t(title), onPress: () => setOpen('choice') },
    changer: { accessibilityLabel: t(change), onPress: () => onChange?.() },
    aucun: undefined,
  }[behaviour];

  const overlays = (
    <>
      {behaviour === 'choix' ? (
        <FeuilleV2
          apresDescente={apresDescente}
          hauteurAuto
          onClose={close}
          titre={t(title)}
          visible={open === 'choice'}
        >
          <GroupeRangees dansFeuille style={UNDER_THE_TITLE}>
            <Rangee icone="eye-outline" libelle={t(view)} onPress={() => choisir(show)} testID="profil-image-voir" />
            <Rangee
              icone="image-outline"
              libelle={t(change)}
              onPress={() => choisir(() => onChange?.())}
              testID="profil-image-changer"
            />
          </GroupeRangees>
        </FeuilleV2>
      ) : null}
      {open === 'viewer' && address ? (
        <LazyVisionneuse images={[{ uri: inViewer(address) }]} onClose={close} testID="profil-visionneuse" visible />
      ) : null}
    </>
  );
  return { behaviour, press, overlays };
}
