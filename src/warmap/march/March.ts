import { RoleManager } from '#player/role/RoleManager';
import type { MapRect } from '../scene/sceneParts';
import type { MapAttackVo } from '../tile/MapAttackVo';
import { MapConst, type MapPoint } from '../tile/MapConst';
import type { MapAttackEffect } from './MapAttackEffect';
import { LineKind, type MapAttackLine } from './MapAttackLine';
import { ARRIVES_EARLY } from './marchRules';

/** The layer of marches lies half a tile lower than the map, so a tile's top vertex is its middle here. */
const middleOf = MapConst.vertexOf;

function kindOf({ playerName, campId }: MapAttackVo): number {
  const player = RoleManager.getInstance().selfPlayerVo;
  if (playerName === player.name) return LineKind.OWN;
  return campId === player.campid ? LineKind.FRIEND : LineKind.ENEMY;
}

/** A march, placed by the server's time. There may be hundreds; only those near the view have figures and a line. */
export class March {
  readonly kind: number;
  readonly from: MapPoint;
  readonly to: MapPoint;
  readonly arrivalTime: number;
  /** When the fight at the target is over; 0 while the army is on its way. */
  fightEndTime = 0;
  army: MapAttackEffect | null = null;
  line: MapAttackLine | null = null;
  /** The share of the way that the army covers in a second. */
  private readonly pace: number;
  /** The rectangle around the way. */
  private readonly way: MapRect;

  constructor(
    readonly attackVo: MapAttackVo,
    now: number,
  ) {
    this.kind = kindOf(attackVo);
    this.from = middleOf(attackVo.startX, attackVo.startY);
    this.to = middleOf(attackVo.endX, attackVo.endY);
    const { from, to } = this;
    this.way = {
      left: Math.min(from.x, to.x),
      top: Math.min(from.y, to.y),
      right: Math.max(from.x, to.x),
      bottom: Math.max(from.y, to.y),
    };
    this.arrivalTime = attackVo.endTime - ARRIVES_EARLY;
    this.pace = now < this.arrivalTime ? (attackVo.getShareAhead(now) ?? 0) / (this.arrivalTime - now) : 0;
  }

  get isMine(): boolean {
    return this.kind === LineKind.OWN;
  }

  /** Whether the record is about the same army. Its way may have changed since. */
  isOfArmy({ queueId, playerName }: MapAttackVo): boolean {
    return queueId === this.attackVo.queueId && playerName === this.attackVo.playerName;
  }

  /** The army's position. Before the march begins by the client's clock, that is its start. */
  xAt(now: number): number {
    return this.to.x + (this.from.x - this.to.x) * this.shareAhead(now);
  }

  yAt(now: number): number {
    return this.to.y + (this.from.y - this.to.y) * this.shareAhead(now);
  }

  isArmyIn(area: MapRect, now: number): boolean {
    const x = this.xAt(now);
    const y = this.yAt(now);
    return x > area.left && x < area.right && y > area.top && y < area.bottom;
  }

  /** Whether the way may cross the area. If it can't, the army isn't in the area either. */
  isLineIn({ left, top, right, bottom }: MapRect): boolean {
    const { way } = this;
    return way.right > left && way.left < right && way.bottom > top && way.top < bottom;
  }

  private shareAhead(now: number): number {
    return Math.min(1, Math.max(0, this.arrivalTime - now) * this.pace);
  }
}
