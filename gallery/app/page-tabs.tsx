import { Redirect, type Href } from 'expo-router';

/** Tabs are a layout of the router, so their pages have a folder of their own. */
export default function PageWithTabs() {
  return <Redirect href={'/requests/current' as Href} />;
}
