import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';

type Event = { eventName: string; data: Record<string, unknown> };

/** What the app has told the business behind it. */
export const events = async (sandbox: TestSandbox): Promise<Event[]> =>
  (await sandbox.requests()).flatMap((request) => {
    if (!('variables' in request) || !request.rootFields?.includes('createEventStreamEvent'))
      return [];
    const { input } = request.variables as { input: { eventName: string; eventData: string } };
    return { eventName: input.eventName, data: JSON.parse(input.eventData) };
  });

export const countOf = async (sandbox: TestSandbox, description: string) =>
  (await events(sandbox)).filter(({ data }) => data.event_description === description).length;
