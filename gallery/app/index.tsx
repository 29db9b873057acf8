import { Link, type Href } from 'expo-router';
import { ScrollView } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Card, ListItemGroup, ListItemV2 } from 'design-system';
import { pageNames, titleOf } from '../page-names';

export default function Contents() {
  return (
    <ScrollView role="main" contentContainerStyle={styles.page}>
      <Card padding="none">
        <ListItemGroup>
          {pageNames.map((name) => (
            <Link key={name} href={`/${name}` as Href} asChild>
              <ListItemV2 title={titleOf(name)} role="link" trailingElement="chevron-right" />
            </Link>
          ))}
        </ListItemGroup>
      </Card>
    </ScrollView>
  );
}

const styles = StyleSheet.create((theme) => ({ page: { padding: theme.spacing.md } }));
