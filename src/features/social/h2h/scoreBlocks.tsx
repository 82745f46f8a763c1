import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { JoueurDefi } from '#/features/social/challenges/challenge';
import { FaceToFace } from '#/features/social/challenges/rows/FaceToFace';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

const DOT = '·';

interface Score {
  victoires: number;
  defaites: number;
}

export function DuoFaceAFace({ moi, ami, victoires, defaites }: Score & { moi: JoueurDefi; ami: JoueurDefi }) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  return (
    <FaceToFace
      accessibilityLabel={t('refonteV2.infosConv.scoreA11y', { toi: victoires, lui: defaites, username: ami.pseudo })}
      accessible
      ami={ami}
      moi={moi}
      opensProfile
      taille={56}
      testID="face-a-face-duo"
    >
      <TexteV2 testID="face-a-face-mes-victoires" typo="montantHeros">
        {victoires}
      </TexteV2>
      <TexteV2 couleur={texteTertiaire} typo="montantHeros">
        {DOT}
      </TexteV2>
      <TexteV2 testID="face-a-face-ses-victoires" typo="montantHeros">
        {defaites}
      </TexteV2>
    </FaceToFace>
  );
}

export function BarreDuels({ victoires, nuls, defaites, libelle }: Score & { nuls: number; libelle: string }) {
  const p = useRefonteV2();
  const segments = [
    { key: 'toi', count: victoires, color: p.texte },
    { key: 'nuls', count: nuls, color: p.desactive },
    { key: 'lui', count: defaites, color: p.piste },
  ].filter(({ count }) => count > 0);
  return (
    <View
      accessibilityLabel={libelle}
      accessibilityRole="image"
      accessible
      style={styles.bar}
      testID="face-a-face-barre"
    >
      {segments.map(({ key, count, color }) => (
        <View
          key={key}
          style={[styles.segment, { flex: count, backgroundColor: color }]}
          testID={`face-a-face-barre-${key}`}
        />
      ))}
    </View>
  );
}

export function PastilleSerie({ icone, libelle }: { icone: string; libelle: string }) {
  const { secondaire, texteSecondaire } = useRefonteV2();
  return (
    <View style={[styles.pill, { backgroundColor: secondaire }]}>
      <Icon color={texteSecondaire} name={icone} size={13} />
      <TexteV2 couleur={texteSecondaire} typo="metaFort">
        {libelle}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: ESPACES_V2.micro },
  segment: { height: 8, borderRadius: 4 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.xs,
    minHeight: HAUTEURS_V2.pastille,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.pastille,
  },
});
