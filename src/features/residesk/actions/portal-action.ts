/** What the portal's page asks of the app. */
export type PortalAction = { type?: unknown; payload?: Record<string, unknown> };

export type ReplyToPage = (payload: unknown) => void;

/** False: the action is somebody else's. A function may answer the page. */
export type ActionResult = boolean | ((replyToPage: ReplyToPage) => void);

export type ActionHandler = (action: PortalAction) => Promise<ActionResult>;

/** Reads what a page has sent; anything but an action is an error. */
export function readAction(text: string): PortalAction {
  const action: unknown = JSON.parse(text);
  if (typeof action !== 'object' || action === null) throw new Error('Not an action');
  return action;
}
