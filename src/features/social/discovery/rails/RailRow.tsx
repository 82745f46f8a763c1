import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { CarteJoueurDecouvrir } from '#/features/social/discovery/cards/CarteJoueurDecouvrir';
import { MemberRowsSkeleton } from '#/features/social/discovery/cards/MemberRow';
import { RangeeReseau } from '#/features/social/discovery/cards/RangeeReseau';
import type { RelationProps } from '#/features/social/discovery/cards/relationProps';
import type { DiscoverProfile } from '#/features/social/discovery/discoverProfile';
import type { RowProps } from '#/ui/lists/LongList';
import { DiscoverSectionHeader } from './DiscoverSectionHeader';
import { PiedDeRail } from './PiedDeRail';
import type { ElementDeRail, RailId } from './railElements';

/** The others list members for what they do, and don't propose them. */
const DISMISSIBLE: RailId[] = ['suggested', 'recentNetwork'];

interface Shared {
  relationOf: (profile: DiscoverProfile) => RelationProps;
  onEcarter: (userId: string) => void;
  /** The rail with which the list begins. */
  first: RailId | undefined;
}

const SqueletteDeRail = () => <MemberRowsSkeleton />;

export const RailRow = memo(function RailRow({ item, shared }: RowProps<ElementDeRail, Shared>) {
  switch (item.genre) {
    case 'entete':
      return (
        <DiscoverSectionHeader
          haut={item.rail === shared.first ? ESPACES_V2.ml : undefined}
          onViewAll={item.onToutVoir}
          testID={`discover-rail-${item.rail}`}
          title={item.titre}
        />
      );
    case 'squelette':
      return <SqueletteDeRail />;
    case 'carte':
      return (
        <View style={[styles.cell, item.colonne === 0 ? styles.left : styles.right]}>
          <CarteJoueurDecouvrir {...shared.relationOf(item.profil)} largeur="100%" user={item.profil} />
        </View>
      );
    case 'rangee':
      return (
        <RangeeReseau
          {...shared.relationOf(item.profil)}
          onEcarter={DISMISSIBLE.includes(item.rail) ? shared.onEcarter : undefined}
          premiere={item.premiere}
          user={item.profil}
        />
      );
    case 'pied':
      return <PiedDeRail {...item} />;
  }
});

const INNER = ESPACES_V2.xs + 1;

const styles = StyleSheet.create({
  cell: { flexGrow: 1, paddingBottom: ESPACES_V2.ml },
  left: { paddingLeft: MESURES_V2.marge, paddingRight: INNER },
  right: { paddingLeft: INNER, paddingRight: MESURES_V2.marge },
});
