import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from '#/core/toast';
import { translateFeedPost } from '#/features/feed/api/postsApi';

export interface Traduction {
  /** The post is in another language than the app. */
  offerte: boolean;
  traduit: string | null;
  enCours: boolean;
  traduire: () => void;
  voirOriginal: () => void;
}

export const baseLang = (tag?: string | null) => (tag ?? '').toLowerCase().split(/[-_]/)[0] ?? '';

/** An answer is kept under its own post: the card may show another one by the time it comes. */
export function useTraductionPost(postId: string | null | undefined, lang?: string | null): Traduction {
  const { t, i18n } = useTranslation();
  const [resultat, setResultat] = useState<{ postId: string; texte: string } | null>(null);
  const [attendu, setAttendu] = useState<string | null>(null);

  const cible = baseLang(i18n.language) || 'fr';
  const source = baseLang(lang);
  const offerte = Boolean(postId) && source !== '' && source !== cible;
  const enCours = Boolean(postId) && attendu === postId;

  const traduire = () => {
    if (!postId || !offerte) return toast.info(t('feed.traductionBientot'));
    if (enCours) return;
    setAttendu(postId);
    void translateFeedPost(postId, cible)
      .then(
        (texte) => setResultat({ postId, texte }),
        () => toast.outcome({ type: 'error', message: t('feed.translateUnavailable') }),
      )
      .then(() => setAttendu((id) => (id === postId ? null : id)));
  };

  return {
    offerte,
    traduit: resultat && resultat.postId === postId ? resultat.texte : null,
    enCours,
    traduire,
    voirOriginal: () => setResultat(null),
  };
}
