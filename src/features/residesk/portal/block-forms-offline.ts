/**
 * Keeps a form in the page while the phone has no network: sent, it would be lost. The app is asked about
 * links, and refuses them then, but not about forms. The page's own part comes after this one and never
 * hears of it, so that its button can be pressed again.
 */
export const blockFormsOffline = `
addEventListener('submit', (event) => {
  if (navigator.onLine) return;
  event.preventDefault();
  event.stopImmediatePropagation();
}, true);
// What a script sends by itself.
window.navigation?.addEventListener('navigate', (event) => {
  if (event.formData && event.cancelable && !navigator.onLine) event.preventDefault();
});`;
