import type { MapTownRow } from '../store/configs';
import { WarfareMapManager } from '../store/WarfareMapManager';

export const sceneQuestions = {
  /** The wars that the player may join; `UPDATE_WARFARE_MAP_WAR_RED_BUBBLE` says that they have changed. */
  warCount: (): number => 0,
  /** Who holds an area's central city, also one that is out of sight. */
  campOfCity: ({ x, y }: MapTownRow): number => WarfareMapManager.getInstance().getMapVo(x, y)?.camp ?? 0,
  /** Whether the button that opens the map's guide is shown. */
  hasManorGuide: (): boolean => false,
};
