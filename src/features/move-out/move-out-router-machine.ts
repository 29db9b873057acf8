import { assign, setup } from 'xstate';
import { Datadog } from '@/shared/monitoring/datadog';

/** Checks a step and does its work. With false, the step stays and says why. */
export type Validator = () => Promise<boolean>;

type RouterContext = {
  /** The property manager knows the date and the reason: nobody is asked for them. */
  pmInitiated: boolean;
  /** Whether the resident chooses how the deposit is returned. Unset while that is asked. */
  isSdrEnabled?: boolean;
  /** The validator of the step that shows. Until the step has set it, no button leads on or back. */
  validate?: Validator;
  isValidating: boolean;
  /** The label of the button that leads on. */
  continueText: 'continue' | 'submit';
  backShown: boolean;
  navDisabled: boolean;
};

type RouterEvent =
  | { type: 'CONTINUE' }
  | { type: 'BACK' }
  | { type: 'SET_SDR_ENABLED'; value: boolean }
  | { type: 'BEFORE_CONTINUE'; value: Validator }
  /** What the validator found. */
  | { type: 'PASSED' }
  | { type: 'STOPPED' };

type Look = Pick<RouterContext, 'continueText' | 'backShown'>;

/**
 * Which step of the move-out request shows. The buttons of all steps stand in the same places: a second
 * press of a double press must not act on the next step, least of all on the one that sends the notice.
 * So they are disabled until a step shows.
 */
export const moveOutRouterMachine = setup({
  types: {
    context: {} as RouterContext,
    input: {} as Pick<RouterContext, 'pmInitiated'>,
    events: {} as RouterEvent,
  },
  guards: {
    isPmInitiated: ({ context }) => context.pmInitiated,
    isSdrEnabled: ({ context }) => context.isSdrEnabled === true,
    isNavEnabled: ({ context }) => !context.navDisabled,
  },
  actions: {
    enter: assign((_, look: Look) => ({
      ...look,
      validate: undefined,
      isValidating: false,
      navDisabled: true,
    })),
    runValidator: ({ context: { validate }, self }) => {
      const run = async () => (await validate?.()) ?? false;
      void run()
        .catch((error: unknown) => {
          Datadog.addError(error, { context: 'move-out/validator' });
          return false;
        })
        .then((isValid) => self.send({ type: isValid ? 'PASSED' : 'STOPPED' }));
    },
  },
}).createMachine({
  context: ({ input }) => ({
    ...input,
    isValidating: false,
    continueText: 'continue',
    backShown: false,
    navDisabled: true,
  }),
  on: {
    SET_SDR_ENABLED: { actions: assign(({ event }) => ({ isSdrEnabled: event.value })) },
    BEFORE_CONTINUE: {
      actions: assign(({ context, event }) => ({
        validate: event.value,
        navDisabled: context.isValidating,
      })),
    },
    CONTINUE: {
      guard: 'isNavEnabled',
      actions: [assign({ isValidating: true, navDisabled: true }), 'runValidator'],
    },
    STOPPED: { actions: assign({ isValidating: false, navDisabled: false }) },
  },
  initial: 'startup',
  states: {
    startup: {
      always: [{ guard: 'isPmInitiated', target: 'forwardingAddress' }, 'moveOutDetails'],
    },
    moveOutDetails: {
      entry: { type: 'enter', params: { continueText: 'continue', backShown: false } },
      on: { PASSED: 'forwardingAddress' },
    },
    forwardingAddress: {
      entry: {
        type: 'enter',
        params: ({ context }) => ({ continueText: 'continue', backShown: !context.pmInitiated }),
      },
      on: {
        PASSED: [{ guard: 'isSdrEnabled', target: 'securityDepositReturn' }, 'confirmation'],
        BACK: {
          guard: ({ context }) => context.backShown && !context.navDisabled,
          target: 'moveOutDetails',
        },
      },
    },
    securityDepositReturn: {
      entry: { type: 'enter', params: { continueText: 'continue', backShown: true } },
      on: {
        PASSED: 'confirmation',
        BACK: { guard: 'isNavEnabled', target: 'forwardingAddress' },
      },
    },
    confirmation: {
      entry: { type: 'enter', params: { continueText: 'submit', backShown: true } },
      on: {
        PASSED: 'success',
        BACK: [
          {
            guard: ({ context }) => context.isSdrEnabled === true && !context.navDisabled,
            target: 'securityDepositReturn',
          },
          { guard: 'isNavEnabled', target: 'forwardingAddress' },
        ],
      },
    },
    success: {
      entry: { type: 'enter', params: { continueText: 'submit', backShown: false } },
    },
  },
});
