import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { initializeLocalization } from '@/shared/localization/i18n';
import { AuthContext } from '@/shared/session/auth-context';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { withClient } from '@/shared/session/testing/with-client';
import { texts } from '@/start-up/texts';
import { testSandbox } from '../../../../../sandbox/testing/test-sandbox';
import { FeedbackScreen } from './feedback-screen';

jest.mock('@/shared/session/session-hooks', () => ({
  ...jest.requireActual('@/shared/session/session-hooks'),
  useResidencyId: () => 'residency-moving-in',
}));

const sandbox = testSandbox();
beforeAll(() => initializeLocalization(texts));

test('answers go out once, with what the task adds to them', async () => {
  const { client, requestsFor } = await signedInClient(sandbox, 'Moving in');
  const { Wrapper } = withClient(client);
  await renderRouter(
    {
      _layout: () => (
        <AuthContext.Provider>
          <Wrapper>
            <Stack />
          </Wrapper>
        </AuthContext.Provider>
      ),
      index: () => null,
      feedback: () => (
        <FeedbackScreen
          context="upload"
          eventName="upload_feedback"
          additionalEventData={{ policy_id: 'policy-1' }}
          dismissRoute="/"
        />
      ),
    },
    { initialUrl: '/feedback' },
  );
  jest.useRealTimers(); // The router's test library sets false ones.

  const submit = screen.getByRole('button', { name: 'Submit feedback' });
  expect(submit).toBeDisabled();
  await fireEvent.press(screen.getByRole('radio', { name: '4-star rating' }));
  await fireEvent.changeText(screen.getByLabelText(/Optional comments/), 'Quick.');
  const press = { persist: () => {}, stopPropagation: () => {}, nativeEvent: {} };
  await act(async () => {
    submit.props.onClick(press);
    submit.props.onClick(press);
  });
  await waitFor(() => expect(screen).toHavePathname('/'));

  const sent = async () =>
    (await requestsFor('createEventStreamEvent'))
      .map(
        ({ variables }) => (variables as { input: { eventName: string; eventData: string } }).input,
      )
      .filter(({ eventName }) => eventName === 'upload_feedback');
  await waitFor(async () => expect(await sent()).not.toEqual([]));
  await new Promise((resolve) => setTimeout(resolve, 200)); // A second one would be here by now.
  expect(await sent()).toHaveLength(1);
  expect(JSON.parse((await sent())[0]!.eventData)).toEqual({
    rating: 4,
    comment: 'Quick.',
    can_contact_me: false,
    residency_id: 'residency-moving-in',
    policy_id: 'policy-1',
  });
});
