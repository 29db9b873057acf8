import { Datadog } from '@/shared/monitoring/datadog';
import { nativeChatActionHandler } from './native-chat-action-handler';
import { paymentActionHandler } from './payment-action-handler';
import type { ActionResult, PortalAction } from './portal-action';
import { webviewActionHandler } from './webview-action-handler';

const handlers = [webviewActionHandler, paymentActionHandler, nativeChatActionHandler];

/** Has every handler look at the action. The first that takes it says what comes of it. */
export async function actionDispatcher(action: PortalAction): Promise<ActionResult> {
  const outcomes = await Promise.allSettled(handlers.map((handle) => handle(action)));
  const failure = outcomes.find((outcome) => outcome.status === 'rejected');
  if (failure) {
    Datadog.addError(failure.reason);
    return false;
  }
  const taken = outcomes.find((outcome) => outcome.status === 'fulfilled' && outcome.value);
  if (taken?.status === 'fulfilled') return taken.value;
  const error = new Error('ActionDispatcher - Received an unhandled action');
  Datadog.addError(error, { action: outlineOf(action) });
  return false;
}

/** What the action says may be private, so reports only name it and its fields. */
const outlineOf = ({ type, payload, ...others }: PortalAction & object) => ({
  type: typeof type === 'string' ? type : typeof type,
  fields: [...Object.keys(others), ...(payload instanceof Object ? Object.keys(payload) : [])],
});
