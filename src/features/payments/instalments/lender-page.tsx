import { useBaseUrl } from '@/shared/session/session-hooks';
import { WebPage, type PageFailure, type WebPageProps } from '@/shared/web-page/web-page';
import { readLenderMessage, relayScript, type LenderMessage } from './lender-message';

type LenderPageProps = Pick<
  WebPageProps,
  'title' | 'scrolls' | 'loadingSign' | 'style' | 'testID'
> & {
  url: string;
  /** Opens the pages for one resident in one home. Whoever has it sees their loan. */
  token: string;
  onEvent: (message: LenderMessage) => void;
  /** The page couldn't be loaded, or has broken. */
  onLost: (failure: PageFailure) => void;
};

export function LenderPage({ url, token, onEvent, onLost, ...page }: LenderPageProps) {
  return (
    <WebPage
      {...page}
      address={`${useBaseUrl(url)}?token=${token}`}
      script={relayScript}
      onMessage={({ data }) => {
        const message = readLenderMessage(data);
        if (message) onEvent(message);
      }}
      onFail={(failure) => {
        if (!failure.stays) onLost(failure);
      }}
    />
  );
}
