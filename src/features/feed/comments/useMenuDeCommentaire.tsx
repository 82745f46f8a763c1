import { type ReactNode, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useWindowDimensions } from 'react-native';
import { REACTIONS_RAPIDES } from '#/core/messages/reactionSets';
import { toast } from '#/core/toast';
import { motion } from '#/design/motion/motion';
import { radiusV2 } from '#/design/palette/radiusV2';
import { spacing } from '#/design/tokens/spacing';
import { MenuSouleve } from '#/features/chat/menu/MenuSouleve';
import { menuRow } from '#/features/chat/menu/menuRow';
import type { MesuresDeBulle } from '#/features/chat/menu/menuTypes';
import { usePastilleDeReactions } from '#/features/chat/menu/PastilleDeReactions';
import type { Comment } from '#/features/feed/post';
import { clipboard } from '#/platform/clipboard';
import { showAlert } from '#/ui/dialogs/showAlert';
import { mesurerVue } from '#/ui/motion/mesurerVue';
import { haptic } from '#/ui/touch/vibrer';
import { ACTIONS_COMMENTAIRE_DESTRUCTIVES, actionsDuMenuCommentaire, type EtatDuCommentaire } from './commentRules';
import type { RowView } from './RangeeCommentaireV2';

interface Reglages {
  rendreCopie: (comment: Comment) => ReactNode;
  etat: (comment: Comment) => EtatDuCommentaire;
  onRepondre: (comment: Comment) => void;
  onSignaler: (comment: Comment) => void;
  onSupprimer: (comment: Comment) => void;
  /** `null` when the member chose their own reaction again. */
  onReagir: (comment: Comment, emoji: string | null) => void;
  fondCopie: string;
}

interface Held {
  comment: Comment;
  view: RowView;
  mesures: MesuresDeBulle | null;
}

const TEST_ID = 'menu-commentaire';
const ICONES = { repondre: 'arrow-undo', copier: 'copy', signaler: 'flag', supprimer: 'trash' } as const;
const MARGE = spacing.sm;

async function mesurer(view: RowView): Promise<MesuresDeBulle | null> {
  const rangee = await mesurerVue(view).catch(() => null);
  if (!rangee) return null;
  const { x, y, largeur, hauteur } = rangee;
  return { rangee, cible: { x: x - MARGE, y: y - MARGE, largeur: largeur + 2 * MARGE, hauteur: hauteur + 2 * MARGE } };
}

interface MenuProps extends Held {
  reglages: Reglages;
  onAffiche: () => void;
  onRepose: () => void;
  onFerme: () => void;
}

function MenuDeCommentaire({ comment, view, mesures, reglages, ...owner }: MenuProps) {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const pastille = usePastilleDeReactions({
    reactions: REACTIONS_RAPIDES,
    choisie: comment.myReaction,
    onReact: (emoji) => reglages.onReagir(comment, emoji === comment.myReaction ? null : emoji),
    testID: TEST_ID,
  });
  const gestes = {
    repondre: () => reglages.onRepondre(comment),
    signaler: () => reglages.onSignaler(comment),
    copier: () =>
      clipboard.write(comment.content).then(
        () => toast.success(t('feed.menuCommentaire.copie')),
        () => toast.error(t('feed.menuCommentaire.copieEchec')),
      ),
    supprimer: () =>
      showAlert(t('feed.menuCommentaire.supprimerTitre'), t('feed.menuCommentaire.supprimerCorps'), [
        { text: t('common.cancel'), style: 'cancel' },
        {
          text: t('feed.menuCommentaire.supprimerConfirmer'),
          style: 'destructive',
          onPress: () => reglages.onSupprimer(comment),
        },
      ]),
  };
  const actions = actionsDuMenuCommentaire(reglages.etat(comment)).map((cle) =>
    menuRow({
      cle,
      libelle: t(`feed.menuCommentaire.${cle}`),
      icone: ICONES[cle],
      geste: gestes[cle],
      destructive: ACTIONS_COMMENTAIRE_DESTRUCTIVES.has(cle),
    }),
  );
  const { echelle } = motion.bulle.agrandir;
  return (
    <MenuSouleve
      {...owner}
      actions={actions}
      ancrage="gauche"
      copie={mesures && reglages.rendreCopie(comment)}
      echelle={mesures ? Math.max(1, Math.min(echelle, (width - 2 * MARGE) / mesures.cible.largeur)) : echelle}
      fondCopie={{ couleur: reglages.fondCopie, rayon: radiusV2.inner }}
      mesures={mesures}
      pastille={pastille}
      remesurer={() => mesurer(view)}
      testID={TEST_ID}
    />
  );
}

/** What a long press on a comment raises, one at a time: mount `element`, and hide the row `souleveId`. */
export function useMenuDeCommentaire(reglages: Reglages) {
  const [held, setHeld] = useState<Held | null>(null);
  const [souleveId, setSouleveId] = useState<string | null>(null);
  const isBusy = useRef(false);

  const ouvrir = (comment: Comment, view: RowView) => {
    if (isBusy.current) return;
    isBusy.current = true;
    haptic.light();
    void mesurer(view).then((mesures) => setHeld({ comment, view, mesures }));
  };
  const onFerme = () => {
    isBusy.current = false;
    setHeld(null);
    setSouleveId(null);
  };
  const element = held && (
    <MenuDeCommentaire
      {...held}
      onAffiche={() => setSouleveId(held.mesures && held.comment.id)}
      onFerme={onFerme}
      onRepose={() => setSouleveId(null)}
      reglages={reglages}
    />
  );
  return { ouvrir, souleveId, element };
}
