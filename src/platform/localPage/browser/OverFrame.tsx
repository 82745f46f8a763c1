import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { LocalPageProps } from '#/platform/localPage/types';

// A frame whose colour scheme isn't that of its page gets a white ground.
const STYLE = { width: '100%', height: '100%', border: 0, colorScheme: 'normal', pointerEvents: 'none' } as const;

function runIn(page: Document | null | undefined, text: string) {
  if (!page?.body) return;
  const script = Object.assign(page.createElement('script'), { text });
  page.body.append(script);
  script.remove();
}

export function LocalPage({ ref, address, onMessage }: LocalPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(ref, () => ({ run: (script) => runIn(frame.current?.contentDocument, script) }), []);

  const receive = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source === frame.current?.contentWindow && typeof data === 'string') onMessage(data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  return <iframe allow="autoplay" aria-hidden ref={frame} src={address} style={STYLE} tabIndex={-1} title="video" />;
}
