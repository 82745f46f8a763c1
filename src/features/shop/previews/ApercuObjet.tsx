import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { SOMBRE_V2 } from '#/design/tokens/colorSets';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { OBSIDIENNE } from '#/design/tokens/surfaceColors';
import { ApercuAutocollant } from '#/features/shop/art/ApercuAutocollant';
import { estAutocollant, estTexture, idHabillage, type Texture } from '#/features/shop/art/habillages';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import type { ObjetArt } from '#/features/shop/art/objetsArt';
import { TextureKlashFond } from '#/features/shop/art/TextureKlashFond';
import type { ShopItem, ShopPack } from '#/features/shop/shopRecords';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';

export const ART_DES_AUTOCOLLANTS: Partial<Record<string, ObjetArt>> = {
  flamme: 'flame',
  couronne: 'crown',
  cible: 'target',
  eclair: 'bolt',
};

/** By item id. */
export type Catalogue = ReadonlyMap<string, ShopItem>;

function ApercuTextureV2({ texture, hauteur }: { texture: Texture; hauteur: number }) {
  return (
    <View style={[styles.tuile, { height: hauteur, width: Math.round(hauteur * 1.3) }]}>
      <TextureKlashFond couleur={OBSIDIENNE.texte} opacite={0.5} texture={texture} />
    </View>
  );
}

/** An item as the shop shows it. What this version can't draw falls back on its picture, then on a plain disc. */
export function ApercuObjet({
  objet,
  taille,
}: {
  objet: Pick<ShopItem, 'type' | 'previewData' | 'imageUrl'>;
  taille: number;
}) {
  const { tuile, texteTertiaire } = useRefonteV2();
  const id = idHabillage(objet.previewData);
  if (objet.type === 'KLASH_STICKER' && estAutocollant(id)) {
    const art = ART_DES_AUTOCOLLANTS[id];
    return art ? (
      <ObjetIllustre objet={art} taille={taille} />
    ) : (
      <ApercuAutocollant autocollant={id} taille={Math.round(taille * 0.9)} />
    );
  }
  if (objet.type === 'KLASH_TEXTURE' && estTexture(id))
    return <ApercuTextureV2 hauteur={Math.round(taille * 0.88)} texture={id} />;
  if (objet.imageUrl)
    return <OptimizedImage borderRadius={taille / 2} decodeWidth={taille} size={taille} uri={objet.imageUrl} />;
  return (
    <View style={[styles.disque, { width: taille, height: taille, backgroundColor: tuile }]}>
      <Icon color={texteTertiaire} name="sparkles-outline" size={Math.round(taille / 2.4)} />
    </View>
  );
}

/** A fan of a pack's first three items. */
export function ApercuPack({ pack, catalogue, taille }: { pack: ShopPack; catalogue: Catalogue; taille: number }) {
  const montres = pack.items.slice(0, 3);
  return (
    <View style={styles.eventail}>
      {montres.map((item, rang) => {
        const devant = montres.length === 3 && rang === 1;
        return (
          <View
            key={item.id}
            style={{ marginLeft: rang === 0 ? 0 : -Math.round(taille * 0.22), zIndex: devant ? 1 : 0 }}
          >
            <ApercuObjet objet={catalogue.get(item.id) ?? item} taille={devant ? taille : Math.round(taille * 0.78)} />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  tuile: {
    borderRadius: RAYONS_V2.vignette,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: SOMBRE_V2.capsule,
  },
  disque: { alignItems: 'center', justifyContent: 'center', borderRadius: RAYONS_V2.rond },
  eventail: { flexDirection: 'row', alignItems: 'center' },
});
