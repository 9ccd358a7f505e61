/*
 * Decides whether the review reward is offered and for how long. The server sends the state and
 * the page addresses in two separate messages. Each is stored and followed by check(), which
 * refreshes the icon, arranges for its end and asks the server to start the offer when the player
 * is ready for it.
 */
import { ConfigManager } from '#boot/login/ConfigManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { cityLevel } from '#maincity/level/cityLevel';
import { endIconWhenOver } from '../shared/iconTerm';
import type { M_DISCUSS_AWARD_CFG, M_DISCUSS_AWARD_INFO } from './messages';

const PARAM = { LEVEL: 849, SECONDS: 850 };

interface DiscussInfoVo {
  readonly startTime: number;
  readonly isDraw: number;
}

interface DiscussAwardUrlVo {
  readonly pfId: number;
  readonly _url: string;
}

/** A reward for visiting the page on which players of this platform review the game. */
export class DiscussAwardManager extends Manager {
  /**
   * Null until the first info message, which is different from a startTime of 0, where the offer
   * is known but has not begun.
   */
  private state: DiscussInfoVo | null = null;
  private urls: readonly DiscussAwardUrlVo[] = [];

  getVo(): DiscussInfoVo | null {
    return this.state;
  }

  getDiscussUrl(): readonly DiscussAwardUrlVo[] {
    return this.urls;
  }

  /** The review page of this platform. If the server sends several, the last one counts. */
  get ownUrl(): string {
    return this.urls.filter(({ pfId }) => pfId === ConfigManager.pf_id).pop()?._url ?? '';
  }

  get endTime(): number {
    // With a startTime of 1000 and a term of 600 seconds the offer ends at 1600, so at 1500 there
    // are 100 seconds left.
    return (this.state?.startTime ?? 0) + param(PARAM.SECONDS);
  }

  /** Seconds until the offer ends. Before it has begun, this is a large negative number. */
  getSurplusTime(): number {
    return this.endTime - GameManager.getInstance().serverSec;
  }

  isShowIcon(): boolean {
    const { state, urls } = this;
    // A startTime of 0 hides the icon, as do a drawn reward, an empty list of addresses and a term
    // that has run out.
    return !!state?.startTime && !state.isDraw && urls.length > 0 && this.getSurplusTime() > 0;
  }

  onDiscussInfoHandler({ startTime, isDraw }: M_DISCUSS_AWARD_INFO): void {
    this.state = { startTime, isDraw: isDraw.value };
    this.check();
  }

  onDiscussUrlHandler({ urlList }: M_DISCUSS_AWARD_CFG): void {
    this.urls = urlList.map(({ pfId, url }) => ({ pfId, _url: url }));
    this.check();
  }

  private check(): void {
    // Addresses may arrive before the state. They are kept, and the info message then runs this
    // check again.
    if (!this.state) return;
    SystemOpenManager.getInstance().updateSystemIcon();
    // The remaining time is passed as a function, so it can be asked again later and follows the
    // current state.
    if (this.isShowIcon()) endIconWhenOver(SystemIconID.DISSCUSS_AWARD, () => this.getSurplusTime());
    const { startTime, isDraw } = this.state;
    const isGrown = cityLevel() >= param(PARAM.LEVEL);
    // Asks the server to begin the offer if the city is high enough and this platform has a review
    // page. Once startTime is set the condition fails, so a running offer is not requested again.
    if (isGrown && !startTime && !isDraw && this.ownUrl) GameDispatcher.send(EventName.REQUEST_DISCUSS_AWARD_OPEN);
  }
}
