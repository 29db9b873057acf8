/** A phone has none: its own Back is a key. */
export class BrowserBackButton {
  prevent() {}
  restore() {}
}
