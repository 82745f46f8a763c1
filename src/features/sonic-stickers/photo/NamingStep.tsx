import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { secondes } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { normaliserTags, TAGS_NOMBRE_MAX } from '#/features/sonic-stickers/creation/creationRules';
import { NameFields, type NameFieldsProps } from '#/features/sonic-stickers/creation/kit/NameFields';
import { OndeSonore } from '#/features/sonic-stickers/creation/kit/OndeSonore';
import { TitreEtape } from '#/features/sonic-stickers/creation/kit/TitreEtape';
import { CornerBadge } from '#/features/sonic-stickers/packs/kit/CornerBadge';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import type { Take } from './takeRecorder';
import { useTakePlayback } from './useTakePlayback';

interface NamingStepProps extends NameFieldsProps {
  photoUri: string | null;
  take: Take | null;
}

const BARS = 28;

function Preview({ photoUri, take, name }: Pick<NamingStepProps, 'photoUri' | 'take' | 'name'>) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { heard, toggle } = useTakePlayback(take);
  return (
    <Touchable
      accessibilityLabel={t('sonic.ecouter')}
      containerStyle={styles.place}
      onPress={toggle}
      scale="subtle"
      style={[styles.card, { backgroundColor: p.carte }]}
      testID="creation-apercu"
    >
      <View style={[styles.tile, { backgroundColor: p.tuile }]}>
        <OptimizedImage borderRadius={RAYONS_V2.bouton} size={52} uri={photoUri} />
        <CornerBadge inset={ESPACES_V2.xs + 1} sign="play" />
      </View>
      <View style={styles.lines}>
        <TexteV2 numberOfLines={1} typo="titreCarte">
          {name.trim() || t('sonic.video.screenTitle')}
        </TexteV2>
        <OndeSonore allumees={Math.round(heard * BARS)} barres={BARS} couleur={p.texteSecondaire} />
        <TexteV2 couleur={p.texteTertiaire} typo="meta">
          {secondes(take?.durationSeconds ?? 0)}
        </TexteV2>
      </View>
    </Touchable>
  );
}

export function NamingStep({ photoUri, take, ...fields }: NamingStepProps) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const { tags, ignores } = normaliserTags(fields.tags);
  const sentences = [
    tags.length > 0
      ? t('sonic.create.tags.kept', { tags: tags.join(', ') })
      : t('sonic.create.tags.hint', { max: TAGS_NOMBRE_MAX }),
    ignores.length > 0 && t('sonic.create.tags.ignored', { tags: ignores.join(', '), max: TAGS_NOMBRE_MAX }),
  ];
  return (
    <>
      <TitreEtape phrase={t('sonic.video.nameSubtitle')} serre titre={t('sonic.video.nameTitle')} />
      <Preview name={fields.name} photoUri={photoUri} take={take} />
      <NameFields {...fields} />
      <TexteV2 couleur={texteTertiaire} style={styles.tags} testID="creation-tags-phrase" typo="meta">
        {sentences.filter(Boolean).join(' ')}
      </TexteV2>
    </>
  );
}

const styles = StyleSheet.create({
  place: { marginTop: ESPACES_V2.xl },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.l,
    padding: ESPACES_V2.l,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
  },
  tile: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.groupe + ESPACES_V2.micro,
    borderCurve: 'continuous',
  },
  lines: { flex: 1, gap: ESPACES_V2.s, overflow: 'hidden' },
  tags: { marginTop: ESPACES_V2.s, marginHorizontal: ESPACES_V2.xs },
});
