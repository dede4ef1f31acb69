import { StyleSheet, View } from 'react-native';
import { Bone, Skeleton } from '@/components/kit/Skeleton/Skeleton';

const three = [0, 1, 2];

export const VerificationQuestionsSkeleton = () => (
  <Skeleton>
    {three.map((question) => (
      <View key={question}>
        <Bone width={250} height={20} style={styles.question} />
        {three.map((answer) => (
          <Bone key={answer} width={150} height={20} style={styles.answer} />
        ))}
        <Bone height={1} style={styles.line} />
      </View>
    ))}
  </Skeleton>
);

const styles = StyleSheet.create({
  question: { marginVertical: 15 },
  answer: { marginBottom: 10 },
  line: { marginVertical: 10 },
});
