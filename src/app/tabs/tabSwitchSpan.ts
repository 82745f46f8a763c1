import { monitoring } from '#/platform/monitoring';

let open: string | null = null;

/** Times the change from one tab to the next, from the press to the new tab on screen. */
export function beginTabSwitch(name: string) {
  open = `tab.switch.${name}`;
  monitoring.startSpan(open, 'ui.navigation');
}

export function endTabSwitch() {
  if (open) monitoring.endSpan(open);
  open = null;
}
