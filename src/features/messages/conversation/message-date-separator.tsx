import { ChatEventMarker } from 'design-system';
import { dateFormatter } from '@/shared/localization/date-formatters';
import { isOnSameDay } from './message-groupings';

type MessageDateSeparatorProps = { currentMessageDate: string; previousMessageDate?: string };

/** The day, above the first message that was written on it. */
export const MessageDateSeparator = ({
  currentMessageDate,
  previousMessageDate,
}: MessageDateSeparatorProps) =>
  previousMessageDate && isOnSameDay(currentMessageDate, previousMessageDate) ? null : (
    <ChatEventMarker testID="message-date-separator">
      {dateFormatter(currentMessageDate)}
    </ChatEventMarker>
  );
