/*
 * Browser journeys through the inbox and its conversations: writing, retrying, pictures, drafts,
 * lost answers, a missing network and a change of home. The helpers at the top read where messages
 * stand on the screen rather than their order in the document, so a journey can check that a text
 * is there once, in order, and unmoved. Answers get lost in three ways: the sandbox prepares a
 * failure, a Playwright route breaks the connection, or the whole browser goes offline. Each of
 * these must be in place before the message is sent. Reloading or opening an address anew plays
 * the part of a phone that ends the app, so only what the app has stored outlasts it.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { isDeepStrictEqual } from 'node:util';
import type { Locator, Page } from 'playwright-core';
import { giveTimeToDraw } from './app.ts';
import { asks, holdBack, journey, settle, until } from './journey.ts';
import { emptyFile, givePhone, happens, isAt, setAway, tapTwice } from './phone.ts';

const conversationId = 'conversation-moving-in-1';
const address = `/onboarding/messages/${conversationId}?title=Picking+up+the+keys`;
/**
 * Replies come after 0.3 seconds. A journey that has to act while the concierge thinks sets a
 * longer time of its own.
 */
const shortly = { replySeconds: 0.3 };

/**
 * Filling replaces whatever stands in the field. The tap waits until Send is enabled, so this also
 * fails if the app doesn't let the resident write.
 */
const write = async (page: Page, text: string) => {
  await page.getByRole('textbox').fill(text);
  await page.getByRole('button', { name: 'Send' }).tap();
};
/** In the conversation; the inbox lies under it. */
const said = (page: Page, text: string | RegExp) =>
  page.getByTestId('message-list').getByText(text);
/**
 * Without an exact match, any button whose name merely contains "back" would be found too.
 */
const goBack = (page: Page) => page.getByRole('button', { name: 'Back', exact: true }).tap();
const failure = (page: Page) => said(page, 'Failed to send.');

/** What stands on the screen, in its order. */
const textsOf = async (page: Page) => {
  // All positions are read in one call inside the page, so the list can't move between two of
  // them.
  const placed = await page.getByTestId('chat-message-wrapper').evaluateAll((bubbles) =>
    bubbles.map((bubble) => ({
      top: bubble.getBoundingClientRect().top,
      text: (bubble as HTMLElement).innerText,
    })),
  );
  // Sorts by the distance from the top: bubbles at 300, 20 and 160 come out as 20, 160, 300,
  // whatever their order in the document.
  return placed.sort((one, other) => one.top - other.top).map(({ text }) => text);
};
/**
 * Gives the place of each part among the messages, counted from 0. With "Hi", "Yes, please" and
 * "Done!" on the screen, asking for "Done!" and "Hi" gives 2 and 0. It fails unless each part is
 * in exactly one message, so some journeys call it only to rule out doubles.
 */
const places = async (page: Page, ...parts: string[]) => {
  const texts = await textsOf(page);
  return parts.map((part) => {
    const found = texts.flatMap((text, place) => (text.includes(part) ? [place] : []));
    assert.equal(found.length, 1, `"${part}" stands there ${found.length} times: ${texts}`);
    return found[0]!;
  });
};
/**
 * Each number must be greater than the one before: 1, 2, 4 passes, 1, 1 doesn't. A NaN from a part
 * without a box fails every comparison, so two or more parts can't pass while one is missing.
 */
const isRising = (numbers: number[]) =>
  numbers.every((number, place) => place === 0 || number > numbers[place - 1]!);
/** The list puts a message in its place a moment after it is there. */
const assertInOrder = (page: Page, ...parts: string[]) =>
  until(page, async () => isRising(await places(page, ...parts)));
/** Where it stands once nothing moves it any more. */
async function restingPlace(part: Locator) {
  // Compares the box with the one from 200 ms before until both are equal in position and size. A
  // part that isn't visible has no box, so the result can be null.
  let place = await part.boundingBox();
  await until(part.page(), async () => {
    const former = place;
    await part.page().waitForTimeout(200);
    place = await part.boundingBox();
    return isDeepStrictEqual(place, former);
  });
  return place;
}
/**
 * NaN instead of null lets the callers compare numbers without a check, and makes every such
 * comparison false.
 */
const topOf = async (part: Locator) => (await part.boundingBox())?.y ?? NaN;

async function pickPicture(page: Page, file = 'sandbox/pictures/sink.jpg') {
  await page.getByRole('button', { name: /attachment/i }).tap();
  // The browser's file chooser opens from the tap itself, so the wait for it has to begin first.
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByRole('menuitem', { name: 'Photo Library' }).tap(),
  ]);
  await chooser.setFiles(file);
}

/**
 * The server gets the next such message, but its answer is lost after a while. The connection breaks in
 * the browser: it would repeat by itself what a server hangs up on.
 */
async function loseAnswer(page: Page, mutation: string, delay = 0) {
  // Only the first matching message loses its answer. Later ones pass, which lets the app's own
  // repeat succeed.
  let isLost = false;
  await page.route('**/graphql', async (route) => {
    // The bracket ends the name: "sendMessage(" doesn't match a mutation whose name merely begins
    // with sendMessage.
    const isMeant = route.request().postData()?.includes(`mutation ${mutation}(`);
    if (isLost || !isMeant) return route.fallback();
    isLost = true;
    // The request really goes to the server here, and its result is dropped. The abort afterwards
    // looks to the page like a broken connection, although the message has been taken.
    await route.fetch();
    await page.waitForTimeout(delay);
    return route.abort();
  });
}

/**
 * The text is also the id, so texts within one journey must differ: the same one again would patch
 * the former message. The conversation becomes unread each time, which lets a journey see the app
 * mark it as read anew.
 */
const managerWrites = (id: string) => ({
  conversations: {
    [conversationId]: {
      read: false,
      messages: {
        [id]: {
          id,
          createdAt: new Date().toISOString(),
          from: 'property_manager' as const,
          text: id,
        },
      },
    },
  },
});

journey('A resident asks the concierge and hears from the manager', async (way) => {
  const { page, sandbox, openAs } = way;
  await sandbox.patchState('Moving in', shortly);
  await openAs('Moving in', '/onboarding/messages');
  await page.getByRole('button', { name: 'New message' }).tap();
  await write(page, 'The tap in the kitchen drips');
  await page.getByRole('button', { name: 'Yes, please' }).tap();
  await said(page, 'Marcus can come tomorrow').waitFor();
  await assertInOrder(page, 'Yes, please', 'Done!', 'Marcus can come tomorrow');
  await page.getByRole('heading', { name: 'The tap in the kitchen' }).waitFor();

  // Back in the inbox, it stands at the top and is read.
  await goBack(page);
  // The link's name holds the title and the latest message. The s flag lets the dots run across a
  // line break between them.
  const row = page.getByRole('link', { name: /The tap in the kitchen.*Marcus can come tomorrow/s });
  await row.waitFor();
  const next = page.getByRole('link', { name: 'Picking up the keys' });
  const header = page.getByRole('heading', { name: 'Messages' });
  // Heading, new conversation and older one must lie below each other in this order. It is asked
  // repeatedly because the row may still be moving up.
  await until(page, async () => isRising(await Promise.all([header, row, next].map(topOf))));
});

journey('While the concierge thinks, the resident can write on, and sends it then', async (way) => {
  const { page, sandbox, openAs } = way;
  const send = page.getByRole('button', { name: 'Send' });
  // Two seconds leave time to fill the field and see Send disabled before the reply arrives.
  await sandbox.patchState('Moving in', { replySeconds: 2 });
  await openAs('Moving in', '/onboarding/messages');
  await page.getByRole('button', { name: 'New message' }).tap();
  await write(page, 'The tap in the kitchen drips');
  await said(page, 'Thinking').waitFor();
  await page.getByRole('textbox').fill('Now it runs');
  assert.ok(await send.isDisabled());
  await page.getByRole('button', { name: 'Yes, please' }).waitFor();
  // The text typed while the concierge was thinking must still be in the field, for nothing is
  // filled in again.
  await send.tap();
  await said(page, 'Now it runs').waitFor();

  // A question that never got an answer doesn't close its conversation for good.
  const question = {
    id: 'question',
    createdAt: new Date().toISOString(),
    from: 'resident',
    text: 'Anybody there?',
  } as const;
  // The resident's question is the last message and nothing is streaming, so no reply will ever
  // come to end the thinking.
  const unanswered = {
    id: 'unanswered',
    residencyId: 'residency-moving-in',
    title: 'Keys',
    titlePending: false,
    read: true,
    streaming: false,
    messages: { question },
  };
  await sandbox.patchState('Moving in', { conversations: { unanswered } });
  // Installed before the app opens, so that its timers run on this clock and can be moved forward.
  await page.clock.install();
  await openAs('Moving in', '/onboarding/messages/unanswered?title=Keys');
  await said(page, 'Thinking').waitFor();
  await setAway(page, true);
  // Ten hours pass while the app is in the background. The question is then old, and the app has
  // to notice that on its return.
  await page.clock.fastForward('10:00:00');
  await setAway(page, false);
  // This gets through only if Send can be pressed again, which is what the journey is about.
  await write(page, 'The tap still runs');
  await said(page, 'The tap still runs').waitFor();
});

journey(
  'Proposed answers stay legible, and one pressed again replaces the one that failed',
  async (way) => {
    const { page, sandbox, openAs } = way;
    await sandbox.patchState('Moving in', {
      conversations: {
        [conversationId]: {
          messages: {
            proposal: {
              id: 'proposal',
              createdAt: new Date().toISOString(),
              from: 'ai_agent',
              text: 'Shall I?',
              options: { yes: 'Yes, please', no: 'No, thanks' },
            },
          },
        },
      },
    });
    await openAs('Moving in', address);
    const chip = page.getByRole('button', { name: 'Yes, please' });
    await chip.waitFor();
    // 790 characters make the field grow and bring up the counter, both of which take room from
    // the proposed answers above.
    await page.getByRole('textbox').fill('x'.repeat(790));
    const counter = page.getByText('790/800');
    await counter.waitFor();
    await until(page, async () => {
      // The lower edge of the answer may at most touch the counter. With the answer at 500 and 40
      // high, the counter must begin at 540 or further down.
      const { y, height } = (await chip.boundingBox())!;
      return y + height <= (await topOf(counter));
    });
    // What is pasted stays whole, and waits to be made shorter.
    await page.getByRole('textbox').fill('x'.repeat(810));
    await page.getByText('810/800').waitFor();
    assert.ok(await page.getByRole('button', { name: 'Send' }).isDisabled());
    await page.getByRole('textbox').fill('');

    const answer = { problem: 'GenericProblem' };
    await sandbox.answer({ field: 'inboxSendMessage', answer, times: 1 });
    await chip.tap();
    await failure(page).waitFor();
    // The other answer is chosen this time, so that the failed "Yes, please" has to go and not
    // just change its state.
    await page.getByRole('button', { name: 'No, thanks' }).tap();
    await failure(page).waitFor({ state: 'detached' });
    await said(page, 'No, thanks').waitFor();
    assert.equal(await said(page, 'Yes, please').count(), 0);
  },
);

journey('A message that fails is kept, and sent once when tried again', async (way) => {
  const { page, sandbox, openAs } = way;
  await openAs('Moving in', address);
  await said(page, 'envelope ready').waitFor();
  const problem = { problem: 'GenericProblem' };
  await sandbox.answer({ field: 'inboxSendMessage', answer: problem, times: 1 });
  await write(page, 'Is the office open on Sunday?');
  await failure(page).waitFor();
  await assertInOrder(page, 'envelope ready', 'Is the office open');

  // The message is still there after going back, and after the phone has ended the app.
  await goBack(page);
  // Only what was stored outside the page's memory can come back after this.
  await page.reload();
  await page.getByRole('link', { name: 'Picking up the keys' }).tap();
  await said(page, 'Is the office open').waitFor();
  // The delay keeps the retry under way while the second tap lands, so a tap that wrongly sends
  // again would be counted below.
  await sandbox.answer({ field: 'inboxSendMessage', delay: 300, times: 1 });
  await tapTwice(page.getByRole('button', { name: 'Try again' }));
  await failure(page).waitFor({ state: 'detached' });
  await page
    .getByText(/leasing office|open from/)
    .last()
    .waitFor();
  // Called for its check alone: the retried message must stand there once, not beside its failed
  // copy.
  await places(page, 'Is the office open');
  await settle(page, sandbox);
  // The refused try and one retry make 2. It is counted after everything has settled, or a late
  // third could be missed.
  assert.equal(await sandbox.timesAsked('inboxSendMessage'), 2);

  // One that is no longer true goes back into the field.
  await sandbox.answer({ field: 'inboxSendMessage', answer: problem, times: 1 });
  await write(page, 'I come on Sunday');
  // Edit does two things that are checked next: it takes the failed message out of the list and
  // puts its text into the field.
  await page.getByRole('button', { name: 'Edit' }).tap();
  await failure(page).waitFor({ state: 'detached' });
  assert.equal(await page.getByRole('textbox').inputValue(), 'I come on Sunday');

  // The same with the first message of a new conversation.
  await goBack(page);
  await page.getByRole('button', { name: 'New message' }).tap();
  await sandbox.answer({ field: 'createConversation', answer: problem, times: 1 });
  await write(page, 'Which internet can I get?');
  await failure(page).waitFor();
  // A new draft is begun before the retry. Trying the old message again must leave it alone.
  await page.getByRole('textbox').fill('And is it fast?');
  await page.getByRole('button', { name: 'Try again' }).tap();
  await said(page, 'fiber from Northlight').waitFor();
  await places(page, 'Which internet');
  assert.equal(await page.getByRole('textbox').inputValue(), 'And is it fast?');
});

/** It leads to what couldn't be sent while its own page wasn't in front. */
const notice = (page: Page) => page.getByTestId('unsent-notice');

journey('A picture that waits to be sent is still there when the app opens again', async (way) => {
  const { page, sandbox, openAs } = way;
  // Installed while the app runs, the clock shows 1970 for a moment, and what is sent then counts as old.
  await page.clock.install();
  await openAs('Moving in', address);
  await said(page, 'envelope ready').waitFor();
  // One that can't be taken costs none of the others.
  await pickPicture(page);
  // This file is refused for its type, while the picture chosen before it has to stay and finish
  // uploading.
  await pickPicture(page, emptyFile('scan.tiff', 9));
  await page.getByText('Unsupported file type.').waitFor();
  await page.getByTestId(/^image-loading-overlay/).waitFor({ state: 'detached' });
  // The phone ends the app while the message is on its way.
  await sandbox.answer({ field: 'inboxSendMessage', answer: { none: 'before' } });
  await page.getByRole('button', { name: 'Send' }).tap();
  await page.getByTestId('image-preview-list').waitFor({ state: 'detached' });
  // A full load rather than a step back: the running app is gone, and the message and its picture
  // must come from what it stored.
  await page.goto(new URL('/onboarding/messages', page.url()).href);
  await page.getByRole('link', { name: /Picking up the keys/ }).waitFor();
  // It is sent again and again, for as long as somebody may wait for it.
  await until(page, async () => {
    // Each round moves the clock on by five seconds, so the app runs through its repeats quickly
    // until it gives up and shows the notice.
    await page.clock.fastForward(5_000);
    return (await notice(page).count()) > 0;
  });
  await notice(page).getByRole('button', { name: 'Open' }).tap();
  // The server answers normally from here on. Nothing presses "Try again" in this journey, so the
  // message has to leave without it.
  await sandbox.answer({ field: 'inboxSendMessage' });
  const message = page.getByTestId('chat-message-image').last();
  await message.getByRole('img').waitFor();
  // The picture may show first and break a moment later. Counting alone wouldn't wait for that.
  await page.waitForTimeout(300);
  assert.equal(await message.getByText('Image unavailable').count(), 0);
  // Once the server takes it, it goes by itself.
  await failure(page).waitFor({ state: 'detached' });
});

journey(
  'What couldn’t begin a conversation waits for the next one, and goes with it',
  async (way) => {
    const { page, sandbox, openAs } = way;
    await openAs('Moving in', '/onboarding/messages');
    await tapTwice(page.getByRole('button', { name: 'New message' }));
    const problem = { problem: 'GenericProblem' };
    // Both messages are refused, so there are two failed ones and still no conversation that
    // either could belong to.
    await sandbox.answer({ field: 'createConversation', answer: problem, times: 2 });
    await write(page, 'Anybody there?');
    await failure(page).waitFor();
    await write(page, 'Which internet can I get?');
    await failure(page).nth(1).waitFor();

    await goBack(page);
    await page.reload();
    await page.getByRole('button', { name: 'New message' }).tap();
    // The later message is tried first and begins the conversation. The earlier one must move into
    // it, still unsent, and stand at its end.
    await page.getByRole('button', { name: 'Try again' }).last().tap();
    await said(page, 'fiber from Northlight').waitFor();
    await assertInOrder(page, 'Which internet', 'fiber from Northlight', 'Anybody there?');
    // Only one such button may be left by now, for Playwright won't tap when it finds two.
    await page.getByRole('button', { name: 'Try again' }).tap();
    await failure(page).waitFor({ state: 'detached' });
    await said(page, 'passed it on').waitFor();
    await goBack(page);
    await page.getByRole('link', { name: /Which internet can I get/ }).waitFor();
  },
);

journey('Who looks elsewhere before the answer comes misses nothing', async (way) => {
  const { page, sandbox, openAs } = way;
  await openAs('Moving in', '/onboarding/messages');
  await page.getByRole('button', { name: 'New message' }).tap();
  // The first message is held on its way, so the resident can leave before the server has even
  // received it.
  const send = await holdBack(page, 'mutation createConversation');
  await write(page, 'Which internet can I get?');
  await happens(page, 'phone:link', 'hearthlane://about');
  await page.getByTestId('about-screen').waitFor();
  // The wait is set up before the message is let go, because the answer might otherwise come
  // first.
  const answered = page.waitForResponse((answer) =>
    asks(answer.request(), 'mutation createConversation'),
  );
  send();
  await answered;
  // After the answer itself, what the app asks for because of it has to end too, still with the
  // other page in front.
  await settle(page, sandbox);
  await page.goBack();
  await said(page, 'fiber from Northlight').waitFor();
  await places(page, 'Which internet');

  const problem = { problem: 'GenericProblem' };
  // The failure takes a second. By then the resident has left the conversation, so the news of it
  // has to appear in the inbox.
  await sandbox.answer({ field: 'inboxSendMessage', delay: 1000, answer: problem, times: 1 });
  await write(page, 'And which is faster?');
  await goBack(page);
  await notice(page).waitFor();
});

journey('A message whose answer gets lost is shown once, and never as failed', async (way) => {
  const { page, sandbox, openAs } = way;
  await sandbox.patchState('Moving in', shortly);
  await openAs('Moving in', address);
  await said(page, 'envelope ready').waitFor();
  // A message marked as failed for just a moment would escape a check at the end, so this watches
  // alongside the steps. The empty catch is needed because the wait normally ends in a rejection,
  // when nothing has failed.
  let hasFailed = false;
  void failure(page)
    .waitFor()
    .then(() => (hasFailed = true))
    .catch(() => {});
  await loseAnswer(page, 'sendMessage');
  await write(page, 'Where can guests park?');
  await said(page, 'spots 40 to 48').waitFor();
  await assertInOrder(page, 'Where can guests park?', 'spots 40 to 48');

  // The same with the first message of a new conversation, which the concierge has answered by then.
  await goBack(page);
  await page.getByRole('button', { name: 'New message' }).tap();
  // 1.5 seconds pass before the connection breaks, while replies take 0.3. So the conversation and
  // its answer exist on the server before the app learns that something went wrong.
  await loseAnswer(page, 'createConversation', 1500);
  await write(page, 'Which internet can I get?');
  await said(page, 'fiber from Northlight').waitFor();
  await assertInOrder(page, 'Which internet', 'fiber from Northlight');
  // Covers both parts of the journey, since the watch began before the first message.
  assert.equal(hasFailed, false);
});

journey('Without a network nothing is lost, doubled or out of order', async (way) => {
  const { page, sandbox, openAs } = way;
  await openAs('Moving in', '/onboarding/messages');
  // The conversation is visited once with a network, so that there is something to show when it is
  // opened without one.
  await page.getByRole('link', { name: 'Picking up the keys' }).tap();
  await said(page, 'envelope ready').waitFor();
  await goBack(page);

  await page.context().setOffline(true);
  await page.getByRole('link', { name: 'Picking up the keys' }).tap();
  await said(page, 'envelope ready').waitFor();
  await write(page, 'I am in the elevator');
  await failure(page).waitFor();
  // The server goes on while the phone is cut off. This message comes after the resident's failed
  // one was written.
  await sandbox.patchState('Moving in', managerWrites('Are you here?'));
  // Longer than a refresh of either screen.
  await page.waitForTimeout(6000);
  await said(page, 'envelope ready').waitFor();

  await page.context().setOffline(false);
  await said(page, 'Are you here?').waitFor();
  await page.getByRole('button', { name: 'Try again' }).tap();
  await failure(page).waitFor({ state: 'detached' });
  await said(page, 'passed it on').waitFor();
  // The manager's message stands first although the resident wrote earlier: what counts is when
  // the retry reached the server.
  await assertInOrder(page, 'Are you here?', 'I am in the elevator', 'passed it on');
});

journey('What one reads stays in place while older messages arrive', async (way) => {
  const { page, openAs } = way;
  await openAs('Moving in', '/onboarding/messages/conversation-moving-in-2');
  await page.getByRole('heading', { name: 'Everyday questions' }).waitFor();
  const oldest = said(page, 'Is the tap water hard here?');
  // Being in the document is enough. The oldest loaded message lies above what can be seen, so
  // waiting for it to be visible isn't needed.
  await oldest.waitFor({ state: 'attached' });
  // Without a network they come as soon as there is one again.
  await page.context().setOffline(true);
  // Scrolling to the top is what makes the app ask for older messages, which can't come yet.
  await page.getByTestId('message-list').evaluate((list) => list.scrollTo(0, 0));
  const place = await restingPlace(oldest);
  // The phone says that it has a network, and a moment later that is true.
  await page.route('**/graphql', (route) => route.abort());
  // "before" in the query marks a request for older messages. Seeing one fail proves that the
  // early attempt has been made before the route is taken away.
  const tooEarly = page.waitForEvent('requestfailed', (request) => asks(request, '"before"'));
  await page.context().setOffline(false);
  await tooEarly;
  await giveTimeToDraw(page);
  await page.unroute('**/graphql');
  await said(page, 'Can someone else pick one up?').waitFor({ state: 'attached' });
  // The distance from the top of the screen must stay the same although messages were added above.
  // One pixel is allowed for rounding.
  const moved = (await restingPlace(oldest))!.y - place!.y;
  assert.ok(Math.abs(moved) <= 1, `It moved by ${moved}`);
});

journey('A slow picture holds the message back, and a lost one is asked for again', async (way) => {
  const { page, openAs } = way;
  await openAs('Moving in', address);
  // The upload's handler puts its own resolve in here and waits, so calling release later lets the
  // picture through.
  let release = () => {};
  await page.route('**/storage/**', async (route) => {
    if (route.request().method() === 'PUT') {
      await new Promise<void>((resolve) => (release = resolve));
    }
    // The page may have dropped the request by the time it is continued. That error must not end
    // the journey.
    await route.continue().catch(() => {});
  });
  const send = page.getByRole('button', { name: 'Send' });
  const uploading = page.getByTestId(/^image-loading-overlay/);

  // Waits until the upload has begun: before that, release would still be the empty function and
  // calling it would free nothing.
  await Promise.all([
    page.waitForRequest((request) => request.method() === 'PUT'),
    pickPicture(page),
  ]);
  await uploading.waitFor();
  await page.getByRole('textbox').fill('It drips here');
  // The text alone could be sent. It is the unfinished picture that has to keep the button
  // disabled.
  assert.equal(await send.isDisabled(), true);
  release();
  await uploading.waitFor({ state: 'detached' });
  await send.tap();
  await page.getByTestId('image-preview-list').waitFor({ state: 'detached' });
  await page.getByTestId('chat-message-image').getByText('It drips here').waitFor();
  await page.getByRole('img', { name: 'sink.jpg' }).last().waitFor();

  // The app ends while it is on its way. A browser forgets the picked file, a phone would go on with it.
  await page.unroute('**/storage/**');
  // A handler that does nothing leaves the request hanging, so the upload is surely unfinished
  // when the page reloads.
  await page.route('**/storage/**', () => {});
  await pickPicture(page);
  await uploading.waitFor();
  await page.reload();
  await page.getByText(/Something went wrong loading this image|Unable to attach file/).waitFor();
});

journey('A photo taken while the phone ended the app is not lost', async (way) => {
  const { page, openAs } = way;
  await openAs('Moving in', address);
  await page.getByRole('button', { name: /attachment/i }).tap();
  // The app ends while the camera is open.
  await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByRole('menuitem', { name: 'Take Photo' }).tap(),
  ]);

  // The picture is handed over as a data URL, in the place where the app looks for one that was
  // taken before it ended.
  const photo = readFileSync('sandbox/pictures/sink.jpg').toString('base64');
  await givePhone(page, { pendingPicture: `data:image/jpeg;base64,${photo}` });
  // Another conversation is opened first. The photo must not turn up there, but wait for the one
  // in which it was taken.
  await page.goto(new URL('/onboarding/messages/conversation-moving-in-2', page.url()).href);
  // Counting the previews means something only when the conversation has been drawn.
  await page.getByTestId('chat-message').last().waitFor();
  assert.equal(await page.getByTestId('image-preview-list').count(), 0);
  await goBack(page);
  await page.getByRole('link', { name: 'Picking up the keys' }).tap();
  await page.getByTestId('image-preview-list').getByRole('img').waitFor();
});

journey('An empty inbox gives way to a first conversation, with a way back', async (way) => {
  const { page, sandbox, openAs } = way;
  const { conversations } = await sandbox.patchState('Living in', shortly);
  // Null removes an entry from the state: two conversations a and b become { a: null, b: null },
  // which leaves the inbox empty.
  const gone = Object.fromEntries(Object.keys(conversations).map((id) => [id, null]));
  await sandbox.patchState('Living in', { conversations: gone });
  await openAs('Living in', '/contact/messages');
  await page.getByText('How can I help you today?').waitFor();
  // One step back has to reach the contact page. If the empty inbox were still in between, it
  // would lead straight to the new conversation again.
  await page.goBack();
  await page.getByRole('link', { name: 'Messages' }).waitFor();
  await isAt(page, '/contact');
});

journey('Where no concierge answers, none greets', async ({ page, sandbox, openAs }) => {
  const residencies = { 'residency-living-in': { residentPerformerEnabled: false } };
  await sandbox.patchState('Living in', { residencies });
  await openAs('Living in', '/contact/messages/new');
  // The screen must be there before the word is counted, or an empty page would pass.
  await page.getByRole('heading', { name: 'New message' }).waitFor();
  assert.equal(await page.getByText('Concierge').count(), 0);
});

journey('The inbox is where it was when a conversation closes', async ({ page, openAs }) => {
  await openAs('Living in', '/contact/messages');
  const row = page.getByRole('link', { name: 'Window screen' });
  await row.scrollIntoViewIfNeeded();
  await page.getByRole('link', { name: 'Laundry room' }).waitFor();
  // Clear of the button below: otherwise the tap itself would scroll the list.
  await row.evaluate((link) => link.scrollIntoView({ block: 'center' }));
  const place = await restingPlace(row);
  assert.equal(place?.x, 0, 'Rows reach from edge to edge');
  await row.tap();
  await said(page, 'I ordered a new one.').waitFor();
  await goBack(page);
  // Position and size must be exactly as before the tap, so the list may neither scroll nor reload
  // to its top.
  assert.deepEqual(await restingPlace(row), place);
});

const tall = { width: 412, height: 1100 };
journey(
  'The inbox goes on to its oldest conversation, and stays in place meanwhile',
  async ({ page, openAs }) => {
    await openAs('Living in', '/contact/messages');
    // The distance is handed over as an argument because the inner function runs in the page and
    // can't see variables from here.
    const scroll = (by: number) =>
      page.getByTestId('conversations-list').evaluate((list, way) => {
        list.scrollTop += way;
      }, by);
    const loading = page.getByTestId('conversation-list-loading').last();
    await page.getByRole('link', { name: 'Package in the mail room' }).waitFor();
    await loading.waitFor({ state: 'detached' });
    // Holds back the query for the next part of the list, recognized by its "after". The place of
    // a row can then be measured before the older ones arrive.
    const goOn = await holdBack(page, '"after":');
    // Moves on by 100 pixels at a time until the line that stands for loading comes into view.
    await until(page, async () => {
      await scroll(100);
      return loading.isVisible();
    });
    // Goes on to the end. The browser stops at the last possible position, so too large a distance
    // does no harm.
    await scroll(1000);
    const row = page.getByRole('link', { name: 'Balcony plants' });
    const place = await restingPlace(row);
    goOn();
    await page.getByRole('link', { name: 'Updating my phone number' }).waitFor();
    assert.deepEqual(await restingPlace(row), place);
    // The button lies over the rows, but beside it they can be pressed.
    const button = await page.getByRole('button', { name: 'New message' }).boundingBox();
    // Taps 20 pixels from the left edge, at half the height of the button. If the strip around the
    // button took the press, no conversation would open.
    await page.touchscreen.tap(20, button!.y + button!.height / 2);
    await page.waitForURL(/conversation-living-in/);
  },
  { viewport: tall, screen: tall },
);

journey('Messages close when the resident changes to another home', async (way) => {
  const { page, sandbox, openAs } = way;
  const resident = 'Every kind of home';
  const movingIn = { category: 'Onboarding' as const };
  // Both homes are put into the phase of moving in, so that each has the onboarding pages between
  // which the journey changes.
  await sandbox.patchState(resident, {
    units: { 'unit-every-kind-current': movingIn },
    residencies: { 'residency-every-kind-next': { onboardingStatus: 'InProgress' } },
  });
  await openAs(resident, '/onboarding/messages');
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).tap();
  await page.getByRole('link', { name: 'Kitchen faucet' }).tap();
  await said(page, 'Marcus can come').waitFor();

  const documents = 'hearthlane://onboarding/documents?residencyId=unit-every-kind-next';
  await happens(page, 'phone:link', documents);
  await page.waitForURL('**/onboarding/documents');
  // The conversation that was open belongs to the former home. Going back must therefore lead to
  // the new home's own page and not into that conversation.
  await page.goBack();
  await page.getByRole('button', { name: 'Apt 4C, Select a unit' }).waitFor();
  await page.getByRole('button', { name: 'Contact' }).tap();
  await page.getByRole('link', { name: 'Picking up the keys' }).waitFor();
  // The row of the former home must be gone from the document, not just be hidden behind another
  // screen.
  await page.getByText('Kitchen faucet').first().waitFor({ state: 'detached' });
});

journey('A link to the other home leads there, also from the same screen', async (way) => {
  const { page, sandbox, openAs } = way;
  const resident = 'Every kind of home';
  const movingIn = { category: 'Onboarding' as const };
  await sandbox.patchState(resident, { units: { 'unit-every-kind-current': movingIn } });
  await openAs(resident, '/onboarding/messages');
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).tap();
  await page.getByRole('link', { name: 'Kitchen faucet' }).tap();
  await said(page, 'Marcus can come').waitFor();

  // The link leads from one conversation to another of the same kind of page. Only its parameters
  // differ, so the app can't rely on a new screen to notice the change of home.
  const other = '/onboarding/messages/conversation-every-kind-next-1';
  await happens(
    page,
    'phone:link',
    `hearthlane:/${other}?title=Keys&residencyId=unit-every-kind-next`,
  );
  await said(page, 'envelope ready').waitFor();
  await page.getByRole('heading', { name: 'Keys' }).waitFor();
  // Below the linked conversation lies the inbox of its own home. The one that was open before
  // must not come back.
  await goBack(page);
  await page.getByRole('link', { name: 'Picking up the keys' }).waitFor();
  await page.getByText('Kitchen faucet').first().waitFor({ state: 'detached' });
});

journey('A new message waits with its pictures, in the home that it is for', async (way) => {
  const { page, openAs, open } = way;
  const field = page.getByRole('textbox');
  const picture = page.getByTestId('image-preview-list').getByRole('img');
  // The home is named in the address, so the same link can be followed three times: to write, to
  // find the draft, and to see it gone.
  const atCurrent = '/contact/messages/new?residencyId=unit-every-kind-current';
  await openAs('Every kind of home', atCurrent);
  await pickPicture(page);
  await page.getByTestId('image-preview-list').waitFor();
  // Waits for the upload, so the draft that is left behind has a finished picture.
  await page.getByTestId(/^image-loading-overlay/).waitFor({ state: 'detached' });
  await field.fill('The tap drips');
  await goBack(page);
  await field.waitFor({ state: 'detached' });
  await open('/onboarding/messages/new');
  await field.waitFor();
  // The draft belongs to the other home. Showing it here could send it to the wrong manager.
  assert.equal(await field.inputValue(), '');
  assert.equal(await picture.count(), 0);

  await open(atCurrent);
  await picture.waitFor();
  assert.equal(await field.inputValue(), 'The tap drips');
  await page.getByRole('button', { name: 'Send' }).tap();
  await said(page, 'The tap drips').waitFor();
  // The picture on the phone gives way to the server's: for a moment there are both.
  await page.getByTestId('chat-message-image').getByRole('img').first().waitFor();
  // After sending, the same address must offer an empty field without pictures, or the message
  // could be sent a second time.
  await open(atCurrent);
  await field.waitFor();
  assert.equal(await field.inputValue(), '');
  assert.equal(await picture.count(), 0);
});

/** Between the header and the field, where one reads it. */
const isInSight = async (page: Page, text: string | RegExp) => {
  const part = await said(page, text).boundingBox();
  // The upper bound is the top of the list, the lower one the top of the field. With 60 and 700, a
  // message at 650 that is 40 high ends at 690 and counts, while one that is 60 high doesn't.
  const [top, end] = await Promise.all(
    [page.getByTestId('message-list'), page.getByRole('textbox')].map(topOf),
  );
  return part !== null && part.y >= top! && part.y + part.height <= end!;
};
const comesIntoSight = (page: Page, text: string | RegExp) =>
  until(page, () => isInSight(page, text));

journey('Who has a conversation open sees what is written to them', async (way) => {
  const { page, sandbox, openAs } = way;
  // Reads the state through an empty patch, so asking doesn't change whether the conversation is
  // read.
  const isRead = async () =>
    (await sandbox.patchState('Moving in', {})).conversations[conversationId]!.read;
  const news = (text: string) => sandbox.patchState('Moving in', managerWrites(text));
  await openAs('Moving in', address);
  await comesIntoSight(page, /envelope ready/);
  await until(page, isRead);
  // Each message makes the conversation unread on the server. It has to come into view and be
  // marked as read without any touch.
  for (const text of ['I am at your door now', 'Are you at home?', 'I leave the keys']) {
    await news(text);
    await comesIntoSight(page, text);
    await until(page, isRead);
  }

  // After an hour in the pocket.
  await setAway(page, true);
  // Both are written while the app is away. On its return it has to show the end of the list, not
  // the first of the new ones.
  for (const text of ['On the shelf', 'In the lobby']) await news(text);
  await setAway(page, false);
  await comesIntoSight(page, 'In the lobby');
  await until(page, isRead);

  // Further up, one reads on.
  const list = page.getByTestId('message-list');
  // From the top of the list, a new message must not pull the resident down. Only one they send
  // themselves does, as the last step shows.
  await list.evaluate((element) => element.scrollTo(0, 0));
  const place = await restingPlace(said(page, /Where do I pick up the keys/));
  await news('Did you find them?');
  // The message has arrived but lies out of sight, so the wait is for its presence and not for its
  // being visible.
  await said(page, 'Did you find them?').waitFor({ state: 'attached' });
  await settle(page, sandbox);
  assert.deepEqual(await restingPlace(said(page, /Where do I pick up the keys/)), place);
  await write(page, 'Yes, I have them');
  await comesIntoSight(page, 'Yes, I have them');
});

journey('A document has its name, and opens, whoever has sent it', async (way) => {
  const { page, sandbox, openAs } = way;
  // An automatic message has no sender, and not every file a type.
  const message = {
    id: 'with-rules',
    createdAt: new Date().toISOString(),
    attachments: {
      rules: { id: 'rules', fileName: 'House rules.pdf', path: '/pictures/keys.jpg' },
    },
  };
  await sandbox.patchState('Moving in', {
    conversations: { [conversationId]: { messages: { [message.id]: message } } },
  });
  await openAs('Moving in', '/onboarding/messages');
  await page.getByRole('link', { name: 'Picking up the keys' }).tap();
  const [opened] = await Promise.all([
    page.waitForEvent('popup'),
    said(page, 'House rules.pdf').tap(),
  ]);
  await opened.waitForURL('**/pictures/keys.jpg');
});

journey('A conversation that is opened twice has one text', async (way) => {
  const { page, openAs } = way;
  // Conversations opened one over the other each have a field, so only the visible one is meant.
  const field = page.getByRole('textbox').filter({ visible: true });
  const follow = async (id: string, title: string) => {
    await happens(page, 'phone:link', `hearthlane://onboarding/messages/${id}?title=${title}`);
    await page.getByRole('heading', { name: title }).waitFor();
  };
  // Puts two more screens on top, the second of which shows the first conversation again.
  // goBackToFirst takes both away in reverse order.
  const openAgain = async () => {
    await follow('conversation-moving-in-2', 'Questions');
    await follow(conversationId, 'Keys');
  };
  const goBackToFirst = async () => {
    await goBack(page);
    await page.getByRole('heading', { name: 'Questions' }).waitFor();
    await goBack(page);
    await page.getByRole('heading', { name: 'Picking up the keys' }).waitFor();
  };
  await openAs('Moving in', address);
  await field.fill('Is the office open');
  await openAgain();
  // The second copy shows what was typed in the first. The text changed here must then show in the
  // first one too.
  assert.equal(await field.inputValue(), 'Is the office open');
  await field.fill('Is the office open on Sunday?');
  await goBackToFirst();
  assert.equal(await field.inputValue(), 'Is the office open on Sunday?');

  await openAgain();
  await page.getByRole('button', { name: 'Send' }).tap();
  await said(page, 'Is the office open on Sunday?').filter({ visible: true }).waitFor();
  await goBackToFirst();
  // The message was sent from the copy on top. The field below has to be empty as well, or it
  // would offer the same text again.
  assert.equal(await field.inputValue(), '');
});

journey('Pictures wait for a network, and can be tried again', async (way) => {
  const { page, openAs } = way;
  await openAs('Moving in', address);
  await said(page, /envelope ready/).waitFor();
  const retry = page.getByRole('button', { name: 'Try again' });
  const send = page.getByRole('button', { name: 'Send' });
  // Breaks only the uploads, while the conversation itself still works. The picture then offers a
  // retry, and Send stays disabled despite the text.
  await page.route('**/storage/**', (route) => route.abort());
  await pickPicture(page);
  await retry.waitFor();
  await page.getByText('Unable to attach file. Please try again.').waitFor();
  await page.getByRole('textbox').fill('It drips here');
  assert.ok(await send.isDisabled());
  // The way has to be free before the retry, since the same picture would fail again otherwise.
  await page.unroute('**/storage/**');
  await retry.tap();
  await until(page, () => send.isEnabled());

  await page.context().setOffline(true);
  // The second picture is chosen only after the first has failed, so both are known to be waiting:
  // one retry button, then two.
  for (const count of [1, 2]) {
    await pickPicture(page);
    await until(page, async () => (await retry.count()) === count);
  }
  await page.context().setOffline(false);
  // Nothing is pressed here. Both pictures must upload by themselves once the network is back, for
  // a single failed one would keep Send disabled.
  await until(page, () => send.isEnabled());
  await page.getByRole('button', { name: 'Remove image' }).first().tap();
  await send.tap();
  await until(page, async () => {
    const sent = page.getByTestId('chat-message-image').filter({ hasText: 'It drips here' });
    // One picture from the first part and two chosen offline make 3. One was removed, so the sent
    // message has 2.
    return (await sent.getByRole('img').count()) === 2;
  });
});
