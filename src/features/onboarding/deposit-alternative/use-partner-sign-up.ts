import { useCallback } from 'react';
import { useTaskWriter } from '@/shared/residency/move-in-task-writer';
import { useResidencyId } from '@/shared/session/session-hooks';
import { DeviceStorer } from '@/shared/storage/device-storer';

/**
 * Whoever isn't known to have signed up with the partner is asked to do it, and to pay, again. So the phone
 * remembers it, also past a sign-out, until the server counts the task as done.
 */
export function usePartnerSignUp() {
  const residencyId = useResidencyId();
  const writeTask = useTaskWriter();
  const key = `${residencyId}-partnerSignUp`;
  const isUntold = useCallback(() => DeviceStorer.getItem(key) !== null, [key]);
  const tellServer = useCallback(async () => {
    if (!isUntold()) return true;
    const task = await writeTask('chargesSettled');
    if (task?.status !== 'Complete') return false;
    DeviceStorer.removeItem(key);
    return true;
  }, [isUntold, key, writeTask]);
  return {
    isUntold,
    /** Gives false when it has to be tried again. */
    tellServer,
    noteSignUp: () => {
      DeviceStorer.setItem(key, 'true');
      void tellServer();
    },
  };
}
