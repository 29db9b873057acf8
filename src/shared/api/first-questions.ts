import { createRequest, type Client, type TypedDocumentNode } from '@urql/core';
import { findProblem } from './read-answer';

type Question = TypedDocumentNode<unknown, { residencyId: string }>;

/** For this long an answer counts as just given. */
const FRESH_MS = 5_000;

let loadQuestions = (): Question[] => [];
const askedAt = new Map<number, number>();

/** What the home page asks comes from `start-up`. It loads when somebody is signed in. */
export const provideFirstQuestions = (load: () => Question[]) => {
  loadQuestions = load;
};

/**
 * Asks what the home page will ask, while the session still asks who lives where. The page then comes up
 * with its answers, or at least sooner: they don't wait for one another.
 */
export function askFirstQuestions(client: Client, residencyId: string) {
  for (const query of loadQuestions()) {
    const variables = { residencyId };
    askedAt.set(createRequest(query, variables).key, Date.now());
    const answer = client.query(query, variables);
    // The client keeps the answer at hand while somebody follows it.
    const { unsubscribe } = answer.subscribe(() => {});
    void answer.toPromise().then(({ data, error }) => {
      // A page that opens now asks again, and would show the failure until then.
      if (error || findProblem(data)) unsubscribe();
      else setTimeout(unsubscribe, FRESH_MS);
    });
  }
}

/** A page that opens now needn't ask the server once more. */
export const isJustAsked = (key: number) => Date.now() - (askedAt.get(key) ?? 0) < FRESH_MS;
