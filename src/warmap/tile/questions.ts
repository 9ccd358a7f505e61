import type { MapPoint } from './MapConst';

export const nationOfMap = {
  /** The name that a nation on a merged server has chosen, escaped for use in markup. */
  getCampName: (_camp: number): string => '',
  /** The city to which the guide of the nation's war leads. */
  getHuoCampPosByCampId: (_camp: number): MapPoint | null => null,
};
