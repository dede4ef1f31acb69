import type { ReactElement, ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { PreferredStoreButton } from '@/components/PreferredStoreButton/PreferredStoreButton';
import { SearchHeader, type SearchHeaderProps } from '@/components/SearchHeader/SearchHeader';
import { SliderBlock } from '@/components/SliderBlock/SliderBlock';
import { selectHomeState } from '@/state/home/homeSelectors';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import { Status } from '@/utils/status';
import { useDimentions } from '@/utils/useDimentions';
import { useIsLow } from '@/utils/useIsLow';
import { AffiliateBar } from './AffiliateBar';
import { HomeBlock, type HomeBlockProps } from './HomeBlock';
import { HomeList } from './HomeList';
import { HomeQuickActions } from './HomeQuickActions';
import { HomeSkeleton } from './HomeSkeleton';
import { arrangeHome } from './homeContent';

interface HomeViewProps {
  navigation?: SearchHeaderProps['navigation'];
  /** A customer's store, in place of the mere look of it. */
  storePicker?: ReactNode;
  offers?: ReactNode;
  /** Between the strip that stays in sight and the shop's content. */
  festival?: ReactNode;
  /** In place of content that could not be had. */
  failure?: ReactElement;
  followLink?: HomeBlockProps['followLink'];
  openProduct?: HomeBlockProps['openProduct'];
  openAffiliation?: () => void;
  openAppGuide?: () => void;
  onScroll?: () => void;
}

const nothing = () => {};
const nowhere = { navigate: nothing };

/** What home looks like. Without its ways to elsewhere it is a picture of itself. */
export const HomeView = ({
  navigation = nowhere,
  storePicker = <PreferredStoreButton />,
  offers,
  festival,
  failure,
  followLink = nothing,
  openProduct = nothing,
  openAffiliation = nothing,
  openAppGuide = nothing,
  onScroll = nothing,
}: HomeViewProps) => {
  const { data, status } = useSelector(selectHomeState);
  const isLogged = useSelector(selectIsLoggedUser);
  const { width, isPortrait } = useDimentions();
  const isLoading = status === Status.LOADING;
  const { strip, blocks } = arrangeHome(isLoading ? {} : data);

  const isLow = useIsLow();
  const notices = strip && (
    <SliderBlock
      blockSlider={strip}
      width={width}
      isPortrait={isPortrait}
      showDots={false}
      useImageSize
      autoPlay
      onPress={(link) => followLink(link)}
    />
  );

  return (
    <>
      <SearchHeader height={48} navigation={navigation} />
      <HomeList
        onScroll={onScroll}
        header={
          <>
            {isLogged ? storePicker : <AffiliateBar onPress={openAffiliation} />}
            <HomeQuickActions openAppGuide={openAppGuide} handleSearch={followLink} />
            {offers}
            {isLow && notices}
          </>
        }
        // It stays in sight where it leaves enough room for the rest.
        strip={!isLow && notices}
        notice={festival}
        blocks={blocks}
        renderBlock={(block) => (
          <HomeBlock block={block} followLink={followLink} openProduct={openProduct} />
        )}
        placeholder={(status === Status.FAILED && failure) || (isLoading && <HomeSkeleton />)}
      />
    </>
  );
};
