import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { formatAmountCentimes } from '#/core/format/currency';
import { formatEcheance } from '#/core/format/deadlines';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TAILLE_MIN_V2 } from '#/design/tokens/textRoles';
import { CARTE_DEFI_V2, coinsBulle } from '#/features/chat/bubbles/bubbleTokens';
import { largeurCarteDefiV2 } from '#/features/chat/cards/cardWidths';
import { HeureDeCarte } from '#/features/chat/cards/HeureDeCarte';
import { ZoneDeCarte } from '#/features/chat/cards/ZoneDeCarte';
import type { JoueurDefi } from '#/features/social/challenges/challenge';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { estEcheanceUrgente } from '#/ui/controls/estEcheanceUrgente';
import { PastilleV2 } from '#/ui/controls/PastilleV2';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { useMaintenantEcheance } from '#/ui/kitR/useMaintenantEcheance';
import { TexteV2 } from '#/ui/text/TexteV2';
import { attendSaReponse, type CarteDeDefiProps, estEteint, OPACITE_ETEINTE } from './defi';
import { boutonsDuDefi, textesDuDefi } from './textesDuDefi';

const { rembourrage, vignette, rayonVignette, avatar, filetDuel } = CARTE_DEFI_V2;
const UNITE = 'ZUV';

/** Apart from the card, which then doesn't redraw with the clock. */
function Delai({ expiresAt }: { expiresAt: string }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const maintenant = useMaintenantEcheance(expiresAt);
  const echeance = formatEcheance(expiresAt, maintenant, 'expire');
  if (!echeance || echeance.passee) return null;
  return (
    <TexteV2
      accessibilityLabel={echeance.lecteur}
      couleur={estEcheanceUrgente(expiresAt, maintenant) ? p.urgence : p.texteTertiaire}
      testID="defi-bulle-echeance"
      typo="metaGras"
    >
      {t('bubble.event.challenge.timeLeft', { duree: echeance.court })}
    </TexteV2>
  );
}

function Camp({ joueur, nom, issue, mien }: { joueur: JoueurDefi; nom: string; issue: string; mien: boolean }) {
  return (
    <View style={[styles.camp, mien && styles.aRebours]}>
      <AvatarR
        identifiant={joueur.id || nom}
        initialeMin={TAILLE_MIN_V2}
        photoUrl={joueur.photoUrl}
        pseudo={joueur.pseudo || nom}
        taille={avatar}
      />
      <View style={[styles.nomEtIssue, mien && styles.aRebours]}>
        <TexteV2 numberOfLines={1} style={styles.cede} typo="corpsSerreFort">
          {nom}
        </TexteV2>
        <PastilleV2 libelle={issue} tronquee variante={mien ? 'forte' : 'neutre'} />
      </View>
    </View>
  );
}

function LigneDuMontant({ libelle, montant, gagne }: { libelle: string; montant: string | null; gagne?: boolean }) {
  const p = useRefonteV2();
  return (
    <View accessible style={styles.registre} testID="defi-bulle-montant">
      <TexteV2 couleur={p.texteSecondaire} style={styles.libre} typo="corpsSerre">
        {libelle}
      </TexteV2>
      {montant === null ? null : (
        <>
          <TexteV2 couleur={gagne ? p.vertTexte : p.texte} typo="montant">
            {montant}
          </TexteV2>
          <TexteV2 couleur={p.texteTertiaire} typo="uniteSerree">
            {UNITE}
          </TexteV2>
        </>
      )}
    </View>
  );
}

/** A challenge between two members, in the redesigned conversation. */
export const CarteDefiV2 = memo(function CarteDefiV2(defi: CarteDeDefiProps) {
  const { etat, sortant, titre, vignetteUrl, montant, expiresAt } = defi;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const width = largeurCarteDefiV2(useWindowDimensions().width);
  const { kicker, toi, faceAFace, verdict, phrase } = textesDuDefi(defi, t, true);
  const boutons = boutonsDuDefi(defi, t);
  const eteint = estEteint(etat);
  const encre = eteint ? p.texteSecondaire : p.texte;
  const mise = { libelle: t('bubble.event.challenge.eachStakes'), montant: formatAmountCentimes(montant) };

  const bouton = ({ principal, ...props }: (typeof boutons)[number], place: number) => (
    <BoutonV2 {...props} key={place} part={principal ? 5 : 4} serre variante={principal ? 'principal' : 'neutre'} />
  );

  return (
    <View
      style={[styles.carte, coinsBulle(sortant), { width, backgroundColor: p.carteConversation }]}
      testID={`defi-${etat}`}
    >
      <View style={styles.entete}>
        <Icon color={attendSaReponse(etat) ? p.vertTexte : p.texteTertiaire} name="flash" size={16} weight="fill" />
        <TexteV2 couleur={encre} numberOfLines={2} style={styles.libre} typo="corpsSerreGras">
          {kicker}
        </TexteV2>
        {attendSaReponse(etat) && expiresAt ? <Delai expiresAt={expiresAt} /> : null}
      </View>
      {titre ? (
        <ZoneDeCarte accessibilityLabel={titre} onPress={defi.onPress} style={styles.evenement}>
          {vignetteUrl ? (
            <OptimizedImage
              borderRadius={rayonVignette}
              size={vignette}
              style={[{ backgroundColor: p.piste }, eteint && styles.eteinte]}
              uri={vignetteUrl}
            />
          ) : null}
          <TexteV2 couleur={encre} numberOfLines={3} style={styles.libre} typo="titreEvenement">
            {titre}
          </TexteV2>
        </ZoneDeCarte>
      ) : null}
      {eteint ? null : (
        <>
          <View accessibilityLabel={faceAFace} accessible style={styles.duel}>
            <Camp issue={defi.sonIssue} joueur={defi.eux} mien={false} nom={defi.eux.pseudo} />
            <View style={[styles.filet, { backgroundColor: p.liserePourtour }]} />
            <Camp issue={defi.monIssue} joueur={defi.moi} mien nom={toi} />
          </View>
          <LigneDuMontant {...(verdict ?? mise)} />
        </>
      )}
      {phrase ? (
        <TexteV2 couleur={p.texteTertiaire} style={eteint && styles.phraseSeule} typo="meta">
          {phrase}
        </TexteV2>
      ) : null}
      {boutons.length > 0 ? <View style={styles.boutons}>{[...boutons].reverse().map(bouton)}</View> : null}
      <HeureDeCarte accuse={defi.accuse} encre={p.texteTertiaire} heure={defi.heure} style={styles.heure} />
    </View>
  );
});

const styles = StyleSheet.create({
  carte: { maxWidth: '100%', padding: rembourrage },
  libre: { flex: 1 },
  cede: { flexShrink: 1 },
  eteinte: { opacity: OPACITE_ETEINTE },
  entete: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.s },
  evenement: { flexDirection: 'row', alignItems: 'flex-start', gap: ESPACES_V2.ml, marginTop: ESPACES_V2.ml },
  duel: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    marginTop: ESPACES_V2.xs,
    paddingVertical: ESPACES_V2.ml,
  },
  camp: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  // A side that doesn't fit beside its name goes under it: it is what the member bets on.
  nomEtIssue: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: ESPACES_V2.m,
    rowGap: ESPACES_V2.micro,
  },
  aRebours: { flexDirection: 'row-reverse' },
  filet: { width: filetDuel.largeur, height: filetDuel.hauteur },
  registre: { flexDirection: 'row', alignItems: 'baseline', gap: ESPACES_V2.xs, marginBottom: ESPACES_V2.micro },
  phraseSeule: { marginTop: ESPACES_V2.ml },
  boutons: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m, marginTop: ESPACES_V2.ml },
  heure: { marginTop: ESPACES_V2.m, marginBottom: -ESPACES_V2.xs },
});
