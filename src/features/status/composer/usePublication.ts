import { useTranslation } from 'react-i18next';
import { devLog } from '#/core/devLog';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { toast } from '#/core/toast';
import type { Composition } from '#/features/status/draft/draftRecord';
import { estSonBrouillon, garderBrouillonStatut } from '#/features/status/draft/statusDraft';
import {
  useCreateAudioStatus,
  useCreateImageStatus,
  useCreateStatus,
  useTranscribeStatus,
} from '#/features/status/statusMutations';
import { type Publication, resteDe } from './composition';

/** A publication goes on, and tells its end, also when the member has left the screen. */
export function usePublication(composeur: object, onPublie: () => void) {
  const { t } = useTranslation();
  const ecrit = useCreateStatus();
  const photo = useCreateImageStatus();
  const son = useCreateAudioStatus();
  const { mutateAsync: transcrire } = useTranscribeStatus();

  async function envoyer(publication: Publication) {
    if ('json' in publication) return void (await ecrit.mutateAsync(publication.json));
    if ('image' in publication) return void (await photo.mutateAsync(publication.image));
    const cree = await son.mutateAsync(publication.audio);
    if (cree?.id) transcrire(cree.id).catch((failure) => devLog('[statut] transcription', failure));
  }

  /**
   * `brouillon` is kept if it fails; else what it holds for other forms. A shared klash has none, and leaves the member's
   * draft alone.
   */
  function publier(publication: Publication, brouillon: Composition | null) {
    const session = generationDeSession();
    const garder = (composition: Composition, offert = true) =>
      void garderBrouillonStatut(composition, Date.now(), { composeur, offert });
    if (brouillon) garder(brouillon, false);
    const reussir = () => {
      if (!sessionToujours(session)) return;
      // The member may have left, written another status and kept it before this one is answered.
      if (brouillon && estSonBrouillon(composeur)) garder(resteDe(brouillon));
      toast.success(t('status.create.published'));
      onPublie();
    };
    const echouer = () => {
      if (sessionToujours(session) && brouillon && estSonBrouillon(composeur)) garder(brouillon);
    };
    envoyer(publication).then(reussir, echouer);
  }

  return { enCours: ecrit.isPending || photo.isPending || son.isPending, publier };
}
