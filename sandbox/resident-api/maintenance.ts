/*
 * Shows a home's maintenance requests, marks their notifications as read and cancels requests. No
 * background job moves requests along: building an answer starts a timer, which later enters the
 * next status. A request nobody looks at therefore stays where it is. Requests are found through
 * their home, so the right id with the wrong residency finds nothing.
 */
import { pictures } from '../pictures/pictures.ts';
import { enterStatus, statuses, type MaintenanceRequest } from '../seed/maintenance.ts';
import { problem, type Context } from './context.ts';

type OfResidency = { residencyId: string };
type OfRequest = OfResidency & { maintenanceRequestId: string };

export const maintenance = {
  /** The newest first. */
  maintenanceRequests: ({ residencyId }: OfResidency, context: Context) => ({
    __typename: 'MaintenanceRequests',
    requests: ofHome(residencyId, context)
      .sort((one, other) => other.createdAt.localeCompare(one.createdAt))
      .map((request) => answer(request, context)),
  }),

  maintenanceRequest: (which: OfRequest, context: Context) => {
    const request = find(which, context);
    return request ? answer(request, context) : noRequest('NotFoundProblem');
  },

  // An unknown request gives an empty list here, not a problem.
  residentUploadedPhotos: (which: OfRequest, context: Context) => ({
    __typename: 'ResidentUploadedPhotos',
    photos: (find(which, context)?.photos ?? []).map((name) => ({
      id: `${which.maintenanceRequestId}-${name}`,
      url: `${context.origin}/pictures/${pictures[name].fileName}`,
    })),
  }),

  readMaintenanceNotifications: (
    { input }: { input: OfResidency & { notificationIds: string[] } },
    context: Context,
  ) => ({
    __typename: 'MaintenanceRequestNotifications',
    notifications: ofHome(input.residencyId, context)
      .flatMap(({ notifications }) => withIds(notifications))
      .filter(({ id }) => input.notificationIds.includes(id))
      .map(({ id, record }) => {
        // Changes the stored record itself, which is why this method uses withIds and not the
        // copies that listOf makes.
        record.read = true;
        return { id, ...record };
      }),
  }),

  cancelMaintenanceRequest: (
    { input }: { input: OfRequest & { reason: string } },
    context: Context,
  ) => {
    const request = find(input, context);
    if (!request) return noRequest();
    // A request that is past or already being canceled can't be canceled again. The reason has to
    // be given but isn't kept.
    const isDue = !request.past && request.displayStatus !== 'Cancelation Pending';
    if (!isDue || !input.reason) {
      return problem('This request can’t be canceled.', 'InvalidRecordProblem');
    }
    enterStatus(request, 'Cancelation Pending', new Date());
    // Set before answering, since answer starts the timer for the next status only for a moving
    // request.
    request.isMoving = true;
    return answer(request, context);
  },
};

const noRequest = (type?: string) => problem('There is no such request.', type);

const ofHome = (residencyId: string, { state }: Context) =>
  Object.values(state.maintenanceRequests).filter((request) => request.residencyId === residencyId);

const find = ({ residencyId, maintenanceRequestId }: OfRequest, context: Context) =>
  ofHome(residencyId, context).find(({ id }) => id === maintenanceRequestId);

/**
 * Keeps each record whole beside its id, so that callers can still change the original.
 */
const withIds = <Item extends object>(records: Record<string, Item>) =>
  Object.entries(records).map(([id, record]) => ({ id, record }));

/** The latest first. */
const listOf = (records: Record<string, object>) =>
  withIds(records)
    .map(({ id, record }) => ({ id, ...record }))
    .toReversed();

/**
 * The timer is started first but fires later, so this answer still shows the present status.
 * Triage details are reversed twice and so keep the order in which they were stored.
 */
function answer(request: MaintenanceRequest, { state }: Context) {
  goOnAfterAWhile(request, state.maintenanceSeconds);
  return {
    __typename: 'MaintenanceRequest',
    ...request,
    activities: listOf(request.activities),
    triageDetails: listOf(request.triageDetails).toReversed(),
    notifications: listOf(request.notifications),
  };
}

/**
 * Requests with a timer running. Without it, three looks in a row would start three timers and
 * push the request on by three statuses. Being weak, it doesn't keep discarded requests in memory.
 */
const due = new WeakSet<MaintenanceRequest>();

/** Counted from the first look at it, so that one sees it change. */
function goOnAfterAWhile(request: MaintenanceRequest, seconds: number) {
  if (!request.isMoving || !statuses[request.displayStatus]?.next || due.has(request)) return;
  due.add(request);
  // With 20 seconds, a request first seen at 0 moves on at 20; the next step is counted from the
  // first look after that. The timer doesn't keep the process alive.
  setTimeout(() => {
    // Cleared before the status changes, so that the next look can start a timer again.
    due.delete(request);
    // It may have been canceled, or changed by a test, meanwhile.
    const next = statuses[request.displayStatus]?.next;
    if (next) enterStatus(request, next, new Date());
  }, seconds * 1000).unref();
}
