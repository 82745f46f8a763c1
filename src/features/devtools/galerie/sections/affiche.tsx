import { toast } from '#/core/toast';
import { AfficheChromeButton } from '#/features/profile/affiche/afficheKit';
import { ProfileAffiche } from '#/features/profile/affiche/ProfileAffiche';

const COUNTERS = [
  { key: 'friends', count: 12, label: 'amis' },
  { key: 'followers', count: 48, label: 'abonnés' },
  { key: 'following', count: null, label: 'abonnements' },
];

const Exemples = () => (
  <ProfileAffiche
    compteurs={COUNTERS}
    left={
      <AfficheChromeButton
        accessibilityLabel="Retour"
        forme="disque"
        icon="chevron-back"
        onPress={() => toast.info('Retour')}
      />
    }
    right={
      <AfficheChromeButton accessibilityLabel="Menu" icon="ellipsis-horizontal" onPress={() => toast.info('Menu')} />
    }
    tierName="Oracle"
    username="awa"
  />
);

export const affiche = { titre: 'Affiche de profil', recette: 'ProfileAffiche, AfficheChromeButton', Exemples };
