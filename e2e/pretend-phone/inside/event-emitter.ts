type Listener = (...details: unknown[]) => void;

/** Stands for the native base of every module and shared object. */
export class EventEmitter {
  #listeners: Record<string, Listener[]> = {};

  addListener(name: string, listener: Listener) {
    (this.#listeners[name] ??= []).push(listener);
    return { remove: () => this.removeListener(name, listener) };
  }
  removeListener(name: string, listener: Listener) {
    this.#listeners[name] = (this.#listeners[name] ?? []).filter((known) => known !== listener);
  }
  removeAllListeners(name: string) {
    delete this.#listeners[name];
  }
  emit(name: string, ...details: unknown[]) {
    for (const listener of this.#listeners[name] ?? []) listener(...details);
  }
  listenerCount(name: string) {
    return this.#listeners[name]?.length ?? 0;
  }
  release() {}
}
