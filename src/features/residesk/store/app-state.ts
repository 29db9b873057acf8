import { AppState as SystemAppState } from 'react-native';
import { change } from './change';

export class AppState {
  currentState = SystemAppState.currentState;

  constructor() {
    SystemAppState.addEventListener('change', this.setCurrentState);
  }

  setCurrentState = (currentState: AppState['currentState']) =>
    change<AppState>(this, { currentState });
}
