/** Which script speaks to a platform's shell. */
export const SDKLibs = {
  PF: { LUM: '3' },

  /** All platforms share one so far. */
  getSDKJS(_platformId: string, _clientType?: unknown): string {
    return 'LUM_SDK.js?v=1';
  },
};
