/*
 * Leads from a resident's own words to a stored maintenance request. Issues are suggested or
 * listed from the seeded catalogue, whose questions are then offered for the chosen issue, and the
 * answers come back as key and value pairs with the new request. These are turned into readable
 * labels before the request is put into the resident's state, where maintenance.ts finds it.
 */
import { randomUUID } from 'node:crypto';
import { enterStatus, type MaintenanceRequest } from '../seed/maintenance.ts';
import { issues } from '../seed/maintenance-intake.ts';
import { problem, type Context } from './context.ts';

type OfResidency = { residencyId: string };
type NewRequest = {
  description: string;
  issueId: string;
  triageDetails: { key: string; value: string }[];
};

const MOST_PREDICTIONS = 3;

export const maintenanceIntake = {
  // Confidence grows with the number of an issue's words found in the description: none gives 0
  // and drops the issue, one gives 0.4, two 0.64, three 0.784.
  issuePredictions: ({ description }: { description: string }) => {
    // The slash isn't a separator, so "The A/C leaks" becomes "the", "a/c", "leaks". Matching is
    // by whole words: "leaks" doesn't count for "leak".
    const words = description.toLowerCase().split(/[^a-z/]+/);
    return {
      __typename: 'IssuePredictions',
      id: randomUUID(),
      predictions: Object.entries(issues)
        .map(([id, issue]) => ({
          id,
          label: issue.label,
          confidence: 1 - 0.6 ** issue.words.filter((word) => words.includes(word)).length,
        }))
        .filter(({ confidence }) => confidence > 0)
        .sort((one, other) => other.confidence - one.confidence)
        .slice(0, MOST_PREDICTIONS),
    };
  },

  issueDescriptors: () => ({
    __typename: 'IssueDescriptors',
    issues: Object.entries(issues)
      .map(([id, { label }]) => ({ id, key: id.replace('issue-', ''), label }))
      .sort((one, other) => one.label.localeCompare(other.label)),
  }),

  // An unknown issue, or one without questions, gives an empty list and no problem.
  triageDetails: ({ issueId }: { issueId: string }) => ({
    __typename: 'TriageDetails',
    triageDetails: (issues[issueId]?.questions ?? []).map(
      ({ key, label, options, after, typed }) => ({
        key,
        label,
        options: Object.entries(options).map(([optionKey, text]) => ({
          key: optionKey,
          label: text,
        })),
        conditionalOn: after && { triageDetailKey: after[0], triageDetailOptionKey: after[1] },
        additionalDetails: typed && { optionKey: typed.option, inputLabel: typed.label },
      }),
    ),
  }),

  maintenanceSetting: ({ residencyId }: OfResidency, { state }: Context) => ({
    __typename: 'MaintenanceSetting',
    id: `maintenance-setting-${residencyId}`,
    preferredTimesEnabled: state.preferredTimesEnabled,
  }),

  createMaintenanceRequest: (
    { input }: { input: OfResidency & { request: NewRequest } },
    { state }: Context,
  ) => {
    const { description, issueId, triageDetails } = input.request;
    if (!description.trim()) return problem('A request needs a description.');
    // An empty issue id is let through; the request then has no title.
    if (issueId && !issues[issueId]) return problem('There is no such issue.');
    // Counts the resident's requests in all homes. With four known, the new one gets number 3005
    // and its triage keys end in "-4", which keeps them apart from those of other requests as long
    // as none is removed.
    const place = Object.keys(state.maintenanceRequests).length;
    const now = new Date();
    const request: MaintenanceRequest = {
      id: randomUUID(),
      residencyId: input.residencyId,
      title: issues[issueId]?.label,
      referenceNumber: String(3001 + place),
      description,
      createdAt: now.toISOString(),
      displayStatus: '',
      activities: {},
      triageDetails: Object.fromEntries(
        triageDetails.map(({ key, value }) => [`${key}-${place}`, readable(issueId, key, value)]),
      ),
      notifications: {},
      photos: [],
      isMoving: true,
    };
    // Must come before answers are given: the request starts with an empty status, and isMoving
    // lets maintenance.ts carry it on from here.
    enterStatus(request, 'Received', now);
    state.maintenanceRequests[request.id] = request;
    return { __typename: 'CreateMaintenanceRequestResult', id: request.id };
  },
};

/** An answer as the request's page shows it. */
function readable(issueId: string, key: string, value: string) {
  // The captured suffix stays in the result: "color__additional_details" gives "color" and the
  // suffix, plain "color" gives only itself and leaves isTyped undefined.
  const [questionKey, isTyped] = key.split(/(__additional_details)$/);
  const question = issues[issueId]?.questions?.find((known) => known.key === questionKey);
  if (isTyped) return { label: question?.typed?.label ?? key, value };
  // A value that is no option's key is shown as it was sent.
  return { label: question?.label ?? key, value: question?.options[value] ?? value };
}
