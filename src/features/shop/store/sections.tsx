import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { Catalogue } from '#/features/shop/previews/ApercuObjet';
import type { ShopItem, ShopPack } from '#/features/shop/shopRecords';
import { objetsDuType } from '#/features/shop/shopRules';
import { typeDuFiltre } from '#/features/shop/shopVocabulary';
import { LienV2 } from '#/ui/controls/LienV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { CarteObjet, type CarteObjetProps, CartePack, type EtatObjet } from './cards';
import { Grille } from './Grille';

export const FILTRES_BOUTIQUE = ['TOUT', 'AUTOCOLLANTS', 'PACKS', 'TEXTURES', 'CADRES', 'BADGES'] as const;
export type FiltreBoutique = (typeof FILTRES_BOUTIQUE)[number];

export const SUFFIXES_SECTION = {
  TOUT: 'tout',
  AUTOCOLLANTS: 'autocollants',
  PACKS: 'packs',
  TEXTURES: 'textures',
  CADRES: 'cadres',
  BADGES: 'badges',
} as const;

const APERCU_SECTION = 6;

export function EnTeteDeSection({ titre, sous, onToutVoir }: { titre: string; sous: string; onToutVoir?: () => void }) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const lignes = tresGrand ? undefined : 1;
  return (
    <View style={[styles.enTete, !tresGrand && styles.surUneLigne]}>
      <TexteV2 accessibilityRole="header" numberOfLines={lignes} typo="titreSection">
        {titre}
      </TexteV2>
      {onToutVoir ? (
        <LienV2
          couleur={texteSecondaire}
          libelle={t('refonte.boutique.toutVoir')}
          onPress={onToutVoir}
          typo="corpsSerreFort"
        />
      ) : (
        <TexteV2 couleur={texteSecondaire} numberOfLines={lignes} style={styles.sous} typo="corpsSerreFort">
          {sous}
        </TexteV2>
      )}
    </View>
  );
}

interface SectionDuTypeProps extends Pick<CarteObjetProps, 'onAcheter' | 'onEquiper'> {
  filtre: Exclude<FiltreBoutique, 'TOUT' | 'PACKS'>;
  objets: readonly ShopItem[];
  etatDe: (objet: ShopItem) => EtatObjet;
  idEnPose: string | null;
  /** Given where the section is one among others, and shows its first items only. */
  onToutVoir?: () => void;
}

export function SectionDuType({ filtre, objets, etatDe, idEnPose, onToutVoir, ...actions }: SectionDuTypeProps) {
  const { t } = useTranslation();
  const type = typeDuFiltre(filtre);
  const tous = type ? objetsDuType(objets, type) : [];
  if (tous.length === 0) return null;
  const suffixe = SUFFIXES_SECTION[filtre];
  const abregee = onToutVoir && tous.length > APERCU_SECTION;
  return (
    <View testID={`boutique-section-${suffixe}`}>
      <EnTeteDeSection
        onToutVoir={abregee ? onToutVoir : undefined}
        sous={t(`refonteV2.boutique.sous.${suffixe}`)}
        titre={t(`refonte.boutique.${suffixe}`)}
      />
      <Grille>
        {(abregee ? tous.slice(0, APERCU_SECTION) : tous).map((objet) => (
          <CarteObjet {...actions} enPose={objet.id === idEnPose} etat={etatDe(objet)} key={objet.id} objet={objet} />
        ))}
      </Grille>
    </View>
  );
}

interface SectionDesPacksProps {
  packs: readonly ShopPack[] | undefined;
  /** Given while they couldn't be loaded. */
  onReessayer?: () => void;
  catalogue: Catalogue;
  maintenant: number;
  onAcheter: (pack: ShopPack) => void;
}

export function SectionDesPacks({ packs = [], onReessayer, ...carte }: SectionDesPacksProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  if (packs.length === 0 && !onReessayer) return null;
  return (
    <View testID="boutique-section-packs">
      <EnTeteDeSection sous={t('refonteV2.boutique.sous.packs')} titre={t('refonte.boutique.packs')} />
      {onReessayer ? (
        <Touchable
          flat
          onPress={() => onReessayer()}
          style={[styles.panne, { backgroundColor: p.carte }]}
          testID="boutique-packs-panne"
        >
          <TexteV2 typo="corpsSerreFort">{t('refonte.boutique.packsPanne')}</TexteV2>
        </Touchable>
      ) : (
        <Grille>
          {packs.map((pack) => (
            <CartePack {...carte} key={pack.id} pack={pack} />
          ))}
        </Grille>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  enTete: {
    alignItems: 'flex-start',
    marginTop: MESURES_V2.sectionsDenses,
    marginBottom: ESPACES_V2.ml,
    marginHorizontal: MESURES_V2.marge,
  },
  surUneLigne: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: ESPACES_V2.ml },
  sous: { flexShrink: 1 },
  panne: {
    minHeight: MESURES_V2.cible,
    justifyContent: 'center',
    marginHorizontal: MESURES_V2.marge,
    padding: ESPACES_V2.l,
    borderRadius: RAYONS_V2.carteListe,
  },
});
