import { useTranslation } from 'react-i18next';
import { useDoor } from '#/core/navigation/doors';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { useUneAction } from '#/ui/sheets/useUneAction';
import { RangeeSource } from './creation/kit/RangeeSource';

const SOURCES = [
  { source: 'photo', icon: 'image-outline' },
  { source: 'video', icon: 'videocam-outline' },
] as const;

export function CreationChoiceSheet({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { t } = useTranslation();
  const doors = { photo: useDoor('CreateSonicStickerScreen'), video: useDoor('VideoToStickerScreen') };
  const { choisir, apresDescente } = useUneAction(visible, onClose);
  return (
    <FeuilleV2
      apresDescente={apresDescente}
      hauteurAuto
      onClose={onClose}
      titre={t('sonic.createSticker')}
      visible={visible}
    >
      {SOURCES.filter(({ source }) => doors[source]).map(({ source, icon }) => (
        <RangeeSource
          description={t(`sonic.choice.${source}.phrase`)}
          icone={icon}
          key={source}
          onPress={() => choisir(() => doors[source]?.())}
          surFeuille
          testID={`creer-sticker-${source}`}
          titre={t(`sonic.choice.${source}.title`)}
        />
      ))}
    </FeuilleV2>
  );
}
