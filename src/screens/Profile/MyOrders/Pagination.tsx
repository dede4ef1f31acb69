import { StyleSheet, View } from 'react-native';
import { ChevronLeft } from '@/assets/icons/ChevronLeft';
import { ChevronLeftDisabled } from '@/assets/icons/ChevronLeftDisabled';
import { ChevronRight } from '@/assets/icons/ChevronRight';
import { ChevronRightDisabled } from '@/assets/icons/ChevronRightDisabled';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { listPages } from './listPages';

interface PaginationProps {
  pageQty: number;
  selPage: number;
  onPressPage: (page: number) => void;
}

/** The pages around the shown one, and the ends. */
export const Pagination = ({ pageQty, selPage, onPressPage }: PaginationProps) => {
  const isFirst = selPage <= 1;
  const isLast = selPage >= pageQty;
  const Left = isFirst ? ChevronLeftDisabled : ChevronLeft;
  const Right = isLast ? ChevronRightDisabled : ChevronRight;
  return (
    <View role="navigation" aria-label="Páginas" style={styles.row}>
      <Touchable
        role="button"
        aria-label="Página anterior"
        testID="paginationLeftPressID"
        disabled={isFirst}
        style={styles.target}
        onPress={() => onPressPage(selPage - 1)}
      >
        <Left width={20} height={20} />
      </Touchable>
      {listPages(pageQty, selPage).map((page, index) =>
        page === '...' ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: the gaps have nothing but their place
          <Text key={`gap${index}`} category="b3">
            ...
          </Text>
        ) : (
          <Touchable
            key={page}
            role="button"
            aria-label={`Página ${page}`}
            aria-current={page === selPage ? 'page' : undefined}
            testID={`page${page}PressID`}
            disabled={page === selPage}
            style={styles.target}
            onPress={() => onPressPage(page)}
          >
            <Text category="b3" style={page === selPage && styles.selected}>
              {page}
            </Text>
          </Touchable>
        ),
      )}
      <Touchable
        role="button"
        aria-label="Página siguiente"
        testID="paginationRightPressID"
        disabled={isLast}
        style={styles.target}
        onPress={() => onPressPage(selPage + 1)}
      >
        <Right width={20} height={20} />
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingTop: 8 },
  target: {
    minWidth: TOUCH_TARGET,
    height: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
  },
  selected: { color: Colors.BRAND_BLUE_500, textDecorationLine: 'underline' },
});
