/*
 * Shows the login rewards one day at a time, with a strip of days above which the player can pick
 * from. Strip, arrows and the controller's showNextDay lead to setDayId, which alone switches the
 * shown day and redraws what depends on it. A claim goes out as a bus event; the new states come
 * back through onStates, and the shown day changes only after the reward's display is closed. The
 * tutorial's pointers are set anew with each change of day.
 */
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Point } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { tutorial } from '#guide/tutorial/tutorial';
import { MainUIController } from '#maincity/hud/MainUIController';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { PropRow } from '#ui/item/PropRow';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ClaimState } from '../shared/ClaimState';
import { LoginRewardManager } from './LoginRewardManager';
import { NewLoginAwardItem, TEXT_DAY } from './NewLoginAwardItem';

const TITLE = 68;
const TEXT_NOT_YET = 65001;
const TEXT_HAD_IT = 65003;
const EFFECT_GLEAM = 9003;
const EFFECT_PETALS = 5047;
const PETALS = [
  [100, 520],
  [300, 500],
  [500, 560],
];
/**
 * The strip shows 616 / 140 = 4.4 days at a time.
 */
const STRIP = { width: 616, pitch: 140, slideTime: 100 };
const STAGE = 'LOGIN_GIFT';
const Step = { CLAIM: 3, CLOSE: 4 };

const track = () => LoginRewardManager.getInstance();

export class NewLoginAwardView extends PopPanel {
  gImgTop: Image;
  gImgContent: Image;
  gImgPropBg: Image;
  gGroupStrip: Group;
  gTxtDay: Label;
  gTxtDes: Label;
  gAwards: PropRow;
  gBtnPrev: SimpleButton;
  gBtnNext: SimpleButton;
  gBtnGet: SimpleButton;
  gImgTaken: Image;
  private gStrip: LumScroller;
  private gGleam: LoopingEffect;
  private gPetals: LoopingEffect[];
  /** The day that is shown; 0 while the window is closed. */
  private gDayId: number;

  constructor() {
    super('skins.newLoginAwardView', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gDayId = 0;
    this.gStrip = this.gGroupStrip.addChild(new LumScroller(NewLoginAwardItem, STRIP.width, this.gGroupStrip.height));
    this.gStrip.setOrientation('columns');
    // Days count from 1 and the strip's items from 0. This fits only while the days run without
    // gaps, as setDayId also assumes.
    this.gStrip.addEventListener(LumScroller.ITEM_SELECTED, () => this.setDayId(this.gStrip.itemIndex + 1));
    this.gGleam = new LoopingEffect(EFFECT_GLEAM, (effect) => effect.showEffect(301, 222, this.gBtnGet));
    this.gPetals = PETALS.map(([x, y]) => new LoopingEffect(EFFECT_PETALS, (effect) => effect.showEffect(x, y, this)));
    this.onTap(this.gBtnPrev, () => this.setDayId(this.gDayId - 1));
    this.onTap(this.gBtnNext, () => this.setDayId(this.gDayId + 1));
    this.onTap(this.gBtnGet, this.claim);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_LOGINREWARD_VIEW, this.onStates);
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    this.gImgTop.loadByURL(UrlManager.getLoginAwardTopBgURL());
    this.gImgPropBg.loadByURL(UrlManager.getLoginAwardPropBgURL());
    for (const petals of this.gPetals) petals.shown = true;
    const { days } = track();
    const day = track().getNextRecDay();
    this.gStrip.updateData(days, true);
    // Placed at once, so that setDayId finds nothing left to slide. With 7 days the furthest
    // position is 980 - 616 = 364, so day 4 stops there instead of at 420. With 4 days the limit
    // would be -56, and the outer maximum makes it 0.
    this.gStrip.scrollH = Math.max(0, Math.min((day - 1) * STRIP.pitch, days.length * STRIP.pitch - STRIP.width));
    // Works only because gDayId is 0 here. If it still held this day, setDayId would return before
    // drawing anything.
    this.setDayId(day);
    this.gStrip.slideIn();
  }

  override deActive(): void {
    super.deActive();
    // Lets the next opening draw its day even if it is the same one, and makes dayState undefined
    // meanwhile.
    this.gDayId = 0;
    stopTweens(this.gStrip);
    for (const effect of [this.gGleam, ...this.gPetals]) effect.shown = false;
  }

  override getCloseTargetPos(): Point | null {
    return MainUIController.getInstance().getSceneIconPos(SystemIconID.LOGINREWARD_ICON);
  }

  protected override closeBtnTouchHandler(): void {
    super.closeBtnTouchHandler();
    if (tutorial.checkIsInGuide(STAGE, Step.CLOSE)) tutorial.removeGuideArrow(true);
  }

  /** Call this when the player has seen what he has won. */
  showNextDay(): void {
    // The reward's display can outlast the window, so the call may come after it was closed.
    if (!this.isPop) return;
    this.setDayId(track().getNextRecDay());
    // Needed although setDayId does this too: it returns early if the player has already moved to
    // that day.
    this.addGuide();
  }

  private get dayState(): number | undefined {
    return track().receiveStateList.get(this.gDayId);
  }

  private setDayId(day: number): void {
    const { loginRewardInfoData, loginRewardDesList } = track();
    const info = loginRewardInfoData.get(day);
    // Stops at both ends, since day 0 and the day after the last have no info, and ignores the day
    // already shown.
    if (!info || day === this.gDayId) return;
    const { gStrip, gAwards } = this;
    // Set before the strip's index, so that a selection event for this same day ends at the check
    // above.
    this.gDayId = day;
    this.gBtnPrev.visible = day > 1;
    this.gBtnNext.visible = day < loginRewardInfoData.size;
    gStrip.itemIndex = day - 1;
    // Scrolls only as far as needed to bring the day fully into view. From 0, day 5 gives 5 * 140
    // - 616 = 84, its right edge at the border. From 364, day 2 gives 140, its left edge at the
    // border. A day already in view leaves the position as it is.
    const scrollH = Math.min((day - 1) * STRIP.pitch, Math.max(gStrip.scrollH, day * STRIP.pitch - STRIP.width));
    tween(gStrip, { replace: true }).to({ scrollH }, STRIP.slideTime);
    this.gTxtDay.text = LanguageUtil.getLanguage(TEXT_DAY, day);
    this.gTxtDes.text = loginRewardDesList.get(day)?.des ?? '';
    this.gImgContent.loadByURL(UrlManager.getLoginAwardContentBgURL(day));
    gAwards.show(info.rewardArr);
    this.updateBtnView();
    this.addGuide();
  }

  /**
   * A ready day has a gleaming, enabled button, a locked one a disabled button, and a taken one
   * the image instead of the button.
   */
  private updateBtnView(): void {
    const { dayState } = this;
    this.gBtnGet.visible = dayState !== ClaimState.TAKEN;
    this.gBtnGet.enabled = dayState === ClaimState.READY;
    this.gGleam.shown = dayState === ClaimState.READY;
    this.gImgTaken.visible = dayState === ClaimState.TAKEN;
  }

  /**
   * Reached from the button and from the tutorial's pointer, so the state is tested here again. A
   * day without a state is answered like a locked one.
   */
  private claim(): void {
    if (this.dayState === ClaimState.READY) this.appDispatcher(EventName.SEND_LOGINREWARD_RECEIVE, this.gDayId);
    else Message.say(this.dayState === ClaimState.TAKEN ? TEXT_HAD_IT : TEXT_NOT_YET);
  }

  /**
   * Keeps the claimed day in place, now marked as taken. Moving on is left to showNextDay.
   */
  private onStates(): void {
    this.gStrip.updateData(track().days);
    this.updateBtnView();
  }

  /**
   * Runs on a change of day, on DO_NEXT_GUIDE and after a reward was seen. Both steps are offered
   * to the tutorial each time, with the claim only for a day that is ready.
   */
  private addGuide(): void {
    const finger = { stage: STAGE };
    if (this.dayState === ClaimState.READY)
      tutorial.pointAt({ ...finger, step: Step.CLAIM, view: this.gBtnGet, tap: () => this.claim() });
    // The tutorial waits for a claim that isn't possible, so its stage ends here.
    else if (tutorial.checkIsInGuide(STAGE, Step.CLAIM)) tutorial.recordGuideStageEnd(STAGE);
    if (this.gBtnClose)
      tutorial.pointAt({ ...finger, step: Step.CLOSE, view: this.gBtnClose, tap: () => this.close() });
  }
}
