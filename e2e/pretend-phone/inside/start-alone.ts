import { nextTurn } from './next-turn.ts';
import { setHost } from './host.ts';
import { command } from './main.ts';
import { moduleTimes } from './module-times.ts';
import type { Answer } from './network.ts';
import { resident } from './surface.ts';

declare const print: (line: string) => void;
declare const answers: Record<string, Answer>;

// Starts the app with nobody beside the engine, to measure it: timers and answers come at once.
const waiting = new Map<number, { at: number; run: () => void }>();
let last = 0;
const later = (run: () => void, delay = 0) => waiting.set(++last, { at: Date.now() + delay, run });

setHost((message) => {
  if ('timer' in message) later(() => command('ring', message.timer), message.delay);
  else if ('request' in message) {
    const answer = answers[message.request.url];
    later(() => command(answer ? 'hearAnswer' : 'hearRefusal', message.question, answer));
  } else if ('fault' in message && !message.isReport) print(message.fault);
});

function turn() {
  for (const [id, { at, run }] of waiting) {
    if (at > Date.now()) continue;
    waiting.delete(id);
    run();
  }
  if (resident.sees('button', 'Log in')) {
    print(JSON.stringify({ time: Date.now() - start, modules: moduleTimes }));
  } else nextTurn(turn);
}

const start = Date.now();
nextTurn(() => {
  command('open');
  turn();
});
