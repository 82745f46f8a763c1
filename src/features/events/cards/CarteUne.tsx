import type { TFunction } from 'i18next';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import type { StyleProp, ViewStyle } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { formatEcheance } from '#/core/format/deadlines';
import { enPhrases } from '#/core/format/spoken';
import { getEventCategoryKey, libelleCategorie } from '#/features/events/categories';
import type { Event, EventMember } from '#/features/events/event';
import { echeanceDesParis } from '#/features/events/model/bettingWindow';
import { nomsDesParieurs, parieurs } from '#/features/events/model/bettors';
import { type EtiquetteDeUne, volume } from '#/features/events/model/featured';
import { issuesAffichees, triParPart } from '#/features/events/model/outcomesShown';
import { BandeSociale } from './BandeSociale';
import type { Perches } from './BullesV2';
import { CarteUneV2 } from './CarteUneV2';

interface CarteUneProps {
  event: Event;
  /** Chosen by the team. */
  editoriale: boolean;
  etiquette?: EtiquetteDeUne;
  parisDuJour?: number | null;
  maintenant: number;
  variante?: 'accueil' | 'liste';
  onOuvrir: (event: Event) => void;
  onParier: (event: Event, code: string) => void;
  style?: StyleProp<ViewStyle>;
}

const joueur = ({ id, username, avatarUrl }: EventMember) => ({ id, pseudo: username, photoUrl: avatarUrl });

function amisParIssue({ friendsWhoBet }: Event): Perches {
  const friends = friendsWhoBet?.friends ?? [];
  return Object.fromEntries(
    friends.flatMap(({ issue }) =>
      issue ? [[issue, friends.filter((friend) => friend.issue === issue).map(joueur)] as const] : [],
    ),
  );
}

const nomsOuNombre = (event: Event, t: TFunction, most: number) =>
  nomsDesParieurs(event, t, most) ??
  (parieurs(event) > 0 ? t('refonte.accueil.nParieurs', { count: parieurs(event) }) : null);

/** An event worth a photo: the home pages through such cards, and a category starts with one. */
export const CarteUne = memo(function CarteUne({
  event,
  editoriale,
  etiquette = editoriale ? 'aLaUne' : 'lePlusMise',
  parisDuJour,
  maintenant,
  variante = 'accueil',
  onOuvrir,
  onParier,
  style,
}: CarteUneProps) {
  const { t } = useTranslation();
  const accueil = variante === 'accueil';
  const outcomes = issuesAffichees(event);
  const many = outcomes.length > 2;
  const categorie = libelleCategorie(getEventCategoryKey(event.category, event.subcategory, event.thematic), t);
  const echeance = formatEcheance(echeanceDesParis(event), maintenant);
  const delai = echeance && !echeance.passee ? echeance : null;
  const nommes = (event.recentBettors ?? []).filter(({ username }) => username);
  const noms = nomsOuNombre(event, t, accueil ? 1 : 2);
  const mise = volume(event);
  const enDirect = !accueil && !many && parisDuJour ? parisDuJour : null;
  const lien = many ? t('refonte.accueil.voirLesIssues', { count: outcomes.length }) : null;
  const label = t(`refonte.accueil.${etiquette}`);

  const lecture = [
    label,
    categorie,
    event.title,
    delai?.lecteur,
    noms,
    mise > 0 && t('refonteV2.accueil.zuvMises', { montant: formatZuv(mise, { unite: false }) }),
    enDirect && t('refonte.accueil.parisAujourdhui', { count: enDirect }),
    lien,
  ];
  return (
    <CarteUneV2
      accessibilityLabel={enPhrases(...lecture)}
      imageUrl={event.imageUrl}
      issues={many ? triParPart(outcomes).slice(0, 2) : outcomes}
      onOuvrir={() => onOuvrir(event)}
      onParier={(code) => onParier(event, code)}
      pastilleDroite={delai && { libelle: delai.court, urgente: delai.urgente, lecteur: delai.lecteur }}
      pastillesGauche={[{ libelle: label, claire: true }, ...(accueil && categorie ? [{ libelle: categorie }] : [])]}
      perches={accueil ? null : amisParIssue(event)}
      sociale={
        <BandeSociale
          accueil={accueil}
          enDirect={enDirect}
          joueurs={nommes.map(joueur)}
          lien={lien}
          mise={mise}
          noms={noms}
          teinte={event.dominantHue}
        />
      }
      style={style}
      teinte={event.dominantHue}
      titre={event.title}
      total={outcomes.length}
      voilee={Boolean((accueil && nommes.length > 0) || noms || mise > 0 || enDirect || lien)}
    />
  );
});
