import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { withAlpha } from '#/design/images/withAlpha';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { CadreDeCarte, HAUTEUR_PLATEAU } from '#/features/shop/previews/CadreDeCarte';
import { LigneDEtat } from '#/features/shop/previews/LigneDEtat';
import { Plateau } from '#/features/shop/previews/Plateau';
import { encreRarete } from '#/features/shop/previews/rarity';
import { ITEM_TYPE_CONFIG, type Rarete, rareteDe, TYPES_EQUIPABLES } from '#/features/shop/shopVocabulary';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Touchable } from '#/ui/touch/Touchable';
import { ApercuObjet, type ObjetPossede } from './ApercuObjet';

interface CarteObjetCollectionProps {
  item: ObjetPossede;
  /** A change is under way, of this card or of another. */
  occupe: boolean;
  enCours?: boolean;
  onEquip: (item: ObjetPossede) => void;
  onUnequip: (item: ObjetPossede) => void;
}

const LUEUR = { start: { x: 0.5, y: 0 }, end: { x: 0.5, y: 0.75 } };
const ZONE = { top: 6, bottom: 6 };

function Lueur({ rarete }: { rarete: Rarete }) {
  const p = useRefonteV2();
  if (rarete === 'COMMON') return null;
  const { encre } = encreRarete(rarete, p);
  return (
    <LinearGradient
      {...LUEUR}
      colors={[withAlpha(encre, p.sombre ? 0.22 : 0.16), withAlpha(encre, 0)]}
      style={styles.lueur}
    />
  );
}

function Pied({ item, occupe, enCours = false, onEquip, onUnequip }: CarteObjetCollectionProps) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  const { name: nom, type } = item.shopItem;
  if (!TYPES_EQUIPABLES.has(type)) return <LigneDEtat couleur={texteTertiaire} texte={t('shop.owned')} />;
  if (item.isEquipped) {
    return (
      <Touchable
        accessibilityHint={t('refonteV2.collection.retirerIndice')}
        accessibilityLabel={t('refonteV2.collection.equipeLu', { nom })}
        accessibilityState={{ disabled: occupe, busy: enCours }}
        disabled={occupe}
        flat
        hitSlop={ZONE}
        noScale
        onPress={() => onUnequip(item)}
        testID={`collection-retirer-${item.id}`}
      >
        <LigneDEtat couleur={texteSecondaire} enCours={enCours} icone="checkmark" texte={t('shop.equipped')} />
      </Touchable>
    );
  }
  return (
    <BoutonV2
      accessibilityLabel={t('refonteV2.collection.equiperLu', { nom })}
      chargement={enCours}
      libelle={t('shop.equip')}
      onPress={() => !occupe && onEquip(item)}
      pleineLargeur
      taille="petit"
      testID={`collection-equiper-${item.id}`}
      variante="neutre"
    />
  );
}

export const CarteObjetCollection = memo(function CarteObjetCollection(props: CarteObjetCollectionProps) {
  const { t } = useTranslation();
  const { item } = props;
  const { name, type, rarity } = item.shopItem;
  return (
    <CadreDeCarte
      apercu={
        <Plateau hauteur={HAUTEUR_PLATEAU} rayon={RAYONS_V2.bulle}>
          <Lueur rarete={rareteDe(rarity)} />
          <ApercuObjet item={item} taille={72} />
        </Plateau>
      }
      // A type that is newer than this version has no word yet.
      meta={Object.hasOwn(ITEM_TYPE_CONFIG, type) ? t(`refonteV2.progression.typeCourt.${type}`) : ''}
      nom={name}
      rarete={rarity}
      testID={`collection-objet-${item.id}`}
    >
      <Pied {...props} />
    </CadreDeCarte>
  );
});

const styles = StyleSheet.create({ lueur: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
