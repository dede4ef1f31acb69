import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type {
  CatalogLinks,
  CatalogRecord,
  CatalogSubscriptionStatus,
  SubscriptionPeriod,
} from '@/domain/catalogs';
import type { CustomerNumber } from '@/domain/customer';
import { fieldSetter } from '@/state/fieldSetter';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type AwaitedCatalog, type CatalogsState, INITIAL_STATE } from './catalogsInitialState';

const mark = statusMarker<CatalogsState>();
const set = fieldSetter<CatalogsState>();
const { LOADING, FAILED, IDLE, SUCCESS } = Status;

const catalogsSlice = createSlice({
  name: 'catalogs',
  initialState: INITIAL_STATE,
  reducers: {
    /** What another customer had is forgotten at once. */
    subscriptionLoading: (state, { payload }: PayloadAction<CustomerNumber>) => {
      if (payload !== state.subscriptionOwner) state.subscription = null;
      state.subscriptionOwner = payload;
      state.subscriptionStatus = LOADING;
    },
    subscriptionSuccess: (state, { payload }: PayloadAction<CatalogSubscriptionStatus>) => {
      state.subscription = payload;
      state.subscriptionStatus = SUCCESS;
    },
    subscriptionFailed: mark('subscriptionStatus', FAILED),

    /** What was on sale before belongs to another plan, maybe. */
    subscriptionPeriodsLoading: (state) => {
      state.subscriptionPeriodsStatus = LOADING;
      state.subscriptionPeriods = [];
      state.selectedSubscriptionPeriod = null;
    },
    subscriptionPeriodsSuccess: (state, { payload }: PayloadAction<SubscriptionPeriod[]>) => {
      state.subscriptionPeriods = payload;
      state.subscriptionPeriodsStatus = SUCCESS;
    },
    subscriptionPeriodsFailed: mark('subscriptionPeriodsStatus', FAILED),
    updateSubscriptionPeriod: set('selectedSubscriptionPeriod'),
    setSubscriptionType: set('selectedSubscriptionType'),
    setIndividualSubscriptionPrice: set('individualCatalogsSubscriptionPrice'),
    setFullSubscriptionPrice: set('fullCatalogsSubscriptionPrice'),
    /** Forgets what she was buying; the catalogs themselves stay. */
    resetCatalogsSubscription: (state) => {
      state.subscriptionPeriodsStatus = IDLE;
      state.subscriptionPeriods = [];
      state.selectedSubscriptionPeriod = null;
      state.selectedSubscriptionType = null;
      state.catalogsStatus = IDLE;
    },

    catalogsLoading: mark('catalogsStatus', LOADING),
    catalogsSuccess: (state, { payload }: PayloadAction<CatalogRecord[]>) => {
      state.catalogs = payload;
      state.catalogsStatus = SUCCESS;
    },
    catalogsFailed: mark('catalogsStatus', FAILED),

    /** Another try takes the place of the one before. */
    creatingCustomCatalog: (
      state,
      { payload }: PayloadAction<Omit<AwaitedCatalog, 'isFinished' | 'isShown'>>,
    ) => {
      const others = state.awaitedCatalogs.filter(({ id }) => id !== payload.id);
      state.awaitedCatalogs = [...others, { ...payload, isFinished: false, isShown: false }];
    },
    customCatalogAccepted: (
      { awaitedCatalogs },
      { payload }: PayloadAction<Pick<AwaitedCatalog, 'id' | 'accepted'>>,
    ) => {
      const catalog = awaitedCatalogs.find(({ id }) => id === payload.id);
      if (catalog) catalog.accepted = payload.accepted;
    },
    /** Without links it couldn't be made. */
    customCatalogFinished: (
      { awaitedCatalogs },
      { payload }: PayloadAction<Pick<AwaitedCatalog, 'id'> & { links?: CatalogLinks }>,
    ) => {
      const catalog = awaitedCatalogs.find(({ id }) => id === payload.id);
      if (!catalog) return;
      catalog.isFinished = true;
      catalog.result.links = payload.links;
    },
    customCatalogShown: ({ awaitedCatalogs }, { payload }: PayloadAction<string>) => {
      const catalog = awaitedCatalogs.find(({ id }) => id === payload);
      if (catalog) catalog.isShown = true;
    },
    /** Its page closed without her, maybe before she had passed it on: she finds it at her catalogs. */
    customCatalogClosed: ({ awaitedCatalogs }, { payload }: PayloadAction<string>) => {
      const catalog = awaitedCatalogs.find(({ id }) => id === payload);
      if (catalog) catalog.isShown = false;
    },
    customCatalogPassedOn: ({ awaitedCatalogs }, { payload }: PayloadAction<string>) => {
      const catalog = awaitedCatalogs.find(({ id }) => id === payload);
      if (catalog) catalog.result.isPassedOn = true;
    },
    /** She has left its page. */
    customCatalogLeft: (state, { payload }: PayloadAction<string>) => {
      state.awaitedCatalogs = state.awaitedCatalogs.filter(({ id }) => id !== payload);
    },
    setCatalogType: set('catalogType'),
    setCustomStoreLink: set('customStoreLink'),
    setUnavailableProducts: set('unavailableProducts'),
    /** The next custom catalog begins anew. */
    resetShareCatalog: (state) => {
      state.customStoreLink = false;
      state.unavailableProducts = false;
      state.catalogType = INITIAL_STATE.catalogType;
    },

    catalogsResetState: () => INITIAL_STATE,
  },
  // The company's catalogs are everybody's; what she made or bought leaves with her.
  extraReducers: (builder) =>
    builder.addCase('user/userResetState', ({ catalogs, catalogsStatus }) => ({
      ...INITIAL_STATE,
      catalogs,
      catalogsStatus,
    })),
});

export const {
  subscriptionLoading,
  subscriptionSuccess,
  subscriptionFailed,
  subscriptionPeriodsLoading,
  subscriptionPeriodsSuccess,
  subscriptionPeriodsFailed,
  updateSubscriptionPeriod,
  setSubscriptionType,
  setIndividualSubscriptionPrice,
  setFullSubscriptionPrice,
  resetCatalogsSubscription,
  catalogsLoading,
  catalogsSuccess,
  catalogsFailed,
  creatingCustomCatalog,
  customCatalogAccepted,
  customCatalogFinished,
  customCatalogShown,
  customCatalogClosed,
  customCatalogLeft,
  customCatalogPassedOn,
  setCatalogType,
  setCustomStoreLink,
  setUnavailableProducts,
  resetShareCatalog,
  catalogsResetState,
} = catalogsSlice.actions;
export const catalogsReducer = catalogsSlice.reducer;
