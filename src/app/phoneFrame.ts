/** True when the app is shown elsewhere instead: on a phone it never is. */
export const showInPhoneFrame = () => false;
