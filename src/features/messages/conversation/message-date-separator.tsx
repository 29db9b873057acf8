/*
 * Shows a date marker above a message unless the one before it, if there is one, was written on
 * the same day. It keeps no state and leaves the comparison to isOnSameDay.
 */
import { ChatEventMarker } from 'design-system';
import { dateFormatter } from '@/shared/localization/date-formatters';
import { useFormatter } from '@/shared/localization/use-formatter';
import { isOnSameDay } from './message-groupings';

type MessageDateSeparatorProps = { currentMessageDate: string; previousMessageDate?: string };

/** The day, above the first message that was written on it. */
export function MessageDateSeparator({
  currentMessageDate,
  previousMessageDate,
}: MessageDateSeparatorProps) {
  const formatDate = useFormatter(dateFormatter);
  return previousMessageDate && isOnSameDay(currentMessageDate, previousMessageDate) ? null : (
    <ChatEventMarker testID="message-date-separator">
      {formatDate(currentMessageDate)}
    </ChatEventMarker>
  );
}
