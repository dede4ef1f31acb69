import { StyleSheet, View } from 'react-native';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Divider } from '@/components/kit/Divider/Divider';
import { Text } from '@/components/kit/Text/Text';
import { BodyType } from '@/domain/productTypes';
import {
  howToSizeManSections,
  howToSizeWomanSections,
  type MeasuringSection,
} from '@/domain/sizeGuide';
import { MeasuringPicture } from './MeasuringPicture';
import { measuringPictures } from './measuringPictures';

const people: Record<string, { sections: MeasuringSection[]; usualPicture: string } | undefined> = {
  [BodyType.MAN]: { sections: howToSizeManSections, usualPicture: 'men-measures' },
  [BodyType.WOMAN]: { sections: howToSizeWomanSections, usualPicture: 'women-measures' },
};

const children: Record<string, string | undefined> = {
  [BodyType.BOY]: 'boy-measures',
  [BodyType.GIRL]: 'girl-measures',
};

/** How to measure a body for clothes, by who is going to wear them. */
export const BodyMeasures = ({ bodyType = '' }: { bodyType?: string }) => {
  const person = people[bodyType];
  const picture = children[bodyType];
  return (
    <CustomScrollView contentContainerStyle={styles.content}>
      {person?.sections.map(({ id, title, subtitle, imageTitle, image }, index) => (
        <View key={id} style={styles.section}>
          {index > 0 && <Divider />}
          {title && (
            <Text category="t2" role="heading">
              {title}
            </Text>
          )}
          {subtitle && <Text category="b2">{subtitle}</Text>}
          {imageTitle && <Text category="b11">{imageTitle}</Text>}
          {image && (
            <MeasuringPicture
              name={measuringPictures[image] ? image : person.usualPicture}
              label={`Medidas: ${imageTitle || title || 'cuerpo'}`}
            />
          )}
        </View>
      ))}
      {picture && <MeasuringPicture name={picture} label="Medidas del cuerpo" />}
      {bodyType === BodyType.BABY && (
        <>
          <Text category="t2" role="heading">
            Bebés meses
          </Text>
          <MeasuringPicture name="baby-months" label="Medidas: bebés meses" />
          <Text category="t2" role="heading">
            Bebés minis
          </Text>
          <MeasuringPicture name="baby-years" label="Medidas: bebés minis" />
        </>
      )}
    </CustomScrollView>
  );
};

const styles = StyleSheet.create({
  content: { gap: 16, padding: 16 },
  section: { gap: 16 },
});
