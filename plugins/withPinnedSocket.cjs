const { withMainApplication } = require('expo/config-plugins');

const BEFORE = '    loadReactNative(this)';
// Asked at each connection, and the app opens none before its pins are set.
const PINNING = `    com.facebook.react.modules.websocket.WebSocketModule.setCustomClientBuilder { builder ->
      com.sslpublickeypinning.SslPublicKeyPinningModule.getCertificatePinner()?.let { builder.certificatePinner(it) }
    }
`;

/** The pinning library guards HTTP requests alone. This hands its pins to the live channel, which carries the token. */
module.exports = (config) =>
  withMainApplication(config, (mod) => {
    const { contents } = mod.modResults;
    if (!contents.includes(BEFORE))
      throw new Error('MainApplication has changed: the live channel would not be pinned.');
    if (!contents.includes(PINNING)) mod.modResults.contents = contents.replace(BEFORE, PINNING + BEFORE);
    return mod;
  });
