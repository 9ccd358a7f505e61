/*
 * Gathers the expected attacks from three managers into a new array at each call: the marches, the
 * city wars and at most one wave of barbarians. Callers must ask again after a change.
 */
import { MapType } from '#core/const/MapType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RoleManager } from '#player/role/RoleManager';
import { WarfareManager } from '../army/WarfareManager';
import { CityWarManager } from '../cityWar/CityWarManager';
import { NanbanInvasionManager } from '../invasion/NanbanInvasionManager';
import { MapWarningVo } from './MapWarningVo';

const TEXT_WAVE = 32732;
const BARBARIAN_HEAD = 511;

/**
 * Makes a warning out of the wave's index and time. The enemy's position stays 0, by which the row
 * knows that no player attacks, and the target is the player's own city.
 */
function barbarians(): MapWarningVo[] {
  const wave = NanbanInvasionManager.getInstance();
  if (!wave.isWaveComing) return [];
  const { x, y } = RoleManager.selfPlayerVo.mapCenterPt;
  return [
    Object.assign(new MapWarningVo(), {
      name: LanguageUtil.getLanguage(TEXT_WAVE, wave.waveIndex),
      headId: BARBARIAN_HEAD,
      mapType: MapType.PLAYER,
      battleTime: wave.nextAttackTime,
      targetX: x,
      targetY: y,
    }),
  ];
}

/** All attacks that the player must expect, in the order in which they are listed. */
export const allWarnings = (): MapWarningVo[] => [
  ...WarfareManager.getInstance().warningList,
  ...CityWarManager.getInstance().getCityWarWarnList(),
  ...barbarians(),
];
