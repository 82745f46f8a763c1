import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import type { Challenge, JoueurDefi } from '#/features/social/challenges/challenge';
import type { RowProps } from '#/ui/lists/LongList';
import { EnTeteSectionV2 } from '#/ui/text/EnTeteSectionV2';
import { CarteDefiRecu } from './CarteDefiRecu';
import { EtatDefis } from './emptyStates';
import { RangeeContreTesAmis, RangeeTerminee } from './finishedRows';
import { RangeeApercuEnCours, RangeeAussiATraiter, RangeeEnCours } from './openRows';
import type { SceneItem, Segment } from './sceneItems';

interface Shared {
  moi: JoueurDefi;
  maintenant: number;
  onOuvrir: (defi: Challenge) => void;
  onAccept: (defi: Challenge) => void;
  onDecline: (challengeId: string) => void;
  onSegment: (segment: Segment) => void;
}

export const SceneRow = memo(function SceneRow({ item, shared }: RowProps<SceneItem, Shared>) {
  const { t } = useTranslation();
  const { onSegment, ...card } = shared;
  const { moi, maintenant, onOuvrir } = card;
  switch (item.type) {
    case 'title': {
      const { titre, note, leadsTo } = item;
      const link = leadsTo && {
        lien: t('social.seeAll'),
        lienA11y: `${t('social.seeAll')}, ${titre}`,
        onLien: () => onSegment(leadsTo),
      };
      return (
        <View style={styles.title}>
          <EnTeteSectionV2 {...link} haut={ESPACES_V2.l} note={note} titre={titre} />
        </View>
      );
    }
    case 'empty':
      return <EtatDefis texte={item.texte} titre={item.titre} />;
    case 'card':
      return <CarteDefiRecu {...card} defi={item.rang.defi} />;
    case 'received':
      return (
        <RangeeAussiATraiter
          defi={item.rang.defi}
          maintenant={maintenant}
          onOuvrir={onOuvrir}
          premiere={item.premiere}
        />
      );
    case 'preview':
      return (
        <RangeeApercuEnCours maintenant={maintenant} onOuvrir={onOuvrir} premiere={item.premiere} rang={item.rang} />
      );
    case 'running':
      return <RangeeEnCours moi={moi} onOuvrir={onOuvrir} premiere={item.premiere} rang={item.rang} />;
    case 'finished':
      return <RangeeTerminee onOuvrir={onOuvrir} premiere={item.premiere} rang={item.rang} />;
    case 'record':
      return <RangeeContreTesAmis ami={item.ami} />;
  }
});

const styles = StyleSheet.create({ title: { paddingHorizontal: MESURES_V2.marge } });
