import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';

/** What the app has told the business behind it. It does so beside what it shows: this waits until no more comes. */
export async function events(sandbox: TestSandbox) {
  const read = () =>
    sandbox.inputsOf<Record<'eventName' | 'eventData', string>>('createEventStreamEvent');
  let told = await read();
  for (let count = -1; count !== told.length;) {
    count = told.length;
    await new Promise((resolve) => setTimeout(resolve, 300));
    told = await read();
  }
  return told.map(({ eventName, eventData }) => ({
    eventName,
    data: JSON.parse(eventData) as Record<string, unknown>,
  }));
}

/** The data of each event with this name. */
export const eventsOf = async <Data = Record<string, unknown>>(
  sandbox: TestSandbox,
  name: string,
) =>
  (await events(sandbox)).flatMap(({ eventName, data }) =>
    eventName === name ? (data as Data) : [],
  );

export const countOf = async (sandbox: TestSandbox, description: string) =>
  (await events(sandbox)).filter(({ data }) => data.event_description === description).length;

/** All that the app has told monitoring and analytics. Monitoring hears of it a moment later. */
export async function reportsOf(sandbox: TestSandbox) {
  await new Promise((resolve) => setTimeout(resolve, 500));
  return (await sandbox.requests()).filter(({ path }) => /^\/(monitoring|analytics)/.test(path));
}
