import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useLecturePhotoKlash } from '#/design/images/lecturePhotoKlash';
import { motion } from '#/design/motion/motion';
import { ESPACES_V2, OPACITE, RAYONS } from '#/design/tokens/layout';
import { VERRE } from '#/design/tokens/surfaceColors';
import { ApercuAutocollant } from '#/features/shop/art/ApercuAutocollant';
import type { Skin } from '#/features/shop/art/habillages';
import { TextureKlashFond } from '#/features/shop/art/TextureKlashFond';
import {
  buildWallCardModel,
  campPris,
  contexteEvenement,
  imageEvenement,
  numeroDuKlash,
  piqueKlash,
  type WallCardOptions,
} from '#/features/wall/cards/cardModel';
import { lectureDuKlash, nomDuPoseur } from '#/features/wall/cards/cardWords';
import type { Klash } from '#/features/wall/klash';
import { resolvePosterDisplay } from '#/features/wall/posterDisplay';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { PileAvatars } from '#/ui/avatars/PileAvatars';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { CarteVerre } from '#/ui/kitR/CarteVerre';
import { Pastille } from '#/ui/kitR/Pastille';
import { TexteR } from '#/ui/text/TexteR';
import { Touchable } from '#/ui/touch/Touchable';
import { etatDeLaCarte, photoFloutee, visagesDesReleveurs } from './glassModel';
import { BoutonBlanc, BoutonRond, BoutonVerre, Colonne, HAUTEUR_BOUTON, Losange } from './glassParts';

type Action = ((klash: Klash) => void) | undefined;

export interface CarteKlashVerreProps extends WallCardOptions {
  bet: Klash;
  canCreate?: boolean;
  onPress?: Action;
  onLongPress?: (() => void) | undefined;
  onAccept?: Action;
  onCancel?: Action;
  onShare?: Action;
  onReport?: Action;
  onOptions?: Action;
  onPressUser?: ((memberId: string) => void) | undefined;
  issueLabel?: string;
  campAdverse?: string;
  /** Names the poster on their own klash too. */
  identite?: boolean;
  hideEventContext?: boolean;
  habillage?: Skin | null;
}

/** The earlier look of a klash: dark glass over its event's photo. */
export const CarteKlashVerre = memo(function CarteKlashVerre(props: CarteKlashVerreProps) {
  const { bet, readOnly = false, onPress, onLongPress, hideEventContext, habillage } = props;
  const { t } = useTranslation();
  const photo = imageEvenement(bet);
  const { lecture } = useLecturePhotoKlash(photo);
  const fond = {
    floutee: bet.eventImageBlurred ?? photoFloutee(photo),
    dominante: bet.eventImageDominantColor ?? (lecture === 'echec' ? null : lecture?.dominante),
  };
  const { isTerminal, isMasked } = buildWallCardModel(bet);
  const peau = isMasked ? null : habillage;
  const pique = piqueKlash(bet);
  const carte = (
    <View style={isTerminal && styles.eteinte}>
      <CarteVerre fond={fond} style={pique !== null && styles.surLaPique}>
        {peau?.texture ? <TextureKlashFond couleur={VERRE.texte} texture={peau.texture} /> : null}
        <View style={styles.corps}>
          {hideEventContext ? null : <Evenement bet={bet} />}
          <Auteur {...props} />
          <View style={styles.montants}>
            <Colonne centimes={bet.amount} libelle={t('wall.verre.mise')} premiere />
            <Colonne centimes={bet.remaining} libelle={t('wall.verre.reste')} />
          </View>
          <Pied {...props} />
        </View>
      </CarteVerre>
      {pique === null ? null : (
        <View style={[styles.ligne, styles.pique]}>
          <Visage bet={bet} taille={20} />
          <TexteR couleur={VERRE.texte} style={styles.large} typo="meta">
            {pique}
          </TexteR>
        </View>
      )}
      {peau?.autocollant ? (
        <View style={styles.autocollant}>
          <ApercuAutocollant autocollant={peau.autocollant} taille={56} />
        </View>
      ) : null}
    </View>
  );
  if (!onPress && !onLongPress) return carte;
  const piqueLue = pique && [!isMasked && nomDuPoseur(bet, t), pique].filter(Boolean).join(' : ');
  return (
    <Touchable
      accessibilityLabel={[lectureDuKlash(bet, t), piqueLue].filter(Boolean).join('. ')}
      activeOpacity={readOnly ? 1 : undefined}
      delayLongPress={motion.duration.longPress}
      noScale={readOnly}
      onLongPress={onLongPress && (() => onLongPress())}
      onPress={onPress && (() => onPress(bet))}
    >
      {carte}
    </Touchable>
  );
});

function Evenement({ bet }: { bet: Klash }) {
  const { t } = useTranslation();
  const photo = imageEvenement(bet);
  const titre = contexteEvenement(bet)?.title;
  return (
    <>
      <View style={styles.bande}>
        {photo ? <OptimizedImage style={StyleSheet.absoluteFill} uri={photo} /> : null}
        <Pastille libelle={t('refonte.accueil.klashNumero', { code: numeroDuKlash(bet) })} variante="image" />
      </View>
      {titre ? (
        <TexteR couleur={VERRE.texte} numberOfLines={2} typo="titreCarte">
          {titre}
        </TexteR>
      ) : null}
    </>
  );
}

function Visage({ bet, taille }: { bet: Klash; taille: number }) {
  const { userId, label, avatarUrl } = resolvePosterDisplay(bet.poster);
  return <AvatarR identifiant={userId ?? bet.id} photoUrl={avatarUrl} pseudo={label} taille={taille} />;
}

function Auteur({ bet, identite = false, issueLabel, campAdverse, onPressUser }: CarteKlashVerreProps) {
  const { t } = useTranslation();
  const { userId, label } = resolvePosterDisplay(bet.poster);
  const camp = issueLabel ?? campPris(bet);
  const auteur = (
    <>
      <Visage bet={bet} taille={30} />
      <TexteR couleur={VERRE.texte} numberOfLines={1} style={styles.large} typo="corpsFort">
        {identite ? label : nomDuPoseur(bet, t)}
      </TexteR>
    </>
  );
  return (
    <View style={styles.ligne}>
      {userId && onPressUser ? (
        <Touchable containerStyle={styles.large} onPress={() => onPressUser(userId)} style={styles.ligne}>
          {auteur}
        </Touchable>
      ) : (
        auteur
      )}
      {camp ? <Pastille libelle={camp} variante="une" /> : null}
      {campAdverse ? <Pastille libelle={campAdverse} variante="image" /> : null}
    </View>
  );
}

function Pied({ bet, onAccept, onCancel, onShare, onReport, onOptions, ...options }: CarteKlashVerreProps) {
  const { t } = useTranslation();
  const { action, isTerminal, terminalLabelKey } = buildWallCardModel(bet, options);
  const etat = etatDeLaCarte(bet, isTerminal);
  const cle = etat === 'termine' ? terminalLabelKey : (`wall.verre.${etat}` as const);
  const visages = visagesDesReleveurs(bet);
  const ronds = [
    { icone: 'export', libelle: t('refonte.klash.partager'), agir: onShare, testID: 'klash-verre-partager' },
    { icone: 'flag-outline', libelle: t('wall.reportKlash'), agir: onReport, testID: 'klash-verre-signaler' },
    { icone: 'ellipsis-horizontal', libelle: t('wall.verre.options'), agir: onOptions, testID: 'klash-verre-options' },
  ];
  return (
    <View style={[styles.ligne, styles.pied]}>
      {visages.length > 0 ? <PileAvatars joueurs={visages} taille={20} /> : null}
      {etat === 'personne' || etat === 'anonyme' ? <Losange libelle="?" pointille={etat === 'anonyme'} /> : null}
      <TexteR couleur={VERRE.texteSecondaire} style={styles.large} typo="meta">
        {cle && t(cle)}
      </TexteR>
      {ronds.map(({ agir, ...rond }) => agir && <BoutonRond {...rond} key={rond.testID} onPress={() => agir(bet)} />)}
      {action === 'accept' && onAccept ? (
        <BoutonBlanc
          icone="sword"
          libelle={t('refonte.klash.relever')}
          onPress={() => onAccept(bet)}
          testID="klash-verre-relever"
        />
      ) : null}
      {action === 'cancel' && onCancel ? (
        <BoutonVerre
          icone="close"
          libelle={t('wall.cancelConfirmAction')}
          onPress={() => onCancel(bet)}
          testID="klash-verre-annuler"
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  eteinte: { opacity: OPACITE.eteinte },
  corps: { gap: ESPACES_V2.ml },
  ligne: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  large: { flex: 1 },
  bande: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    height: 128,
    padding: ESPACES_V2.m,
    paddingRight: 44,
    borderRadius: RAYONS.carte - ESPACES_V2.s,
    backgroundColor: VERRE.panneau,
    overflow: 'hidden',
  },
  montants: {
    flexDirection: 'row',
    paddingVertical: ESPACES_V2.m,
    borderRadius: RAYONS.carte - ESPACES_V2.s,
    backgroundColor: VERRE.panneau,
  },
  pied: { minHeight: HAUTEUR_BOUTON },
  surLaPique: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  pique: {
    padding: ESPACES_V2.ml,
    borderBottomLeftRadius: RAYONS.carte,
    borderBottomRightRadius: RAYONS.carte,
    backgroundColor: VERRE.repli,
  },
  autocollant: { position: 'absolute', top: -12, right: -8, zIndex: 1, pointerEvents: 'none' },
});
