/*
 * Keeps a listed tile together with its owner, who comes either from the message or from the
 * logged-in player.
 */
import { RoleManager } from '#player/role/RoleManager';
import { MapBaseVo, NOBODY } from './MapBaseVo';
import { MapConst } from './MapConst';
import type { MapCollectMsgVo } from './records';

/** A bookmark, or one of the player's lands. */
export class MapCollectVo extends MapBaseVo {
  type = 0;
  level = 0;
  userId = NOBODY;
  userName = '';
  camp = 0;

  get isFieldBossType(): boolean {
    return MapConst.isFieldBoss(this.type);
  }

  /**
   * Unwraps the numbers and turns the owner's id into text, as `NOBODY` is text too. It returns
   * the record for chaining.
   */
  setData({ posX, posY, type, level, userId, userName, camp }: MapCollectMsgVo): this {
    const place = { posX: posX.value, posY: posY.value, type: type.value, level: level.value };
    return Object.assign(this, place, { userId: userId.toString(), userName, camp: camp.value });
  }

  /** Like `setData`, with the player as the owner. */
  setSelfData(bookmark: MapCollectMsgVo): this {
    const { userId, name, campid } = RoleManager.getInstance().selfPlayerVo;
    // `setData` runs first, so the player's own identity replaces the owner from the message.
    return Object.assign(this.setData(bookmark), { userId, userName: name, camp: campid });
  }
}
