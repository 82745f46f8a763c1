import { useEffect, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { accessibility } from '#/platform/accessibility';
import { TexteV2 } from '#/ui/text/TexteV2';
import { BandeReglable } from './BandeReglable';
import { ChampMontant } from './ChampMontant';
import { ElementReglable } from './ElementReglable';
import { graduation } from './graduation';
import { LectureMontant } from './LectureMontant';
import { LienDeSaisie } from './LienDeSaisie';
import { ROLE_DU_MONTANT, type TailleDeMontant } from './readOut';
import { useReglette } from './useReglette';

/** All amounts are whole coins. */
export interface RegletteProps {
  valeurZuv: number;
  minZuv: number;
  /** Below the minimum, it locks the ruler. */
  maxZuv: number;
  onChange: (montant: number) => void;
  indication?: string;
  /** On a sheet, whose wells are lighter. */
  dansFeuille?: boolean;
  accessibilityLabel?: string;
  tailleMontant?: TailleDeMontant;
  /** Amounts carry a plus. */
  gain?: boolean;
  desactive?: boolean;
  /** What the button says that opens the number field. */
  boutonSaisie?: { libelle: string };
  /** Said when a typed amount was brought down to the maximum. */
  phraseMax?: string;
  /** A click and a tick at each step. */
  retourCran?: boolean;
  testID?: string;
}

export function Reglette({
  valeurZuv,
  minZuv,
  maxZuv,
  onChange,
  indication,
  dansFeuille = false,
  accessibilityLabel,
  tailleMontant = 36,
  gain = false,
  desactive = false,
  boutonSaisie,
  phraseMax,
  retourCran = true,
  testID,
}: RegletteProps) {
  const { t } = useTranslation();
  const set = useRefonteV2();
  const inactive = desactive || maxZuv < minZuv;
  // The band is placed anew whenever this list is another one.
  const crans = useMemo(() => graduation(minZuv, maxZuv), [minZuv, maxZuv]);
  const { vue, moteur } = useReglette({
    valeur: valeurZuv,
    min: minZuv,
    max: maxZuv,
    crans,
    inactive,
    retourCran,
    onChange,
  });

  const message = {
    max: () => phraseMax ?? t('refonteV2.reglette.ramenee.max', { montant: formatZuv(maxZuv * 100) }),
    min: () => t('refonteV2.reglette.ramenee.min', { montant: formatZuv(minZuv * 100) }),
  };
  const ramenee = vue.ramenee && message[vue.ramenee]();
  useEffect(() => {
    if (ramenee) accessibility.announce(ramenee);
  }, [ramenee]);

  const fond = dansFeuille ? set.surFeuille : set.tuile;
  const label = accessibilityLabel ?? t('refonteV2.reglette.libelle');
  const typo = ROLE_DU_MONTANT[tailleMontant];
  const closed = vue.texte === null;
  const hint = ramenee || indication;

  return (
    <View style={[styles.well, { backgroundColor: fond }]} testID={testID && `${testID}-puits`}>
      {vue.texte === null ? null : (
        <ChampMontant
          accessibilityLabel={label}
          onChangeText={moteur.taper}
          onValider={moteur.valider}
          texte={vue.texte}
          typo={typo}
        />
      )}
      <ElementReglable
        desactive={desactive}
        gain={gain}
        inactive={inactive}
        label={label}
        max={maxZuv}
        min={minZuv}
        moteur={moteur}
        testID={testID ?? 'reglette-reglable'}
      >
        {closed ? (
          <LectureMontant
            courant={moteur.courant}
            desactive={desactive}
            gain={gain}
            onPress={inactive ? undefined : moteur.ouvrir}
            typo={typo}
          />
        ) : null}
        <BandeReglable
          actif={!inactive}
          crans={crans}
          desactive={desactive}
          fond={fond}
          montant={valeurZuv}
          moteur={moteur}
        />
      </ElementReglable>
      {inactive ? null : (
        <LienDeSaisie
          enSaisie={!closed}
          libelle={boutonSaisie?.libelle}
          onOuvrir={moteur.ouvrir}
          onValider={moteur.valider}
        />
      )}
      {hint ? (
        <TexteV2 couleur={set.texteSecondaire} style={styles.hint} testID="reglette-indication" typo="meta">
          {hint}
        </TexteV2>
      ) : null}
    </View>
  );
}

const { rembourrageHaut, rembourrageBas } = COMPOSANTS_V2.reglette;

const styles = StyleSheet.create({
  well: {
    paddingTop: rembourrageHaut,
    paddingBottom: rembourrageBas,
    borderRadius: RAYONS_V2.champ,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  hint: { marginTop: ESPACES_V2.m, paddingHorizontal: 12, textAlign: 'center' },
});
