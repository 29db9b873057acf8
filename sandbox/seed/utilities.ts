import type { ResidentName } from './resident-names.ts';
import { homes, type Home } from './homes.ts';

export type UtilitiesState = {
  /** What a resident who moves in has to set up, by the home's residency's id. */
  utilities: Record<string, HomeUtilities>;
};

export type HomeUtilities = {
  /** Those that the property manager designates, in the order in which the resident sees them. */
  providers: Record<string, UtilityProvider>;
  /** The resident has agreed to the concierge. */
  consent?: { id: string };
  /** The call that the app has told of. */
  call?: { id: string; uri: string; acknowledgedAt?: string };
  /** The move with the partner that calls by itself. */
  move: { status: string };
};

export type UtilityProvider = {
  id: string;
  utilityType: UtilityType;
  companyName: string;
  phoneNumber?: { number: string; label: string };
  websiteUrl?: string;
  submission?: UtilitySubmission;
};

type UtilitySubmission = {
  id: string;
  accountNumber?: string;
  serviceStartDate?: string;
  attachmentFileName?: string;
  attachmentFileSize?: number;
  completed: boolean;
};

type UtilityType = 'Electricity' | 'Gas' | 'Water' | 'Trash' | 'Sewer';

const companies: Record<UtilityType, Omit<UtilityProvider, 'id' | 'utilityType'>> = {
  Electricity: {
    companyName: 'Rose City Light',
    phoneNumber: { number: '(503) 555-0161', label: 'New customers' },
    websiteUrl: 'rosecitylight.example/start',
  },
  Gas: {
    companyName: 'Northfork Gas',
    phoneNumber: { number: '(503) 555-0174', label: 'Service desk' },
  },
  Water: { companyName: 'Bull Run Water Bureau', websiteUrl: 'bullrunwater.example' },
  Trash: { companyName: 'Greenway Collection' },
  Sewer: { companyName: 'City of Portland' },
};

const designated: Record<string, UtilityType[]> = {
  'moving-in': ['Electricity', 'Gas', 'Water'],
  'moving-today': ['Electricity', 'Trash', 'Sewer'],
  'moving-done': ['Electricity'],
};
/** Confirmed already, by a file that the resident has sent in. */
const confirmed: Record<string, UtilityType> = {
  'moving-in': 'Water',
  'moving-done': 'Electricity',
};

export const seedUtilities = (name: ResidentName): UtilitiesState => ({
  utilities: Object.fromEntries(
    homes(name)
      .filter(({ category }) => category === 'Onboarding')
      .map((home) => [`residency-${home.id}`, utilitiesOf(home)]),
  ),
});

const utilitiesOf = ({ id: home }: Home): HomeUtilities => ({
  providers: Object.fromEntries(
    (designated[home] ?? []).map((utilityType) => {
      const id = `utility-${home}-${utilityType}`;
      const submission = {
        id: `${id}-submission`,
        attachmentFileName: 'confirmation.pdf',
        attachmentFileSize: 182_300,
        completed: true,
      };
      const provider = { id, utilityType, ...companies[utilityType] };
      return [id, { ...provider, ...(confirmed[home] === utilityType && { submission }) }];
    }),
  ),
  move: { status: 'Pending' },
});
