import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { ListItemV2, type ListItemProps } from '../list-item/list-item';
import { ListItemStylesheet } from '../list-item/list-item-stylesheet';
import { Text } from '../text';
import { DatePicker, type DatePickerProps } from './date-picker';
import { formatReadDate } from './date-text';

type ListItemDatePickerProps = Omit<ListItemProps, 'style'> &
  Pick<DatePickerProps, 'value' | 'onDateSelected' | 'minDate' | 'maxDate' | 'disabledDates'> & {
    isInvalid?: boolean;
    supportingText?: string;
    style?: StyleProp<ViewStyle>;
    listItemStyle?: StyleProp<ViewStyle>;
    trackingId?: string;
  };

/** A date as a row of a form. Pressing it opens the calendar. */
export function ListItemDatePicker({
  value,
  onDateSelected,
  minDate,
  maxDate,
  disabledDates,
  title,
  body,
  leadingElement = 'calendar',
  layoutVariant = 'stacked-single-line',
  isDisabled = false,
  isInvalid = false,
  supportingText,
  style,
  listItemStyle,
  trackingId,
  ...listItemProps
}: ListItemDatePickerProps) {
  const { t, i18n } = useTranslation('designSystem', { keyPrefix: 'datePicker' });
  const [isOpen, setIsOpen] = useState(false);
  const idOf = (part: string) => trackingId && `${trackingId}-${part}`;
  return (
    <View style={style}>
      <ListItemV2
        {...listItemProps}
        role="button"
        title={title}
        body={value ? formatReadDate(value, i18n.language) : (body ?? t('placeholder'))}
        leadingElement={leadingElement}
        trailingElement="pencil"
        layoutVariant={layoutVariant}
        borderWidth={1}
        borderColor={isInvalid ? 'error' : 'outlineLight'}
        isDisabled={isDisabled}
        onPress={() => setIsOpen(true)}
        style={[ListItemStylesheet.formControlRootContainer, listItemStyle]}
        trackingId={idOf('list-item')}
      />
      {supportingText && (
        <Text type="body-small" style={ListItemStylesheet.formControlSupportingText(isInvalid)}>
          {supportingText}
        </Text>
      )}
      {isOpen && (
        <DatePicker
          mode="calendar"
          label={typeof title === 'string' ? title : undefined}
          labelBackgroundColor="surfaceBright"
          value={value}
          minDate={minDate}
          maxDate={maxDate}
          disabledDates={disabledDates}
          isDisabled={isDisabled}
          onDateSelected={(date) => {
            onDateSelected?.(date);
            setIsOpen(false);
          }}
          onCancel={() => setIsOpen(false)}
          trackingId={idOf('date-picker')}
        />
      )}
    </View>
  );
}
