/*
 * Shows the date picker as a field and as a list row, in plain, required, invalid and disabled
 * forms. Only "Coverage start" and the first "Move-out date" row keep their date in the page; the
 * others are given none.
 */
import { useState } from 'react';
import { DatePicker, ListItemDatePicker } from 'design-system';
import { Example, Examples } from '../examples';

/**
 * Months count from 0 in JavaScript, so 2 is March: march(15) is 15 March 2025, at midnight local
 * time.
 */
const march = (day: number) => new Date(2025, 2, day);

export default function Dates() {
  // Starts on a day that can be chosen: 15 lies between 3 and 28 and is neither 10 nor 11. Typing
  // clears it and a selected date sets it, so no old date stays behind a half-typed one.
  const [date, setDate] = useState<Date | undefined>(march(15));
  const [moveOut, setMoveOut] = useState<Date>();
  return (
    <Examples title="Dates">
      <Example title="Date fields">
        <DatePicker labelBackgroundColor="surface" supportingText=" " isInvalid={false} />
        <DatePicker
          label="Coverage start"
          labelBackgroundColor="surface"
          value={date}
          minDate={march(3)}
          maxDate={march(28)}
          disabledDates={[march(10), march(11)]}
          onChangeText={() => setDate(undefined)}
          onDateSelected={setDate}
          isRequired
        />
        <DatePicker
          label="Service start"
          labelBackgroundColor="surface"
          supportingText="Enter the day the service starts."
        />
        <DatePicker label="Not yet" labelBackgroundColor="surface" isDisabled />
      </Example>
      <Example title="Dates as rows">
        <ListItemDatePicker
          title="Move-out date"
          value={moveOut}
          onDateSelected={setMoveOut}
          supportingText="The last day you live here."
        />
        <ListItemDatePicker title="Move-out date" isInvalid supportingText="Choose a date." />
        <ListItemDatePicker title="Move-out date" isDisabled />
      </Example>
    </Examples>
  );
}
