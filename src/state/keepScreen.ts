import type { KeptSlice } from './keptSlices';
import { sliceReturned } from './rootReducer';
import { standStill } from './standStill';
import { stateStore } from './store';

/** What a screen needs to be found as it was left. */
export const keepScreen = (isFocused: () => boolean) => {
  const { dispatch, getState } = stateStore;
  const still = standStill(stateStore, isFocused);
  const keptSlices = new Set<KeptSlice>();
  const isReplaced = ({ identify }: KeptSlice) =>
    identify(still.store.getState()) !== identify(getState());

  let isReopened = false;

  const comeBack = () => {
    isReopened = false;
    for (const kept of [...keptSlices].filter(isReplaced)) {
      dispatch(sliceReturned({ [kept.slice]: still.store.getState()[kept.slice] }));
      dispatch(kept.resume());
    }
    still.uncover();
  };

  return {
    store: {
      ...still.store,
      // Opened again for something else, a screen may act before anybody has said that it is back.
      dispatch: new Proxy(dispatch, {
        apply: (send, self, action) => {
          if (isReopened || still.isReturning()) comeBack();
          return Reflect.apply(send, self, action);
        },
      }),
    },
    keep: (kept: KeptSlice) => {
      keptSlices.add(kept);
      return () => {
        keptSlices.delete(kept);
        if (!isReplaced(kept)) dispatch(kept.leave());
      };
    },
    /** It is to show something else. From another tab, the focus only comes when it already acts. */
    reopen: () => {
      isReopened = true;
    },
    comeBack,
  };
};
