import type { MapTownRow } from '../store/configs';
import { WarfareMapManager } from '../store/WarfareMapManager';

export const sceneQuestions = {
  /** The wars that the player may join; `UPDATE_WARFARE_MAP_WAR_RED_BUBBLE` says that they have changed. */
  warCount: (): number => 0,
  /** The camp that holds an area's central city, even if the city is far from the view. */
  campOfCity: ({ x, y }: MapTownRow): number => WarfareMapManager.getInstance().getMapVo(x, y)?.camp ?? 0,
  /** Whether the button that opens the map's guide is shown. */
  hasManorGuide: (): boolean => false,
};
