/*
 * Lets the user choose a photo, a sticker or an event and writes the result into the composition.
 * `choisir` goes straight to the image picker for a photo and opens a sheet for the other two.
 * Each path ends in `changer` with one field, or leaves the composition as it was. The sheets are
 * handed back as `feuilles`, so they show only where the caller draws them.
 */
import { useIsFocused } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useWindowDimensions, View } from 'react-native';
import { findInQueryCache } from '#/core/cache/findInQueryCache';
import { queryKeys } from '#/core/cache/queryKeys';
import { toast } from '#/core/toast';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { LazySonicStickerPicker } from '#/features/chat/pickers/LazySonicStickerPicker';
import type { Event } from '#/features/events/event';
import { getEventOutcomes } from '#/features/events/eventOutcomes';
import { EventPickerSheet } from '#/features/events/pickers/EventPickerSheet';
import { eventQuery } from '#/features/events/queries/useEvent';
import type { SonicSticker } from '#/features/sonic-stickers/sonicSticker';
import { useStickerCreation } from '#/features/sonic-stickers/useStickerCreation';
import type { Composition, FormeStatut } from '#/features/status/draft/draftRecord';
import { imagePicker } from '#/platform/imagePicker';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { useUneAction } from '#/ui/sheets/useUneAction';
import { sonDe } from './composition';

/** The forms whose medium is chosen, not made. */
export const MEDIAS = {
  IMAGE: { champ: 'imageUri', icone: 'image-outline' },
  SONIC_STICKER: { champ: 'sonic', icone: 'musical-notes-outline' },
  POLL: { champ: 'evenement', icone: 'stats-chart-outline' },
} as const;

export type FormeAMedia = keyof typeof MEDIAS;
/**
 * Narrows the type too: TEXT and AUDIO have no entry in MEDIAS, so they give false.
 */
export const aUnMedia = (forme: FormeStatut): forme is FormeAMedia => forme in MEDIAS;

function evenementDe(event: Event): Composition['evenement'] {
  // Keeps only the code and label of each outcome; an event without outcomes gives an empty list.
  const options = (getEventOutcomes(event) ?? []).map(({ code, label }) => ({ code, label }));
  return { id: event.id, title: event.title, options };
}

/** `choisir` opens the picker of a form; draw `feuilles`. */
export function useChoixDeMedia(changer: (changement: Partial<Composition>) => void) {
  const { t } = useTranslation();
  const client = useQueryClient();
  const { height } = useWindowDimensions();
  // The stickers' sheet leads to other screens, and would stay over them.
  const auPremierPlan = useIsFocused();
  // One value serves both sheets, so they can't be open together. IMAGE is never stored here.
  const [ouvert, setOuvert] = useState<FormeAMedia | null>(null);
  const fermer = () => setOuvert(null);
  const creation = useStickerCreation();
  // The create button hands `creation.open` to `tour` instead of calling it, and the sheet takes
  // `apresDescente` from it, which ties the next sheet to the descent of this one.
  const tour = useUneAction(ouvert === 'SONIC_STICKER', fermer);

  function choisir(forme: FormeAMedia) {
    if (forme !== 'IMAGE') return setOuvert(forme);
    const echouer = () => toast.outcome({ type: 'error', message: t('status.create.photoFailed') });
    if (!imagePicker.isAvailable) return void echouer();
    // A choice that yields no photo changes nothing; a rejected one shows the toast.
    imagePicker.pick().then((photo) => photo && changer({ imageUri: photo.uri }), echouer);
  }

  function prendreSticker(id: string) {
    // Reads the cache without fetching. A sticker that isn't there changes nothing, and the sheet
    // closes either way.
    const sticker = client.getQueryData<SonicSticker>(queryKeys.sonicStickers.detail(id));
    if (sticker) changer({ sonic: sonDe(sticker) });
    fermer();
  }

  function prendreEvenement(id: string) {
    const connu = findInQueryCache<Event>(client, queryKeys.events.list, id);
    // Closes before any fetch, so the sheet doesn't stay up during the wait.
    fermer();
    // An event found in a cached list needs no request. `Promise.resolve` gives it the same
    // handling as a fetched one, whose failure shows the toast.
    (connu ? Promise.resolve(connu) : client.fetchQuery(eventQuery(id))).then(
      (event) => changer({ evenement: evenementDe(event) }),
      () => toast.outcome({ type: 'error', message: t('status.create.eventFailed') }),
    );
  }

  // Losing focus hides the sticker sheet but leaves `ouvert` as it is, so the sheet shows again on
  // return.
  const feuilles = (
    <>
      <FeuilleV2
        apresDescente={tour.apresDescente}
        hauteurAuto
        onClose={fermer}
        titre={t('status.create.choose.SONIC_STICKER')}
        visible={ouvert === 'SONIC_STICKER' && auPremierPlan}
      >
        <View style={{ height: height / 2, marginTop: ESPACES_V2.m, marginHorizontal: -MESURES_V2.marge }}>
          <LazySonicStickerPicker onCreatePress={() => tour.choisir(creation.open)} onSelect={prendreSticker} visible />
        </View>
      </FeuilleV2>
      {creation.sheet}
      <EventPickerSheet
        onClose={fermer}
        onSelectEvent={prendreEvenement}
        titre={t('status.create.choose.POLL')}
        visible={ouvert === 'POLL'}
      />
    </>
  );
  return { choisir, feuilles };
}
