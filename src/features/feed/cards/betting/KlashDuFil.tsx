import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { actionDuKlash } from '#/features/wall/cards/actionDuKlash';
import { CarteKlashDuMurHabillee } from '#/features/wall/cards/CarteKlashDuMur';
import type { Klash } from '#/features/wall/klash';
import { useKlashActuel } from '#/features/wall/queries/wallQueries';

interface Props {
  klash: Klash;
  maintenant: number;
  /** As on the wall: with its poster, its taunt and its button. */
  duMur: boolean;
  peutRelever: boolean;
  onOuvrir: (klash: Klash) => void;
  onRelever: (klash: Klash) => void;
  onPartager?: (klash: Klash) => void;
}

/** A klash among the posts of a list. */
export const KlashDuFil = memo(function KlashDuFil(props: Props) {
  const { maintenant, duMur, peutRelever, onOuvrir, onRelever, onPartager } = props;
  const klash = useKlashActuel(props.klash);
  const { t } = useTranslation();
  const neutre = { id: null, username: null, avatarUrl: null, displayName: t('refonte.klash.auteur') };
  const libelles = { relever: t('refonte.klash.relever'), partager: t('refonte.klash.partager') };
  const actions = { libelles, onRelever: peutRelever ? onRelever : undefined, onPartager };
  return (
    <CarteKlashDuMurHabillee
      action={duMur ? actionDuKlash(klash, actions) : null}
      avecPique={duMur}
      klash={duMur ? klash : { ...klash, poster: neutre }}
      maintenant={maintenant}
      onPress={() => onOuvrir(klash)}
    />
  );
});
