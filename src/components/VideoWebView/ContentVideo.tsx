import { getCloudinaryThumbUrlFromVideo, getOptimizedMediaUrl } from '@/domain/media';
import { lazyPiece } from '@/utils/lazyPiece';

const VideoWebView = lazyPiece(async () => (await import('./VideoWebView')).VideoWebView);

/** A video among the web shop's content, by its path. Few pages have one. */
export const ContentVideo = ({ path, ...options }: { path: string; autoPlay?: boolean }) => (
  <VideoWebView
    embedURI={getOptimizedMediaUrl(path)}
    thumbnail={getCloudinaryThumbUrlFromVideo(path)}
    playsInLine
    {...options}
  />
);
