import { change } from './change';

/** Whether the resident is being asked if they want to sign out. */
export class LogoutQuestion {
  isOpen = false;

  ask = () => change<LogoutQuestion>(this, { isOpen: true });
  close = () => change<LogoutQuestion>(this, { isOpen: false });
}
