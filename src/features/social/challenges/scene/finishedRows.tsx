import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { filet } from '#/design/tokens/surfaceStyles';
import { adversaire } from '#/features/social/challenges/challengeSides';
import {
  type BilanContreTesAmis,
  couperSurLeNombre,
  type RangDefi,
} from '#/features/social/challenges/challengeSorting';
import { CLE_ISSUE_DU_DEFI } from '#/features/social/challenges/challengeStatus';
import { PlayerAvatar } from '#/features/social/challenges/rows/PlayerAvatar';
import { POINT } from '#/ui/text/LigneMeta';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import type { Opening } from './openRows';
import { rowStyles, TAILLES_AVATAR_DEFIS } from './rowStyles';

const OUTCOME_TEXTS = { ...CLE_ISSUE_DU_DEFI, won: 'refonte.defis.gagne', lost: 'refonte.defis.perdu' } as const;

export const RangeeTerminee = memo(function RangeeTerminee(props: Opening & { rang: Required<RangDefi> }) {
  const { rang, premiere, onOuvrir } = props;
  const { defi, recu, issue } = rang;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const other = adversaire(defi, recu);
  const outcome = t(OUTCOME_TEXTS[issue]);
  const inks: Record<string, string> = { won: p.vertTexte, lost: p.texte };
  return (
    <Touchable
      accessibilityLabel={[defi.event?.title, other.pseudo, outcome].filter(Boolean).join(', ')}
      flat
      onPress={() => onOuvrir(defi)}
      scale="subtle"
      style={[rowStyles.row, rowStyles.line, !premiere && filet(p.filet, 'haut')]}
      testID={`defi-termine-${defi.id}`}
    >
      <PlayerAvatar joueur={other} taille={TAILLES_AVATAR_DEFIS.termine} />
      <View style={rowStyles.texts}>
        <TexteV2 numberOfLines={1} typo="titreCarte">
          {defi.event?.title}
        </TexteV2>
        <TexteV2 couleur={p.texteTertiaire} numberOfLines={1} typo="meta">
          {other.pseudo}
        </TexteV2>
      </View>
      <TexteV2 couleur={inks[issue] ?? p.texteTertiaire} typo="corpsSerreGras">
        {outcome}
      </TexteV2>
    </Touchable>
  );
});

function NombreEnGras({ texte, n }: { texte: string; n: number }) {
  const pieces = couperSurLeNombre(texte, n);
  if (!pieces) return texte;
  return (
    <>
      {pieces[0]}
      <TexteV2 typo="corpsSerreGras">{pieces[1]}</TexteV2>
      {pieces[2]}
    </>
  );
}

export const RangeeContreTesAmis = memo(function RangeeContreTesAmis(props: {
  ami: BilanContreTesAmis['amis'][number];
}) {
  const { ami } = props;
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const { gagnes, perdus } = ami.bilan;
  const [won, lost] = [t('refonte.defis.gagnes', { count: gagnes }), t('refonte.defis.perdus', { count: perdus })];
  return (
    <View
      accessibilityLabel={[ami.pseudo, won, lost].join(', ')}
      accessible
      style={[rowStyles.row, rowStyles.line]}
      testID={`defis-contre-${ami.id}`}
    >
      <PlayerAvatar joueur={ami} taille={TAILLES_AVATAR_DEFIS.rangee} />
      <TexteV2 numberOfLines={1} style={rowStyles.texts} typo="titreCarte">
        {ami.pseudo}
      </TexteV2>
      <TexteV2 couleur={texteSecondaire} numberOfLines={1} typo="corpsSerre">
        <NombreEnGras n={gagnes} texte={won} />
        {POINT}
        <NombreEnGras n={perdus} texte={lost} />
      </TexteV2>
    </View>
  );
});
