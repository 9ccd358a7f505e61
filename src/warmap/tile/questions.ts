import type { MapPoint } from './MapConst';

export const nationOfMap = {
  /** What a nation of a merged server calls itself, as inert markup. */
  getCampName: (_camp: number): string => '',
  /** The city to which the guide of the nation's war leads. */
  getHuoCampPosByCampId: (_camp: number): MapPoint | null => null,
};
