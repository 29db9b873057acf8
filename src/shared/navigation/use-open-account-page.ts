import { AppState } from 'react-native';
import { graphqlClientStore } from '@/shared/api/graphql-client-store';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { Datadog } from '@/shared/monitoring/datadog';
import { openExternalLink } from '@/shared/platform/in-app-browser';
import { loginRedirectUrl } from '@/shared/session/login-redirect-url';
import { useIsInFront } from './use-when-in-front';

type Options = { onFailure: () => void; newTab?: boolean };

/**
 * Opens the page of the identity service on which residents change their e-mail address and password. Its
 * link signs in whoever has it: each press fetches a new one, which opens at once or never, and isn't logged.
 */
export function useOpenAccountPage({ onFailure, newTab }: Options) {
  const isInFront = useIsInFront();
  const { run } = useSingleRun(async () => {
    try {
      const { client } = graphqlClientStore.getState();
      if (!client) throw new Error('Not signed in');
      const link = await loginRedirectUrl(client);
      if (!isInFront() || AppState.currentState !== 'active') throw new Error('Left meanwhile');
      await openSecretLink(link, newTab);
    } catch {
      onFailure();
    }
  });
  return () => void run();
}

async function openSecretLink(link: string, newTab?: boolean) {
  try {
    await openExternalLink(link, newTab);
  } catch {
    // The error may name the whole link, so only the host is reported.
    const host = /^\w+:\/\/(?:[^/?#]*@)?([^/?#]*)/.exec(link)?.[1];
    const error = new Error(`Error opening a page of ${host}`);
    Datadog.addError(error);
    throw error;
  }
}
