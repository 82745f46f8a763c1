import type { TFunction } from 'i18next';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { useWindowDimensions } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { ApercuObjet, ApercuPack, type Catalogue } from '#/features/shop/previews/ApercuObjet';
import { CadreDeCarte, HAUTEUR_PLATEAU } from '#/features/shop/previews/CadreDeCarte';
import { LigneDEtat } from '#/features/shop/previews/LigneDEtat';
import { Plateau } from '#/features/shop/previews/Plateau';
import type { ShopItem, ShopPack } from '#/features/shop/shopRecords';
import { joursRestants, rareteDuPack, reserveAuNiveau } from '#/features/shop/shopRules';
import { TYPES_EQUIPABLES } from '#/features/shop/shopVocabulary';
import { BoutonV2, type BoutonV2Props } from '#/ui/button/BoutonV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

/** Says nothing of what the server will answer: the quote does. */
export type EtatObjet = 'achetable' | 'possede' | 'equipe' | 'inconnu';

export interface CarteObjetProps {
  objet: ShopItem;
  etat: EtatObjet;
  /** It is being put on. */
  enPose?: boolean;
  onAcheter: (objet: ShopItem) => void;
  onEquiper: (objet: ShopItem) => void;
}

interface BoutonAcheterProps extends Pick<BoutonV2Props, 'onPress' | 'variante' | 'taille' | 'testID'> {
  nom: string;
  centimes: number;
}

/** What the page, the card and the button take of half a window. */
const AUTOUR_DU_LIBELLE = 56;
const LARGEUR_DE_LETTRE = 6.9;

/** In a grid of two columns the verb gives way to the price, which must never be cut. */
export function BoutonAcheter({ nom, centimes, taille = 'petit', ...bouton }: BoutonAcheterProps) {
  const { t } = useTranslation();
  const { width, fontScale } = useWindowDimensions();
  const surDeuxColonnes = !useTexteTresGrand() && taille === 'petit';
  const prix = formatZuv(centimes);
  const libelle = t('refonte.boutique.acheterPrix', { prix });
  const deborde = surDeuxColonnes && libelle.length * LARGEUR_DE_LETTRE * fontScale > width / 2 - AUTOUR_DU_LIBELLE;
  return (
    <BoutonV2
      accessibilityLabel={t('refonte.boutique.acheterObjetA11y', { nom, prix })}
      libelle={deborde ? prix : libelle}
      pleineLargeur
      serre
      taille={taille}
      variante="neutre"
      {...bouton}
    />
  );
}

/** Null for what can't be bought with ZUV. */
export const prixEnZuv = ({ price, currency }: ShopItem) => (currency === 'XP_UNLOCK' ? null : (price ?? null));

function PiedObjet({ objet, etat, enPose, onAcheter, onEquiper }: CarteObjetProps) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire, or } = useRefonteV2();
  const { name: nom } = objet;
  const id = `boutique-objet-${objet.id}`;
  if (etat === 'equipe')
    return <LigneDEtat couleur={texteSecondaire} icone="checkmark" texte={t('refonte.boutique.equipe')} />;
  if (etat === 'possede') {
    if (!TYPES_EQUIPABLES.has(objet.type))
      return <LigneDEtat couleur={texteTertiaire} texte={t('refonte.boutique.possede')} />;
    return (
      <BoutonV2
        accessibilityLabel={t('refonte.boutique.equiperObjetA11y', { nom })}
        chargement={enPose}
        libelle={t('refonte.boutique.equiper')}
        onPress={() => onEquiper(objet)}
        pleineLargeur
        taille="petit"
        testID={`${id}-action`}
        variante="neutre"
      />
    );
  }
  const n = reserveAuNiveau(objet);
  if (n !== null)
    return (
      <LigneDEtat couleur={or} icone="pin" testID={`${id}-niveau`} texte={t('refonteV2.boutique.auNiveau', { n })} />
    );
  const prix = prixEnZuv(objet);
  if (prix === null) return <LigneDEtat />;
  if (etat === 'inconnu') return <LigneDEtat couleur={texteSecondaire} texte={formatZuv(prix)} typo="corpsSerreGras" />;
  return <BoutonAcheter centimes={prix} nom={nom} onPress={() => onAcheter(objet)} testID={`${id}-action`} />;
}

export const CarteObjet = memo(function CarteObjetBrute(props: CarteObjetProps) {
  const { t } = useTranslation();
  const { objet } = props;
  return (
    <CadreDeCarte
      apercu={
        <Plateau hauteur={HAUTEUR_PLATEAU} rayon={RAYONS_V2.bulle}>
          <ApercuObjet objet={objet} taille={72} />
        </Plateau>
      }
      meta={t(`refonteV2.boutique.type.${objet.type}`)}
      nom={objet.name}
      rarete={objet.rarity}
      testID={`boutique-objet-${objet.id}`}
      testIDMeta={`boutique-objet-${objet.id}-type`}
    >
      <PiedObjet {...props} />
    </CadreDeCarte>
  );
});

/** Adds the days that are left, where the sale ends. */
export function avecJoursRestants(texte: string, fin: string | null, maintenant: number, t: TFunction) {
  const n = joursRestants(fin, maintenant);
  return n === null ? texte : `${texte} · ${t('refonte.boutique.encoreNJours', { n })}`;
}

interface CartePackProps {
  pack: ShopPack;
  catalogue: Catalogue;
  maintenant: number;
  onAcheter: (pack: ShopPack) => void;
}

export const CartePack = memo(function CartePackBrute({ pack, catalogue, maintenant, onAcheter }: CartePackProps) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const contenu = t('refonteV2.boutique.packNObjets', { count: pack.items.length });
  return (
    <CadreDeCarte
      apercu={
        <Plateau hauteur={HAUTEUR_PLATEAU} rayon={RAYONS_V2.bulle}>
          <ApercuPack catalogue={catalogue} pack={pack} taille={56} />
        </Plateau>
      }
      meta={avecJoursRestants(contenu, pack.availableUntil, maintenant, t)}
      nom={pack.name}
      rarete={rareteDuPack(pack)}
      testID={`boutique-pack-${pack.id}`}
    >
      {pack.purchased ? (
        <LigneDEtat couleur={texteSecondaire} icone="checkmark" texte={t('refonte.boutique.achete')} />
      ) : (
        <BoutonAcheter
          centimes={pack.price}
          nom={pack.name}
          onPress={() => onAcheter(pack)}
          testID={`boutique-pack-${pack.id}-acheter`}
        />
      )}
    </CadreDeCarte>
  );
});
