/*
 * Holds client-side records of what the messages say about nation cities: the yield and price of a
 * levy, the contest for a city without a lord, and the war over a nation's city. The levy record
 * is filled once by its constructor, while the contest and war records are refilled in place by
 * `setData`, which ends with a `GameDispatcher` event so that listeners read finished fields.
 * Deadlines are stored as moments, not as remaining seconds, and each `leftTime` getter measures
 * against the client clock at the time of reading.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { fillFrom } from '#core/wire/values';
import { BagManager } from '#items/bag/BagManager';
import { RoleManager } from '#player/role/RoleManager';
import { type MapAwardVo, toMapAward } from '../../tile/MapCheckVo';
import type { M_MAP_NATION_DATA, M_MAP_REBUILD_DATA, MapCountryWarAttackerMsgVo, MapLevyMsgVo } from './messages';

export const RebuildType = { RUN_FOR: 1, REBUILD: 2, REPAIR: 3 } as const;

/** Below 0 once it has passed. */
const secondsUntil = (time: number) => time - Math.round(GameManager.getInstance().clientTime);

/** What a nation's city yields to its people. */
export class MapLevyVo {
  readonly awards: readonly MapAwardVo[];
  readonly levyCosts: readonly MapAwardVo[];
  readonly forceLevyCosts: readonly MapAwardVo[];
  readonly nextTime: number = 0;
  readonly cdTime: number = 0;
  readonly leftCount: number = 0;
  readonly posX: number = 0;
  readonly posY: number = 0;
  readonly campId: number = 0;
  readonly maxLevyCount: number = 0;

  constructor(levy: MapLevyMsgVo) {
    this.awards = levy.awards.map(toMapAward);
    this.levyCosts = levy.levyCosts.map(toMapAward);
    this.forceLevyCosts = levy.forceLevyCosts.map(toMapAward);
    // Field initialisers run before the constructor body, so the number fields are already 0 when
    // `fillFrom` gets the instance.
    fillFrom(this, levy);
  }

  get leftTime(): number {
    return secondsUntil(this.nextTime);
  }

  get isForceLevyCostEnough(): boolean {
    // Looks at the first cost entry alone, and an empty list counts as not affordable. With a cost
    // of 3, a bag holding 2 gives false and a bag holding 3 gives true.
    const [cost] = this.forceLevyCosts;
    return cost !== undefined && BagManager.getInstance().getPropCountByTid(cost.propId) >= cost.count;
  }
}

interface MapWarRankVo {
  readonly rank: number;
  readonly playerId: string;
  readonly name: string;
  readonly level: number;
  readonly kills: number;
}

/** A city without a lord: who runs for it, and what it takes. */
export class MapRunforVo {
  killsRank: readonly MapWarRankVo[] = [];
  costProps: readonly MapAwardVo[] = [];
  repairCostProps: readonly MapAwardVo[] = [];
  endTime = 0;
  isApply = false;
  /** The city that the player holds already. */
  occupyCityData: { readonly x?: number; readonly y?: number; readonly mapName?: string } = {};
  fixPercent = 0;

  get leftTime(): number {
    return secondsUntil(this.endTime);
  }

  setData(city: M_MAP_REBUILD_DATA): void {
    const [held] = city.occupyCityPosArray;
    // The rank is not part of the message but follows from the position, index 0 becoming rank 1,
    // so the order of the list must be kept.
    this.killsRank = city.killsRank.map(({ playerId, name, level, kills }, at) => {
      return { rank: at + 1, playerId: playerId.toString(), name, level: level.value, kills };
    });
    this.costProps = city.costProps.map(toMapAward);
    this.repairCostProps = city.repairCostProps.map(toMapAward);
    this.endTime = city.endTime;
    this.isApply = city.isApply.value === 1;
    // Takes the first held city; with none the object is empty, which also clears the values of an
    // earlier call.
    this.occupyCityData = held ? { x: held.posX.value, y: held.posY.value, mapName: held.mapName } : {};
    this.fixPercent = city.fixPercent.value;
    // Sent last, because listeners may read any of the fields above.
    GameDispatcher.send(EventName.CITY_REBUILD_DATA_CALL_BACK);
  }
}

export class MapCountryWarAttackerVo {
  fightTime = 0;
  hp = 0;
  campId = 0;
  attackerId = '';

  get leftTime(): number {
    return secondsUntil(this.fightTime);
  }

  setData({ fightTime, attackHp, campId, attackerId }: MapCountryWarAttackerMsgVo): this {
    return this.cloneVo({ fightTime, hp: attackHp, campId: campId.value, attackerId: attackerId.toString() });
  }

  /**
   * Copies exactly these four fields into the existing instance; `leftTime` needs no copy, as it
   * follows from `fightTime`.
   */
  cloneVo(other: Pick<MapCountryWarAttackerVo, 'fightTime' | 'hp' | 'campId' | 'attackerId'>): this {
    const { fightTime, hp, campId, attackerId } = other;
    return Object.assign(this, { fightTime, hp, campId, attackerId });
  }
}

/** The war for a nation's city. */
export class MapCountryWarVo {
  attackerVoArray: readonly MapCountryWarAttackerVo[] = [];
  /** The one that is shown: the player's own camp, else whoever strikes first. */
  attackerVo = new MapCountryWarAttackerVo();
  defendHp = 0;

  setData({ attackerVoArray, defendHp }: M_MAP_NATION_DATA): void {
    const attackers = attackerVoArray.map((attacker) => new MapCountryWarAttackerVo().setData(attacker));
    const own = attackers.filter(({ campId }) => campId === RoleManager.getInstance().selfPlayerVo.campid).pop();
    // The start value keeps `reduce` from throwing on an empty list. A later attacker takes over
    // only with a left time above 0 and below the current one, so 50, 20, -5 yields the one with
    // 20.
    const soonest = attackers.reduce(
      (shown, next) => (next.leftTime > 0 && next.leftTime < shown.leftTime ? next : shown),
      attackers[0] ?? new MapCountryWarAttackerVo(),
    );
    this.attackerVoArray = attackers;
    this.attackerVo = own ?? soonest;
    this.defendHp = defendHp;
    GameDispatcher.send(EventName.MAP_COUNTRY_WAR_UPDATE);
  }
}
