import { useState } from 'react';
import { useCreatePack } from '#/features/sonic-stickers/packMutations';
import { monitoring } from '#/platform/monitoring';
import { NouveauPackV2 } from './NouveauPackV2';

interface PackCreationProps {
  visible: boolean;
  isAtLimit: boolean;
  onClose: () => void;
  onCreated: (packId: string) => void;
}

/** The dialog of a new pack, with its texts and its request. */
export function PackCreation({ visible, isAtLimit, onClose, onCreated }: PackCreationProps) {
  const creation = useCreatePack();
  const [name, setName] = useState('');
  const [description, setDescription] = useState('');

  const create = () => {
    if (!name.trim() || isAtLimit) return;
    creation.mutate(
      { name: name.trim(), description: description.trim() },
      {
        onSuccess: ({ id }) => {
          setName('');
          setDescription('');
          onCreated(id);
        },
        onError: (failure) => monitoring.captureException(failure, { tags: { flux: 'creation-pack-sonic' } }),
      },
    );
  };
  return (
    <NouveauPackV2
      description={description}
      enCours={creation.isPending}
      limiteAtteinte={isAtLimit}
      nom={name}
      onAnnuler={onClose}
      onCreer={create}
      onDescription={setDescription}
      onNom={setName}
      visible={visible}
    />
  );
}
