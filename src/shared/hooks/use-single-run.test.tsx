import { act, renderHook } from '@testing-library/react-native';
import { useSingleRun } from './use-single-run';

it('lets an action run only once at a time, also for two presses in one moment', async () => {
  let finish = (_receipt: string) => {};
  const pay = jest.fn((_amount: number) => new Promise<string>((resolve) => (finish = resolve)));
  const { result } = await renderHook(() => useSingleRun(pay));

  let first: Promise<string | undefined> | undefined;
  let second: Promise<string | undefined> | undefined;
  await act(async () => {
    first = result.current.run(50);
    second = result.current.run(50);
  });
  expect(pay).toHaveBeenCalledTimes(1);
  expect(result.current.isRunning).toBe(true);
  expect(await second).toBeUndefined();

  await act(async () => finish('receipt'));
  expect(await first).toBe('receipt');
  expect(result.current.isRunning).toBe(false);
});

it('hands a failure to the caller and lets the next press run', async () => {
  const pay = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue('receipt');
  const { result } = await renderHook(() => useSingleRun(pay));
  await act(async () => expect(result.current.run()).rejects.toThrow('offline'));
  expect(await act(() => result.current.run())).toBe('receipt');
});
