// A browser runs worklets as plain functions: the copy of their code that a phone's UI thread needs is left out.
const worklets = { plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] };

export default (api) =>
  api.caller((caller) => caller?.platform === 'web')
    ? // Presets run from last to first: worklets are made of what React Compiler has written.
      { presets: [worklets, ['babel-preset-expo', { worklets: false, reanimated: false }]] }
    : { presets: ['babel-preset-expo'] };
