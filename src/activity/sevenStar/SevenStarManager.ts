import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { Manager } from '#core/state/Manager';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { type M_ACTIVITY_QXJC_INFO, RebateState } from './messages';
import { RebateRecordVo, SevenStarVo } from './records';

/** What has changed with the server's last message. */
export enum SEVENSTARSTATE {
  NONE,
  LIGHTED,
  RECEIVED,
}

const NO_REBATE = -1;

export class SevenStarManager extends Manager {
  sevenStarInfo: SevenStarVo | null = null;
  /** Sorted by day; null until the server has sent it. */
  rebateRecordArr: readonly RebateRecordVo[] | null = null;
  /**
   * The red dot also tells of lamps that can be lit, but only until the page has been opened once since the client
   * started.
   */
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

  /** How many rebates can be claimed; −1 if none can. */
  get receiveCount(): number {
    return this.rebateRecordArr?.filter(({ RecState }) => RecState === RebateState.READY).length || NO_REBATE;
  }

  /** The first rebate that hasn't been claimed. */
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

  /** Call this when the page is opened. */
  IsFirstOpen(): void {
    if (!this.hint.isDue) return;
    this.hint.isDue = false;
    const hasRebate = this.receiveCount > 0;
    // If no rebate waits, the red dot disappears. `refresh` is false then, so that the hall stays on this page.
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
