/*
 * Serves a few fixed HTML pages: a feedback form with its thanks, help, a privacy notice and
 * terms. The form names no action, so the browser posts it to the address it came from, which is
 * why GET and POST share the path /feedback. What was written there is not read or kept.
 */
import { sendPage, type Routes } from '../http.ts';
import { page } from './page.ts';

/**
 * Runs once per route at load and gives back a handler that holds on to the title and content, so
 * a page doesn't depend on who asks for it.
 */
const show =
  (title: string, content: string): Routes[string] =>
  (exchange) =>
    sendPage(exchange, page(title, content));

/** The API's own pages, which the app opens in a browser tab. */
export const servicePageRoutes: Routes = {
  'GET /feedback': show(
    'How do you like the app?',
    `<form method="post"><label for="words">What works well, and what doesn’t?</label>
    <textarea id="words" name="words" required></textarea><button class="main">Send</button></form>`,
  ),
  'POST /feedback': show('Thank you', '<p>We read everything that residents write to us.</p>'),

  'GET /help': show(
    'Help',
    `<h2>Something in my home is broken</h2><p>Report it in the app, with a picture if you can.</p>
    <h2>It can’t wait</h2><p>Call the emergency line, day and night: (503) 555-0100.</p>
    <h2>I have a question about my lease</h2><p>Write to your property manager in the app.</p>`,
  ),

  'GET /privacy': show(
    'Privacy notice',
    `<p>This page stands in for the real notice.</p><h2>What we keep</h2>
    <p>What you tell your property manager, and what is needed to run your home.</p>
    <h2>Who sees it</h2><p>You, your property manager and the people who work on your home.</p>`,
  ),

  'GET /terms': show(
    'Terms of service',
    `<p>This page stands in for the real terms.</p><h2>Your account</h2>
    <p>It is yours alone. Keep your password to yourself.</p>
    <h2>Your lease</h2><p>Nothing in this app changes what you have signed.</p>`,
  ),
};
