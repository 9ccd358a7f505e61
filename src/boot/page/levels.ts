/** The differences between the pages for players, testers and developers. The index is the page's number. */
export const LEVELS = [
  { name: 'release', config: 'config_quick_qzt2.sg', isDebug: 0, isUpdatePackage: 1, isLoadSubPackage: 0 },
  { name: 'test', config: 'config_quick_qzt_test.sg', isDebug: 1, isUpdatePackage: 0, isLoadSubPackage: 0 },
  { name: 'debug', config: 'config_local.sg', isDebug: 1, isUpdatePackage: 0, isLoadSubPackage: 0 },
] as const;

export type LevelName = (typeof LEVELS)[number]['name'];
