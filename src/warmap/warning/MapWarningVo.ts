import { MapType } from '#core/const/MapType';
import type { MapWarningMsgVo } from './messages';

/** A war that has been declared on the player's city. */
interface CityWarWarning {
  readonly atkId: string;
  readonly atkName: string;
  readonly atkPosX: number;
  readonly atkPosY: number;
  readonly atkHeadId: number;
  readonly atkCamp: number;
  readonly targetPosX: number;
  readonly targetPosY: number;
  readonly battleTime: number;
}

/** An attack that the player must expect: a march, which has an `arrivalTime`, or a war with its `battleTime`. */
export class MapWarningVo {
  id = 0;
  playerId = '';
  name = '';
  enemyX = 0;
  enemyY = 0;
  targetX = 0;
  targetY = 0;
  arrivalTime = 0;
  battleTime = 0;
  headId = 0;
  camp = 0;
  mapType = 0;
  mapName = '';

  parseMsgVo(march: MapWarningMsgVo): this {
    return Object.assign(this, new MapWarningVo(), march, {
      enemyX: march.enemyX.value,
      enemyY: march.enemyY.value,
      targetX: march.targetX.value,
      targetY: march.targetY.value,
      camp: march.camp.value,
      mapType: march.mapType.value,
    });
  }

  parseMsgByCityWarWarnVo(war: CityWarWarning): this {
    return Object.assign(this, new MapWarningVo(), {
      playerId: war.atkId,
      name: war.atkName,
      enemyX: war.atkPosX,
      enemyY: war.atkPosY,
      targetX: war.targetPosX,
      targetY: war.targetPosY,
      battleTime: war.battleTime,
      headId: war.atkHeadId,
      camp: war.atkCamp,
      mapType: MapType.PLAYER,
    });
  }
}
