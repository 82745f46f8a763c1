import { Fragment, memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { traduireAnciennete } from '#/core/format/ages';
import { formatAmountCentimes } from '#/core/format/currency';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { KlashTake } from '#/features/wall/klash';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import {
  type LigneDeReleve,
  lignesDesReleves,
  type PortesDeReleve,
  porteDuReleve,
  resteARelever,
} from './lignesDesReleves';

const AVATAR = 32;

interface RelevesDuKlashProps extends PortesDeReleve {
  releves: readonly KlashTake[];
  estPosteur: boolean;
  statut: string;
  remainingAmount?: number;
  remaining?: number;
}

/** The earlier list of takes: a card that also says what remains. */
export const RelevesDuKlash = memo(function RelevesDuKlash(props: RelevesDuKlashProps) {
  const { releves, estPosteur, statut, remainingAmount, remaining, ...portes } = props;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const lignes = lignesDesReleves(releves, estPosteur);
  const reste = resteARelever(statut, remainingAmount, remaining);
  return (
    <View style={[styles.carte, { backgroundColor: p.carte }]} testID="klash-releves">
      <View style={styles.entete}>
        <TexteV2 accessibilityRole="header" typo="titreCarte">
          {t('wall.relevesTitre')}
        </TexteV2>
        {reste === null ? null : (
          <TexteV2 couleur={p.texteSecondaire} style={styles.chiffres} testID="klash-releves-reste" typo="meta">
            {t('wall.relevesReste', { amount: formatAmountCentimes(reste) })}
          </TexteV2>
        )}
      </View>
      {lignes.length === 0 ? (
        <TexteV2 couleur={p.texteTertiaire} testID="klash-releves-vide" typo="corpsSerre">
          {t('wall.relevesAucune')}
        </TexteV2>
      ) : null}
      {lignes.map((ligne, rang) => (
        <Fragment key={ligne.cle}>
          {rang > 0 ? <View style={[styles.filet, { backgroundColor: p.filet }]} /> : null}
          <Rangee {...portes} ligne={ligne} rang={rang} />
        </Fragment>
      ))}
    </View>
  );
});

function Rangee({ ligne, rang, ...portes }: PortesDeReleve & { ligne: LigneDeReleve; rang: number }) {
  const { t, i18n } = useTranslation();
  const p = useRefonteV2();
  const who = ligne.estMoi ? t('wall.releveToi') : (ligne.nom ?? t('wall.releveAnonyme'));
  const when = traduireAnciennete(ligne.quand, t, i18n.language) ?? '';
  const amount = `${formatAmountCentimes(ligne.montant)} ZUV`;
  const lecture = t('wall.releveA11y', { who, amount, when });
  const ouvrir = porteDuReleve(ligne, portes);
  const contenu = (
    <>
      {ligne.nom ? (
        <AvatarR
          identifiant={ligne.userId ?? ligne.nom}
          photoUrl={ligne.avatarUrl}
          pseudo={ligne.nom}
          taille={AVATAR}
        />
      ) : (
        <View style={[styles.inconnu, { backgroundColor: p.secondaire }]}>
          <Icon color={p.texteTertiaire} name="person-outline" size={16} />
        </View>
      )}
      <View style={styles.textes}>
        <TexteV2 numberOfLines={1} typo="corpsFort">
          {who}
        </TexteV2>
        {when ? (
          <TexteV2 couleur={p.texteTertiaire} typo="meta">
            {when}
          </TexteV2>
        ) : null}
      </View>
      <TexteV2 style={styles.chiffres} typo="corpsFort">
        {amount}
      </TexteV2>
      {ligne.monPariId ? <Icon color={p.texteTertiaire} name="chevron-forward" size={16} /> : null}
    </>
  );
  if (!ouvrir) {
    return (
      <View accessibilityLabel={lecture} accessible style={styles.rangee} testID={`klash-releve-${rang}`}>
        {contenu}
      </View>
    );
  }
  return (
    <Touchable
      accessibilityLabel={ligne.monPariId ? `${lecture}. ${t('wall.releveVoirMonPari')}` : lecture}
      onPress={ouvrir}
      style={styles.rangee}
      testID={`klash-releve-${ligne.monPariId ? 'pari' : 'profil'}-${rang}`}
    >
      {contenu}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  carte: { padding: ESPACES_V2.l, borderRadius: RAYONS_V2.groupe, borderCurve: 'continuous' },
  entete: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    marginBottom: ESPACES_V2.xs,
  },
  chiffres: { fontVariant: ['tabular-nums'] },
  filet: { height: 1, marginLeft: AVATAR + ESPACES_V2.ml },
  rangee: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, minHeight: 56 },
  inconnu: {
    width: AVATAR,
    height: AVATAR,
    borderRadius: RAYONS_V2.rond,
    alignItems: 'center',
    justifyContent: 'center',
  },
  textes: { flex: 1 },
});
