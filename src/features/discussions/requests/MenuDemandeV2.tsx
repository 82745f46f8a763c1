import { useTranslation } from 'react-i18next';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import type { MessageRequest } from './RangeeDemande';

interface Props {
  demande: MessageRequest | null;
  ouverte: boolean;
  onFermer: () => void;
  apresDescente: () => void;
  onRefuser: (request: MessageRequest) => void;
  onBloquer: (request: MessageRequest) => void;
}

const UNDER_TITLE = { marginTop: ESPACES_V2.ml };

export function MenuDemandeV2({ demande, ouverte, onFermer, apresDescente, onRefuser, onBloquer }: Props) {
  const { t } = useTranslation();
  const username = demande?.from.username ?? '';
  const whileOpen = (act: Props['onRefuser']) => () => {
    if (ouverte && demande) act(demande);
  };
  return (
    <FeuilleV2
      apresDescente={apresDescente}
      hauteurAuto
      onClose={onFermer}
      titre={demande ? t('requests.menuTitre', { pseudo: username }) : ''}
      visible={ouverte}
    >
      <GroupeRangees dansFeuille style={UNDER_TITLE}>
        <Rangee
          droite={null}
          icone="close-circle-outline"
          libelle={t('requests.decline')}
          onPress={whileOpen(onRefuser)}
          premiere
          testID="demande-menu-refuser"
        />
        <Rangee
          droite={null}
          icone="ban-outline"
          libelle={t('conversationSettings.block', { username })}
          onPress={whileOpen(onBloquer)}
          testID="demande-menu-bloquer"
        />
      </GroupeRangees>
    </FeuilleV2>
  );
}
