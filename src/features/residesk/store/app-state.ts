import { makeAutoObservable } from 'mobx';
import { AppState as SystemAppState } from 'react-native';

export class AppState {
  currentState = SystemAppState.currentState;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
    SystemAppState.addEventListener('change', this.setCurrentState);
  }

  setCurrentState(state: AppState['currentState']) {
    this.currentState = state;
  }
}
