import { Fragment, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { auFinDeSession } from '#/core/session/purge';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ForcedDarkTheme } from '#/design/theme/subThemes';
import { useCouloirEnAvant } from '#/ui/corridor/CouloirSombre';
import { FENETRE_ENTIERE, Modal } from '#/ui/sheets/Modal';
import { BoutonDialogue, CarteDialogue, stylesActionsDialogue, VoileDialogue } from './piecesDialogue';
import { type AlertRequest, declarerHoteDAlertes } from './showAlert';
import { tonsDesBoutons } from './tonsDesBoutons';

/** The back key, pressed twice, asks the same again before the question can be seen. */
const avec = (demande: AlertRequest) => (attente: readonly AlertRequest[]) =>
  attente.some(({ title, message }) => title === demande.title && message === demande.message)
    ? attente
    : [...attente, demande];

/** Draws the alerts of the whole app, one after the other. */
export function AppAlertHost() {
  const [file, setFile] = useState<readonly AlertRequest[]>([]);
  useEffect(() => declarerHoteDAlertes((demande) => setFile(avec(demande))), []);
  // What was asked of one member must not be read, or answered, by whoever holds the phone next.
  useEffect(() => auFinDeSession(() => setFile([])), []);
  const [retirees, setRetirees] = useState(0);
  const Couleurs = useCouloirEnAvant() ? ForcedDarkTheme : Fragment;
  const [courante] = file;
  if (!courante) return null;
  const retirer = () => {
    setFile((attente) => attente.filter((demande) => demande !== courante));
    setRetirees((avant) => avant + 1);
  };
  return (
    <Couleurs>
      <Alerte demande={courante} page={`alerte ${retirees}`} retirer={retirer} />
    </Couleurs>
  );
}

interface AlerteProps {
  demande: AlertRequest;
  /** Another one for each alert, which all share the window. */
  page: string;
  retirer: () => void;
}

function Alerte({ demande, page, retirer }: AlerteProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const reduit = useMouvementReduit();
  const { title, message, buttons = [], options } = demande;
  const boutons = buttons.length > 0 ? buttons : [{ text: t('common.ok') }];
  const tons = tonsDesBoutons(boutons);
  const enLigne = boutons.length === 2;
  const ecarter = () => {
    if (options?.cancelable !== false) retirer();
  };
  return (
    <Modal {...FENETRE_ENTIERE} animationType={reduit ? 'none' : 'fade'} onRequestClose={ecarter} page={page}>
      <VoileDialogue onVoile={ecarter} p={p}>
        <CarteDialogue message={message} p={p} titre={title}>
          <View style={[stylesActionsDialogue.actions, enLigne && stylesActionsDialogue.rangee]}>
            {boutons.map((bouton, rang) => (
              <BoutonDialogue
                enLigne={enLigne}
                key={bouton.text}
                libelle={bouton.text}
                onPress={() => {
                  retirer();
                  bouton.onPress?.();
                }}
                p={p}
                ton={tons[rang] ?? 'neutre'}
              />
            ))}
          </View>
        </CarteDialogue>
      </VoileDialogue>
    </Modal>
  );
}
