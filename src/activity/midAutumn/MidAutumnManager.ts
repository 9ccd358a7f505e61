import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { ComPropNumMsgVo } from '#items/prop/messages';
import { isRefused } from '#ui/message/isRefused';
import { Message } from '#ui/message/Message';
import { rewardQuestions } from '#ui/reward/rewardQuestions';
import { EventGood, EventShopManager } from '../drawShared/EventShopManager';
import { claimStateFor } from '../drawShared/nextStage';
import { ClaimState } from '../shared/ClaimState';
import type { RaceStage } from '../shared/race/StageBar';
import type {
  M_AA_MID_AUTUMN_CFG,
  M_AA_MID_AUTUMN_INFO,
  M_AA_MID_AUTUMN_LOTTERY,
  M_AA_MID_AUTUMN_SHOP_BUY,
  M_AA_MID_AUTUMN_STAGE_DRAW,
  MidAutumnAwardCfg,
  MidAutumnStageCfg,
} from './messages';

const TEXT_OTHER_LINE = 996372;

export interface MidAutumnAwardVo {
  readonly id: number;
  readonly tid: number;
  readonly count: number;
}

/** The player's progress in the event. */
interface MidAutumnBaseInfoVo {
  readonly freeNum: number;
  /** How many draws can still be bought with gold. */
  readonly goldNum: number;
  readonly allLotteryNum: number;
  readonly currentLine: number;
}

interface Result {
  readonly id: number;
  readonly awards: readonly ComPropNumMsgVo[];
  readonly isChangeLine: boolean;
}

type MidAutumnStageVo = RaceStage;

class MidAutumnShopVo extends EventGood {}

/** A lottery with several lines of awards. Some awards move the player to another line. */
export class MidAutumnManager extends EventShopManager {
  costItemId = 0;
  /** How many items one draw costs. */
  costItemNum = 0;
  costGoldNum = 0;
  /** Null until the server has sent it. */
  baseInfoVo: MidAutumnBaseInfoVo | null = null;
  private awards: readonly MidAutumnAwardCfg[] = [];
  private stages: readonly MidAutumnStageCfg[] = [];
  private claimed: readonly number[] = [];
  /** The result of the last draw, until it has been shown. */
  private result: Result | null = null;

  constructor() {
    super(MidAutumnShopVo);
  }

  get maxLine(): number {
    return Math.max(0, ...this.awards.map(({ line }) => line.value));
  }

  /** The id of the drawn award until it has been shown; else 0. */
  get selectId(): number {
    return this.result?.id ?? 0;
  }

  getAwardVoFromLine(line: number): readonly MidAutumnAwardVo[] {
    return this.awards.filter((award) => award.line.value === line).sort((a, b) => a.sort - b.sort);
  }

  get stageList(): readonly MidAutumnStageVo[] {
    const drawn = this.baseInfoVo?.allLotteryNum ?? 0;
    return this.stages.map(({ id, num, awardList }) => {
      return { id, need: num, awards: awardList, state: claimStateFor(this.claimed.includes(id), drawn >= num) };
    });
  }

  /** Whether a draw is free or a stage can be claimed. */
  isShowBubble(): boolean {
    const isReady = this.stageList.some(({ state }) => state === ClaimState.READY);
    return isReady || (this.baseInfoVo?.freeNum ?? 0) > 0;
  }

  onMidAutumnCfgHandler(message: M_AA_MID_AUTUMN_CFG): void {
    this.awards = message.awardList;
    this.stages = [...message.stageList].sort((a, b) => a.id - b.id);
    this.costItemId = message.tid;
    this.costItemNum = message.count;
    this.costGoldNum = message.costGold;
    this.setGoods(message.shopList);
  }

  onMidAutumnInfoHandler(message: M_AA_MID_AUTUMN_INFO): void {
    const { freeLotteryNum: freeNum, goldLotteryNum: goldNum, allLotteryNum, line: currentLine } = message;
    this.baseInfoVo = { freeNum, goldNum, allLotteryNum, currentLine };
    this.claimed = message.stageList;
    this.setBought(message.shopBuyList);
    this.changed();
  }

  /** If the page is open, it plays its animation first, and then calls `showAward`. */
  onMidAutumnLotteryHandler(message: M_AA_MID_AUTUMN_LOTTERY): void {
    if (isRefused(message)) return;
    const { freeLotteryNum: freeNum, goldLotteryNum: goldNum, allLotteryNum, currentLine, awardList, id } = message;
    const line = this.baseInfoVo?.currentLine ?? currentLine;
    this.baseInfoVo = { freeNum, goldNum, allLotteryNum, currentLine };
    this.result = { id, awards: awardList, isChangeLine: line !== currentLine };
    const isPageOpen = GameDispatcher.getInstance().hasEventListener(EventName.MID_AUTUMN_LOTTERY_RETURN_VIEW);
    if (isPageOpen) GameDispatcher.send(EventName.MID_AUTUMN_LOTTERY_RETURN_VIEW, { line });
    else this.showAward();
  }

  /** Ends a draw and shows its award. */
  showAward(): void {
    if (!this.result) return;
    const { awards, isChangeLine } = this.result;
    this.result = null;
    if (isChangeLine) Message.say(TEXT_OTHER_LINE);
    rewardQuestions.show(awards);
    this.changed();
  }

  onMidAutumnShopBuyHandler(message: M_AA_MID_AUTUMN_SHOP_BUY): void {
    if (isRefused(message)) return;
    this.onShopBuyHandler(message);
    GameDispatcher.send(EventName.MID_AUTUMN_BUY_RETURN_SUCCESS, message.id);
  }

  onMidAutumnStageDrawHandler(message: M_AA_MID_AUTUMN_STAGE_DRAW): void {
    if (isRefused(message)) return;
    const stage = this.stages.find(({ id }) => id === message.id);
    if (stage) rewardQuestions.show(stage.awardList);
    this.claimed = [...this.claimed, message.id];
    this.changed();
  }

  private changed(): void {
    GameDispatcher.send(EventName.UPDATE_MID_AUTUMN_VIEW);
    GameDispatcher.send(EventName.UPDATE_MID_AUTUMN_BUBBLE);
  }
}
