import { lexer, type Token, type Tokens } from 'marked';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Text, TextLink, type TextProps } from 'design-system';
import { useOpenUrl } from '@/shared/navigation/use-open-url';
import { openByPhone } from '@/shared/platform/outgoing-links';

type MarkdownProps = { type: TextProps['type']; children: string };

/** A legal text of the server's: headings, paragraphs and lists, all in one quiet size. */
export const Markdown = ({ type, children }: MarkdownProps) => (
  <View style={styles.text}>
    <Blocks type={type} tokens={lexer(children)} />
  </View>
);

type BlocksProps = Pick<MarkdownProps, 'type'> & { tokens: Token[] };

function Blocks({ tokens, type }: BlocksProps) {
  const text = { type, color: 'onSurfaceVariant' } as const;
  return tokens.map((token, place) => {
    if (token.type === 'space' || token.type === 'hr') return null;
    if (token.type === 'list') {
      const { items, ordered, start } = token as Tokens.List;
      return items.map((item, position) => (
        <View key={`${place} ${position}`} style={styles.item}>
          <Text {...text}>{ordered ? `${Number(start) + position}.` : '•'}</Text>
          <View style={styles.itemText}>
            <Blocks tokens={item.tokens} type={type} />
          </View>
        </View>
      ));
    }
    const isHeading = token.type === 'heading';
    const isTitle = isHeading && (token as Tokens.Heading).depth === 1;
    return (
      <Text
        key={place}
        {...text}
        {...(isHeading && { role: 'heading', weight: 'bold' })}
        style={isTitle && styles.title}
      >
        {readWords(token)}
      </Text>
    );
  });
}

/** The words of a line. Markup that has no style here shows as plain text. */
function readWords(token: Token): ReactNode {
  const { tokens } = token as Tokens.Generic;
  if (token.type === 'br') return '\n';
  if (!tokens) return 'text' in token ? token.text : token.raw.trim();
  return tokens.map((part, place) => {
    const words = readWords(part);
    if (part.type === 'strong') {
      return (
        <Text key={place} weight="bold">
          {words}
        </Text>
      );
    }
    if (part.type === 'link') {
      return (
        <WebLink key={place} href={(part as Tokens.Link).href}>
          {words}
        </WebLink>
      );
    }
    return words;
  });
}

function WebLink({ href, children }: { href: string; children: ReactNode }) {
  const { openUrl } = useOpenUrl();
  const open = () =>
    /^(mailto|tel):/i.test(href) ? void openByPhone(href).catch(() => {}) : openUrl(href);
  return <TextLink onPress={open}>{children}</TextLink>;
}

const styles = StyleSheet.create((theme) => ({
  text: { gap: theme.spacing.sm },
  item: { flexDirection: 'row', gap: theme.spacing.xs },
  itemText: { flex: 1, gap: theme.spacing.xs },
  title: { textAlign: 'center' },
}));
