import { ConfigTable } from '#core/config/ConfigTable';
import { Manager } from '#core/state/Manager';
import type { ComFightSuccessVo } from '#fight/result/ComFightSuccessVo';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import { cityLevel } from '#maincity/level/cityLevel';
import { RoleManager } from '#player/role/RoleManager';
import { VipManager } from '#player/vip/VipManager';
import type { DailyDupMsgVo } from './messages';

export class DailyDupCfgVo {
  dupId = 0;
  type = 0;
  /** The dungeon that has to be passed first. */
  pre_id = 0;
  /** `difficulty` is the grade of the dungeon's crest, `difficulty2` its place in the list. */
  difficulty = 0;
  difficulty2 = 0;
  name = '';
  /** The name of the type of dungeon. */
  title_name = '';
  needlv = 0;
  /** The recommended power. It isn't required. */
  power = 0;
  award: readonly AmountCell[] = [];

  get awardList() {
    return amountsOf(this.award);
  }
}

/** The attempts of one type of dungeon. */
export class DailyDupCostCfgVo {
  type = 0;
  free_count = 0;
  /** Additional attempts per day for players with a VIP level. */
  vip_add_count = 0;
  /** The price in gold for each purchase. The last price is also that of all further ones. */
  buy_cost: readonly number[] = [];
  /** The id of the function that must be open for this type's tab. */
  openid = 0;
}

class DailyDupInfoVo {
  type = 0;
  usedTimes = 0;
  buyTimes = 0;
  passIdList: readonly number[] = [];

  setData({ dupType, useTimes, buyTimes, passIdList }: DailyDupMsgVo): this {
    this.type = dupType.value;
    this.usedTimes = useTimes.value;
    this.buyTimes = buyTimes.value;
    this.passIdList = passIdList.map(({ value }) => value);
    return this;
  }
}

export class DailyDupManger extends Manager {
  readonly dungeons = new ConfigTable(DailyDupCfgVo, 'dupId');
  readonly dailyDupCostCfgDic = new ConfigTable(DailyDupCostCfgVo, 'type');
  fightSuccessVo: ComFightSuccessVo | null = null;
  /** The type of dungeon whose tab opens after a fight. */
  attackType = 1;
  private readonly infos = new Map<number, DailyDupInfoVo>();

  get dupTypeList(): number[] {
    return this.dailyDupCostCfgDic.all().map(({ type }) => type);
  }

  update(info: DailyDupMsgVo): void {
    this.infos.set(info.dupType.value, new DailyDupInfoVo().setData(info));
  }

  getCfgListByType(type: number): DailyDupCfgVo[] {
    return this.dungeons.all().filter((dungeon) => dungeon.type === type);
  }

  getInfoByType(type: number): DailyDupInfoVo {
    return this.infos.get(type) ?? new DailyDupInfoVo();
  }

  openIdOf(type: number): number {
    return this.dailyDupCostCfgDic.get(type)?.openid ?? 0;
  }

  isTypeOpen(type: number): boolean {
    return SystemOpenManager.getInstance().isSystempOpen(this.openIdOf(type));
  }

  isPassed(type: number, dupId: number): boolean {
    return this.getInfoByType(type).passIdList.includes(dupId);
  }

  /** Why the player can't enter a dungeon; null if he can. */
  lockOf({ type, needlv, pre_id }: DailyDupCfgVo): 'level' | 'previous' | null {
    if (cityLevel() < needlv) return 'level';
    return pre_id && !this.isPassed(type, pre_id) ? 'previous' : null;
  }

  /** The hardest dungeon that the player has passed. The list scrolls there, so that the next one is in sight too. */
  getRecommandDupIdByType(type: number): number {
    return Math.max(0, ...this.getInfoByType(type).passIdList);
  }

  getRemainTimesBuyType(type: number): number {
    const { free_count = 0, vip_add_count = 0 } = this.dailyDupCostCfgDic.get(type) ?? {};
    const { buyTimes, usedTimes } = this.getInfoByType(type);
    return free_count + (RoleManager.selfPlayerVo.vipLevel > 0 ? vip_add_count : 0) + buyTimes - usedTimes;
  }

  getVipBuyTimes(vipLevel = RoleManager.selfPlayerVo.vipLevel): number {
    return VipManager.getInstance().getVipDataByVipLevel(vipLevel)?.dup_buy_time ?? 0;
  }

  getVipMaxBuyTimes(): number {
    return this.getVipBuyTimes(VipManager.getInstance().lvMax);
  }

  getBuyCost(type: number): number {
    const prices = this.dailyDupCostCfgDic.get(type)?.buy_cost ?? [];
    return prices[Math.min(this.getInfoByType(type).buyTimes, prices.length - 1)] ?? 0;
  }

  checkBubbleByType(type: number): boolean {
    return this.infos.has(type) && this.isTypeOpen(type) && this.getRemainTimesBuyType(type) > 0;
  }

  isShowBubble(): boolean {
    return this.dupTypeList.some((type) => this.checkBubbleByType(type));
  }
}
