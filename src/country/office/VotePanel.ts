/*
 * Shows the candidates of the election, the player's remaining votes and a clock for the current
 * or next vote. Opening the window fills in what is already known and then requests the vote data,
 * and the candidates are drawn when `UPDATE_VOTE_VIEW` arrives. The clock runs on a timer that
 * belongs to the open window, so `active` adds it and `deActive` has to remove it.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { LumScroller } from '#ui/list/LumScroller';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { fillWithList, showRows } from '#ui/window/fillWith';
import { PopPanel } from '#ui/window/PopPanel';
import { CountryManager } from '../nation/CountryManager';
import { CountryParam } from '../nation/constants';
import { VoteItem } from './VoteItem';

const TITLE = 77;
const TEXT_NOT_YET = 65762;
const TEXT_OPEN = 65759;
const TEXT_IN_DAYS = 65760;
const TEXT_IN_HOURS = 65761;
const TEXT_NOBODY = 65968;
const DAY = TimeUtil.DAY_SECOND;

const green = (text: string | number) => HtmlUtil.color(text, ColorUtil.GREEN_STR);
/**
 * Rounding up keeps the clock from showing zero while part of a second is left.
 */
const clock = (seconds: number) => green(TimeUtil.getTimeStrBySeconds(Math.ceil(seconds)));

/**
 * There are three cases: no vote has been set yet, a vote is running, or the next one is awaited.
 */
function voteStatus(): string {
  const { voteStartTime, isVoteOpen } = CountryManager.getInstance().election;
  // Seconds since the vote began. The value means nothing while `voteStartTime` is 0, a case that
  // the next line returns from before using it.
  const passed = GameManager.getInstance().clientTime - voteStartTime;
  if (!voteStartTime) return LanguageUtil.getLanguage(TEXT_NOT_YET, param(CountryParam.FIRST_VOTE_DAY));
  // The countdown treats a vote as one day long, so 6 hours after the start it shows 18 hours.
  if (isVoteOpen) return LanguageUtil.getLanguage(TEXT_OPEN) + clock(DAY - passed);
  // The next vote comes after the day of voting plus the pause. With a pause of 3 days and 1.5
  // days passed, 4 - 1.5 = 2.5 days are left. The result stops at 0 if the time has run out.
  const left = Math.max(0, DAY * (param(CountryParam.VOTE_PAUSE_DAYS) + 1) - passed);
  // Whole days are rounded down, so 2.5 days show as 2; below one day the clock takes over.
  return left >= DAY
    ? green(Math.floor(left / DAY)) + LanguageUtil.getLanguage(TEXT_IN_DAYS)
    : clock(left) + LanguageUtil.getLanguage(TEXT_IN_HOURS);
}

/** The window for the election of the king. */
export class VotePanel extends PopPanel {
  gLabCoolTime: Label;
  gTxtVoteNum: Label;
  gListPlace: Group;
  private gList: LumScroller;

  constructor() {
    super('skins.votePanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gList = fillWithList(this.gListPlace, VoteItem, 0);
  }

  override active(): void {
    super.active();
    // The listeners are set before the request at the end, so that its answer finds the window
    // ready.
    this.listen(EventName.UPDATE_VOTE_VIEW, this.showCandidates);
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.CAMP_VOTE_COIN_CHANGE, this.showVotes);
    Timer.add(1, 0, this, this.showStatus);
    this.showStatus();
    this.showVotes();
    this.appDispatcher(EventName.SEND_VOTEINFO_REQ);
  }

  override deActive(): void {
    super.deActive();
    // The owner and the function must be the same as in `Timer.add`, which is why a method is
    // passed and not a new arrow function.
    Timer.remove(this, this.showStatus);
    // Emptying the list keeps old candidates from appearing at the next opening before the new
    // answer is there.
    this.gList.updateData([], true);
  }

  private showStatus(): void {
    this.gLabCoolTime.htmlText = voteStatus();
  }

  private showVotes(): void {
    this.gTxtVoteNum.text = `${RoleManager.selfPlayerVo.campVoteCoin}`;
  }

  private showCandidates(): void {
    this.showStatus();
    showRows(this.gList, CountryManager.getInstance().votePlayerlist, TEXT_NOBODY);
  }
}
