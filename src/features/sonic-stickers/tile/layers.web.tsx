import { useEffect, useEffectEvent, useRef } from 'react';
import type { MovingLayerProps, StillLayerProps } from './layerProps';

const FILL = { position: 'absolute', inset: 0, width: '100%', height: '100%', pointerEvents: 'none' } as const;

/** A browser animates every picture that it shows, but draws only the first frame on a canvas. */
export function StillLayer({ uri, fit = 'contain', onLoad, onError }: StillLayerProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const tell = useEffectEvent((loaded: boolean) => (loaded ? onLoad : onError)?.());
  useEffect(() => {
    const target = canvas.current;
    if (!target) return;
    const picture = new Image();
    picture.onload = () => {
      target.width = picture.naturalWidth;
      target.height = picture.naturalHeight;
      target.getContext('2d')?.drawImage(picture, 0, 0);
      tell(true);
    };
    picture.onerror = () => tell(false);
    picture.src = uri;
    return () => {
      picture.onload = null;
      picture.onerror = null;
      target.width = 0;
    };
  }, [uri]);
  return <canvas ref={canvas} style={{ ...FILL, objectFit: fit }} />;
}

/** Nor can it halt one: a held visual shows its first frame. */
export function MovingLayer({ uri, held, onLoad }: MovingLayerProps) {
  if (held) return <StillLayer onLoad={onLoad} uri={uri} />;
  return <img alt="" onLoad={onLoad} src={uri} style={{ ...FILL, objectFit: 'contain' }} />;
}
