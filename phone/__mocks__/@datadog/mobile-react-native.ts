export class CoreConfiguration {}
export class RumConfiguration {}
export const DdSdkReactNative = { initialize: async () => {} };
export const DdRum = { startView: async () => {}, addError: async () => {} };
export const ErrorSource = {};
export const PropagatorType = {};
export const TrackingConsent = {};
export const VitalsUpdateFrequency = {};
