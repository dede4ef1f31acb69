import { useEffect, useState } from 'react';
import { latest } from './lateAnswers';

/** `latest()` for a component: an answer also comes too late once the component has gone. */
export const useLatest = () => {
  const [requests] = useState(latest);
  useEffect(() => requests.cancel, [requests]);
  return requests;
};
