import { act, render, renderHook } from '@testing-library/react-native';
import { useEffect, type ReactNode } from 'react';
import { PageProvider } from './page-context';
import { usePageRefresh } from './use-page-refresh';
import { useRefreshRegistry } from './use-refresh-registry';

jest.useFakeTimers();

type SectionProps = { id: string; fetching?: boolean; queryExecute: (options: object) => unknown };

/** Like a screen's, its function is a new one at every render. */
const Section = ({ id, fetching = false, queryExecute }: SectionProps) => {
  useRefreshRegistry({ id, fetching, queryExecute: (options) => queryExecute(options) });
  return null;
};

const openPage = async (sections: ReactNode) => {
  const onRender = jest.fn<void, [ReturnType<typeof usePageRefresh>]>();
  const Control = () => {
    const refresh = usePageRefresh();
    useEffect(() => onRender(refresh));
    return null;
  };
  const pageWith = (shown: ReactNode) => (
    <PageProvider scrollViewRef={{ current: null }}>
      <Control />
      {shown}
    </PageProvider>
  );
  const { rerender } = await render(pageWith(sections));
  const latest = () => onRender.mock.lastCall![0];
  return {
    isRefreshing: () => latest().refreshing,
    show: (next: ReactNode) => rerender(pageWith(next)),
    /** Returns what is called when the pull has ended. */
    pull: async () => {
      const onEnd = jest.fn();
      await act(async () => void latest().onRefresh().then(onEnd));
      return onEnd;
    },
  };
};

const pass = (time: number) => act(async () => jest.advanceTimersByTime(time));

test('a pull loads every section again, whatever one of them throws', async () => {
  const broken = jest.fn(() => {
    throw new Error('offline');
  });
  const rent = jest.fn();
  const page = await openPage([
    <Section key="1" id="utilities" queryExecute={broken} />,
    <Section key="2" id="rent" queryExecute={rent} />,
  ]);

  const onEnd = await page.pull();
  expect(broken).toHaveBeenCalledTimes(1);
  expect(rent).toHaveBeenCalledWith({ requestPolicy: 'network-only' });
  expect(page.isRefreshing()).toBe(true);

  await pass(100);
  expect(onEnd).toHaveBeenCalledTimes(1);
  expect(page.isRefreshing()).toBe(false);
});

test('a pull runs the latest function, and none of a section that has left', async () => {
  const [first, latest, other] = [jest.fn(), jest.fn(), jest.fn()];
  const page = await openPage(<Section id="rent" queryExecute={first} />);
  await page.show(<Section id="rent" queryExecute={latest} />);
  await page.pull();
  expect(first).not.toHaveBeenCalled();
  expect(latest).toHaveBeenCalledTimes(1);
  await pass(100);

  await page.show(<Section key="new" id="utilities" queryExecute={other} />);
  await page.pull();
  expect(latest).toHaveBeenCalledTimes(1);
  expect(other).toHaveBeenCalledTimes(1);
});

test('the spinner shows while any section loads, also on its own', async () => {
  const sections = (rent: boolean, utilities: boolean) => [
    <Section key="1" id="rent" fetching={rent} queryExecute={jest.fn()} />,
    <Section key="2" id="utilities" fetching={utilities} queryExecute={jest.fn()} />,
  ];
  const page = await openPage(sections(true, true));
  expect(page.isRefreshing()).toBe(true);
  await page.show(sections(false, true));
  expect(page.isRefreshing()).toBe(true);
  await page.show(sections(false, false));
  expect(page.isRefreshing()).toBe(false);
});

test('pages refresh apart from each other', async () => {
  const rent = jest.fn();
  await openPage(<Section id="rent" queryExecute={rent} />);
  const other = await openPage(null);
  await other.pull();
  expect(rent).not.toHaveBeenCalled();
  const { result } = await renderHook(usePageRefresh);
  await act(() => result.current.onRefresh());
  expect(rent).not.toHaveBeenCalled();
});
