/*
 * Shows the affiliation landing page to someone who is not yet a member, and hands members over to
 * AlreadyMember instead. Two lists of videos come from the remote configuration: the first feeds
 * two places between the reasons, and the second goes whole to SuccessfulStories. The rest of the
 * page is fixed Spanish copy passed down as props, so the parts share no state with one another.
 * Reasons, videos, steps, simulator, stories and questions follow in one scroll view, and their
 * order on screen is simply their order in the JSX.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AcademicCap } from '@/assets/icons/AcademicCap';
import { CheckWithBackground } from '@/assets/icons/CheckWithBackground';
import { ClockWithBackground } from '@/assets/icons/ClockWithBackground';
import { HeartWithBackground } from '@/assets/icons/HeartWithBackground';
import { MobileWithBackground } from '@/assets/icons/MobileWithBackground';
import { PesoWithBackground } from '@/assets/icons/PesoWithBackground';
import { RefreshWithBackground } from '@/assets/icons/RefreshWithBackground';
import { TagWithBackground } from '@/assets/icons/TagWithBackground';
import { TruckWithBackground } from '@/assets/icons/TruckWithBackground';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { remoteConfigs } from '@/config/remoteConfig';
import { AlreadyMember } from '@/screens/Affiliation/AlreadyMember';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { FLOATING_HEIGHT } from '@/utils/floatingRoom';
import { useRemoteValue } from '@/utils/remoteValue';
import { AffiliateHero } from './AffiliateHero';
import { BecomeSociaSteps } from './BecomeSociaSteps';
import { LandingFAQ } from './LandingFAQ';
import { LandingVideo } from './LandingVideo';
import { MarginsSimulator } from './MarginsSimulator';
import { ReasonsCarousel } from './ReasonsCarousel';
import { SuccessfulStories } from './SuccessfulStories';
import { Testimonial } from './Testimonial';

/** Why to become a member. */
export const LandingScreen = () => {
  // Both fallbacks are needed. When there is no remote value at all, `?? {}` keeps the
  // destructuring from throwing, and when one list is left out its default of [] keeps the
  // indexing below and the length check in SuccessfulStories working. The defaults stand in for
  // undefined, not for null.
  const { whyJoinUs = [], successStories = [] } = useRemoteValue(remoteConfigs.landingVideos) ?? {};
  // The selector sits in the condition and so runs on each render. A hook added below this return
  // would be skipped for members, and React would fail once the answer changed while the page is
  // open.
  if (useSelector(selectUserIsSocia)) return <AlreadyMember />;
  // The places of whyJoinUs are fixed: item 0 goes after the first carousel and item 1 after the
  // third. With one video in the list, whyJoinUs[1] is undefined and LandingVideo draws nothing
  // there.
  return (
    <CustomScrollView style={styles.page} contentContainerStyle={styles.content}>
      <AffiliateHero />
      <ReasonsCarousel
        title="Sé tu propia jefa y logra independencia económica"
        reasons={[
          { Icon: AcademicCap, text: 'Te capacitamos a través de Academia Corvessa' },
          {
            Icon: ClockWithBackground,
            text: 'Serás tu propia jefa con tus propios horarios de trabajo',
          },
          {
            Icon: PesoWithBackground,
            text: '¡El margen de tus ganancias, lo pones tú misma!',
          },
        ]}
      />
      <LandingVideo video={whyJoinUs[0]} height={300} />
      <ReasonsCarousel
        title="Los mejores productos y opciones"
        reasons={[
          { Icon: TagWithBackground, text: 'Tenemos las mejores ofertas y mejores precios' },
          { Icon: HeartWithBackground, text: 'Ofertas exclusivas para tí como socia' },
          { Icon: CheckWithBackground, text: 'Tú decides cuánto ganar' },
        ]}
      />
      <Testimonial />
      <ReasonsCarousel
        title="Una experiencia única para ti"
        reasons={[
          { Icon: MobileWithBackground, text: 'Accede a través de mobile estés donde estés' },
          {
            Icon: TruckWithBackground,
            text: 'Realiza tu pedido en línea y te lo llevamos a tu domicilio',
          },
          {
            Icon: RefreshWithBackground,
            text: 'Si a tu cliente no le gustó, nosotros te lo cambiamos',
          },
        ]}
      />
      <LandingVideo video={whyJoinUs[1]} height={300} />
      <BecomeSociaSteps />
      <MarginsSimulator />
      <SuccessfulStories videos={successStories} />
      <LandingFAQ />
      <View style={styles.end} />
    </CustomScrollView>
  );
};

/**
 * The gap of 40 also lies above the empty view at the end, so the last question has 40 plus
 * FLOATING_HEIGHT beneath it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.WHITE },
  content: { gap: 40 },
  // The tutorials button lies over the last lines otherwise.
  end: { height: FLOATING_HEIGHT },
});
