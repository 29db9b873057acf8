import { makeAutoObservable } from 'mobx';

/** Whether the resident is being asked if they want to sign out. */
export class LogoutQuestion {
  isOpen = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  ask() {
    this.isOpen = true;
  }

  close() {
    this.isOpen = false;
  }
}
