/*
 * Goes through the gallery's page layouts: the free space at a page's end, pulling down to load
 * again, titles that move into the header, and modal screens above each other. Each test opens a
 * page of its own and acts on it by script, touch, wheel or click. What follows an action is
 * mostly awaited by polling, since scrolling, loading and fading take their time.
 */
import { test } from 'node:test';
import { galleryUrl, openGalleryPage } from '../e2e/app.ts';
import { until } from '../e2e/journey.ts';

test("At a page's end, the feedback button leaves the last row free", async () => {
  const page = await openGalleryPage();
  for (const [address, last] of [
    ['page-plain', 'Rule 30'],
    ['page-list', 'Payment 1000'],
    ['page-header', 'Room 20'],
  ] as const) {
    await page.goto(`${galleryUrl}/${address}`);
    const button = page.getByRole('button', { name: 'Give application feedback' });
    const row = page.getByText(last, { exact: true });
    await page.getByRole('heading').first().waitFor();
    // A long list learns how long it is as it goes.
    await page.waitForFunction(
      (text) => {
        const views = [...document.querySelectorAll('[role=main] *')];
        // The factor passes over elements that overflow by a trifle: 500 pixels high with 540 of
        // content is not taken, with 560 it is.
        const view = views.find(
          ({ scrollHeight, clientHeight }) => scrollHeight > clientHeight * 1.1,
        )!;
        // Done anew at each poll, because the height can grow once more rows are drawn. The end
        // counts only when the last row's text is there too.
        view.scrollTop = view.scrollHeight;
        const isAtEnd = view.scrollTop + view.clientHeight >= view.scrollHeight - 1;
        return isAtEnd && document.body.innerText.includes(text);
      },
      last,
      { polling: 200 },
    );
    await until(page, async () => {
      // The lower edge of the last row may touch the button's upper edge but not pass it.
      const [rowBox, buttonBox] = [await row.boundingBox(), await button.boundingBox()];
      return rowBox!.y + rowBox!.height <= buttonBox!.y;
    });
  }
  await page.close();
});

for (const address of ['page-refresh', 'page-v2-list', 'modals-v2/guests']) {
  test(`Pulling ${address} down loads its sections again`, async () => {
    const page = await openGalleryPage();
    await page.goto(`${galleryUrl}/${address}`);
    await page.getByText('Loaded once').first().waitFor();
    // Playwright's touchscreen only taps, so the pull is sent as single touch events over the
    // DevTools protocol.
    const phone = await page.context().newCDPSession(page);
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
      phone.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: y === undefined ? [] : [{ x: 200, y }],
      });

    await touch('touchStart', 250);
    // Ten moves of 20 pixels lead from 250 down to 450, as a finger would, rather than in one
    // jump.
    for (let y = 270; y <= 450; y += 20) await touch('touchMove', y);
    await touch('touchEnd');
    await page.getByText('Loaded 2 times').last().waitFor();
    // One section that has loaded again isn't enough: none may be left with its first load.
    await until(page, async () => !(await page.getByText('Loaded once').count()));
    await page.close();
  });
}

test('A title moves into its header as the page scrolls, unless it stands there already', async () => {
  const page = await openGalleryPage();
  const titlesShow = (...opacities: string[]) =>
    until(page, async () => {
      const titles = page.getByText(/Packages|Parking/);
      // The opacity is read from the title's parent and rounded, so 0.98 counts as 1. The order is
      // that of the document: '0', '1' means that the first title is hidden and the second one
      // shows.
      const seen = await titles.evaluateAll((all) =>
        all.map((title) => Number(getComputedStyle(title.parentElement!).opacity).toFixed()),
      );
      return seen.join() === opacities.join();
    });
  const scroll = async () => {
    await page.mouse.move(200, 500);
    await page.mouse.wheel(0, 300);
    // The static header expects the same state before and after, so without this pause its second
    // check could pass before the scroll had any effect.
    await page.waitForTimeout(500);
  };
  await page.goto(`${galleryUrl}/page-v2-list`);
  await page.getByText('Package 1', { exact: true }).waitFor();
  await titlesShow('0', '1');
  await scroll();
  await titlesShow('1', '0');

  await page.goto(`${galleryUrl}/page-v2-static-header`);
  await page.getByText('Space 1 is taken.').waitFor();
  await titlesShow('1');
  await scroll();
  await titlesShow('1');
  await page.close();
});

test('Modal screens stand above each other in one container', async () => {
  const page = await openGalleryPage();
  await page.goto(`${galleryUrl}/modals-v2`);
  await page.getByRole('button', { name: 'Choose from a list' }).click();
  await page.getByText('Guest 1', { exact: true }).waitFor();
  // Both screens have a Cancel button, and the last one in the document belongs to the upper
  // screen. Once that screen is gone, the name fits a single button again.
  await page.getByRole('button', { name: 'Cancel' }).last().click();
  await page.getByText('Guest 1', { exact: true }).waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Cancel' }).click();
  await page.getByRole('heading', { name: 'Components' }).waitFor();
  await page.close();
});
