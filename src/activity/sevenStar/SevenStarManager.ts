import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { Manager } from '#core/state/Manager';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { type M_ACTIVITY_QXJC_INFO, RebateState } from './messages';
import { RebateRecordVo, SevenStarVo } from './records';

/** What an update tells the player. */
export enum SEVENSTARSTATE {
  NONE,
  LIGHTED,
  RECEIVED,
}

const NO_REBATE = -1;

export class SevenStarManager extends Manager {
  sevenStarInfo: SevenStarVo | null = null;
  /** By rising day; null before the first message. */
  rebateRecordArr: readonly RebateRecordVo[] | null = null;
  /** Lightings that are open are announced until the page has been seen, once in a run of the client. */
  private readonly hint = this.kept({ isDue: true });

  updataData(message: M_ACTIVITY_QXJC_INFO): void {
    const before = this.sevenStarInfo;
    const info = new SevenStarVo();
    info.parseData(message);
    this.sevenStarInfo = info;
    this.rebateRecordArr = message.rebateRecordArr
      .map((record) => {
        const rebate = new RebateRecordVo();
        rebate.parseData(record);
        return rebate;
      })
      .sort((a, b) => a.days - b.days);
    GameDispatcher.send(EventName.UPDATE_SEVENSTAR_VIEW, changeOf(before, info));
    this.checkBubble();
  }

  /** How many can be claimed; −1 for none. */
  get receiveCount(): number {
    return this.rebateRecordArr?.filter(({ RecState }) => RecState === RebateState.READY).length || NO_REBATE;
  }

  /** The first that hasn't been claimed. */
  get curRebateRecordVo(): RebateRecordVo | null {
    return this.rebateRecordArr?.find(({ RecState }) => RecState !== RebateState.TAKEN) ?? null;
  }

  get finalReceiveMoney(): number {
    const rebates = this.rebateRecordArr ?? [];
    return rebates[rebates.length - 1]?.RecMoneyCount ?? 0;
  }

  checkBubble(): void {
    const { sevenStarInfo: info, hint } = this;
    const hasRebate = this.receiveCount > 0;
    if (hasRebate) hint.isDue = false;
    this.showDot(hasRebate || (hint.isDue && !!info && info.remainLightCount > 0));
  }

  /** The page is shown. */
  IsFirstOpen(): void {
    if (!this.hint.isDue) return;
    this.hint.isDue = false;
    const hasRebate = this.receiveCount > 0;
    // Without a new choice of tab, or the hall would leave the page that has just been opened.
    this.showDot(hasRebate, hasRebate);
  }

  private showDot(shown: boolean, refresh = true): void {
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.SEVENSTAR, Number(shown), refresh);
  }
}

function changeOf(before: SevenStarVo | null, now: SevenStarVo): SEVENSTARSTATE {
  if (!before) return SEVENSTARSTATE.NONE;
  if (before.remainLightCount !== now.remainLightCount) return SEVENSTARSTATE.LIGHTED;
  return before.curDayId === now.curDayId ? SEVENSTARSTATE.RECEIVED : SEVENSTARSTATE.NONE;
}
