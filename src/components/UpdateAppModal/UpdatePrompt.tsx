import { lazyPiece } from '@/utils/lazyPiece';
import { createSharedState, useSharedState } from '@/utils/sharedState';

const UpdateAppModal = lazyPiece(async () => (await import('./UpdateAppModal')).UpdateAppModal);

export const update = createSharedState<'forced' | 'simple' | undefined>(undefined);

/** Tells of the newer version that the app has heard of, in the window around. */
export const UpdatePrompt = () => {
  const kind = useSharedState(update);
  return kind && <UpdateAppModal visible isForceUpdate={kind === 'forced'} />;
};
