/** Wider than any phone held upright. */
const WIDEST_PHONE = 600;

export const IN_PHONE_FRAME = window.self !== window.top;

/**
 * On a computer's screen the page holds a phone that holds the app: everything in it, sheets and window measures
 * included, has the size that it was drawn for.
 */
export function showInPhoneFrame(): boolean {
  if (IN_PHONE_FRAME || window.innerWidth <= WIDEST_PHONE) return false;
  const phone = document.createElement('iframe');
  phone.src = location.href;
  phone.title = document.title;
  phone.allow = 'camera; microphone; clipboard-read; clipboard-write';
  phone.style.cssText =
    'display:block;width:412px;height:min(892px,calc(100vh - 48px));margin:auto;border:0;border-radius:40px;' +
    'box-shadow:0 0 0 10px #1d1f22,0 24px 80px #000';
  document.body.style.cssText = 'display:flex;min-height:100vh;background:#0a0b0c';
  document.body.replaceChildren(phone);
  return true;
}
