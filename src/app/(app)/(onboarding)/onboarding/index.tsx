import { ShellFirstPage } from '@/features/shell/first-page';

export default function Onboarding() {
  return <ShellFirstPage messages="/onboarding/messages" />;
}
