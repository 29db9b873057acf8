/** A browser isn't profiled: it only says what it was asked. */
export const profileDevice = async (
  sessionId: string,
  orgId: string,
  fpServer: string,
): Promise<string> => JSON.stringify({ sessionId, orgId, fpServer });
