/** The flow to which a screen of the purchase belongs: "standard" or "single-step". */
export const parseBuyFlowSchema = (path: string): string | null =>
  /\/renters-insurance\/buy\/([^/]+)/.exec(path)?.[1] ?? null;
