import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { ArrayUtls } from '#core/util/ArrayUtls';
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

export function toMapAward({
  tid,
  count,
  leftCount = count,
}: Pick<MapAwardBaseMsgVo, 'tid' | 'count'> & { leftCount?: number }): MapAwardVo {
  return { propId: tid, count, leftCount };
}

/** A hero who holds a tile. */
export class MapDefendingHeroVo {
  readonly place: number;
  readonly heroId: number;
  readonly leftHp: number;
  readonly totalHp: number;
  readonly level: number;
  readonly fight: number;
  readonly quality: number;
  readonly weight: number;

  constructor(hero: MapDefendingMsgVo) {
    this.place = hero.place.value;
    this.heroId = hero.heroId;
    this.leftHp = hero.leftHp;
    this.totalHp = hero.totalHp;
    this.level = hero.level.value;
    this.fight = hero.fight;
    this.quality = hero.quality.value;
    this.weight = hero.weight;
  }

  get heroConfigVo(): HeroConfigVo | null {
    return heroRows.table.get(this.heroId);
  }
}

/** The details of a tile at the moment when they were asked for. */
export class MapCheckVo extends MapBaseVo {
  readonly type: number;
  readonly level: number;
  readonly campId: number;
  readonly userId: string;
  readonly userName: string;
  readonly mapName: string;
  readonly mapState: number;
  readonly bossId: number;
  readonly mainCitySkin: number;
  readonly mainCityPlate: number;
  readonly isPass: boolean;
  readonly firstName: string;
  readonly firstAwards: readonly MapAwardVo[];
  /** The first of a resource point's is its store. */
  readonly outputAwards: readonly MapAwardVo[];
  readonly randomDropList: readonly MapAwardVo[];
  readonly collectList: readonly MapAwardVo[];
  readonly buffDescArray: readonly string[];
  readonly captureTime: number;
  readonly captureLimitTime: number;
  readonly collectSpeed: number;
  readonly collectCD: number;
  readonly countryWarCityDefense: number;
  readonly maxCountryWarCityDefense: number;
  readonly tributeTotalCount: number;
  readonly tributeLeftCount: number;
  readonly tributeTotalTime: number;
  /** When the next one falls due. */
  readonly tributeTime: number;
  /** The armies that hold it, by their ids. */
  readonly defendingTeam: ReadonlyMap<number, readonly MapDefendingHeroVo[]>;

  constructor(detail: MapCheckMsgVo) {
    super();
    this.posX = detail.targetX.value;
    this.posY = detail.targetY.value;
    this.type = detail.type.value;
    this.level = detail.level.value;
    this.campId = detail.camp.value;
    this.userId = detail.userId.toString();
    this.userName = detail.userName;
    this.mapName = detail.mapName;
    this.mapState = detail.mapState.value;
    this.bossId = detail.bossId;
    this.mainCitySkin = detail.mainCitySkin.value;
    this.mainCityPlate = detail.mainCityPlate.value;
    this.isPass = detail.isPass.value === 1;
    this.firstName = detail.firstName;
    this.firstAwards = detail.firstAwards.map(toMapAward);
    this.outputAwards = detail.outputAwards.map(toMapAward);
    this.randomDropList = detail.randomDropList.map(toMapAward);
    this.collectList = detail.collectList.map(toMapAward);
    this.buffDescArray = detail.buffDescArray;
    this.captureTime = detail.captureTime;
    this.captureLimitTime = detail.captureLimitTime;
    this.collectSpeed = detail.collectSpeed;
    this.collectCD = detail.collectCD;
    this.countryWarCityDefense = detail.countryWarCityDefense;
    this.maxCountryWarCityDefense = detail.maxCountryWarCityDefense;
    this.tributeTotalCount = detail.tributeTotalCount.value;
    this.tributeLeftCount = detail.tributeLeftCount.value;
    this.tributeTotalTime = detail.tributeTotalTime;
    this.tributeTime = detail.tributeTime;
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

  get isHpFull(): boolean {
    return this.teamLeftHp >= this.totalHp;
  }

  get hpPercent(): number {
    return this.totalHp ? Math.ceil((100 * this.teamLeftHp) / this.totalHp) : 0;
  }

  get inCollection(): boolean {
    return this.userId !== NOBODY && this.captureTime > 0;
  }

  /** The seconds until the army has gathered all that it will. */
  get leftTime(): number {
    return Math.max(0, Math.ceil(this.captureTime + this.captureLimitTime - GameManager.getInstance().clientTime));
  }

  get collectSpeedStr(): string {
    return LanguageUtil.getLanguage(TEXT_AN_HOUR, this.collectSpeed);
  }

  /** What it has gathered so far. */
  getCollectionNumber(): number {
    if (!this.inCollection) return 0;
    const gathered = Math.floor((Math.max(0, this.captureLimitTime - this.leftTime) * this.collectSpeed) / HOUR);
    return Math.min(gathered, this.totalWeight, this.outputAwards[0]?.leftCount ?? gathered);
  }

  private sumOf(field: 'fight' | 'leftHp' | 'totalHp' | 'weight'): number {
    return ArrayUtls.sum([...this.defendingTeam.values()].flat(), (hero) => hero[field]);
  }
}
