import { getDevolutionGuides } from '@/services/returnsService';
import { load } from '@/state/operations';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { latestOfCustomer } from '@/utils/lateAnswers';
import { returnsFailed, returnsInProgress, returnsSuccess } from './returnsSlice';

const guideLists = latestOfCustomer();

export const fetchDevolutionGuides = () =>
  load(guideLists, {
    begin: returnsInProgress,
    read: (state) => getDevolutionGuides(selectUserCustomerId(state)),
    done: ({ guides }) => returnsSuccess(guides),
    fail: returnsFailed,
    failure: 'Ha ocurrido un error. Por favor, intente nuevamente más tarde.',
  });
