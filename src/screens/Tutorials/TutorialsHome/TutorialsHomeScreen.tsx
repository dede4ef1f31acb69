import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { PlayIcon } from '@/assets/icons/PlayIcon';
import { XCloseIcon } from '@/assets/icons/XCloseIcon';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { ToggleComponent } from '@/components/kit/ToggleComponent/ToggleComponent';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import type { TutorialSection } from '@/config/defaultTutorials';
import { remoteConfigs } from '@/config/remoteConfig';
import type { FlowScreenProps, TutorialsRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import type { AppDispatch } from '@/state/store';
import { saveTutorialsEnabled } from '@/state/user/userOperations';
import { selectTutorialsEnabled } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { useRemoteValue } from '@/utils/remoteValue';

/** The videos that explain the app. Those about the screen below are in sight. */
export const TutorialsHomeScreen = ({
  navigation,
  route,
}: FlowScreenProps<TutorialsRoutes, 'TutorialsHome'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const sections = useRemoteValue(remoteConfigs.appTutorialsVideos);
  const [openIndex, setOpenIndex] = useState(() =>
    sections.findIndex(({ screen }) => screen === route.params?.screenName),
  );
  const [isWanted, setWanted] = useState(useSelector(selectTutorialsEnabled));

  return (
    <Screen
      contentStyle={styles.content}
      footer={
        <>
          <Touchable
            role="button"
            aria-label="Cerrar"
            style={styles.close}
            onPress={navigation.goBack}
          >
            <XCloseIcon width={32} height={32} />
          </Touchable>
          <ToggleComponent
            title="Tutoriales"
            subtitle="Actívalo para ver los videotutoriales mientras usas la app"
            checked={isWanted}
            onChange={(wanted) => {
              setWanted(wanted);
              void dispatch(saveTutorialsEnabled(wanted));
            }}
          />
        </>
      }
    >
      <Text category="t1" role="heading" style={styles.title}>
        Tutoriales
      </Text>
      {sections.map(
        (section, index) =>
          section.available === true && (
            <Section
              key={section.title}
              {...section}
              isOpen={index === openIndex}
              onOpen={() => setOpenIndex(index)}
              onChoose={(videoUrl) => navigation.navigate(Routes.TutorialVideo, { videoUrl })}
            />
          ),
      )}
    </Screen>
  );
};

interface SectionProps extends TutorialSection {
  isOpen: boolean;
  onOpen: () => void;
  onChoose: (videoUrl: string) => void;
}

const Section = ({ title, video, isOpen, onOpen, onChoose }: SectionProps) => (
  <View>
    <Touchable role="button" aria-expanded={isOpen} style={styles.section} onPress={onOpen}>
      <PlayIcon width={32} height={32} strokeWidth={isOpen ? 2.5 : 1.5} />
      <Text category={isOpen ? 'b4' : 'b3'} style={styles.name}>
        {title}
      </Text>
    </Touchable>
    {isOpen &&
      video
        .filter(({ available }) => available === true)
        .map((entry) => (
          <Touchable
            key={entry.title}
            role="link"
            style={styles.video}
            onPress={() => onChoose(entry.url)}
          >
            <Text category="b11">{entry.title}</Text>
          </Touchable>
        ))}
  </View>
);

const styles = StyleSheet.create({
  content: { justifyContent: 'center', paddingHorizontal: 24, paddingBottom: 56 },
  title: { marginBottom: 16 },
  section: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 16 },
  name: { flex: 1 },
  video: { minHeight: TOUCH_TARGET, justifyContent: 'center', paddingLeft: 48 },
  // Floats over the list, at the thumb.
  close: {
    position: 'absolute',
    right: 0,
    bottom: '100%',
    padding: 12,
    marginBottom: 24,
    borderRadius: 28,
    backgroundColor: Colors.WHITE,
    boxShadow: `0 2px 8px ${Colors.BLACK_TRANSPARENT_150}`,
  },
});
