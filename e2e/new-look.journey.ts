/*
 * These journeys check when the splash screen with the test id 'migration-splash-screen' may show
 * and how it goes away. Each one first sets a flag in the sandbox state of one resident and only
 * then opens the app as that resident. From there they follow the screen through a reload, a
 * failed write, a late answer and a page opened directly. Absence can't be waited for, so a fixed
 * pause comes before most counts of zero.
 */
import assert from 'node:assert/strict';
import { asks, holdBack, journey } from './journey.ts';
import { beginRequest } from './maintenance.ts';
import { isAt } from './phone.ts';

const resident = 'Living in';
const showsNewLook = { user: { showMigrationSplashScreen: true } };

journey('the new look introduces itself once', async ({ page, sandbox, openAs }) => {
  await sandbox.patchState(resident, showsNewLook);
  await openAs(resident);
  const splash = page.getByTestId('migration-splash-screen');
  await splash.getByRole('heading', { name: 'Step into effortless living' }).waitFor();
  // The wait for the new page starts together with the click, because a page that opened before
  // anyone listened would be missed.
  const [help] = await Promise.all([
    page.context().waitForEvent('page'),
    splash.getByRole('button', { name: 'Learn more' }).click(),
  ]);
  assert.equal(new URL(help.url()).pathname, '/help/10258369-welcome-to-hearthlane');
  await help.close();

  await splash.getByRole('button', { name: 'Explore your space' }).click();
  await splash.waitFor({ state: 'detached' });
  // Hidden tabs count too, so exactly 1 also rules out a second copy of Home underneath.
  assert.equal(await page.getByRole('tab', { name: 'Home', includeHidden: true }).count(), 1);

  await page.reload();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  await page.waitForTimeout(500);
  assert.equal(await splash.count(), 0);
});

journey('it opens once, also when the server never hears of it', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await sandbox.patchState(resident, showsNewLook);
  await sandbox.answer({ field: 'updateUserMigration', answer: { status: 503 } });
  await openAs(resident);
  const splash = page.getByTestId('migration-splash-screen');
  await splash.getByRole('button', { name: 'Explore your space' }).click();
  await splash.waitFor({ state: 'detached' });
  // The write was answered with 503, so leaving Home and coming back shows whether the dismissal
  // holds without the server.
  await page.getByRole('tab', { name: 'Contact' }).click();
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.waitForTimeout(500);
  assert.equal(await splash.count(), 0);
});

journey('it comes late, and takes nothing from whoever is busy by then', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await sandbox.patchState(resident, showsNewLook);
  const question = 'GetUserMigrationStatus';
  const answer = await holdBack(page, question);
  await openAs(resident, '/maintenance');
  await beginRequest(page);
  const request = page.getByTestId('maintenance-new-screen').getByRole('textbox');
  await request.fill('The tap dr');
  // Listening has to start before answer() lets the reply go, or the response could slip past.
  const lateAnswer = page.waitForResponse((got) => asks(got.request(), question));
  answer();
  await lateAnswer;
  await page.waitForTimeout(1_000);
  assert.equal(await page.getByTestId('migration-splash-screen').count(), 0);
  // The half-typed text must survive, so the field was neither cleared nor replaced.
  assert.equal(await request.inputValue(), 'The tap dr');
});

journey('it waits above no page that a link opened, and comes at home', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await sandbox.patchState(resident, showsNewLook);
  await openAs(resident, '/payments');
  const pays = page.getByRole('heading', { name: 'Payments' });
  await pays.waitFor();
  await page.waitForTimeout(1_000);
  const splash = page.getByTestId('migration-splash-screen');
  assert.equal(await splash.count(), 0);
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await splash.getByRole('button', { name: 'Explore your space' }).click();
  await splash.waitFor({ state: 'detached' });
  await isAt(page, '/');
});
