import { useTranslation } from 'react-i18next';
import { devLog } from '#/core/devLog';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { toast } from '#/core/toast';
import { useSingleFlight } from '#/core/useSingleFlight';
import type { Composition } from '#/features/status/draft/draftRecord';
import {
  effacerBrouillonStatut,
  garderBrouillonStatut,
  suivreBrouillonStatut,
} from '#/features/status/draft/statusDraft';
import {
  useCreateAudioStatus,
  useCreateImageStatus,
  useCreateStatus,
  useTranscribeStatus,
} from '#/features/status/statusMutations';
import type { Publication } from './composition';

/** A publication goes on, and tells its end, also when the member has left the screen. */
export function usePublication(onPublie: () => void) {
  const { t } = useTranslation();
  const { isRunning, run } = useSingleFlight();
  const { mutateAsync: creer } = useCreateStatus();
  const { mutateAsync: creerPhoto } = useCreateImageStatus();
  const { mutateAsync: creerAudio } = useCreateAudioStatus();
  const { mutateAsync: transcrire } = useTranscribeStatus();

  async function envoyer(publication: Publication) {
    if ('json' in publication) return void (await creer(publication.json));
    if ('image' in publication) return void (await creerPhoto(publication.image));
    const cree = await creerAudio(publication.audio);
    if (cree?.id) transcrire(cree.id).catch((failure) => devLog('[statut] transcription', failure));
  }

  /** `brouillon` is kept if it fails. A shared klash has none, and leaves the member's draft alone. */
  function publier(publication: Publication, brouillon: Composition | null) {
    const session = generationDeSession();
    // The member may leave, write another status and keep it before this one is answered.
    const estInchange = suivreBrouillonStatut();
    const reussir = () => {
      if (!sessionToujours(session)) return;
      if (brouillon && estInchange()) void effacerBrouillonStatut();
      toast.success(t('status.create.published'));
      onPublie();
    };
    const echouer = () => {
      if (sessionToujours(session) && brouillon && estInchange()) void garderBrouillonStatut(brouillon);
    };
    run(() => envoyer(publication).then(reussir, echouer));
  }

  return { enCours: isRunning, publier };
}
