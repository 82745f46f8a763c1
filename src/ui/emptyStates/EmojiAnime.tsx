/*
 * Draws a tappable emoji as a plain glyph until its animated picture has loaded, and stops the
 * motion after six seconds. `etat` decides what is mounted: both while waiting, the picture alone
 * once it is there, the glyph alone after a failure. Loading and tapping both raise `tours`, and
 * the effect on that count holds the one timer that stops the picture. With reduced motion neither
 * raises it, so no timer starts.
 */
import { Image } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { Text } from '#/ui/text/Text';
import { Pressable } from '#/ui/touch/Pressable';
import { EMOJIS_D_ATTENTE, type EmojiDAttente, ONT_DES_IMAGES, urlEmojiAnime } from './emojisDAttente';

interface EmojiAnimeProps {
  emoji: EmojiDAttente;
  taille?: number;
  testID?: string;
}

const DUREE_MS = 6000;
// Browsers start and stop no picture.
const sansSuite = () => {};

/**
 * Its state belongs to one emoji: the wrapper below passes the emoji as `key`, so another one
 * starts over. At the default size of 88 the glyph is 70 high on a line of 88.
 */
function EmojiAnimeBase({ emoji, taille = 88, testID }: EmojiAnimeProps) {
  const { glyphe, code } = EMOJIS_D_ATTENTE[emoji];
  const reduit = useMouvementReduit();
  const image = useRef<Image>(null);
  // Without an address it begins in `panne`, so no `Image` is mounted and a tap does nothing.
  const [etat, setEtat] = useState<'attend' | 'la' | 'panne'>(ONT_DES_IMAGES ? 'attend' : 'panne');
  /** Counts the times it was set going. */
  const [tours, setTours] = useState(0);

  useEffect(() => {
    if (tours === 0) return;
    const arret = setTimeout(() => image.current?.stopAnimating().catch(sansSuite), DUREE_MS);
    // A tap at 5 s clears the first timer before the next is set, so the stop comes at 11 s and
    // not at 6.
    return () => clearTimeout(arret);
  }, [tours]);

  const lancer = () => {
    // Raised rather than set to a fixed value, since the effect runs again only when the count
    // changes.
    if (!reduit) setTours((avant) => avant + 1);
  };
  const rejouer = () => {
    // Before the picture has loaded there is nothing to play again.
    if (reduit || etat !== 'la') return;
    image.current?.startAnimating().catch(sansSuite);
    lancer();
  };

  return (
    <Pressable
      aria-hidden
      onPress={rejouer}
      style={[styles.boite, { width: taille, height: taille }]}
      tabIndex={-1}
      testID={testID}
    >
      {etat === 'la' ? null : (
        <Text align="center" scalable={false} style={{ fontSize: Math.round(taille * 0.8), lineHeight: taille }}>
          {glyphe}
        </Text>
      )}
      {etat === 'panne' ? null : (
        <Image
          aria-hidden
          autoplay={!reduit}
          cachePolicy="disk"
          contentFit="contain"
          onError={() => setEtat('panne')}
          onLoad={() => {
            setEtat('la');
            lancer();
          }}
          ref={image}
          source={urlEmojiAnime(code)}
          style={StyleSheet.absoluteFill}
          testID={testID && `${testID}-image`}
        />
      )}
    </Pressable>
  );
}

/** An emoji that moves for a few seconds, and again when it is tapped. */
export const EmojiAnime = (props: EmojiAnimeProps) => <EmojiAnimeBase key={props.emoji} {...props} />;

export default EmojiAnime;

const styles = StyleSheet.create({ boite: { alignItems: 'center', justifyContent: 'center' } });
