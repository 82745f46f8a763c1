import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';
import type { LocalPageProps } from './types';

const FILES_ONLY = ['file://*'];
const SEE_THROUGH = { flex: 1, backgroundColor: 'transparent' };

export function LocalPage({ ref, address, folder, onMessage, onFailure }: LocalPageProps) {
  const view = useRef<WebView<object>>(null);
  useImperativeHandle(ref, () => ({ run: (script) => view.current?.injectJavaScript(script) }), []);
  return (
    <WebView<object>
      allowFileAccess
      allowFileAccessFromFileURLs
      allowingReadAccessToURL={folder}
      allowsAirPlayForMediaPlayback={false}
      allowsFullscreenVideo={false}
      allowsInlineMediaPlayback
      allowsPictureInPictureMediaPlayback={false}
      bounces={false}
      cacheEnabled={false}
      javaScriptEnabled
      mediaPlaybackRequiresUserAction={false}
      onContentProcessDidTerminate={onFailure}
      onError={onFailure}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      onRenderProcessGone={onFailure}
      onShouldStartLoadWithRequest={({ url }) => url === address || url === 'about:blank'}
      originWhitelist={FILES_ONLY}
      overScrollMode="never"
      ref={view}
      scrollEnabled={false}
      setSupportMultipleWindows={false}
      source={{ uri: address }}
      style={SEE_THROUGH}
      webviewDebuggingEnabled={false}
    />
  );
}
