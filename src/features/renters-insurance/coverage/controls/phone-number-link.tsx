import { TextLink, type TextProps } from 'design-system';
import { callServiceDesk } from '../help/service-desk';

type PhoneNumberLinkProps = {
  text?: string;
  textType?: TextProps['type'];
  trackingId?: string;
  style?: TextProps['style'];
  /** What a translated text has between its tags, in place of `text`. */
  children?: TextProps['children'];
};

/** The number of the service desk inside a text: a press dials it. */
export const PhoneNumberLink = ({
  text,
  textType,
  trackingId = 'ri-phone-number-link',
  style,
  children = text,
}: PhoneNumberLinkProps) => (
  <TextLink type={textType} trackingId={trackingId} style={style} onPress={callServiceDesk}>
    {String(children)}
  </TextLink>
);
