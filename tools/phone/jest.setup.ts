// The libraries' own doubles, but for what the check has to see: the system's bars, and what avoids the keyboard.
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));

jest.mock('react-native-keyboard-controller', () => {
  const { createElement } = require('react');
  const { ScrollView } = require('react-native');
  const scrollView = (props: object) => createElement('KeyboardScrollView', null, createElement(ScrollView, props));
  return {
    ...require('react-native-keyboard-controller/jest'),
    KeyboardAvoidingView: 'KeyboardAvoidingView',
    KeyboardStickyView: 'KeyboardStickyView',
    KeyboardAwareScrollView: scrollView,
    KeyboardChatScrollView: scrollView,
  };
});

jest.mock('react-native-safe-area-context', () => {
  const { createElement } = require('react');
  const double = require('react-native-safe-area-context/jest/mock').default;
  const metrics = {
    frame: { x: 0, y: 0, width: 390, height: 844 },
    insets: { top: 24, right: 0, bottom: 48, left: 0 },
  };
  return {
    ...double,
    initialWindowMetrics: metrics,
    SafeAreaProvider: (props: object) => createElement(double.SafeAreaProvider, { ...props, initialMetrics: metrics }),
  };
});
