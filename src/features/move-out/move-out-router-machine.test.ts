import { createActor } from 'xstate';
import { moveOutRouterMachine } from './move-out-router-machine';

const settled = () => new Promise((resolve) => setTimeout(resolve));

function start(pmInitiated = false) {
  const router = createActor(moveOutRouterMachine, { input: { pmInitiated } }).start();
  const state = () => router.getSnapshot();
  /** The step shows, with this validator, and its button is pressed twice. */
  const goOn = async (validate = jest.fn(async () => true)) => {
    router.send({ type: 'BEFORE_CONTINUE', value: validate });
    router.send({ type: 'CONTINUE' });
    router.send({ type: 'CONTINUE' });
    await settled();
    expect(validate).toHaveBeenCalledTimes(1);
    return state().value;
  };
  return { router, state, goOn };
}

it.each([
  [false, false, ['forwardingAddress', 'confirmation', 'success']],
  [false, true, ['forwardingAddress', 'securityDepositReturn', 'confirmation', 'success']],
  [true, true, ['securityDepositReturn', 'confirmation', 'success']],
])('leads through its steps (begun by the manager: %s, deposit: %s)', async (byPm, sdr, way) => {
  const { router, goOn } = start(byPm);
  router.send({ type: 'SET_SDR_ENABLED', value: sdr });
  for (const step of way) expect(await goOn()).toBe(step);
});

it('keeps a step whose validator refuses or throws, and lets the resident try again', async () => {
  const { state, goOn } = start();
  const refusals = [async () => false, () => Promise.reject(new Error('Broken'))];
  for (const refuse of refusals) {
    expect(await goOn(jest.fn(refuse))).toBe('moveOutDetails');
    expect(state().context.navDisabled).toBe(false);
  }
  expect(await goOn()).toBe('forwardingAddress');
});

it('moves nowhere while a validator runs, and runs none for another step', async () => {
  const { router, state, goOn } = start();
  router.send({ type: 'SET_SDR_ENABLED', value: false });
  await goOn();
  const validate = jest.fn(async () => true);
  router.send({ type: 'BEFORE_CONTINUE', value: validate });
  router.send({ type: 'CONTINUE' });
  router.send({ type: 'BACK' });
  expect(state()).toMatchObject({ value: 'forwardingAddress', context: { navDisabled: true } });
  await settled();
  router.send({ type: 'CONTINUE' });
  await settled();
  expect(state().value).toBe('confirmation');
  expect(validate).toHaveBeenCalledTimes(1);
});
