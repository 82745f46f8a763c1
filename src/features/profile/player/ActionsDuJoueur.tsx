import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { FriendshipStatus } from '#/features/members/friendshipStatus';
import { BoutonV2, type BoutonV2Props } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Mention } from './Mention';

interface Props {
  pseudo: string;
  statut: FriendshipStatus;
  suit: boolean;
  enCours: boolean;
  suiviEnCours: boolean;
  onDefier: () => void;
  onMessage: () => void;
  /** Asks for the friendship, or accepts it. */
  onAmitie: () => void;
  onAnnulerDemande: () => void;
  onRefuser: () => void;
  onSuivre: () => void;
  onNePlusSuivre: () => void;
}

function Capsule({ part = 1, ...button }: BoutonV2Props) {
  const isStacked = useTexteTresGrand();
  return <BoutonV2 {...button} capsule part={isStacked ? undefined : part} pleineLargeur={isStacked} serre />;
}

function Group({ children }: { children: ReactNode }) {
  const isStacked = useTexteTresGrand();
  return <View style={isStacked ? styles.column : styles.row}>{children}</View>;
}

function Follow({ pseudo, suit, suiviEnCours, onSuivre, onNePlusSuivre }: Props) {
  const { t } = useTranslation();
  const isStacked = useTexteTresGrand();
  return suit ? (
    <Mention
      indice={t('refonte.profil.relation.suiviA11yHint', { pseudo })}
      libelle={t('refonte.profil.relation.suivi')}
      occupe={suiviEnCours}
      onPress={onNePlusSuivre}
      pleineLargeur={isStacked}
      testID="profil-action-suivi"
    />
  ) : (
    <Capsule
      icone="add"
      libelle={t('refonte.profil.relation.suivre')}
      onPress={suiviEnCours ? undefined : onSuivre}
      testID="profil-action-suivre"
    />
  );
}

function ReceivedRequest({ pseudo, enCours, onAmitie, onRefuser }: Props) {
  const { t } = useTranslation();
  const { carte, texteSecondaire } = useRefonteV2();
  const isStacked = useTexteTresGrand();
  const small = { capsule: true, taille: 'petit', part: isStacked ? 1 : undefined } as const;
  return (
    <View
      style={[styles.request, isStacked ? styles.column : styles.row, { backgroundColor: carte }]}
      testID="profil-demande-recue"
    >
      <TexteV2 couleur={texteSecondaire} style={!isStacked && styles.sentence} typo="corpsSerre">
        <TexteV2 typo="corpsSerreGras">{pseudo}</TexteV2>
        {` ${t('refonte.profil.relation.veutEtreTonAmi')}`}
      </TexteV2>
      <View style={styles.row}>
        <BoutonV2
          {...small}
          accessibilityLabel={`${t('refonte.profil.relation.refuser')}, ${pseudo}`}
          desactive={enCours}
          libelle={t('refonte.profil.relation.refuser')}
          onPress={onRefuser}
          testID="profil-action-refuser"
        />
        <BoutonV2
          {...small}
          accessibilityLabel={`${t('refonte.profil.relation.accepter')}, ${pseudo}`}
          chargement={enCours}
          libelle={t('refonte.profil.relation.accepter')}
          onPress={onAmitie}
          testID="profil-action-accepter"
          variante="principal"
        />
      </View>
    </View>
  );
}

function Friendship({ pseudo, statut, enCours, onAmitie, onAnnulerDemande }: Props) {
  const { t } = useTranslation();
  const isStacked = useTexteTresGrand();
  switch (statut) {
    case 'PENDING_RECEIVED':
      return null;
    case 'FRIENDS':
      return (
        <Mention
          etiquette={t('refonte.profil.relation.dejaAmis')}
          libelle={t('refonte.profil.relation.ami')}
          pleineLargeur={isStacked}
          testID="profil-action-ami"
        />
      );
    case 'PENDING_SENT':
      return (
        <Mention
          indice={t('refonte.profil.relation.demandeA11yHint', { pseudo })}
          libelle={t('refonte.profil.relation.demandeEnvoyee')}
          occupe={enCours}
          onPress={onAnnulerDemande}
          part={1.5}
          pleineLargeur={isStacked}
          testID="profil-action-demandeEnvoyee"
        />
      );
    default:
      return (
        <Capsule
          icone="person-add-outline"
          libelle={t('refonte.profil.relation.ajouterEnAmi')}
          onPress={enCours ? undefined : onAmitie}
          // As wide as the request that takes its place.
          part={1.5}
          testID="profil-action-ajouter"
          variante="principal"
        />
      );
  }
}

/** What the member can do with a player, as the two stand to each other. */
export function ActionsDuJoueur(props: Props) {
  const { t } = useTranslation();
  const { statut, onDefier, onMessage } = props;
  return (
    <View style={styles.column} testID="profil-actions">
      {statut === 'FRIENDS' ? (
        <Group>
          <Capsule
            icone="flash"
            libelle={t('refonte.profil.relation.defier')}
            onPress={onDefier}
            testID="profil-action-defier"
            variante="principal"
          />
          <Capsule
            icone="chatbubble-outline"
            libelle={t('refonte.profil.relation.message')}
            onPress={onMessage}
            testID="profil-action-message"
          />
        </Group>
      ) : null}
      {statut === 'PENDING_RECEIVED' ? <ReceivedRequest {...props} /> : null}
      <Group>
        <Friendship {...props} />
        <Follow {...props} />
      </Group>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: ESPACES_V2.m },
  row: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  request: {
    padding: ESPACES_V2.ml,
    paddingLeft: ESPACES_V2.l,
    borderRadius: RAYONS_V2.bloc,
    borderCurve: 'continuous',
  },
  sentence: { flex: 1 },
});
