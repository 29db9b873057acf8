/*
 * Answers the queries and mutations of a resident's account: rent reminders, emergency contact,
 * mailing address, phone number and vehicles. They share the state in the context, which mutations
 * change in place, so a later query sees what was written. A mutation with an unknown id returns a
 * problem instead of throwing, and the caller tells the results apart by __typename.
 */
import { randomUUID } from 'node:crypto';
import type { EmergencyContact, Vehicle } from '../seed/account.ts';
import type { Address } from '../seed/homes.ts';
import { problem, type Context } from './context.ts';
import { answerResidency } from './residency.ts';

type OfResidency = { residencyId: string };
type Input<Fields> = { input: OfResidency & Fields };
type VehicleInput = Omit<Vehicle, 'id' | 'licensePlate'> & { licenseNumber?: string };

const noHome = () => problem('There is no such residency.');

/** Plates are written in capitals, however they were typed. */
const readVehicle = ({ licenseNumber, ...vehicle }: VehicleInput) => ({
  ...vehicle,
  licensePlate: licenseNumber?.toUpperCase(),
});

/**
 * The residency stays undefined when the state has none under this id, as answerResidency is then
 * not called.
 */
const reminderSetting = (residencyId: string, { state }: Context) => ({
  __typename: 'RentReminderSetting',
  id: `rent-reminder-${residencyId}`,
  residency: state.residencies[residencyId] && answerResidency(state.residencies[residencyId]),
  ...state.rentReminders[residencyId],
});

export const account = {
  rentReminderSettings: (_: unknown, context: Context) => ({
    __typename: 'RentReminderSettings',
    settings: Object.keys(context.state.rentReminders).map((id) => reminderSetting(id, context)),
  }),

  updateRentReminderSetting: (
    { input: { residencyId, value } }: Input<{ value: boolean }>,
    context: Context,
  ) => {
    const reminder = context.state.rentReminders[residencyId];
    if (!reminder) return noHome();
    reminder.emailEnabled = value;
    return reminderSetting(residencyId, context);
  },

  // Without a stored contact the answer holds just an id, the same one that
  // createOrUpdateEmergencyContact gives at the first save.
  emergencyContact: ({ residencyId }: OfResidency, { state }: Context) => ({
    __typename: 'EmergencyContact',
    ...(state.emergencyContacts[residencyId] ?? { id: `emergency-contact-${residencyId}` }),
  }),

  createOrUpdateEmergencyContact: (
    { input: { residencyId, ...values } }: Input<Omit<EmergencyContact, 'id'>>,
    { state }: Context,
  ) => {
    if (!state.residencies[residencyId]) return noHome();
    const id = state.emergencyContacts[residencyId]?.id ?? `emergency-contact-${residencyId}`;
    // Replaces the contact as a whole, apart from its id, so a field left out of the input is gone
    // afterwards.
    const contact = (state.emergencyContacts[residencyId] = { id, ...values });
    return { __typename: 'EmergencyContact', ...contact };
  },

  createOrUpdateMailingAddress: (
    { input: { residencyId, ...address } }: Input<Address>,
    { state }: Context,
  ) => {
    const home = state.residencies[residencyId];
    if (!home) return noHome();
    // A copy, so that the state doesn't share an object with the answer.
    home.primaryAddress = { ...address };
    return { __typename: 'MailingAddress', ...address };
  },

  createPhoneNumber: (
    { input: { residencyId, number, label } }: Input<{ number: string; label?: string }>,
    { state }: Context,
  ) => {
    const home = state.residencies[residencyId];
    if (!home) return noHome();
    // The number is replaced, while a label that is missing or empty leaves the former one in
    // place.
    home.phoneNumber = { ...home.phoneNumber, number, ...(label && { label }) };
    return { __typename: 'PhoneNumber', ...home.phoneNumber };
  },

  vehicles: ({ residencyId }: OfResidency, { state }: Context) => ({
    __typename: 'Vehicles',
    vehicles: Object.values(state.vehicles[residencyId] ?? {}),
  }),

  createVehicle: (
    { input: { residencyId, request } }: Input<{ request: VehicleInput }>,
    { state }: Context,
  ) => {
    if (!state.residencies[residencyId]) return noHome();
    // A licenseNumber of abc123 is stored as the licensePlate ABC123.
    const vehicle = { id: randomUUID(), ...readVehicle(request) };
    // The first vehicle of a home creates the record that holds them.
    (state.vehicles[residencyId] ??= {})[vehicle.id] = vehicle;
    return { __typename: 'Vehicle', ...vehicle };
  },

  updateVehicle: (
    { input: { residencyId, vehicleId, ...values } }: Input<VehicleInput & { vehicleId: string }>,
    { state }: Context,
  ) => {
    // Looked up within the residency, so the id of another home's vehicle is a NotFoundProblem
    // too.
    const vehicle = state.vehicles[residencyId]?.[vehicleId];
    if (!vehicle) return problem('There is no such vehicle.', 'NotFoundProblem');
    // Object.assign changes the stored vehicle and returns it, so the state and the answer agree.
    return { __typename: 'Vehicle', ...Object.assign(vehicle, readVehicle(values)) };
  },
};
