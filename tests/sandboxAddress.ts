const worker = Number(process.env.JEST_WORKER_ID ?? 1);
const addresses = (process.env.SANDBOX_ADDRESSES ?? '').split(',');
process.env.EXPO_PUBLIC_SANDBOX_URL = addresses[(worker - 1) % addresses.length];
