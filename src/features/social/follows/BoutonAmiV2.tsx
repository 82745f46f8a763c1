import { useTranslation } from 'react-i18next';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { OBSIDIENNE } from '#/design/tokens/surfaceColors';
import type { FriendshipStatus } from '#/features/members/friendshipStatus';
import { TexteV2 } from '#/ui/text/TexteV2';
import { RelationControl, type RelationControlProps } from './RelationControl';

interface Props extends Pick<RelationControlProps, 'enCours' | 'support' | 'testID'> {
  statut: FriendshipStatus;
  /** Without its handler, a state that asks for a gesture draws nothing. */
  onAjouter?: () => void;
  onAccepter?: () => void;
  /** How the two settled states look: friends, and request sent. */
  forme?: 'mention' | 'case';
  etatEnMention?: boolean;
  /** The member's name, for screen readers. */
  nom?: string;
}

const TRANSLUCENT = { fond: OBSIDIENNE.translucide, encre: OBSIDIENNE.texte };
const ON_OBSIDIAN = {
  accept: TRANSLUCENT,
  add: TRANSLUCENT,
  settled: TRANSLUCENT,
  mention: { encre: OBSIDIENNE.texteSecondaire },
};

const onPage = (set: RefonteV2Colors) => ({
  accept: { fond: set.encre, encre: set.surEncre },
  // Beside it stands the button that follows, which is the strong one.
  add: { fond: set.secondaire, encre: set.texte },
  settled: { fond: set.secondaire, encre: set.texteSecondaire },
  mention: { encre: set.texteSecondaire },
});

const CaseAmi = (props: Omit<RelationControlProps, 'shape'>) => <RelationControl {...props} shape="square" />;

export function BoutonAmiV2({
  statut,
  onAjouter,
  onAccepter,
  forme = 'mention',
  etatEnMention = false,
  nom: username,
  ...control
}: Props) {
  const { t } = useTranslation();
  const set = useRefonteV2();
  const { accept, add, settled, mention } = control.support === 'obsidienne' ? ON_OBSIDIAN : onPage(set);

  if (statut === 'PENDING_RECEIVED') {
    if (!onAccepter) return null;
    const libelle = t('addFriend.accept');
    const etiquette = username ? t('refonteV2.amis.accepterNom', { username }) : libelle;
    return (
      <RelationControl
        {...control}
        {...accept}
        etiquette={etiquette}
        libelle={libelle}
        onPress={onAccepter}
        shape="button"
      />
    );
  }

  if (statut === 'FRIENDS') {
    const libelle = t('addFriend.friend');
    const named = username && t('refonteV2.amis.amiNom', { username });
    return forme === 'case' && !etatEnMention ? (
      <CaseAmi {...control} {...settled} etiquette={named || t('refonteV2.amis.dejaAmis')} />
    ) : (
      <RelationControl {...control} {...mention} etiquette={named || libelle} libelle={libelle} shape="mention" />
    );
  }

  if (statut === 'PENDING_SENT') {
    const libelle = t('profile.relation.demandeEnvoyee');
    const etiquette = username ? t('refonteV2.amis.demandeEnvoyeeNom', { username }) : libelle;
    if (forme === 'case') {
      return (
        <CaseAmi
          {...control}
          {...(etatEnMention ? mention : settled)}
          etiquette={etiquette}
          icone="hourglass-outline"
        />
      );
    }
    return etatEnMention ? (
      <RelationControl {...control} {...mention} etiquette={etiquette} libelle={libelle} shape="mention" />
    ) : (
      <TexteV2 couleur={set.texteTertiaire} numberOfLines={1} testID={control.testID} typo="corpsSerre">
        {libelle}
      </TexteV2>
    );
  }

  if (!onAjouter) return null;
  const etiquette = username ? t('refonteV2.amis.ajouterEnAmiNom', { username }) : t('refonteV2.amis.ajouterEnAmi');
  return <CaseAmi {...control} {...add} etiquette={etiquette} icone="person-add-outline" onPress={onAjouter} />;
}
