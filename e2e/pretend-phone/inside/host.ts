import { explainMissing } from './missing-parts.ts';
import type { Value } from './memory.ts';
import type { Answer, Request } from './network.ts';

declare const print: (line: string) => void;

type Question = { request: Request } | { digest: { algorithm: string; text: string } };
export type Message =
  | { timer: number; delay: number }
  | { store: string; key: string; value?: Value }
  | { isOpen: true }
  | { browser: string }
  | { opened: string }
  | { pressed: string }
  | { noted: string }
  | { fault: string; stack: string; isReport: boolean }
  | { done: boolean; screen: string[] }
  | (Question & { question: number });

let send = (message: Message) => print(`> ${JSON.stringify(message)}`);

/** What goes on outside the engine is the host's: by default the process that started the engine. */
export const tellHost = (message: Message) => send(message);
export const setHost = (host: typeof send) => void (send = host);

type Asked = { resolve: (answer: never) => void; reject: (error: Error) => void };
const asked: Asked[] = [];

export const askHost = <Result extends Answer | string>(question: Question): Promise<Result> =>
  new Promise((resolve, reject) =>
    tellHost({ ...question, question: asked.push({ resolve, reject }) - 1 }),
  );

export const hearAnswer = (question: number, answer: Answer | string) =>
  asked[question]!.resolve(answer as never);
export const hearRefusal = (question: number, reason: string) =>
  asked[question]!.reject(new Error(reason));

/** A fault that a resident meets, or one that the app itself reports to its monitoring. */
export const tellFault = (fault: unknown, stack = '', isReport = false) =>
  tellHost({ fault: `${fault}${explainMissing(stack)}`, stack, isReport });
