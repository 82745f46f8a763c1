import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { montantServi } from '#/core/format/montantServi';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { LegendeMise } from '#/features/wall/parts/LegendeMise';
import { RegistreDuGain } from '#/features/wall/parts/RegistreDuGain';
import { Remarque } from '#/features/wall/parts/Remarque';
import { resolvePosterDisplay } from '#/features/wall/posterDisplay';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Reglette } from '#/ui/ruler/Reglette';
import type { CampsDuReleve } from './campsDuReleve';
import { DuelDeReleve, type Releveur } from './DuelDeReleve';
import { messageRefusKey, minimumLisible, plageDeReleve } from './takeRules';
import type { Releve } from './useReleve';

function indicationDe({ klash, bornes }: Releve, t: TFunction) {
  const plage = plageDeReleve(klash);
  if (plage && bornes.plafond === 'plage') {
    return t('refonte.klash.prise.horsPlage', {
      min: minimumLisible(plage.min, { unite: false }),
      max: montantServi(plage.max, { unite: false }),
    });
  }
  const cle =
    bornes.plafond === 'solde' ? 'refonteV2.detailKlash.indicationSolde' : 'refonteV2.detailKlash.indicationReste';
  return t(cle, {
    min: formatZuv(bornes.minZuv * 100, { unite: false }),
    max: formatZuv(bornes.maxZuv * 100, { unite: false }),
  });
}

/** Why nothing can be sent as things stand. */
function obstacleDe({ klash, bornes, depassement }: Releve, t: TFunction) {
  if (bornes.blocage === 'solde')
    return t('refonte.klash.prise.soldeInsuffisant', { min: minimumLisible(bornes.basCentimes, { unite: false }) });
  if (bornes.blocage === 'reste')
    return t('refonte.klash.prise.reste', { montant: montantServi(klash.remaining, { unite: false }) });
  if (depassement === 'auDessusDuReliquat') {
    return t('refonte.klash.prise.resteChange', { montant: montantServi(klash.remaining) });
  }
  return depassement && t(messageRefusKey(depassement));
}

interface SaisieDuReleveProps {
  releve: Releve;
  camps: CampsDuReleve;
  moi: Releveur | null;
}

export function SaisieDuReleve({ releve, camps, moi }: SaisieDuReleveProps) {
  const { t } = useTranslation();
  const { klash, bornes, miseZuv, envoyable } = releve;
  // A ruler whose maximum is below its minimum stands still, at the amount that it is given.
  const regle = envoyable ? bornes : { minZuv: miseZuv, maxZuv: miseZuv - 1 };
  return (
    <View style={styles.saisie}>
      <DuelDeReleve
        auteur={resolvePosterDisplay(klash.poster)}
        campDuPosteur={camps.duPosteur}
        campPris={camps.duReleveur}
        idRepli={klash.id}
        moi={moi}
      />
      <View style={styles.mise}>
        <LegendeMise soldeCentimes={releve.soldeMontre} />
        <Reglette
          dansFeuille
          indication={envoyable ? indicationDe(releve, t) : undefined}
          // A locked ruler hears no keys: a field that was open goes with it.
          key={String(envoyable)}
          maxZuv={regle.maxZuv}
          minZuv={regle.minZuv}
          onChange={releve.choisir}
          testID="releve-reglette"
          valeurZuv={miseZuv}
        />
        <Remarque centree erreur testID="releve-obstacle" texte={obstacleDe(releve, t)} />
      </View>
      {envoyable ? (
        <RegistreDuGain
          libelleGain={camps.libelleGain}
          libellePot={t('refonte.klash.prise.pot')}
          miseCentimes={miseZuv * 100}
        />
      ) : null}
    </View>
  );
}

export function PiedDuReleve({ releve }: { releve: Releve }) {
  const { t } = useTranslation();
  const { bornes, miseZuv, depassement, enEnvoi, enDoute } = releve;
  const note = enDoute
    ? t('refonte.klash.prise.doute', { montant: formatZuv(enDoute.amount) })
    : t('refonte.klash.prise.note');
  const possible = Math.max(bornes.minZuv, Math.min(miseZuv, bornes.maxZuv));
  return (
    <View style={styles.pied}>
      <Remarque centree erreur testID="releve-erreur" texte={depassement ? null : releve.erreur} />
      {depassement ? (
        <BoutonV2
          libelle={t('refonte.klash.prise.ramener', { montant: formatZuv(possible * 100) })}
          onPress={() => releve.choisir(possible)}
          pleineLargeur
          taille="feuille"
          testID="releve-ramener"
          variante="encre"
        />
      ) : (
        <BoutonV2
          chargement={enEnvoi}
          desactive={!releve.envoyable}
          libelle={
            enEnvoi
              ? t('refonte.klash.prise.envoi')
              : t('refonte.klash.prise.cta', { montant: formatZuv(miseZuv * 100) })
          }
          onPress={releve.envoyer}
          pleineLargeur
          taille="feuille"
          testID="releve-cta"
          variante="principal"
        />
      )}
      <Remarque centree testID="releve-note" texte={note} />
    </View>
  );
}

const styles = StyleSheet.create({
  saisie: { gap: ESPACES_V2.l, marginTop: ESPACES_V2.l },
  mise: { gap: ESPACES_V2.m, marginTop: ESPACES_V2.m },
  pied: { gap: ESPACES_V2.m },
});
