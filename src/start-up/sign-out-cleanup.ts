import { downloadsFolder } from '@/features/residesk/downloads/downloads-folder';
import { endSession as endPortalSession } from '@/features/residesk/portal-session';
import { forgetDrafts } from '@/features/messages/use-draft-message';
import { forgetWaitingLink } from '@/features/shell/links/late-links';
import { forgetWaitingTap } from '@/features/shell/notifications/notification-handler';
import { removePageTraces } from '@/shared/platform/in-app-browser';
import { removeTemporaryFiles } from '@/shared/platform/temporary-files';
import { removeFile } from '@/shared/platform/phone-files';
import { giveBackPushToken, withdrawAllNotifications } from '@/shared/platform/push';
import { onSignOut } from '@/shared/session/clear-phone';
import { ResidentStorer } from '@/shared/storage/resident-storer';

/** What ends or is deleted at every sign-out. What they need loads only then, in spite of the imports. */
export function registerSignOutCleanup() {
  ResidentStorer.onClear(() => forgetDrafts());
  ResidentStorer.onClear(() => forgetWaitingTap());
  ResidentStorer.onClear(() => forgetWaitingLink());
  onSignOut(() => giveBackPushToken());
  onSignOut(() => withdrawAllNotifications());
  onSignOut(() => removeTemporaryFiles());
  onSignOut(() => removeFile(downloadsFolder()));
  onSignOut(() => endPortalSession());
  onSignOut(() => removePageTraces());
}
