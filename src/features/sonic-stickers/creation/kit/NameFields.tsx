import { useTranslation } from 'react-i18next';
import { NOM_MAX, TAGS_TEXTE_MAX } from '#/features/sonic-stickers/creation/creationRules';
import { ChampCreation } from './ChampCreation';

export interface NameFieldsProps {
  name: string;
  /** As typed: one text, with commas. */
  tags: string;
  onNameChange: (name: string) => void;
  onTagsChange: (tags: string) => void;
}

/** What both ways of making a sticker end on. */
export function NameFields({ name, tags, onNameChange, onTagsChange }: NameFieldsProps) {
  const { t } = useTranslation();
  return (
    <>
      <ChampCreation
        compteur={t('refonteV2.stickers.compteur', { n: name.length, max: NOM_MAX })}
        libelle={t('sonic.video.nameLabel')}
        maxLength={NOM_MAX}
        onChangeText={onNameChange}
        placeholder={t('sonic.video.namePlaceholder')}
        testID="creation-nom"
        value={name}
      />
      <ChampCreation
        autoCapitalize="none"
        autoCorrect={false}
        libelle={t('sonic.video.tagsLabel')}
        maxLength={TAGS_TEXTE_MAX}
        onChangeText={onTagsChange}
        placeholder={t('sonic.video.tagsPlaceholder')}
        testID="creation-tags"
        value={tags}
      />
    </>
  );
}
