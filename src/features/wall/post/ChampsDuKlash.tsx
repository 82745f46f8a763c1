import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { formatPct, formatZuv } from '#/core/format/amounts';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BullesParier } from '#/features/betting/outcomes/BullesParier';
import { MAX_BET_AMOUNT } from '#/features/betting/rules/stakes';
import { Libelle } from '#/features/betting/steps/blocks/Libelle';
import { tiennentCoteACote } from '#/features/betting/steps/tiennentCoteACote';
import type { Event } from '#/features/events/event';
import { marcheParIssue, marcheVivant } from '#/features/events/market/stakes';
import { LegendeMise } from '#/features/wall/parts/LegendeMise';
import { Remarque } from '#/features/wall/parts/Remarque';
import { minimumLisible } from '#/features/wall/take/takeRules';
import { ChampV2 } from '#/ui/controls/ChampV2';
import { Reglette } from '#/ui/ruler/Reglette';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { PIQUE_MAX } from './postingForm';
import { MISE_MIN_KLASH, minimumParPrise } from './postingRules';
import type { Publication } from './usePublication';

interface ChoixDuCampProps extends Publication {
  event: Event;
  issues: readonly { code: string; label: string }[];
}

export function ChoixDuCamp({ event, issues, formulaire, changer }: ChoixDuCampProps) {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const tresGrand = useTexteTresGrand();
  const codes = issues.map(({ code }) => code);
  const { parts } = marcheVivant(codes, undefined, marcheParIssue(event, issues));
  const bulles = issues.map(({ code, label }) => {
    const part = parts[code] ?? null;
    return { code, libelle: label, part, droite: part === null ? null : formatPct(part) };
  });
  return (
    <View style={styles.section}>
      <Libelle texte={t('refonte.pari.tonCamp')} />
      <BullesParier
        accessibilityLabel={t('refonte.klash.pose.tonCamp')}
        bulles={bulles}
        choisie={formulaire.issue}
        disposition={!tresGrand && tiennentCoteACote(bulles, width) ? 'ligne' : 'colonne'}
        onChoisir={(issue) => changer({ issue })}
      />
    </View>
  );
}

export function ChoixDeLaMise({ formulaire: { miseZuv }, lecture, solde, soldeMontre, enEnvoi, changer }: Publication) {
  const { t } = useTranslation();
  const tropPetite = lecture.sousLeMinimum
    ? t('refonte.klash.pose.miseMinimum', { min: formatZuv(MISE_MIN_KLASH, { unite: false }) })
    : null;
  const erreur = lecture.motif === 'soldeInsuffisant' ? t('wall.errBalance') : tropPetite;
  return (
    <View style={styles.section}>
      <LegendeMise soldeCentimes={soldeMontre} />
      <View style={enEnvoi && styles.figee}>
        <Reglette
          indication={
            erreur
              ? undefined
              : t('refonte.klash.pose.chaquePrise', {
                  min: minimumLisible(minimumParPrise(lecture.amount), { unite: false }),
                })
          }
          maxZuv={Math.floor(Math.min(MAX_BET_AMOUNT, solde ?? MAX_BET_AMOUNT) / 100)}
          minZuv={MISE_MIN_KLASH / 100}
          onChange={(zuv) => changer({ miseZuv: zuv })}
          testID="wall-create-amount"
          valeurZuv={miseZuv}
        />
      </View>
      <Remarque centree erreur texte={erreur} />
    </View>
  );
}

export function ChampPique({ formulaire: { anonyme, pique }, changer, reprendrePique }: Publication) {
  const { t } = useTranslation();
  const reprendre = useEffectEvent(reprendrePique);
  useEffect(() => reprendre(), []);
  if (anonyme) return <Remarque testID="wall-create-pique-fermee" texte={t('refonte.klash.pose.piqueFermee')} />;
  const libelle = t('refonte.klash.pose.pique');
  return (
    <View style={styles.section}>
      <Libelle
        droite={<Remarque texte={t('refonte.klash.pose.compteur', { n: pique.length, max: PIQUE_MAX })} />}
        texte={libelle}
      />
      <ChampV2
        accessibilityLabel={libelle}
        maxLength={PIQUE_MAX}
        multiline
        onChangeText={(texte) => changer({ pique: texte })}
        placeholder={t('refonte.klash.pose.piquePlaceholder')}
        testID="wall-create-pique"
        value={pique}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: ESPACES_V2.m },
  figee: { pointerEvents: 'none' },
});
