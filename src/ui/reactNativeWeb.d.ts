declare module 'react-native-web' {
  /** An element of the page that takes our styles. */
  export function unstable_createElement(tag: string, props: object): import('react').ReactElement;
}
