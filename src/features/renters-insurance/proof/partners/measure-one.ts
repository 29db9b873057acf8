import { graphql } from '@/shared/api/graphql';
import { sendEvent } from '@/shared/event-stream/use-event-stream';
import { scriptValue } from '@/shared/web-page/page-rules';
import { PolicySource } from '../../coverage/policy';
import { MeasureOneWidgetEvent } from '../proof-names';
import { confirmationBy, inHalfTheTime, type Confirmation } from './confirmation';
import { readChange, writeData, type Partner } from './partner';

const MeasureOneSettings = graphql(`
  query MeasureOneSettings($residencyId: ID!) {
    rentersInsuranceMeasureOneSettings(residencyId: $residencyId) {
      __typename
      ... on RentersInsuranceMeasureOneSettings {
        id
        clientScriptUrl
        hostName
        widgetPath
      }
      ... on Problem {
        message
      }
    }
  }
`);

export const rentersInsuranceCreateMeasureOneConnection = graphql(`
  mutation createMeasureOneConnection($input: RentersInsuranceCreateMeasureOneConnectionInput!) {
    rentersInsuranceCreateMeasureOneConnection(input: $input) {
      __typename
      ... on RentersInsuranceMeasureOneConnection {
        id
        datarequestId
      }
      ... on GenericProblem {
        message
      }
    }
  }
`);

export const rentersInsuranceCreateMeasureOnePublicToken = graphql(`
  mutation createMeasureOnePublicToken($input: RentersInsuranceCreateMeasureOnePublicTokenInput!) {
    rentersInsuranceCreateMeasureOnePublicToken(input: $input) {
      __typename
      ... on RentersInsuranceMeasureOnePublicToken {
        publicToken
      }
      ... on GenericProblem {
        message
      }
    }
  }
`);

export const rentersInsuranceConfirmMeasureOneConnection = graphql(`
  mutation confirmMeasureOneConnection($input: RentersInsuranceConfirmMeasureOneConnectionInput!) {
    rentersInsuranceConfirmMeasureOneConnection(input: $input) {
      __typename
      ... on RentersInsuranceMeasureOneConnectionConfirmation {
        connectionUuid
      }
      ... on GenericProblem {
        message
      }
    }
  }
`);

const eventName = 'renters_insurance_measure_one_frontend_events';

/** What the app itself posts in the partner's page, beside the partner's own events. */
const ownEvents: string[] = [MeasureOneWidgetEvent.LOAD, MeasureOneWidgetEvent.ERROR];
const events: string[] = Object.values(MeasureOneWidgetEvent);

/** What the partner reports can be personal, so it is kept apart from the confirmation, which is stored. */
const details = new WeakMap<Confirmation, string | null>();

export const measureOne: Partner<'hostName' | 'widgetPath', 'datarequestId' | 'publicToken'> = {
  name: 'measure-one',
  flag: 'renters_insurance_measure_one',
  policySource: PolicySource.MEASURE_ONE,
  textKey: 'measureOne',
  eventName,
  feedbackEventName: 'renters_insurance_measure_one_feedback',
  messageError: 'measure one mobile widget message handling error - ',
  settingsQuery: MeasureOneSettings,

  async connect({ client, residencyId }) {
    const input = { residencyId };
    const connection = await readChange(
      'create measure one connection',
      client.mutation(rentersInsuranceCreateMeasureOneConnection, { input }),
    );
    const token = await readChange(
      'create measure one public token',
      client.mutation(rentersInsuranceCreateMeasureOnePublicToken, { input }),
    );
    return { ...connection, ...token };
  },

  confirmation: confirmationBy('measure-one', async (confirmation, api) => {
    const { connectionId: connectionUuid, eventType } = confirmation;
    const input = { residencyId: api.residencyId, connectionUuid };
    await readChange(
      'confirm measure one connection',
      api.client.mutation(rentersInsuranceConfirmMeasureOneConnection, { input }, inHalfTheTime),
    );
    const data = details.get(confirmation) ?? null;
    const eventData = { connection_uuid: connectionUuid, type: eventType, data };
    void sendEvent(api, { eventName, eventData });
  }),

  element: `<div id="measure-one-widget" testID="measure-one-widget-mobile"><m1-link></m1-link></div>`,
  isReady: `customElements.get('m1-link')`,
  start: ({ publicToken, hostName, datarequestId }, colors) => {
    const config = {
      access_key: publicToken,
      host_name: hostName,
      datarequest_id: datarequestId,
      branding: {
        styles: {
          primary_light: colors.primary,
          light_background: colors.containerLowest,
          error_light: colors.error,
          light_text: colors.onPrimary,
          dark_text: colors.onSurface,
        },
      },
      options: { allow_close_widget: false },
    };
    return `document.body.style.background = ${scriptValue(colors.containerLowest)};
    const widget = document.querySelector('m1-link');
    widget.setAttribute('config', ${scriptValue(JSON.stringify(config))});
    for (const eventType of ${scriptValue(events.filter((type) => !ownEvents.includes(type)))}) {
      widget.addEventListener(eventType, ({ detail: data }) => post({ eventType, data }));
    }`;
  },

  interpret({ eventType, data, error }, connectionId) {
    if (!events.includes(eventType)) return {};
    const told = writeData(eventType === MeasureOneWidgetEvent.ERROR ? error : data);
    if (
      eventType === MeasureOneWidgetEvent.DATASOURCE_CONNECTED ||
      eventType === MeasureOneWidgetEvent.ITEMS_CREATED
    ) {
      const confirmation = { connectionId, eventType };
      details.set(confirmation, told);
      return { confirmation };
    }
    return { event: { connection_uuid: connectionId, type: eventType, data: told } };
  },
};
