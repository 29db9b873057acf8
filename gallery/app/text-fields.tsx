import { useState } from 'react';
import { StyleSheet } from 'react-native-unistyles';
import { OutlinedTextField, TextField, TextFieldDelete } from 'design-system';
import { Example, Examples } from '../examples';

export default function TextFields() {
  const [city, setCity] = useState('');
  const [note, setNote] = useState('');
  const [query, setQuery] = useState('');
  const [address, setAddress] = useState('https://resident.example.com');
  return (
    <Examples title="Text fields">
      <Example title="Outlined">
        <OutlinedTextField
          label="City"
          placeholder="Where you live"
          value={city}
          onChangeText={setCity}
          isRequired
          supportingText="As it stands on your lease"
        />
        <OutlinedTextField label="First name" value="Dana" />
        <OutlinedTextField
          label="Postal code"
          value="9021"
          isInvalid
          supportingText="Enter five digits"
          keyboardType="numeric"
        />
        <OutlinedTextField
          label="Move-in date"
          value="01/15/2030"
          trailingIcon={{ icon: 'calendar', 'aria-label': 'Open calendar', onPress: () => {} }}
        />
        <OutlinedTextField label="Phone number" icon="phone-outline" value="" />
        <OutlinedTextField label="E-mail address" value="dana@example.com" isReadOnly />
        <OutlinedTextField label="Country" value="United States" isDisabled />
        <OutlinedTextField
          label="Note for the technician"
          value={note}
          onChangeText={setNote}
          multiline
        />
      </Example>
      <Example title="Filled">
        <TextField
          label="Search for the best match"
          placeholder="Select or search"
          icon="magnify"
          value={query}
          onChangeText={setQuery}
        />
        <TextField
          label="Why do you want to cancel?"
          supportingText="Max 950 characters"
          multiline
          autoGrow={false}
          style={styles.tall}
          value={note}
          onChangeText={setNote}
        />
        <TextField label="Reason" value="It was repaired" isInvalid supportingText="Too short" />
        <TextField label="Reason" value="It was repaired" isDisabled />
      </Example>
      <Example title="With a clear button">
        <TextFieldDelete label="Address of the server" value={address} onChangeText={setAddress} />
      </Example>
    </Examples>
  );
}

const styles = StyleSheet.create({ tall: { height: 200 } });
