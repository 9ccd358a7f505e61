/*
 * Draws one chapter of the handbook and turns taps on it into bus events. The panel first sets
 * `index`, then calls `setData`, and sets `arrowBtnVisible` last, since the arrows depend on the
 * index. The chapter's state decides what is shown: the unlock text while it is locked, the claim
 * button once it is ready, and the button to its world goal after the award is taken. The card
 * doesn't turn pages or change states itself; it waits for the panel to hand it new data.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { pursueAnytime } from '#warmap/goal/pursue';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { ClaimState } from '../shared/ClaimState';
import { M_KING_MANUAL_DRAW } from './messages';
import { type OverlordManualConfigVo, TIMED_CHAPTER, unlockTimeOf } from './OverlordManualConfigVo';
import { OverlordManualManager } from './OverlordManualManager';

const DURATION_STYLE = 7;
const GREEN = '#2c7a34';
/** How far the text about unlocking moves up to make room for the time below it. */
const ABOVE_TIME = 12;

/** A chapter's card. */
export class OverlordManualItemView extends BaseContainer {
  gImgBg: Image;
  gImgTitle: Image;
  gTxtDes: Label;
  gTxtUnlock: Label;
  gTxtTime: Label;
  gAwards: PropRow;
  gBtnGet: SimpleButton;
  gBtnGo: SimpleButton;
  gImgLeft: Image;
  gImgRight: Image;
  gAreaLeft: Group;
  gAreaRight: Group;
  gEndLeft: Group;
  gEndRight: Group;
  /**
   * Kept from the last `setData`, because the taps and the countdown need the chapter later.
   */
  private gChapter: OverlordManualConfigVo;
  private gIndex: number;

  constructor() {
    super('skins.overlordManualItemSkin');
  }

  protected override configUI(): void {
    // The card lets drags through to the panel behind it.
    this.touchArea = false;
    this.gIndex = 0;
    this.onTap(this.gBtnGet, this.claim);
    this.onTap(this.gBtnGo, this.go);
    this.onTap(this.gAreaLeft, () => this.appDispatcher(EventName.VIEW_TOUCH_LEFT_ARROW));
    this.onTap(this.gAreaRight, () => this.appDispatcher(EventName.VIEW_TOUCH_RIGHT_ARROW));
  }

  get index(): number {
    return this.gIndex;
  }

  /** Together the cards look like one scroll, whose ends are on the first and the last card. */
  set index(index: number) {
    this.gIndex = index;
    this.gEndLeft.visible = index === 0;
    this.gEndRight.visible = index === OverlordManualManager.getInstance().maxCount - 1;
  }

  /**
   * Reads `gIndex`, so the index has to be set first. An arrow also stays hidden where no page
   * follows: with 5 chapters, card 0 has no left arrow and card 4 no right one.
   */
  set arrowBtnVisible(isShown: boolean) {
    const isLast = this.gIndex === OverlordManualManager.getInstance().maxCount - 1;
    for (const part of [this.gImgLeft, this.gAreaLeft]) part.visible = isShown && this.gIndex > 0;
    for (const part of [this.gImgRight, this.gAreaRight]) part.visible = isShown && !isLast;
  }

  /**
   * May be called again on the same card when states change, so every part is set for every state
   * and nothing is left over from the previous one.
   */
  setData(chapter: OverlordManualConfigVo): void {
    const { background, banner, des, unlockDes, awardList, state, type } = chapter;
    const isTimed = type === TIMED_CHAPTER;
    const isLocked = state === ClaimState.LOCKED;
    this.gChapter = chapter;
    this.gImgBg.loadByURL(UrlManager.getOverlordManualBgByType(background));
    this.gImgTitle.loadByURL(UrlManager.getImgTitleByBanner(banner));
    this.gTxtDes.htmlText = des;
    this.gTxtUnlock.htmlText = unlockDes;
    this.gTxtUnlock.pivot.y = isTimed ? ABOVE_TIME : 0;
    this.gTxtUnlock.visible = isLocked;
    this.gBtnGet.visible = state === ClaimState.READY;
    this.gBtnGo.visible = state === ClaimState.TAKEN;
    // The tick is added to the award's cells only after the claim; in other states the callback
    // ends at the comparison.
    this.gAwards.show(awardList, (cell) => state === ClaimState.TAKEN && cell.showGouMark2());
    this.gTxtTime.visible = isLocked && isTimed;
    // A countdown from an earlier call is stopped first, as the chapter may have been unlocked
    // since then.
    stopCountDown(this.gTxtTime);
    if (this.gTxtTime.visible) this.countDown();
  }

  /**
   * Without this the countdown would go on writing to the label of an inactive card.
   */
  override deActive(): void {
    super.deActive();
    stopCountDown(this.gTxtTime);
  }

  private countDown(): void {
    // At 0 seconds the text is empty. The unlocking itself isn't done here but comes as a new
    // state from the server.
    const left = (seconds: number) =>
      seconds ? HtmlUtil.color(TimeUtil.getTimeStrBySecond(seconds, DURATION_STYLE), GREEN) : '';
    // With `para` of [3, 3600], the target is two days and one hour after the midnight that began
    // the opening day.
    countDown(this.gTxtTime, unlockTimeOf(this.gChapter, CampaignHallManager.getInstance().openServerTime), left);
  }

  /**
   * The controller turns this event into `C_KING_MANUAL_DRAW`. The attempt is tied to the answer
   * `M_KING_MANUAL_DRAW`, while the new state of the chapter arrives separately in an update.
   */
  private claim(): void {
    const { tempId } = this.gChapter;
    attempt(EventName.REQUEST_KING_MANUAL_DRAW, { id: tempId }).until(M_KING_MANUAL_DRAW);
  }

  private go(): void {
    // The handbook closes only if the goal could be followed, so otherwise the player stays on the
    // card.
    if (pursueAnytime(this.gChapter.funId)) this.appDispatcher(EventName.CLOSE_OVERLORD_MANUAL_PANEL);
  }
}
