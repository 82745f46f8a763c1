/** A phone reads the app in its own language, whatever the app speaks. */
export const followLanguage = () => {};
