import { graphql } from '@/shared/api/graphql';
import { sendEvent } from '@/shared/event-stream/use-event-stream';
import { scriptValue } from '@/shared/web-page/page-rules';
import { PolicySource } from '../../coverage/policy';
import { CanopyConnectWidgetEvent } from '../proof-names';
import { confirmationBy, inHalfTheTime } from './confirmation';
import { readChange, writeData, type Partner } from './partner';

const CanopyConnectSettings = graphql(`
  query CanopyConnectSettings($residencyId: ID!) {
    rentersInsuranceCanopyConnectSettings(residencyId: $residencyId) {
      __typename
      ... on RentersInsuranceCanopyConnectSettings {
        id
        clientScriptUrl
        publicAlias
        widgetPath
      }
      ... on Problem {
        message
      }
    }
  }
`);

// The API knows both mutations by this one name, and spells it so.
export const rentersInsuranceCreateCanopyConnectConnection = graphql(`
  mutation createCanopyConnectConection(
    $input: RentersInsuranceCreateCanopyConnectConnectionInput!
  ) {
    rentersInsuranceCreateCanopyConnectConnection(input: $input) {
      __typename
      ... on RentersInsuranceCanopyConnectConnection {
        id
        vhostGuid
      }
      ... on GenericProblem {
        message
      }
    }
  }
`);

export const rentersInsuranceConfirmCanopyConnectConnection = graphql(`
  mutation createCanopyConnectConection(
    $input: RentersInsuranceConfirmCanopyConnectConnectionInput!
  ) {
    rentersInsuranceConfirmCanopyConnectConnection(input: $input) {
      __typename
      ... on RentersInsuranceCanopyConnectConnection {
        id
      }
      ... on Problem {
        message
      }
    }
  }
`);

const eventName = 'renters_insurance_canopy_connect_frontend_events';

/** What the partner's page says, as far as the app reads it. */
type Message =
  | { eventType: 'load' }
  | { eventType: 'authenticationSuccess'; data: { pull: Pull & { metadata: Metadata } } }
  | { eventType: 'sectionViewed'; data: { section: string } }
  | { eventType: 'userAction'; data: { action: string; pull?: Pull | null; data?: unknown } };
type Pull = { pull_id: string };
type Metadata = { connection_uuid: string };

const isKnown = (action: string): action is CanopyConnectWidgetEvent =>
  (Object.values(CanopyConnectWidgetEvent) as string[]).includes(action);

export const canopyConnect: Partner<'publicAlias' | 'widgetPath', 'vhostGuid'> = {
  name: 'canopy-connect',
  flag: 'renters_insurance_canopy_connect',
  policySource: PolicySource.CANOPY_CONNECT,
  textKey: 'canopyConnect',
  eventName,
  feedbackEventName: 'renters_insurance_canopy_connect_feedback',
  messageError: 'renters insurance canopy connect mobile widget message handling error - ',
  settingsQuery: CanopyConnectSettings,

  connect: ({ client, residencyId }) =>
    readChange(
      'create canopy connect connection',
      client.mutation(rentersInsuranceCreateCanopyConnectConnection, { input: { residencyId } }),
    ),

  confirmation: confirmationBy('canopy-connect', async (confirmation, api) => {
    const { connectionId, latestPullId = '', eventType } = confirmation;
    const input = { id: connectionId, latestPullId, residencyId: api.residencyId };
    await readChange(
      'confirm canopy connect connection',
      api.client.mutation(rentersInsuranceConfirmCanopyConnectConnection, { input }, inHalfTheTime),
    );
    if (!eventType) return;
    const eventData = { connection_id: connectionId, pull_id: latestPullId, type: eventType };
    void sendEvent(api, { eventName, eventData });
  }),

  element: '<div id="canopy-connect-widget" testID="canopy-connect-widget-mobile"></div>',
  isReady: "typeof CanopyConnect !== 'undefined'",
  start: ({ publicAlias, id, vhostGuid }) => `CanopyConnect.create({
    publicAlias: ${scriptValue(publicAlias)},
    modal: false,
    pullMetaData: ${scriptValue({ connection_uuid: id, vhost_guid: vhostGuid })},
    onAuthenticationSuccess: (data) => post({ eventType: 'authenticationSuccess', data }),
    onUserAction: (data) => post({ eventType: 'userAction', data }),
    mount: document.getElementById('canopy-connect-widget'),
  });`,

  interpret(said, connectionId) {
    const message = said as Message;
    const event = { connection_id: connectionId };
    switch (message.eventType) {
      case 'load':
        return { event: { ...event, type: 'LOAD' } };
      case 'authenticationSuccess': {
        const { metadata, pull_id: latestPullId } = message.data.pull;
        const eventType = CanopyConnectWidgetEvent.AUTHENTICATION_SUCCESS;
        return {
          confirmation: { connectionId: metadata.connection_uuid, latestPullId, eventType },
        };
      }
      case 'sectionViewed':
        return { event: { ...event, type: message.data.section } };
      case 'userAction': {
        const { action: type, pull, data } = message.data;
        if (!isKnown(type)) return {};
        const latestPullId = pull?.pull_id;
        const isSubmitted = type === 'DOCUMENTS_SUBMITTED' && latestPullId;
        return {
          event: { ...event, pull_id: latestPullId, type, data: writeData(data) },
          ...(isSubmitted && { confirmation: { connectionId, latestPullId } }),
        };
      }
      default:
        return {};
    }
  },
};
