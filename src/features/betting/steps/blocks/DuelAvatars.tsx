import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { fonduReduit } from '#/design/motion/fonduReduit';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MOUVEMENT_V2 } from '#/design/tokens/layout';
import { pointilles } from '#/design/tokens/surfaceStyles';
import { AvatarR } from '#/ui/avatars/AvatarR';
import type { JoueurPerche } from '#/ui/outcomes/PercheAvatars';
import { TexteV2 } from '#/ui/text/TexteV2';
import { cercleDeTete, TAILLE_DE_TETE, TeteDeResultat } from './TeteDeResultat';

const INITIALE_MIN = 12;

const arrivee = () => ZoomIn.duration(MOUVEMENT_V2.duelComplete.avatar);

interface DuelAvatarsProps {
  moi: JoueurPerche;
  /** Their name; none while nobody has taken the other side. */
  adversaire?: string | null;
}

/** The member and who stands against them. */
export function DuelAvatars({ moi, adversaire }: DuelAvatarsProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const reduit = useMouvementReduit();
  return (
    <TeteDeResultat>
      <AvatarR
        identifiant={moi.id}
        initialeMin={INITIALE_MIN}
        photoUrl={moi.photoUrl}
        pseudo={moi.pseudo}
        taille={TAILLE_DE_TETE}
      />
      <TexteV2 couleur={p.texteTertiaire} typo="metaFort">
        {t('refonte.pari.resultat.vs')}
      </TexteV2>
      {adversaire ? (
        <Animated.View entering={reduit ? fonduReduit.entree() : arrivee()} key={adversaire}>
          <AvatarR identifiant={adversaire} initialeMin={INITIALE_MIN} pseudo={adversaire} taille={TAILLE_DE_TETE} />
        </Animated.View>
      ) : (
        <View
          accessibilityLabel={t('refonte.pari.resultat.adversaireAVenir')}
          accessibilityRole="image"
          accessible
          style={[cercleDeTete, pointilles(p.texteTertiaire)]}
        >
          <TexteV2 couleur={p.texteSecondaire} typo="titreFeuille">
            {INCONNU}
          </TexteV2>
        </View>
      )}
    </TeteDeResultat>
  );
}

const INCONNU = '?';
