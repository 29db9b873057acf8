/** Begins each message about it; the page's address follows while there is something. */
export const TYPED = 'hearthlane-typed:';

/** Tells the app whether something is typed in the page that would go with it. */
export const tellTyping = `
// Whoever types before a slow page has loaded is heard of here, and what a form that was refused still holds.
const isRefused = performance.getEntriesByType('navigation')[0]?.responseStatus >= 400;
const typedIn = new Set(
  [...document.querySelectorAll('textarea, input:read-write')].filter(
    (field) => field.value !== (isRefused ? '' : field.defaultValue),
  ),
);
// What one looks for is asked, and never kept.
const search = 'search, form[method=get], [role=search], [role=searchbox], [type=search], [name=q]';
const isFilled = (field) =>
  field.isConnected &&
  !field.closest(search) &&
  (/^(checkbox|radio)$/.test(field.type)
    ? field.checked !== field.defaultChecked
    : (field.value ?? field.textContent) !== '');
const typedAt = () => ([...typedIn].some(isFilled) ? location.href : '');
let told = '';
const tellTyped = () => ReactNativeWebView.postMessage('${TYPED}' + (told = typedAt()));
// Of an error page, one can go back to what was typed.
if (!isRefused || typedAt()) tellTyped();
addEventListener('input', (event) => {
  typedIn.add(event.composedPath()[0]);
  tellTyped();
}, true);
// When a page's script has sent a form, it takes it away or empties it.
new MutationObserver(() => {
  if (typedAt() !== told) tellTyped();
}).observe(document, { childList: true, subtree: true });`;
