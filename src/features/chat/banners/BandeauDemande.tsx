import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { BarreDuBas } from './BarreDuBas';

interface BandeauDemandeProps {
  nom: string;
  onBloquer: () => void;
  onRefuser: () => void;
  onAccepter: () => void;
  /** One of the three is under way. */
  enCours?: boolean;
}

/** The three answers to a stranger's first message. */
export function BandeauDemande({ nom, onBloquer, onRefuser, onAccepter, enCours = false }: BandeauDemandeProps) {
  const { t } = useTranslation();
  const empiles = useTexteTresGrand();
  const bouton = { taille: 'grand', serre: true, ...(empiles ? { pleineLargeur: true } : { part: 1 }) } as const;
  return (
    <BarreDuBas phrase={t('requests.bandeau', { pseudo: nom })} testID="conversation-demande">
      <View style={[styles.boutons, !empiles && styles.rangee]} testID="demande-boutons">
        <BoutonV2
          {...bouton}
          desactive={enCours}
          libelle={t('conversationSettings.blockConfirm')}
          onPress={onBloquer}
          testID="demande-bloquer"
          variante="texte"
        />
        <BoutonV2
          {...bouton}
          desactive={enCours}
          libelle={t('requests.decline')}
          onPress={onRefuser}
          testID="demande-refuser"
        />
        <BoutonV2
          {...bouton}
          chargement={enCours}
          libelle={t('requests.accept')}
          onPress={onAccepter}
          testID="demande-accepter"
          variante="encre"
        />
      </View>
    </BarreDuBas>
  );
}

const styles = StyleSheet.create({ boutons: { gap: ESPACES_V2.m }, rangee: { flexDirection: 'row' } });
