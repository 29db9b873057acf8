/**
 * Echoes the event's name and data back unchanged; nothing is stored.
 */
type Event = { eventName: string; eventData: unknown };

export const eventStream = {
  createEventStreamEvent: ({ input }: { input: Event }) => ({
    __typename: 'EventStream',
    eventName: input.eventName,
    eventData: input.eventData,
  }),
};
