import { fireEvent, act, screen } from '@testing-library/react-native';
import { Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { useEffect } from 'react';
import { Dimensions, Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { createStore, useStore } from 'zustand';
import { initializeLocalization } from '@/shared/localization/i18n';
import { en } from '@/shared/localization/texts/en';
import { es } from '@/shared/localization/texts/es';
import { AuthContext } from '@/shared/session/auth-context';
import { Page, type PageProps } from './page';

const SYSTEM_BAR = 48;

const Layout = () => (
  <AuthContext.Provider>
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: SYSTEM_BAR, left: 0 }}>
      <Stack screenOptions={{ title: 'From the stack' }} />
    </SafeAreaInsetsContext>
  </AuthContext.Provider>
);

/** Opens a page in a real stack; like a screen's, its records and functions are always new ones. */
const openPage = async (props: PageProps<string>) => {
  const store = createStore(() => props);
  const onRender = jest.fn();
  const Screen = () => {
    const { header, ...rest } = useStore(store);
    useEffect(onRender);
    return (
      <Page
        header={{ headerRight: () => <Text>{`Edit ${header.title}`}</Text>, ...header }}
        {...rest}
      />
    );
  };
  await renderRouter({ _layout: Layout, index: Screen });
  return {
    change: (next: PageProps<string>) => act(async () => store.setState(next, true)),
    onRender,
  };
};

type Node = { type: string; children: (Node | string)[] | null };

const textsOf = (node: Node | string): string[] => {
  if (typeof node === 'string') return [node];
  return (node.children ?? []).flatMap(textsOf);
};
const find = (node: Node | string, type: string): Node | undefined => {
  if (typeof node === 'string') return undefined;
  if (node.type === type) return node;
  for (const child of node.children ?? []) {
    const found = find(child, type);
    if (found) return found;
  }
  return undefined;
};
const textsIn = (type: string) => textsOf(find(screen.toJSON() as unknown as Node, type)!);
const inHeader = () => textsIn('RNSScreenStackHeaderConfig');
const inPage = () => textsIn('RNSScreenContentWrapper');

beforeAll(() => initializeLocalization({ common: { en: () => en, es: () => es } }));
beforeEach(() => {
  const phone = { width: 412, height: 915, scale: 2, fontScale: 1 };
  jest.spyOn(Dimensions, 'get').mockReturnValue(phone);
});

test.each<[string, PageProps<string>, { title: boolean; inlineTitle: boolean }]>([
  ['plain', { header: { title: 'Rent' } }, { title: true, inlineTitle: true }],
  [
    'titleless',
    { header: { title: 'Rent', hideTitle: true } },
    { title: false, inlineTitle: false },
  ],
  [
    'with a header of its own',
    { header: { title: 'Rent', showHeader: true, installTitle: true } },
    { title: true, inlineTitle: false },
  ],
  [
    'a scrolling modal',
    { isModal: true, header: { title: 'Rent', showHeader: false } },
    { title: true, inlineTitle: true },
  ],
])('a page, %s, has its title in its place', async (_name, props, { title, inlineTitle }) => {
  await openPage({ ...props, children: <Text>Content</Text> });
  expect(inHeader().includes('Rent')).toBe(title);
  expect(inPage().includes('Rent')).toBe(inlineTitle);
  expect(inPage()).toContain('Content');
});

test('the header follows the page, and setting it never draws the page again', async () => {
  const page = await openPage({ header: { title: 'Rent' } });
  page.onRender.mockClear();
  expect(inHeader()).toEqual(expect.arrayContaining(['Rent', 'Edit Rent']));

  await page.change({ header: { title: 'Utilities' } });
  expect(inHeader()).toEqual(expect.arrayContaining(['Utilities', 'Edit Utilities']));
  expect(inPage()).toContain('Utilities');

  // What the body had set over the frame's options leaves with it.
  await page.change({ header: { title: 'Utilities', showHeader: true } });
  expect(inHeader()).not.toContain('Utilities');
  await page.change({ header: { title: 'Deposit' } });
  expect(inHeader()).toContain('Deposit');
  expect(page.onRender).toHaveBeenCalledTimes(3);
});

test("a modal's title leaves its controls their room when the phone's text is large", async () => {
  await openPage({ isModal: true, header: { title: 'Rent' } });
  expect(inHeader()).toContain('Rent');
  expect(screen.getByRole('heading', { name: 'Rent' })).toHaveProp('allowFontScaling', false);
});

test("the feedback button stands above the system's bar, or above the page's footer", async () => {
  const page = await openPage({ header: { title: 'Rent' } });
  const button = () => screen.findByTestId('feedback-button');
  expect(await button()).toHaveStyle({ marginBottom: 16 + SYSTEM_BAR });
  await page.change({ header: { title: 'Rent' }, StickyFooterComponent: <Text>Pay</Text> });
  expect(await button()).toHaveStyle({ marginBottom: 16 });
});

test('a list takes the place of children', async () => {
  await openPage({
    header: { title: 'Payments' },
    listProps: {
      testID: 'payments',
      data: ['January', 'February'],
      renderItem: ({ item }) => <Text>{item}</Text>,
      ListHeaderComponent: () => <Text>All payments</Text>,
    },
  });
  // A list draws the rows that have room.
  const layout = { x: 0, y: 0, width: 360, height: 700 };
  await fireEvent(screen.getByTestId('payments'), 'layout', { nativeEvent: { layout } });
  expect(inPage()).toEqual(
    expect.arrayContaining(['Payments', 'All payments', 'January', 'February']),
  );
});
