import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { Achievement } from '#/features/members/profileRecords';
import { objetDuSucces } from '#/features/shop/art/illustratedObjects';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import { TexteV2 } from '#/ui/text/TexteV2';

interface Props {
  succes: Achievement;
  ligneDeBas?: string | undefined;
}

export const RangeeSucces = memo(function RangeeSucces({ succes: { id, icon, name, description }, ligneDeBas }: Props) {
  const { carte, texteSecondaire, texteTertiaire } = useRefonteV2();
  return (
    <View accessible style={[styles.row, { backgroundColor: carte }]} testID={`profil-succes-${id}`}>
      <ObjetIllustre objet={objetDuSucces(icon)} taille={44} />
      <View style={styles.words}>
        <TexteV2 numberOfLines={2} typo="titreCarte">
          {name}
        </TexteV2>
        {description ? (
          <TexteV2 couleur={texteSecondaire} typo="meta">
            {description}
          </TexteV2>
        ) : null}
        {ligneDeBas ? (
          <TexteV2 couleur={texteTertiaire} typo="petit">
            {ligneDeBas}
          </TexteV2>
        ) : null}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: ESPACES_V2.ml,
    marginHorizontal: MESURES_V2.marge,
    padding: ESPACES_V2.l,
    borderRadius: RAYONS_V2.carteListe,
    borderCurve: 'continuous',
  },
  words: { flex: 1, gap: ESPACES_V2.micro },
});
