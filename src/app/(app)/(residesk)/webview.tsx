import { ShellFirstPage } from '@/features/shell/first-page';

export default function Webview() {
  return <ShellFirstPage messages="/native/messages" />;
}
