/*
 * Turns the server's answer about one tile into a record for display, with the armies that hold it
 * and the awards it gives. The constructor copies and converts the message once; the getters then
 * derive strength, health and gathering progress from those fields. Values that depend on time
 * read the client's clock at each call, so they move on without a new answer.
 */
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { ArrayUtls } from '#core/util/ArrayUtls';
import { fillFrom } from '#core/wire/values';
import type { HeroConfigVo } from '#hero/config/configs';
import { heroRows } from '#hero/config/heroRows';
import { MapBaseVo, NOBODY } from './MapBaseVo';
import type { MapAwardBaseMsgVo, MapCheckMsgVo, MapDefendingMsgVo } from './records';

const TEXT_AN_HOUR = 7400010;
const HOUR = 3600;

export interface MapAwardVo {
  readonly propId: number;
  readonly count: number;
  readonly leftCount: number;
}

/**
 * Without a `leftCount` nothing counts as taken, so a count of 100 leaves 100. A `leftCount` of 0
 * is kept, since the default replaces only undefined.
 */
export function toMapAward({
  tid,
  count,
  leftCount = count,
}: Pick<MapAwardBaseMsgVo, 'tid' | 'count'> & { leftCount?: number }): MapAwardVo {
  return { propId: tid, count, leftCount };
}

/** A hero who holds a tile. */
export class MapDefendingHeroVo {
  readonly place: number = 0;
  readonly heroId: number = 0;
  readonly leftHp: number = 0;
  readonly totalHp: number = 0;
  readonly level: number = 0;
  readonly fight: number = 0;
  readonly quality: number = 0;
  readonly weight: number = 0;

  constructor(hero: MapDefendingMsgVo) {
    fillFrom(this, hero);
  }

  get heroConfigVo(): HeroConfigVo | null {
    return heroRows.table.get(this.heroId);
  }
}

/** The details of a tile, as they were when the server answered. */
export class MapCheckVo extends MapBaseVo {
  readonly type: number = 0;
  readonly level: number = 0;
  readonly campId: number;
  readonly userId: string = '';
  readonly userName: string = '';
  readonly mapName: string = '';
  readonly mapState: number = 0;
  readonly bossId: number = 0;
  readonly mainCitySkin: number = 0;
  readonly mainCityPlate: number = 0;
  readonly isPass: boolean;
  readonly firstName: string = '';
  readonly firstAwards: readonly MapAwardVo[];
  /** What the tile yields. For a resource point, the first entry is its store. */
  readonly outputAwards: readonly MapAwardVo[];
  readonly randomDropList: readonly MapAwardVo[];
  readonly collectList: readonly MapAwardVo[];
  readonly buffDescArray: readonly string[];
  /**
   * The gathering starts at `captureTime` and lasts `captureLimitTime` seconds.
   */
  readonly captureTime: number = 0;
  readonly captureLimitTime: number = 0;
  /**
   * The amount gathered in an hour.
   */
  readonly collectSpeed: number = 0;
  readonly collectCD: number = 0;
  readonly countryWarCityDefense: number = 0;
  readonly maxCountryWarCityDefense: number = 0;
  readonly tributeTotalCount: number = 0;
  readonly tributeLeftCount: number = 0;
  readonly tributeTotalTime: number = 0;
  /** When the next tribute is due. */
  readonly tributeTime: number = 0;
  /** The armies that hold the tile, by their ids. */
  readonly defendingTeam: ReadonlyMap<number, readonly MapDefendingHeroVo[]>;

  constructor(detail: MapCheckMsgVo) {
    super();
    // The message names the place differently, and `posKey` is built from these two fields.
    this.posX = detail.targetX.value;
    this.posY = detail.targetY.value;
    // This has to come before the assignments below, so that the converted values have the last
    // word.
    fillFrom(this, detail);
    this.campId = detail.camp.value;
    this.isPass = detail.isPass.value === 1;
    this.firstAwards = detail.firstAwards.map(toMapAward);
    this.outputAwards = detail.outputAwards.map(toMapAward);
    this.randomDropList = detail.randomDropList.map(toMapAward);
    this.collectList = detail.collectList.map(toMapAward);
    this.buffDescArray = detail.buffDescArray;
    // If an id came twice, the later army would replace the earlier one and be the only one in the
    // sums.
    this.defendingTeam = new Map(
      detail.defendingTeam.map(({ teamId, heroList }) => [
        teamId.value,
        heroList.map((hero) => new MapDefendingHeroVo(hero)),
      ]),
    );
  }

  get totalFight(): number {
    return this.sumOf('fight');
  }

  get teamLeftHp(): number {
    return this.sumOf('leftHp');
  }

  get totalHp(): number {
    return this.sumOf('totalHp');
  }

  get totalWeight(): number {
    return this.sumOf('weight');
  }

  /**
   * Also true without any defenders, as 0 >= 0, although `hpPercent` is 0 then.
   */
  get isHpFull(): boolean {
    return this.teamLeftHp >= this.totalHp;
  }

  get hpPercent(): number {
    // Rounding up keeps a barely living army above 0: 1 of 1000 gives 1. It also turns 299 of 300
    // into 100, so use `isHpFull` to ask for full health.
    return this.totalHp ? Math.ceil((100 * this.teamLeftHp) / this.totalHp) : 0;
  }

  get inCollection(): boolean {
    return this.userId !== NOBODY && this.captureTime > 0;
  }

  /** The seconds until the army has finished gathering. */
  get leftTime(): number {
    // With a start at 1000, a limit of 600 and the clock at 1200.5, 399.5 seconds are left, shown
    // as 400.
    return Math.max(0, Math.ceil(this.captureTime + this.captureLimitTime - GameManager.getInstance().clientTime));
  }

  get collectSpeedStr(): string {
    return LanguageUtil.getLanguage(TEXT_AN_HOUR, this.collectSpeed);
  }

  /** How much the army has gathered so far. */
  getCollectionNumber(): number {
    if (!this.inCollection) return 0;
    // With a limit of 3600, 1800 seconds left and a speed of 500, this gives 250. The lower bound
    // of 0 matters when the clock is still behind `captureTime`.
    const gathered = Math.floor((Math.max(0, this.captureLimitTime - this.leftTime) * this.collectSpeed) / HOUR);
    // The army can't gather more than it can carry or than the store has left. Without an output
    // entry, the store sets no bound.
    return Math.min(gathered, this.totalWeight, this.outputAwards[0]?.leftCount ?? gathered);
  }

  private sumOf(field: 'fight' | 'leftHp' | 'totalHp' | 'weight'): number {
    return ArrayUtls.sum([...this.defendingTeam.values()].flat(), (hero) => hero[field]);
  }
}
