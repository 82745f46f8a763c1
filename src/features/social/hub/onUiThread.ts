/** Runs a worklet on the UI thread, and waits for its answer. */
export { runOnUISync as onUiThread } from 'react-native-worklets';
