import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import type { PropBaseMsgVo } from '#items/prop/messages';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { ClaimState } from '../shared/ClaimState';
import type {
  HappyLotterySessionMsgVo,
  M_HAPPY_LOTTERY_CFG,
  M_HAPPY_LOTTERY_INFO,
  M_HAPPY_LOTTERY_MY_INFO,
} from './messages';

const MOST_ON_BAR = 4;

interface OpenCardMyInfoVo {
  readonly sessionId: number;
  readonly score: number;
  readonly posList: readonly number[];
  readonly stageHadList: readonly number[];
  readonly freeTime: number;
}

/**
 * An award for a score. The stage with several awards is the session's final one, where the player chooses one of them.
 */
export interface OpenCardStageVo {
  readonly scroeNum: number;
  readonly awardList: readonly PropBaseMsgVo[];
  readonly state: ClaimState;
}

export interface OpenCardCardVo {
  readonly index: number;
  readonly isTurned: boolean;
}

export interface OpenCardFinalAwardVo {
  readonly session: number;
  readonly awardList: readonly PropBaseMsgVo[];
}

const isFinal = ({ awardList }: Pick<OpenCardStageVo, 'awardList'>): boolean => awardList.length > 1;

/** A lottery in which the player turns cards. It has several sessions, one after the other. */
export class OpenCardManager extends Manager {
  private sessions: readonly HappyLotterySessionMsgVo[] = [];
  private info: OpenCardMyInfoVo | null = null;
  private endTime = 0;
  private isFree = true;

  getLotteryCfg({ sessionList }: M_HAPPY_LOTTERY_CFG): void {
    this.sessions = [...sessionList].sort((a, b) => a.sessionId.value - b.sessionId.value);
    this.changed();
  }

  getLotteryInfo({ endTime }: M_HAPPY_LOTTERY_INFO): void {
    this.endTime = endTime;
  }

  getLotteryMyInfo({ sessionId, score, posList, stageHadList, freeTime }: M_HAPPY_LOTTERY_MY_INFO): void {
    this.info = {
      sessionId: sessionId.value,
      score,
      posList: posList.map(({ value }) => value),
      stageHadList,
      freeTime: freeTime.value,
    };
    this.changed();
  }

  getMyInfo(): OpenCardMyInfoVo | null {
    return this.info;
  }

  /** Seconds until the end; 0 afterwards. */
  getSurplusTime(): number {
    return Math.max(0, this.endTime - GameManager.getInstance().serverSec);
  }

  /** All stages of a session, sorted from the lowest score. */
  getLotteryStageCfgVoDic(sessionId: number): readonly OpenCardStageVo[] {
    const stages = this.sessionOf(sessionId)?.stageList ?? [];
    return stages
      .map(({ score, awardList }) => ({ scroeNum: score, awardList, state: this.stateOf(score) }))
      .sort((a, b) => a.scroeNum - b.scroeNum);
  }

  /** The stages with a single award, sorted from the highest score. */
  getStageAward(sessionId: number): readonly OpenCardStageVo[] {
    const single = this.getLotteryStageCfgVoDic(sessionId).filter((stage) => !isFinal(stage));
    return single.slice(0, MOST_ON_BAR).reverse();
  }

  /** The final stage of the current session. */
  get finalStage(): OpenCardStageVo | null {
    return this.getLotteryStageCfgVoDic(this.info?.sessionId ?? 0).find(isFinal) ?? null;
  }

  getLotteryRandCfgVoDic(sessionId: number): readonly OpenCardCardVo[] {
    const turned = this.info?.posList ?? [];
    return (this.sessionOf(sessionId)?.cardList ?? []).map(({ value }) => ({
      index: value,
      isTurned: turned.includes(value),
    }));
  }

  getFinalAwardCfg(): readonly OpenCardFinalAwardVo[] {
    return this.sessions.map(({ sessionId, stageList }) => ({
      session: sessionId.value,
      awardList: stageList.find(isFinal)?.awardList ?? [],
    }));
  }

  remainCard(): number {
    return this.getLotteryRandCfgVoDic(this.info?.sessionId ?? 0).filter(({ isTurned }) => !isTurned).length;
  }

  isHadTotalAward(): boolean {
    return this.finalStage?.state === ClaimState.TAKEN;
  }

  /** False from a tap on a card until the server has answered. */
  isCanTouch(): boolean {
    return this.isFree;
  }

  setIsTouch(isFree: boolean): void {
    this.isFree = isFree;
  }

  private sessionOf(id: number): HappyLotterySessionMsgVo | undefined {
    return this.sessions.find(({ sessionId }) => sessionId.value === id);
  }

  private stateOf(threshold: number): ClaimState {
    const { score = 0, stageHadList = [] } = this.info ?? {};
    if (stageHadList.includes(threshold)) return ClaimState.TAKEN;
    return score >= threshold ? ClaimState.READY : ClaimState.LOCKED;
  }

  private changed(): void {
    const { sessionId = 0, freeTime = 0 } = this.info ?? {};
    const ready = this.getLotteryStageCfgVoDic(sessionId).filter(({ state }) => state === ClaimState.READY).length;
    const free = this.remainCard() ? freeTime : 0;
    // The hall stays on this page when nothing is free any more, since the player may have tickets for more cards.
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.OPEN_CARD, ready + free, false);
    GameDispatcher.send(EventName.UPDATE_HAPPY_LOTTERY_PANEL);
  }
}
