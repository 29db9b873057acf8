import { ResidentStorer } from '@/shared/storage/resident-storer';
import { takeLeft } from './left-at-sign-out';
import { provideSendings } from './use-resume-outbox';

test('who signs out before the app has shown anything can’t buy again what is under way', () => {
  const [scope, isOverAt] = ['resident/home/renters-insurance-bind/', Date.now() + 60_000];
  const purchase = { id: 'purchase', scope, status: 'sending', isOverAt };
  ResidentStorer.setItem('outbox', JSON.stringify([purchase]));
  // The app starts.
  provideSendings({} as never);
  ResidentStorer.clear();
  expect(takeLeft(scope)).toBe(isOverAt);
});
