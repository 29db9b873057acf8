import { setTimeout as wait } from 'node:timers/promises';

/** What a test has the servers say in place of the real answer, or how late the real one comes. */
export type PreparedAnswer = {
  /** A root field of the API, or the path of any other request. */
  field: string;
  answer?:
    | { problem: string; message?: string }
    | { error: string; message?: string }
    | { status: number }
    | { data: unknown }
    | { none: 'before' | 'after' };
  /** Milliseconds. */
  delay?: number;
  /** How often it is given; until the next reset when left out. */
  times?: number;
};

/** Counted answers come first, in their order; then the latest one that stands until the reset. */
export class Answers {
  #prepared: PreparedAnswer[] = [];

  clear() {
    this.#prepared = [];
  }

  prepare(answer: PreparedAnswer) {
    this.#prepared.push({ ...answer });
  }

  async take(field: string): Promise<PreparedAnswer['answer']> {
    const known = this.#prepared.filter((answer) => answer.field === field);
    const next =
      known.find(({ times }) => times) ?? known.findLast(({ times }) => times === undefined);
    if (!next) return undefined;
    if (next.times) next.times -= 1;
    if (next.delay) await wait(next.delay);
    return next.answer;
  }
}
