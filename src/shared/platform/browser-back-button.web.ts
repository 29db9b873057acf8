/** Keeps a browser's Back from leaving the page. The app's own ways go on. */
export class BrowserBackButton {
  readonly #stay = (event: NavigateEvent) => {
    if (event.navigationType === 'traverse' && event.userInitiated) event.preventDefault();
  };

  // Not every browser has it.
  prevent() {
    globalThis.navigation?.addEventListener('navigate', this.#stay);
  }

  restore() {
    globalThis.navigation?.removeEventListener('navigate', this.#stay);
  }
}
