import { ShellFirstPage } from '@/features/shell/first-page';

export default function Home() {
  return <ShellFirstPage messages="/contact/messages" />;
}
