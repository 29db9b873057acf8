import type { Page } from 'playwright-core';
import type { ResidentName } from '../sandbox/seed/resident-names.ts';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import build from '../src/shared/configuration/build.json' with { type: 'json' };

/** The homes of the resident "Every kind of home". */
export const homes = {
  current: '77 SE Division Place Unit 206',
  next: '2418 NE Alder Street Apt 4C',
  portal: '905 Westlake Avenue N Unit 118',
};

/** The address at the top, where the resident sees in which home they are and chooses another. */
export const atHome = (page: Page, address: string) =>
  page.getByRole('button', { name: `${address}, Select a unit` });

export async function chooseHome(page: Page, address: string) {
  const home = page.getByRole('dialog').getByRole('radio', { name: address });
  await home.click();
  await home.waitFor({ state: 'hidden' });
}

/** How a move-in task stands on the server, such as 'task-moving-in-Documents'. */
export async function taskOf(sandbox: TestSandbox, resident: ResidentName, id: string) {
  const { moveIns } = await sandbox.patchState(resident, {});
  const tasks = Object.values(moveIns).flatMap((moveIn) => Object.values(moveIn.tasks));
  const { status, actionRequired } = tasks.find((task) => task.id === id)!;
  return { status, actionRequired };
}

/** A portal's address, and the state that gives it to the home with a portal. */
export const portal = `https://harbor-view.${build.portalWebDomain}`;
export const homeWithPortal = { units: { 'unit-every-kind-portal': { vhostUrl: portal } } };

/** The home of the resident "Web portal", and another one that the same portal may have for them. */
export const first = '905 Westlake Avenue N Unit 412';
export const second = '18 Pine Street Unit 7';

export const secondHome = {
  units: {
    'unit-second': {
      id: 'unit-second',
      residencyId: 'residency-second',
      category: 'Residesk',
      status: 'Current',
      address: {
        address1: '18 Pine Street',
        address2: 'Unit 7',
        city: 'Seattle',
        state: 'WA',
        postalCode: '98101',
        country: 'US',
      },
    },
  },
} as const;
