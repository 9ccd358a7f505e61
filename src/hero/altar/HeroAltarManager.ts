import { param } from '#core/config/param';
import { PropType } from '#core/const/PropType';
import { Manager } from '#core/state/Manager';
import { BagManager } from '#items/bag/BagManager';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';
import { cardCandidate, type HeroRollbackVo, heroCandidate } from './HeroRollbackVo';
import { AltarParam } from './messages';

export interface SummonRow {
  readonly need_item: readonly AmountCell[];
}

interface SummonEntry {
  readonly index: number;
  readonly tid: number;
  readonly num: number;
}

const heroes = () => HeroManager.getInstance();
const nativeQuality = ({ heroConfigVo }: HeroVo) => heroConfigVo?.quality ?? 0;
const sortFunc = (a: HeroVo, b: HeroVo) =>
  nativeQuality(a) - nativeQuality(b) || b.fight - a.fight || b.heroId - a.heroId;
const rollbackSort = (a: HeroRollbackVo, b: HeroRollbackVo) => b.quality - a.quality || b.type - a.type || a.id - b.id;

/** Lists the heroes and cards that the altar accepts, and keeps the items that the last one gave back. */
export class HeroAltarManager extends Manager {
  /** The armies of the world map. Their heroes come last in the altar's lists. */
  static readonly CAN_NOT_REBIRTH_TEAM_1 = [
    1, 2, 3, 4, 101, 121, 122, 123, 124, 125, 126, 127, 128, 129, 130, 131, 132,
  ];

  isSummonHeroOpen = false;
  rebirthItemList: readonly ComPropNumVo[] = [];
  rollbackItemList: readonly ComPropNumVo[] = [];
  /** The items from the last card; those of the last hero are in `rollbackItemList`. */
  rollbackItemList2: readonly ComPropNumVo[] = [];
  private summons = this.kept<SummonEntry[]>([]);

  parseHeroSummonConfig(table: Readonly<Record<string, SummonRow>>): void {
    this.summons = Object.entries(table).map(([key, { need_item }]) => {
      const [{ tid, count } = { tid: 0, count: 0 }] = amountsOf(need_item);
      return { index: Number(key), tid, num: count };
    });
  }

  getHeroSummonConfigList(): readonly SummonEntry[] {
    return this.summons.sort((a, b) => b.index - a.index);
  }

  checkHeroCanRebirth(heroId: number): boolean {
    return (heroes().getOneHeroInfoMsg(heroId)?.srcLevel ?? 0) > 1;
  }

  checkHeroCanRollback(heroId: number): boolean {
    const hero = heroes().getOneHeroInfoMsg(heroId);
    return !!hero && hero.quality >= param(AltarParam.ROLLBACK_QUALITY);
  }

  checkHeroIsNotInBattle(heroId: number): boolean {
    return !HeroAltarManager.CAN_NOT_REBIRTH_TEAM_1.includes(WarfareManager.getInstance().getHeroEmbattleId(heroId));
  }

  /** Heroes who can be reborn: first those who stand in no army, then army by army. */
  getHeroShowList(): number[] {
    const sorted = (ids: readonly number[]) =>
      heroes()
        .getHeroVoListByHeroIdList(ids.filter((id) => this.checkHeroCanRebirth(id)))
        .sort(sortFunc)
        .map(({ heroId }) => heroId);
    const serving = new Set(this.armies.flatMap(sorted));
    return [...sorted(heroes().heroAllIds.filter((id) => !serving.has(id))), ...serving];
  }

  /** Cards and heroes that can be rolled back. Heroes who stand in an army come last. */
  getHeroRollbackShowList(): HeroRollbackVo[] {
    const serving = this.armies.flat();
    const owned = heroes()
      .heroAllIds.filter((id) => this.checkHeroCanRollback(id))
      .map(heroCandidate);
    const cards = BagManager.getInstance()
      .getPropListByType(PropType.HERO_CARD)
      .filter(({ color }) => color >= param(AltarParam.ROLLBACK_QUALITY))
      .map(({ id }) => cardCandidate(id));
    const serves = ({ heroId }: HeroRollbackVo) => Number(heroId > 0 && serving.includes(heroId));
    return [...owned, ...cards].sort((a, b) => serves(a) - serves(b) || rollbackSort(a, b));
  }

  private get armies(): number[][] {
    return HeroAltarManager.CAN_NOT_REBIRTH_TEAM_1.map((id) => WarfareManager.getInstance().getBattleHeroIds(id));
  }
}
