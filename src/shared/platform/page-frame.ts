/** Whether the app runs inside another page's frame. A phone has no such frame. */
export const getIsEmbeddedInIframe = (): boolean => false;
