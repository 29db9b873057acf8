import { Image } from 'expo-image';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { graphql } from '@/shared/api/graphql';
import { useAnswer } from '@/shared/api/use-answer';
import { useResidencyId } from '@/shared/session/session-hooks';

const MaintenanceRequestPhotosFragment = graphql(`
  fragment MaintenanceRequestPhotosFragment on ResidentUploadedPhoto {
    id
    url
  }
`);

const residentUploadedPhotos = graphql(
  `
    query residentUploadedPhotos($residencyId: ID!, $maintenanceRequestId: ID!) {
      residentUploadedPhotos(
        residencyId: $residencyId
        maintenanceRequestId: $maintenanceRequestId
      ) {
        __typename
        ... on ResidentUploadedPhotos {
          photos {
            id
            ...MaintenanceRequestPhotosFragment
          }
        }
      }
    }
  `,
  [MaintenanceRequestPhotosFragment],
);

/** The pictures that the resident has sent along, once they are known. */
export function MaintenanceRequestPhotos({
  maintenanceRequestId,
}: {
  maintenanceRequestId: string;
}) {
  const { data } = useAnswer({
    query: residentUploadedPhotos,
    variables: { residencyId: useResidencyId(), maintenanceRequestId },
    orThrow: false,
  });
  if (!data?.residentUploadedPhotos.photos.length) return null;
  return (
    <View style={styles.photos}>
      {data.residentUploadedPhotos.photos.map(({ id, url }) => (
        <View key={id} style={styles.photo}>
          <Image testID={`photo: ${id}`} accessibilityLabel="" source={url} style={fill} />
        </View>
      ))}
    </View>
  );
}

/** A picture doesn't know style sheets. */
const fill = { width: '100%', height: '100%' } as const;

const styles = StyleSheet.create((theme) => ({
  photos: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: theme.spacing.md,
    marginTop: theme.spacing.md,
  },
  photo: {
    width: { xxs: 90, sm: 100 },
    height: { xxs: 90, sm: 100 },
    borderRadius: theme.shape.corner.sm,
    overflow: 'hidden',
  },
}));
