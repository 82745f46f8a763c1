import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { CarteListe, type CarteListeProps, formeDe } from './CarteListe';

const SEPARATION = ESPACES_V2.m / 2;

/** An event in its place: cards at the margin, rows in line with what the cards hold. */
export const LigneDEvenement = memo(function LigneDEvenement(props: CarteListeProps) {
  const enLigne = props.disposition === 'categorie' || formeDe(props) === 'developpee';
  return (
    <View style={enLigne ? styles.carte : styles.rangee} testID="event-row">
      <CarteListe {...props} />
    </View>
  );
});

const styles = StyleSheet.create({
  carte: { paddingHorizontal: MESURES_V2.marge, paddingVertical: SEPARATION },
  rangee: { paddingHorizontal: MESURES_V2.marge + ESPACES_V2.l, paddingVertical: SEPARATION },
});
