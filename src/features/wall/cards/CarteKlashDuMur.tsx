import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { enPhrases } from '#/core/format/spoken';
import { CarteKlashV2, type CarteKlashV2Props } from '#/features/shop/art/CarteKlashV2';
import type { Klash } from '#/features/wall/klash';
import { resolvePosterDisplay } from '#/features/wall/posterDisplay';
import { campEnFaceDuKlash, campPris, imageEvenement, partRelevee, piqueKlash } from './cardModel';
import { lectureDuKlash, metaDuKlash, nomDuPoseur, titreDuKlash } from './cardWords';
import { PlaceFermee } from './PlaceFermee';
import { teinteDuKlash } from './teinteDuKlash';
import { useHabillageDuKlash } from './useHabillageDuKlash';

type Transmis = 'releveur' | 'action' | 'onPress' | 'releveMasque' | 'onPressPoseur' | 'placeLibre' | 'habillage';

export interface CarteKlashDuMurProps extends Pick<CarteKlashV2Props, Transmis> {
  klash: Klash;
  /** The clock for the time that is left, in milliseconds. */
  maintenant: number;
  campEnFace?: string | null;
  avecPique?: boolean;
}

export function CarteKlashDuMur(props: CarteKlashDuMurProps) {
  const { klash, maintenant, campEnFace, avecPique = true, habillage, placeLibre, ...transmis } = props;
  const { t } = useTranslation();
  const { userId, avatarUrl, label } = resolvePosterDisplay(klash.poster);
  const pique = avecPique ? piqueKlash(klash) : null;
  return (
    <CarteKlashV2
      {...transmis}
      accessibilityLabel={enPhrases(lectureDuKlash(klash, t, { sansReste: transmis.releveMasque }), pique)}
      camp={campPris(klash) ?? ''}
      campEnFace={campEnFace ?? campEnFaceDuKlash(klash) ?? ''}
      // A skin would tell who hides behind the mask.
      habillage={userId === null ? null : habillage}
      meta={metaDuKlash(klash, maintenant, t)}
      pique={pique}
      placeLibre={placeLibre ?? (klash.status === 'OPEN' ? undefined : <PlaceFermee klash={klash} />)}
      poseur={{
        id: userId ?? `anonyme-${klash.id}`,
        pseudo: nomDuPoseur(klash, t),
        username: label,
        photoUrl: avatarUrl,
      }}
      releveCentimes={partRelevee(klash)}
      teinteDominante={teinteDuKlash(klash.eventImageDominantColor)}
      titre={titreDuKlash(klash)}
      totalCentimes={klash.amount}
      vignetteUrl={imageEvenement(klash)}
    />
  );
}

/** The card in its poster's skin. */
export const CarteKlashDuMurHabillee = memo(function CarteKlashDuMurHabillee(props: CarteKlashDuMurProps) {
  return <CarteKlashDuMur {...props} habillage={useHabillageDuKlash(props.klash, props.habillage)} />;
});
