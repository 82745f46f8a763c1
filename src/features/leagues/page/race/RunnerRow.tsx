import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { cardStyles } from '#/features/leagues/page/kit/cardStyles';
import type { Runner } from '#/features/leagues/seasonRace';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { ProfileLink } from '#/ui/links/ProfileLink';
import { TexteV2 } from '#/ui/text/TexteV2';

const LOOKS = {
  preview: { avatar: 32, rank: 'corpsSerreGras', rankInk: 'texteSecondaire', hasUnit: true },
  full: { avatar: 36, rank: 'corpsSerreFort', rankInk: 'texteTertiaire', hasUnit: false },
} as const;

interface Props {
  runner: Runner;
  isMe: boolean;
  look: keyof typeof LOOKS;
  style: StyleProp<ViewStyle>;
  testID?: string;
}

export function RunnerRow({ runner: { id, pseudo, photoUrl, rang, score }, isMe, look, style, testID }: Props) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { avatar, rank, rankInk, hasUnit } = LOOKS[look];
  const name = isMe ? t('bubble.event.challenge.you') : pseudo;
  const unit = t('refonteV2.ligue.unitePoints');
  return (
    <ProfileLink
      accessibilityLabel={`${rang}, ${name}, ${score} ${unit}`}
      memberId={isMe ? null : id}
      style={style}
      testID={testID}
    >
      <TexteV2 align="center" couleur={p[rankInk]} style={styles.rank} typo={rank}>
        {rang}
      </TexteV2>
      <AvatarR identifiant={id} photoUrl={photoUrl} pseudo={pseudo} taille={avatar} />
      <View style={styles.texts}>
        <TexteV2 numberOfLines={1} style={cardStyles.free} typo="titreCarte">
          {name}
        </TexteV2>
        <TexteV2 style={styles.score} typo="corpsSerreGras">
          {formatNombre(score)}
        </TexteV2>
        {hasUnit ? (
          <TexteV2 couleur={p.texteTertiaire} typo="corpsSerre">
            {unit}
          </TexteV2>
        ) : null}
      </View>
    </ProfileLink>
  );
}

const styles = StyleSheet.create({
  rank: { minWidth: 18, fontVariant: ['tabular-nums'] },
  texts: { flex: 1, flexDirection: 'row', alignItems: 'baseline', gap: ESPACES_V2.xs },
  score: { fontVariant: ['tabular-nums'] },
});
