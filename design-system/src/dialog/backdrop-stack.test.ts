import { useBackdropStackStore } from './backdrop-stack';

const stack = () => useBackdropStackStore.getState();

it('knows the backdrop on top while others come and go', () => {
  expect(stack().isTopBackdrop(0)).toBe(false);
  const first = stack().addBackdrop();
  const second = stack().addBackdrop();
  expect(stack()).toMatchObject({ isOpen: true, backdropStackOrder: [first, second] });
  expect(stack().isTopBackdrop(second)).toBe(true);

  stack().removeBackdrop(second);
  expect(stack().isTopBackdrop(first)).toBe(true);
  expect(stack().addBackdrop()).not.toBe(second);
});

it('reports a backdrop that goes twice and leaves the others', () => {
  const log = jest.fn();
  stack().setLog(log);
  const id = stack().addBackdrop();
  stack().removeBackdrop(id);
  const others = stack().backdropStackOrder;
  stack().removeBackdrop(id);
  expect(log).toHaveBeenCalledTimes(1);
  expect(log).toHaveBeenCalledWith('useBackdropStackStore removeBackdrop called with missing id', {
    id,
    backdropStackOrder: others,
  });

  others.forEach(stack().removeBackdrop);
  expect(stack().isOpen).toBe(false);
});
