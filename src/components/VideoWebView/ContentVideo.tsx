import { use } from 'react';
import { PassingSlide } from '@/components/kit/CarouselView/passingSlide';
import { Picture } from '@/components/kit/Picture/Picture';
import { getCloudinaryThumbUrlFromVideo, getOptimizedMediaUrl } from '@/domain/media';
import { lazyPiece } from '@/utils/lazyPiece';

const VideoWebView = lazyPiece(async () => (await import('./VideoWebView')).VideoWebView);

interface ContentVideoProps {
  path: string;
  autoPlay?: boolean;
  /** Told the video's width divided by its height. */
  onMeasure?: (proportion: number) => void;
}

/** A video among the web shop's content, by its path. Few pages have one. */
export const ContentVideo = ({ path, ...options }: ContentVideoProps) => {
  const still = getCloudinaryThumbUrlFromVideo(path);
  // Phones play few videos at a time.
  if (use(PassingSlide)) return <Picture uri={still} />;
  return (
    <VideoWebView
      embedURI={getOptimizedMediaUrl(path)}
      thumbnail={still}
      playsInLine
      {...options}
    />
  );
};
