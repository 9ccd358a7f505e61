import { ConfigTable } from '#core/config/ConfigTable';
import { listParam } from '#core/config/param';
import { CampaignType } from '#core/const/CampaignType';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { Manager } from '#core/state/Manager';
import { ArrayUtls } from '#core/util/ArrayUtls';
import { BagManager } from '#items/bag/BagManager';
import type { PropVo } from '#items/prop/PropVo';
import { awardOf } from '#items/prop/propOf';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { RoleManager } from '#player/role/RoleManager';
import { rewardQuestions } from '#ui/reward/rewardQuestions';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { LotteryDrawConst, LotteryWheel } from './LotteryDrawConst';
import type {
  M_ACT_TREASURE,
  M_ACT_TREASURE_DO,
  M_ACT_TREASURE_HISTORY,
  M_ACT_TREASURE_REFRESH,
  TreasureRewardMsgVo,
} from './messages';
import { LotteryDrawLogVo, LotteryDrawPropStatesVo, type LotteryPrizeRow, LotteryWheelVo } from './records';

/**
 * Two parameters, each with a city level and a VIP level. Either level is enough to open the second wheel, or ten turns
 * at once.
 */
const SECOND_WHEEL = 329;
const TEN_TURNS = 330;

const WHEELS = [LotteryWheel.HOUSE, LotteryWheel.HEAVEN];

type Slots = readonly LotteryDrawPropStatesVo[];
type Logs = readonly [own: readonly LotteryDrawLogVo[], server: readonly LotteryDrawLogVo[]];

/** The two wheels of the treasure house. */
export class LotteryDrawManager extends Manager {
  /** The prizes of both wheels have changed. */
  static readonly UPDATE_PANEL_INFO = 'UPDATE_PANEL_INFO';
  /** The prizes of one wheel have changed. Carries that wheel. */
  static readonly UPDATE_REFRESH = 'UPDATE_REFRESH';
  static readonly UPDATE_LOTTERYDRAW_RESULT = 'UPDATE_LOTTERYDRAW_RESULT';
  static readonly UPDATE_LOG = 'UPDATE_LOG';

  readonly wheels = new ConfigTable(LotteryWheelVo);
  /** The server has sent the prizes on the wheels. */
  init = false;
  /** The player has opened the window since the login. */
  isOpenPanel = false;
  /** When the server next replaces the prizes of both wheels, in its seconds. */
  refreshTime = 0;
  private slots: Readonly<Record<number, Slots | undefined>> = {};
  private refreshes: Readonly<Record<number, number | undefined>> = {};
  private result: readonly PropVo[] = [];
  private logs: Readonly<Record<number, Logs | undefined>> = {};

  /** Sorted by slot. */
  getRewardDataByType(type: number): Slots {
    return this.slots[type] ?? [];
  }

  /** What the last turns have won. */
  getRewardResultData(): readonly PropVo[] {
    return this.result;
  }

  /** The tickets that the player has for a wheel. */
  getCountByType(type: number): number {
    return BagManager.getInstance().getPropCountByTid(LotteryDrawConst.getTidByType(type));
  }

  /** The gold that replaces a missing ticket. */
  getPriceByType(type: number): number {
    return this.wheels.get(type)?.price ?? 0;
  }

  /** How often a wheel has been refreshed today. */
  getFreshTimeByType(type: number): number {
    return this.refreshes[type] ?? 0;
  }

  getFreeTimeByType(type: number): number {
    return this.wheels.get(type)?.freeRefreshes ?? 0;
  }

  /** How often a wheel can be refreshed for gold. */
  get maxRefreshTime(): number {
    return this.wheels.get(LotteryWheel.HOUSE)?.refreshGold.length ?? 0;
  }

  /** The price of the next refresh; 0 while it is free. */
  getRefreshGoldByType(type: number): number {
    const paid = this.getFreshTimeByType(type) - this.getFreeTimeByType(type);
    const prices = this.wheels.get(type)?.refreshGold ?? [];
    return paid < 0 ? 0 : (prices[Math.min(paid, prices.length - 1)] ?? 0);
  }

  /** `kind` is the tab of the log: 1 for the player's own wins, 2 for those of the whole server. */
  getLogListByType(type: number, kind: number): readonly LotteryDrawLogVo[] {
    return this.logs[type]?.[kind - 1] ?? [];
  }

  checkTypeTwoIsOpen(): boolean {
    return this.hasReached(SECOND_WHEEL);
  }

  canTurnTenTimes(): boolean {
    return this.hasReached(TEN_TURNS);
  }

  levelsForSecondWheel(): readonly number[] {
    return listParam(SECOND_WHEEL);
  }

  levelsForTenTurns(): readonly number[] {
    return listParam(TEN_TURNS);
  }

  /** The chance of each slot's prize in the next turn, in percent. */
  chancesOf(type: number): number[] {
    const { prizes = [] } = this.wheels.get(type) ?? {};
    const weights = this.getRewardDataByType(type).map((slot) =>
      slot.isGone ? 0 : (prizes.find((prize) => isSame(prize, slot))?.weight ?? 0),
    );
    const sum = ArrayUtls.sum(weights, (weight) => weight) || 1;
    return weights.map((weight) => (weight * 100) / sum);
  }

  /** The prizes that aren't on the wheel now, but may come with a refresh. */
  otherPrizesOf(type: number): LotteryPrizeRow[] {
    const slots = this.getRewardDataByType(type);
    return (this.wheels.get(type)?.prizes ?? []).filter((prize) => !slots.some((slot) => isSame(prize, slot)));
  }

  /** The building's dot shows while the player has tickets for a wheel that he can use. */
  updateRedTips(): void {
    const isUsable = (type: number) => type !== LotteryWheel.HEAVEN || this.checkTypeTwoIsOpen();
    const waits = Number(this.init && WHEELS.some((type) => isUsable(type) && this.getCountByType(type) > 0));
    MainCityManager.getInstance().setMapRedBubble(MainCityMapId.LOTTERY, waits);
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.LOTTERYDRAW, this.isOpenPanel ? 0 : waits);
  }

  updatePanelMsg({ time, ref_times1, ref_times2, list1, list2 }: M_ACT_TREASURE): void {
    this.refreshTime = time;
    this.refreshes = { [LotteryWheel.HOUSE]: ref_times1.value, [LotteryWheel.HEAVEN]: ref_times2.value };
    this.slots = { [LotteryWheel.HOUSE]: inOrder(list1), [LotteryWheel.HEAVEN]: inOrder(list2) };
    this.init = true;
    this.dispatchEventWith(LotteryDrawManager.UPDATE_PANEL_INFO);
    this.updateRedTips();
  }

  updateRefreshInfo({ type: { value: type }, ref_time, list }: M_ACT_TREASURE_REFRESH): void {
    this.refreshes = { ...this.refreshes, [type]: ref_time.value };
    this.slots = { ...this.slots, [type]: inOrder(list) };
    this.dispatchEventWith(LotteryDrawManager.UPDATE_REFRESH, false, type);
  }

  updateResultData(type: number, list: M_ACT_TREASURE_DO['list'], storelist: M_ACT_TREASURE_DO['storelist']): void {
    const now = inOrder(storelist);
    // The answer may have fewer slots than the wheel. The others keep their prizes.
    this.slots = { ...this.slots, [type]: this.getRewardDataByType(type).map((slot, at) => now[at] ?? slot) };
    this.result = list.map(awardOf);
    // An open window shows the result when its wheel stops. Without one it is shown at once.
    if (this.hasEventListener(LotteryDrawManager.UPDATE_LOTTERYDRAW_RESULT))
      this.dispatchEventWith(LotteryDrawManager.UPDATE_LOTTERYDRAW_RESULT);
    else rewardQuestions.show(this.result);
  }

  /** Drops the log of the other wheel, which is asked for again when it is opened. */
  parseLogData({ type, self, server }: M_ACT_TREASURE_HISTORY): void {
    const logs = (list: M_ACT_TREASURE_HISTORY['self']) => list.map((entry) => new LotteryDrawLogVo(entry));
    this.logs = { [type.value]: [logs(self), logs(server)] };
    this.dispatchEventWith(LotteryDrawManager.UPDATE_LOG);
  }

  private hasReached(param: number): boolean {
    const [level = 0, vipLevel = 0] = listParam(param);
    const { gMainCityLevel } = MainCityPanelManager.getInstance();
    return gMainCityLevel >= level || RoleManager.selfPlayerVo.vipLevel >= vipLevel;
  }
}

const isSame = (prize: LotteryPrizeRow, { tid, count }: PropVo): boolean => prize.tid === tid && prize.count === count;

function inOrder(list: readonly TreasureRewardMsgVo[]): Slots {
  return list
    .map((message) => {
      const slot = new LotteryDrawPropStatesVo();
      slot.parseRewardStatesData(message);
      return slot;
    })
    .sort((a, b) => a.index - b.index);
}
