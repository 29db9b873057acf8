import { ButtonFooter, Text } from 'design-system';
import { Page } from '@/shared/page/page';
import { WithSession } from '../with-session';

export default function PageWithStickyFooter() {
  return (
    <WithSession>
      <Page
        header={{ title: 'Your lease' }}
        StickyFooterComponent={
          <ButtonFooter showDivider>
            <ButtonFooter.Button type="filled" text="Sign" onPress={() => {}} />
            <ButtonFooter.BackButton type="outlined" onPress={() => {}} />
          </ButtonFooter>
        }
      >
        {Array.from({ length: 40 }, (_, clause) => (
          <Text key={clause}>Clause {clause + 1}. The resident keeps the home in good order.</Text>
        ))}
      </Page>
    </WithSession>
  );
}
