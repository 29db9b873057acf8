import { browserPhone } from './browser-phone';
import { leaveLaunchLink } from './launch-link';

export const reloadApp = async (): Promise<void> => window.location.reload();

export async function reloadAtHome(): Promise<void> {
  if (browserPhone().link) leaveLaunchLink();
  window.location.assign('/');
}
