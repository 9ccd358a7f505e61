import { QueueType } from '#city/queue/QueueType';
import { MapBaseVo } from './MapBaseVo';
import { keyOf, MapConst, type MapPoint } from './MapConst';
import type { MapAttackMsgVo } from './records';

export const MarchState = { OUTWARD: 0, HOMEWARD: 1 } as const;

/** A march. `posX` and `posY` are those of the tile that lists it. */
export class MapAttackVo extends MapBaseVo {
  /** The march has got another way or another time. */
  static readonly MAP_ATTACK_UPDATE = 'MAP_ATTACK_UPDATE';
  static readonly SHOW_MARCH_MENU_VIEW = 'SHOW_MARCH_MENU_VIEW';

  queueId = 0;
  state = 0;
  startX = 0;
  startY = 0;
  endX = 0;
  endY = 0;
  startTime = 0;
  endTime = 0;
  originalEndTime = 0;
  playerName = '';
  campId = 0;
  fightType = 0;
  petId = 0;

  override get posKey(): string {
    return keyOf(this.endX, this.endY);
  }

  /** The seconds for the whole way. A march that was turned back covers only a part of it. */
  get totalTime(): number {
    const isTurned = this.state === QueueType.RECALL || this.state === QueueType.CO_DEFENSE_BACK;
    return (isTurned ? this.originalEndTime : this.endTime) - this.startTime;
  }

  setData(this: MapAttackVo, march: MapAttackMsgVo, posX: number, posY: number): void {
    const { queueId, state, fightType, petId, startTime, endTime, originalEndTime, playerName } = march;
    this.take({ queueId, posX, posY, state: state.value, fightType: fightType.value, petId: petId.value });
    const hasChanged = this.take({
      startX: march.startX.value,
      startY: march.startY.value,
      endX: march.endX.value,
      endY: march.endY.value,
      startTime,
      endTime,
      originalEndTime,
      playerName,
      campId: march.campId.value,
    });
    if (hasChanged) this.dispatchEventWith(MapAttackVo.MAP_ATTACK_UPDATE);
  }

  /** The share of the way that is left. It is above 1 before the start, and null after the arrival. */
  getShareAhead(now: number): number | null {
    const left = this.endTime - now;
    return left > 0 && this.totalTime ? left / this.totalTime : null;
  }

  /** Where the army is, in pixels from the tile at its end. */
  getAttackPos(now: number): MapPoint | null {
    const ahead = this.getShareAhead(now);
    if (ahead === null) return null;
    const start = MapConst.getPixelByGridPos(this.startX, this.startY);
    const end = MapConst.getPixelByGridPos(this.endX, this.endY);
    return { x: (start.x - end.x) * ahead, y: (start.y - end.y) * ahead };
  }
}
