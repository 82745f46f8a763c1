import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { parDeux } from '#/features/shop/previews/parDeux';
import type { ShopItemType } from '#/features/shop/shopRecords';
import { equipesParType } from '#/features/shop/shopRules';
import { PuceV2 } from '#/ui/controls/PuceV2';
import { RangeePucesV2 } from '#/ui/controls/RangeePucesV2';
import { TitreSectionProgression } from '#/ui/text/TitreSectionProgression';
import type { ObjetPossede } from './ApercuObjet';
import { CaseEquipement } from './CaseEquipement';

const CASES = [
  { type: 'BADGE', cle: 'shop.slotBadge' },
  { type: 'AVATAR_FRAME', cle: 'shop.slotFrame' },
  { type: 'KLASH_STICKER', cle: 'shop.slotKlashSticker' },
  { type: 'KLASH_TEXTURE', cle: 'shop.slotKlashTexture' },
] as const;

const FILTRES = [
  ['ALL', 'shop.filterAll'],
  ['BADGE', 'shop.filterBadges'],
  ['AVATAR_FRAME', 'shop.filterFrames'],
  ['KLASH_STICKER', 'shop.filterKlashStickers'],
  ['KLASH_TEXTURE', 'shop.filterKlashTextures'],
  ['GIF_PACK', 'shop.filterGifs'],
  ['EMOTE', 'shop.filterEmotes'],
] as const;

export type FiltreDeCollection = 'ALL' | ShopItemType;

export const objetsDuFiltre = (possedes: readonly ObjetPossede[], filtre: FiltreDeCollection) =>
  possedes.filter(({ shopItem }) => filtre === 'ALL' || shopItem.type === filtre);

interface TeteDeCollectionProps {
  possedes: readonly ObjetPossede[];
  filtre: FiltreDeCollection;
  onFiltre: (filtre: FiltreDeCollection) => void;
}

/** What is worn, and the filters of what is owned. */
export function TeteDeCollection({ possedes, filtre, onFiltre }: TeteDeCollectionProps) {
  const { t } = useTranslation();
  const portes = equipesParType(possedes);
  const fait = CASES.filter(({ type }) => portes.has(type)).length;
  return (
    <View style={styles.tete}>
      <TitreSectionProgression
        droite={t('refonte.missions.surN', { fait, total: CASES.length })}
        style={styles.titre}
        titre={t('shop.equipmentTitle')}
      />
      <View style={styles.cases}>
        {parDeux(CASES).map((paire) => (
          <View key={paire[0]?.type} style={styles.paire}>
            {paire.map(({ type, cle }) => (
              <CaseEquipement
                choisie={filtre === type}
                key={type}
                libelle={t(cle)}
                objet={portes.get(type)}
                onPress={() => onFiltre(filtre === type ? 'ALL' : type)}
              />
            ))}
          </View>
        ))}
      </View>
      <RangeePucesV2 cibleComplete>
        {FILTRES.map(([cle, texte]) => {
          const libelle = t(texte);
          const count = objetsDuFiltre(possedes, cle).length;
          const lu =
            count > 0
              ? t('refonteV2.collection.filtreLu', { libelle, count })
              : t('refonteV2.collection.filtreAucun', { libelle });
          return (
            <PuceV2
              accessibilityLabel={lu}
              choisie={cle === filtre}
              compte={count || undefined}
              key={cle}
              libelle={libelle}
              onPress={() => onFiltre(cle)}
            />
          );
        })}
      </RangeePucesV2>
    </View>
  );
}

/** Around each cell of the list: two of them make the gap between cards. */
export const MARGE_DE_CELLULE = ESPACES_V2.xs;

const styles = StyleSheet.create({
  tete: { marginHorizontal: MARGE_DE_CELLULE - MESURES_V2.marge, marginBottom: ESPACES_V2.lx - MARGE_DE_CELLULE },
  titre: { marginTop: ESPACES_V2.m, marginBottom: ESPACES_V2.ml },
  cases: { gap: ESPACES_V2.m, marginHorizontal: MESURES_V2.marge, marginBottom: MESURES_V2.sectionsDenses },
  paire: { flexDirection: 'row', gap: ESPACES_V2.m },
});
