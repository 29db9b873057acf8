import { useState } from 'react';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import {
  Button,
  ButtonFooter,
  ExtendedFAB,
  IconButton,
  SelectableIconButton,
  Text,
  TextLink,
  type TypeName,
} from 'design-system';
import { Example, Examples, Row } from '../examples';

const typeNames: TypeName[] = [
  'display-large',
  'display-medium',
  'display-small',
  'headline-large',
  'headline-medium',
  'headline-small',
  'title-large',
  'title-medium',
  'title-small',
  'body-large',
  'body-medium',
  'body-small',
  'label-large-prominent',
  'label-large',
  'label-medium-prominent',
  'label-medium',
  'label-small',
];
const buttonTypes = [
  'filled',
  'tonal',
  'outlined',
  'text',
  'filled-destructive',
  'text-destructive',
] as const;
const iconButtonTypes = ['standard', 'tonal', 'chat', 'standard-error'] as const;
const nothing = () => {};
const Nothing = () => null;

export default function TextAndButtons() {
  const [isGood, setIsGood] = useState(false);
  return (
    <Examples title="Text and buttons">
      <Example title="Buttons">
        {buttonTypes.map((type) => (
          <Row key={type}>
            <Button type={type} text="Continue" onPress={nothing} />
            <Button type={type} text="Disabled" isDisabled onPress={nothing} />
          </Row>
        ))}
        <Row>
          <Button text="Add a card" icon="plus" onPress={nothing} />
          <Button
            type="text"
            text="Open website"
            icon="open-in-new"
            iconLocation="right"
            onPress={nothing}
          />
        </Row>
        <Button
          text="A label that is too long for one line on a phone wraps onto a second one"
          onPress={nothing}
        />
        <Button
          type="text"
          text="Terms of service"
          __customTextColor="onSurfaceVariant"
          onPress={nothing}
        />
      </Example>

      <Example title="Icon buttons">
        <Row>
          {iconButtonTypes.map((type) => (
            <IconButton
              key={type}
              type={type}
              icon="help-circle-outline"
              aria-label={`Help, ${type}`}
              onPress={nothing}
            />
          ))}
          <IconButton icon="close" aria-label="Close" isDisabled onPress={nothing} />
          <View style={styles.picture}>
            <IconButton
              type="standard-inverse"
              icon="close"
              aria-label="Close picture"
              onPress={nothing}
            />
          </View>
          <SelectableIconButton
            aria-label="Good answer"
            selected={isGood}
            selectedIcon="thumb-up"
            unselectedIcon="thumb-up-outline"
            onPress={() => setIsGood(!isGood)}
          />
        </Row>
        <Row>
          <ExtendedFAB type="tertiary" icon="message-outline" label="Feedback" onPress={nothing} />
          <ExtendedFAB
            type="tertiary"
            icon="message-outline"
            aria-label="Give feedback"
            onPress={nothing}
          />
        </Row>
      </Example>

      <Example title="Footers">
        <ButtonFooter showDivider>
          <ButtonFooter.Button text="Next" onPress={nothing} />
          <ButtonFooter.BackButton type="outlined" onPress={nothing} />
        </ButtonFooter>
        <ButtonFooter>
          <Nothing />
          <ButtonFooter.Button text="Alone in its row" onPress={nothing} />
        </ButtonFooter>
        <ButtonFooter type="stacked">
          <ButtonFooter.Button text="Get started" onPress={nothing} />
          <ButtonFooter.Button type="text" text="Not now" onPress={nothing} />
        </ButtonFooter>
      </Example>

      <Example title="Running text">
        <Text type="body-large">
          By going on you accept the{' '}
          <TextLink type="body-large" onPress={nothing}>
            terms of your renters insurance policy
          </TextLink>{' '}
          and <Text weight="bold">all of its conditions</Text>, which you can read at any time.
        </Text>
        <Text weight="medium">Medium</Text>
        <Text type="title-medium" weight="bold" color="errorText">
          Bold, in the error colour
        </Text>
      </Example>

      <Example title="Type scale">
        {typeNames.map((type) => (
          <Text key={type} type={type} numberOfLines={1}>
            {type}
          </Text>
        ))}
      </Example>
    </Examples>
  );
}

const styles = StyleSheet.create((theme) => ({
  picture: { backgroundColor: theme.colors.shadow, borderRadius: theme.shape.corner.sm },
}));
