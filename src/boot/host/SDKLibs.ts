/** The script that talks to a platform's shell. */
export const SDKLibs = {
  PF: { LUM: '3' },

  /** The script's address. All platforms use the same one so far. */
  getSDKJS(_platformId: string, _clientType?: unknown): string {
    return 'LUM_SDK.js?v=1';
  },
};
