import { EventName } from '#core/bus/EventName';
import { LumEvent } from '#core/bus/LumEvent';
import { ConfigTable } from '#core/config/ConfigTable';
import { param } from '#core/config/param';
import { SystemItemType } from '#core/config/SystemItemType';
import { AttType } from '#core/const/AttType';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { BagManager } from '#items/bag/BagManager';
import { AttConst } from '../att/AttConst';
import { heroRows } from '../config/heroRows';
import type { M_WISDOM_ACTION, M_WISDOM_INFO, WisdomHeroMsgVo } from './messages';
import {
  HeroPartyConsumVo,
  HeroPartyPreViewVo,
  HeroPartyResultVo,
  HeroPartyTimeVo,
  type SummonResult,
} from './records';
import { costIdOf, SUMMON_CAMPS, type Summon, SummonType } from './summons';

/** The prices and possible results of summons, and the times of free ones. */
export class HeroPartyManager extends Manager {
  /** Sent when `campcallFlag` may have changed. */
  static readonly UPDATE_FLAG = 'HEROPARTY_UPDATE_FLAG';
  /** Sent with the server's answer to a summon. The listener has to show the result. */
  static readonly UPDATE_RESULT = 'HEROPARTY_UPDATE_RESULT';

  readonly costs = new ConfigTable(HeroPartyConsumVo);
  readonly pools = new ConfigTable(HeroPartyPreViewVo);
  freeCountAndTimeVo = new HeroPartyTimeVo();
  /** Whether the server has sent the times of free summons. */
  hasTimes = false;
  /** Set by windows in which the player can win heroes, while they are open. */
  showGetHero = false;

  updateTimes(message: M_WISDOM_INFO): void {
    this.freeCountAndTimeVo.parseMsgVo(message);
    this.hasTimes = true;
    this.dispatchEventWith(EventName.CHANGE_HEROPARTY_TIMEINFO);
  }

  updateResult(message: M_WISDOM_ACTION): void {
    this.dispatchEvent(new LumEvent(HeroPartyManager.UPDATE_RESULT, message));
  }

  resultOf(message: M_WISDOM_ACTION): SummonResult {
    const { getHeroArr, getItemArr, getHeroSoulArr, type, count } = new HeroPartyResultVo().parseMsgVo(message);
    const cusHeroArr = this.getHeroListByWisdomHeroMsgVo(getHeroArr);
    return { cusHeroArr, cusItemArr: getItemArr, cusSoulFromHeroArr: getHeroSoulArr, type, times: count };
  }

  getHeroListByWisdomHeroMsgVo(list: readonly WisdomHeroMsgVo[]): number[] {
    return list.map(({ heroId }) => heroId);
  }

  getConsumVoById(id: number): HeroPartyConsumVo | null {
    return this.costs.get(id);
  }

  /** The item that a summon costs, how many of it, and how many the player has. */
  costOf(summon: Summon): { tid: number; count: number; held: number } {
    const { itemTId: tid = 0, itemNum: count = 0 } = this.getConsumVoById(costIdOf(summon)) ?? {};
    return { tid, count, held: BagManager.getInstance().getPropCountByTid(tid) };
  }

  getPreViewVoByType(type: number): HeroPartyPreViewVo[] {
    return this.pools.all().filter((entry) => entry.type === type);
  }

  /** The power with which a hero comes. */
  getPartyInitFightByHeroId(heroId: number): number {
    const { atk = 0, def = 0, hpmax = 0 } = heroRows.table.get(heroId) ?? {};
    return AttConst.getFightByAttVoList([
      { type: AttType.GONG_JI, value: atk },
      { type: AttType.FANG_YU, value: def },
      { type: AttType.DAI_BING_SHU, value: hpmax },
    ]);
  }

  get isCampCallOpen(): boolean {
    return SystemOpenManager.getInstance().getSystempOpenConfigVo(SystemIconID.CAMP_CALL)?.isOpened !== false;
  }

  get campcallFlag(): boolean {
    return this.isCampCallOpen && SUMMON_CAMPS.some(({ type }) => this.costOf({ type, count: 1 }).held > 0);
  }

  get isBeforeFirstSummon(): boolean {
    return this.hasTimes && this.freeCountAndTimeVo.lastGoldTime === 0;
  }

  /** The server's second from which a copper or gold summon is free; null if none will be free today. */
  freeFrom(type: number): number | null {
    const { freeCount, lastCopperTime, lastGoldTime, firstGoldTime } = this.freeCountAndTimeVo;
    if (!this.hasTimes) return null;
    if (type === SummonType.COPPER) {
      return freeCount > 0 ? lastCopperTime + param(SystemItemType.HEROPARTY_COPPER_COOLTIME) : null;
    }
    if (!lastGoldTime) return 0;
    return (lastGoldTime < 0 ? firstGoldTime : lastGoldTime) + param(SystemItemType.HEROPARTY_GOLD_COOLTIME);
  }

  isFree(type: number): boolean {
    return (this.freeFrom(type) ?? Number.POSITIVE_INFINITY) <= GameManager.getInstance().clientTime;
  }
}
