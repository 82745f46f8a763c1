const { cpSync } = require('node:fs');
const { join } = require('node:path');
const { withAndroidManifest, withDangerousMod, withMainApplication } = require('expo/config-plugins');

const PACKAGES = 'PackageList(this).packages.apply {\n';
const OURS = '          add(com.zebrolan.calls.CallServiceModule.Package())\n';

const SERVICE = {
  'android:name': 'com.zebrolan.calls.CallService',
  'android:exported': 'false',
  'android:foregroundServiceType': 'microphone',
  // Whoever swipes the app away hangs up.
  'android:stopWithTask': 'true',
};

const withSources = (config) =>
  withDangerousMod(config, [
    'android',
    (mod) => {
      const folder = join(mod.modRequest.platformProjectRoot, 'app/src/main/java/com/zebrolan/calls');
      cpSync(join(__dirname, 'callService'), folder, { recursive: true });
      return mod;
    },
  ]);

const withPackage = (config) =>
  withMainApplication(config, (mod) => {
    const { contents } = mod.modResults;
    if (!contents.includes(PACKAGES))
      throw new Error('MainApplication has changed: a call would fall silent when locked.');
    if (!contents.includes(OURS)) mod.modResults.contents = contents.replace(PACKAGES, PACKAGES + OURS);
    return mod;
  });

/** Keeps a call's microphone open while the phone is locked or another app is in front. */
module.exports = (config) =>
  withAndroidManifest(withPackage(withSources(config)), (mod) => {
    const [application] = mod.modResults.manifest.application;
    const others = (application.service ?? []).filter(({ $ }) => $['android:name'] !== SERVICE['android:name']);
    application.service = [...others, { $: SERVICE }];
    return mod;
  });
