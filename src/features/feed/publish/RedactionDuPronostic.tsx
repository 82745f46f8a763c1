import { type ComponentRef, type RefObject, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { filet } from '#/design/tokens/colors';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TYPO_V2 } from '#/design/tokens/textRoles';
import { useAuth } from '#/features/auth/useAuth';
import type { Event } from '#/features/events/event';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { QUI_GRANDIT } from '#/ui/controls/champExtensible';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { Saisie } from '#/ui/text/Saisie';
import { TexteV2 } from '#/ui/text/TexteV2';
import { AnneauCaracteres } from './AnneauCaracteres';
import { ChoixDuPronostic } from './ChoixDuPronostic';
import { LONGEST_POST } from './draft';
import type { PronosticForm } from './usePronosticForm';
import { EnregistreurVocalV2 } from './voice/EnregistreurVocalV2';
import type { PoigneeDEnregistrement } from './voice/useEnregistrementPost';

interface Props {
  event: Event;
  form: PronosticForm;
  isRecording: boolean;
  onRecordingChange: (isRecording: boolean) => void;
  recorder: RefObject<PoigneeDEnregistrement | null>;
  onChangeEvent: () => void;
}

const AVATAR = 36;
const PHOTO = 112;

function Outil({
  icone,
  libelle,
  onPress,
  testID,
}: {
  icone: string;
  libelle: string;
  onPress?: () => void;
  testID: string;
}) {
  const p = useRefonteV2();
  return (
    <Appui eteint={!onPress} libelle={libelle} onPress={onPress} style={styles.tool} testID={testID}>
      <Icon color={onPress ? p.texte : p.desactive} name={icone} size={22} />
    </Appui>
  );
}

/** The composer once an event is chosen: the pick, the words, and the tools under them. */
export function RedactionDuPronostic(props: Props) {
  const { event, form, isRecording, onRecordingChange, recorder, onChangeEvent } = props;
  const { draft, change, pickPhoto, isSending } = form;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { user } = useAuth();
  const body = useRef<ComponentRef<typeof ScrollView>>(null);
  const record = () => recorder.current?.demarrer();
  return (
    <>
      <ScrollView
        contentContainerStyle={styles.body}
        keyboardShouldPersistTaps="handled"
        ref={body}
        showsVerticalScrollIndicator={false}
      >
        <ChoixDuPronostic
          disabled={isSending}
          event={event}
          issue={draft.issue}
          onChangeEvent={isRecording || isSending ? undefined : onChangeEvent}
          onIssue={(issue) => change({ issue })}
        />
        <View style={styles.writing}>
          {user ? (
            <AvatarR identifiant={user.id} photoUrl={user.avatarUrl} pseudo={user.username ?? ''} taille={AVATAR} />
          ) : null}
          <Saisie
            {...QUI_GRANDIT.props}
            accessibilityLabel={t('feed.composeur.pourquoi')}
            editable={!isSending}
            multiline
            onChangeText={(text) => change({ text })}
            placeholder={t('feed.composeur.pourquoi')}
            placeholderTextColor={p.texteTertiaire}
            style={[styles.field, QUI_GRANDIT.style, { color: p.texte }]}
            testID="composeur-texte"
            value={draft.text}
          />
        </View>
        {draft.photo ? (
          // It may come below the fold, where the member wouldn't know that it is attached.
          <View
            key={draft.photo.uri}
            onLayout={() => body.current?.scrollToEnd()}
            style={styles.photo}
            testID="composeur-photo"
          >
            <OptimizedImage borderRadius={RAYONS_V2.vignette} size={PHOTO} uri={draft.photo.uri} />
            {isSending ? null : (
              <Appui
                hitSlop={10}
                libelle={t('feed.composeur.retirerPhoto')}
                onPress={() => change({ photo: null })}
                style={[styles.remove, { backgroundColor: p.encre }]}
                testID="composeur-photo-retirer"
              >
                <Icon color={p.surEncre} name="close" size={16} />
              </Appui>
            )}
          </View>
        ) : null}
      </ScrollView>
      <View style={(isRecording || draft.audio !== null) && styles.voice}>
        <EnregistreurVocalV2
          audio={draft.audio}
          disabled={isSending}
          onAudioCleared={() => change({ audio: null })}
          onAudioReady={(audio) => change({ audio })}
          onBusyChange={onRecordingChange}
          ref={recorder}
          testID="composeur-vocal"
        />
      </View>
      <View style={[styles.tools, filet(p.filet, 'haut')]}>
        {pickPhoto ? (
          <Outil
            icone="image"
            libelle={t('feed.composeur.ajouterPhoto')}
            onPress={isSending ? undefined : pickPhoto}
            testID="composeur-ajouter-photo"
          />
        ) : null}
        <Outil
          icone="mic"
          libelle={t('feed.recordAudio')}
          onPress={isSending || isRecording || draft.audio ? undefined : record}
          testID="composeur-micro"
        />
        <TexteV2 couleur={p.texteTertiaire} numberOfLines={2} style={styles.hint} typo="meta">
          {t('feed.composeur.visiblePar')}
        </TexteV2>
        <AnneauCaracteres restants={LONGEST_POST - draft.text.length} utilises={draft.text.length} />
      </View>
    </>
  );
}

const { fontSize } = TYPO_V2.titreSection;
const OVERLAP = 11;
const styles = StyleSheet.create({
  body: { padding: MESURES_V2.marge, paddingTop: ESPACES_V2.m },
  writing: { flexDirection: 'row', alignItems: 'flex-start', gap: ESPACES_V2.ml, marginTop: 26 },
  field: {
    flex: 1,
    minHeight: 100,
    padding: 0,
    paddingTop: ESPACES_V2.xs,
    fontSize,
    lineHeight: Math.round(fontSize * 1.45),
    textAlignVertical: 'top',
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  photo: {
    alignSelf: 'flex-start',
    marginTop: 18 - OVERLAP,
    marginLeft: AVATAR + ESPACES_V2.ml,
    paddingTop: OVERLAP,
    paddingRight: OVERLAP,
  },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
  },
  voice: { paddingHorizontal: MESURES_V2.marge, paddingVertical: ESPACES_V2.m },
  tools: { flexDirection: 'row', alignItems: 'center', padding: ESPACES_V2.xs, paddingRight: MESURES_V2.marge },
  tool: { width: MESURES_V2.cible, height: MESURES_V2.cible, alignItems: 'center', justifyContent: 'center' },
  hint: { flex: 1, marginHorizontal: ESPACES_V2.s },
});
