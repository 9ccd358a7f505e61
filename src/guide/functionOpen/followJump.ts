import { HandlerType } from '#core/const/HandlerType';
import { HandlerUtil } from './HandlerUtil';

const TO_SCENES: readonly number[] = [
  HandlerType.OPEN_WORLDWAR,
  HandlerType.OPEN_BIGMAP,
  HandlerType.OPEN_CITY_MAP_VIEW,
  HandlerType.OPEN_CITY_MAP_AND_SELECT,
  HandlerType.MOVE_TO_MAINCITY_ITEM,
  HandlerType.MOVE_TO_SCIENCE_BUILDING,
  HandlerType.WARFARE_MAP_SEARCH_RES,
];

/** Whether the jump opens another scene, which open windows would cover. */
export const leadsToScene = (jump: number): boolean => TO_SCENES.includes(jump);

/**
 * Follows a jump with its parameters, such as "9,305". `leave` closes the window that would otherwise cover the new
 * scene.
 */
export function followJump(way: string, leave: () => void): void {
  const [jump, ...params] = way.split(',');
  if (leadsToScene(Number(jump))) leave();
  HandlerUtil.doHandler(jump, params);
}
