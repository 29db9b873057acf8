import type { WebPageProps } from './web-page';

export const WebPage = ({ address, title }: WebPageProps) => (
  <iframe src={address} title={title} style={{ flex: 1, width: '100%', border: 'none' }} />
);
