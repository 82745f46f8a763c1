import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import {
  bornesReglette,
  centimesDeSaisie,
  LIMITE_PROPOSEE_ZUV,
  MONTANTS_RAPIDES_LIMITE_ZUV,
} from '#/features/responsible/gamblingRules';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Reglette } from '#/ui/ruler/Reglette';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { SheetText, sheetStyles } from './SheetText';

interface FeuilleLimiteProps {
  visible: boolean;
  titre: string;
  aide?: string | undefined;
  /** In hundredths. */
  limiteActuelle: number | null;
  enCours: boolean;
  /** A pause or an exclusion is in force: a limit can only tighten. */
  fige?: boolean;
  attente?: string | undefined;
  onAnnulerAttente?: (() => void) | undefined;
  /** With hundredths, or with null to remove the limit. */
  onEnregistrer: (centimes: number | null) => void;
  onClose: () => void;
  apresDescente?: () => void;
}

const CHIP_SLOP = (MESURES_V2.cible - HAUTEURS_V2.puce) / 2;

function QuickAmount({ coins, isChosen, onPress }: { coins: number; isChosen: boolean; onPress: () => void }) {
  const set = useRefonteV2();
  return (
    <Touchable
      accessibilityLabel={formatZuv(coins * 100)}
      accessibilityState={{ selected: isChosen }}
      containerStyle={styles.share}
      hitSlop={{ top: CHIP_SLOP, bottom: CHIP_SLOP }}
      onPress={onPress}
      style={[styles.chip, { backgroundColor: isChosen ? set.encre : set.secondaire }]}
      testID={`limite-rapide-${coins}`}
    >
      <TexteV2 couleur={isChosen ? set.surEncre : set.texte} numberOfLines={1} typo={isChosen ? 'puceChoisie' : 'puce'}>
        {formatZuv(coins * 100, { unite: false })}
      </TexteV2>
    </Touchable>
  );
}

export function FeuilleLimite(props: FeuilleLimiteProps) {
  const { aide, limiteActuelle, enCours, fige = false, attente, onAnnulerAttente, onEnregistrer, ...sheet } = props;
  const { t } = useTranslation();
  const { surFeuille, texteTertiaire } = useRefonteV2();
  const current = limiteActuelle === null ? null : Math.trunc(limiteActuelle / 100);
  const [coins, setCoins] = useState(current ?? LIMITE_PROPOSEE_ZUV);
  const { min, max } = bornesReglette(current);
  const toSave = centimesDeSaisie(String(coins));
  const isRefusedRaise = fige && current !== null && coins > current;
  const footer = (
    <View style={styles.footer}>
      <BoutonV2
        chargement={enCours}
        desactive={toSave === null || coins === current || isRefusedRaise || enCours}
        libelle={t('refonte.jeuResponsable.enregistrer')}
        onPress={() => onEnregistrer(toSave)}
        pleineLargeur
        taille="feuille"
        testID="limite-enregistrer"
        variante="principal"
      />
      {current !== null && !fige ? (
        <BoutonV2
          desactive={enCours}
          libelle={t('refonte.jeuResponsable.retirer')}
          onPress={() => onEnregistrer(null)}
          pleineLargeur
          taille="grand"
          testID="limite-retirer"
          variante="neutre"
        />
      ) : null}
    </View>
  );
  return (
    <FeuilleV2 {...sheet} hauteur={0.9} piedFixe={footer}>
      <View style={sheetStyles.body}>
        {aide ? <SheetText>{aide}</SheetText> : null}
        {attente && onAnnulerAttente ? (
          <View style={[styles.waiting, { backgroundColor: surFeuille }]} testID="limite-attente">
            <TexteV2 typo="corpsSerre">{attente}</TexteV2>
            <BoutonV2
              desactive={enCours}
              libelle={t('refonteV2.jeuConfid.annulerAttente')}
              onPress={onAnnulerAttente}
              taille="petit"
              testID="limite-annuler-attente"
              variante="neutre"
            />
          </View>
        ) : null}
        <Reglette
          accessibilityLabel={sheet.titre}
          dansFeuille
          maxZuv={max}
          minZuv={min}
          onChange={setCoins}
          retourCran={false}
          testID="limite-reglette"
          valeurZuv={coins}
        />
        <View style={styles.chips}>
          {MONTANTS_RAPIDES_LIMITE_ZUV.map((amount) => (
            <QuickAmount coins={amount} isChosen={amount === coins} key={amount} onPress={() => setCoins(amount)} />
          ))}
        </View>
        <TexteV2 couleur={texteTertiaire} style={sheetStyles.inset} testID="limite-regle" typo="meta">
          {t(fige ? 'refonteV2.jeuConfid.limiteFigee' : 'refonte.jeuResponsable.regle72h')}
        </TexteV2>
      </View>
    </FeuilleV2>
  );
}

const styles = StyleSheet.create({
  footer: { gap: ESPACES_V2.m },
  waiting: {
    alignItems: 'flex-start',
    gap: ESPACES_V2.ml,
    padding: ESPACES_V2.l,
    borderRadius: RAYONS_V2.bloc,
    borderCurve: 'continuous',
  },
  chips: { flexDirection: 'row', gap: ESPACES_V2.m },
  share: { flex: 1 },
  chip: { minHeight: HAUTEURS_V2.puce, borderRadius: RAYONS_V2.puce, alignItems: 'center', justifyContent: 'center' },
});
