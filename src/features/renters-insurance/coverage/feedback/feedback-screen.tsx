/*
 * Collects a star rating, an optional comment and a permission to make contact, and sends them as
 * one event. The answers live as state in the screen, while FeedbackForm only shows them and
 * reports changes through the setters. Submitting stays disabled until a star is chosen, then
 * sends the event and leaves for `dismissRoute`. The back button goes one step back and sends
 * nothing.
 */
import { useRouter, type Href } from 'expo-router';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { ButtonFooter } from 'design-system';
import { useEventStream } from '@/shared/event-stream/use-event-stream';
import { Page } from '@/shared/page/page';
import { pageStyles } from '@/shared/page/page-styles';
import { useResidencyId } from '@/shared/session/session-hooks';
import { NavigationButton } from '../controls/navigation-button';
import { useVisit } from '../use-visit';
import { textKeys, type FeedbackContext } from './feedback-context';
import { FeedbackForm } from './feedback-form';

type FeedbackScreenProps = {
  context: FeedbackContext;
  /** The event that brings the answers to the business. */
  eventName: string;
  /**
   * Spread last into the event data, so a key such as `rating` or `comment` in here would replace
   * the resident's own answer.
   */
  additionalEventData?: Record<string, unknown>;
  /** Where the resident is when the answers are sent. */
  dismissRoute?: Href;
};

/** How an insurance task went: some stars and, if one likes, a few words. A page of its own. */
export function FeedbackScreen({
  context,
  eventName,
  additionalEventData,
  dismissRoute = '/renters-insurance/get-started',
}: FeedbackScreenProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'feedback' });
  const router = useRouter();
  const residencyId = useResidencyId();
  const sendEvent = useEventStream();
  // A ref rather than state, because it changes at once: a second press before the next render
  // already finds it true. It is never reset, so each mounted screen sends at most one event.
  const isSent = useRef(false);
  const [rating, setRating] = useState(0);
  const [optionalComment, setOptionalComment] = useState('');
  const [canContactMe, setCanContactMe] = useState(false);
  useVisit();

  const submit = () => {
    if (isSent.current) return;
    isSent.current = true;
    // Not awaited: the resident leaves right away, whether or not the event has gone out yet.
    void sendEvent({
      eventName,
      eventData: {
        rating,
        comment: optionalComment,
        can_contact_me: canContactMe,
        residency_id: residencyId,
        ...additionalEventData,
      },
    });
    router.dismissTo(dismissRoute);
  };

  return (
    <Page
      isModal
      header={{ title: t('header'), dismissType: 'back' }}
      hideFeedbackFab
      containerStyle={pageStyles.light}
      StickyFooterComponent={
        <ButtonFooter type="stacked">
          <NavigationButton text={t('submit')} isDisabled={rating === 0} onPress={submit} />
          <NavigationButton type="outlined" text={t('back')} onPress={() => router.back()} />
        </ButtonFooter>
      }
    >
      <Page.ContextScrollView enabled contentContainerStyle={styles.form}>
        <FeedbackForm
          headline={t(`${textKeys[context]}.headline`)}
          rating={rating}
          setRating={setRating}
          optionalComment={optionalComment}
          setOptionalComment={setOptionalComment}
          canContactMe={canContactMe}
          setCanContactMe={setCanContactMe}
          context={context}
        />
      </Page.ContextScrollView>
    </Page>
  );
}

const styles = StyleSheet.create((theme) => ({
  form: { flexGrow: 1, gap: theme.spacing.lg },
}));
