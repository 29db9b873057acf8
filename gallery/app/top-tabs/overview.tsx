import { TabPage } from '../../examples';

export default function Page() {
  return <TabPage title="Overview" />;
}
