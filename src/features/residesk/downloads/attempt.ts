import { afterTimeAwake } from '@/shared/platform/time-awake';

const LONGEST_SILENCE_MS = 30_000;

/** One try to get a file. It is over when the resident gives it up, or the server stays silent. */
export class Attempt {
  readonly #controller = new AbortController();
  #stopClock = () => {};
  /** The resident has cancelled it: whatever it still brings is deleted. */
  isGivenUp = false;

  constructor() {
    this.hear();
  }

  /** Ends every wait for the server. */
  get signal(): AbortSignal {
    return this.#controller.signal;
  }

  get isOver(): boolean {
    return this.signal.aborted;
  }

  /** The server has said something. */
  hear() {
    this.#stopClock();
    if (!this.isOver) {
      this.#stopClock = afterTimeAwake(LONGEST_SILENCE_MS, () => this.#controller.abort());
    }
  }

  giveUp() {
    this.isGivenUp = true;
    this.#controller.abort();
    this.end();
  }

  end() {
    this.#stopClock();
  }
}
