import { render, screen } from '@testing-library/react-native';
import { AuthContext } from '@/shared/session/auth-context';
import { Markdown } from './markdown';

test('a legal text keeps all of its words, and its links', async () => {
  const text = [
    '# Terms',
    'Paid **monthly**,  \nsee [the *rules*](https://example.com/rules).',
    '3. third\n4. fourth',
    '| fee | amount |\n|--|--|\n| policy | $25 |',
  ].join('\n\n');
  await render(<Markdown type="body-small">{text}</Markdown>, { wrapper: AuthContext.Provider });
  expect(screen.getByRole('heading')).toHaveTextContent('Terms');
  expect(screen.getByRole('link')).toHaveTextContent('the rules');
  for (const words of ['Paid monthly,\nsee the rules.', '4.', 'fourth', /policy \| \$25/]) {
    expect(screen.getByText(words)).toBeVisible();
  }
});
