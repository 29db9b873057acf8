export type AlertButton = { text: string; onPress?: () => void };

export function showNativeAlert(title: string, message: string, buttons: AlertButton[]) {
  const dialog = document.createElement('dialog');
  dialog.role = 'alertdialog';
  dialog.ariaLabel = title;
  dialog.style.cssText =
    'max-width:min(320px,80vw);border:0;border-radius:24px;padding:24px;background:light-dark(#fff,#33383d);font:16px/24px sans-serif';
  const heading = Object.assign(document.createElement('strong'), { textContent: title });
  // Takes the focus: a browser would draw a ring around the first button.
  heading.tabIndex = -1;
  heading.style.outline = 'none';
  const text = Object.assign(document.createElement('p'), { textContent: message });
  const row = document.createElement('div');
  row.style.cssText = 'display:flex;justify-content:flex-end;gap:8px';
  for (const { text: label, onPress } of buttons) {
    const button = Object.assign(document.createElement('button'), { textContent: label });
    button.style.cssText =
      'min-height:48px;padding:0 16px;border:0;background:none;font:inherit;font-weight:600;cursor:pointer';
    button.onclick = () => {
      dialog.remove();
      onPress?.();
    };
    row.append(button);
  }
  dialog.oncancel = (event) => event.preventDefault();
  dialog.append(heading, text, row);
  document.body.append(dialog);
  dialog.showModal();
}
