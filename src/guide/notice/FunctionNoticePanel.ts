/*
 * Shows the notices in a list, with the rewards, the progress and the buttons of the selected one.
 * Opening fetches the list and then selects a notice, in that order, since `select` reads
 * `gNotices`. A claim leaves as an event; the update with the new state makes the window fetch the
 * list again, and the success event then moves the selection to the next reward that is ready.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { cityLevel } from '#maincity/level/cityLevel';
import { MapManager } from '#pve/campaign/data/MapManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { PropRow } from '#ui/item/PropRow';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { stayWhileClaiming } from '#ui/widget/dropStrayTaps';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { followJump } from '../functionOpen/followJump';
import { SystemOpenManager } from '../functionOpen/SystemOpenManager';
import { FunctionNoticeItem } from './FunctionNoticeItem';
import { FunctionNoticeManager } from './FunctionNoticeManager';
import type { FunctionNoticeVo } from './FunctionNoticeVo';
import { NoticeGoal, NoticeState } from './messages';

const TEXT_NOT_YET = 1000819;
/** The text for each `NoticeGoal`. The goals are numbered from 1. */
const PROGRESS_TEXTS = [1000820, 1000821, 1000822];
const GLEAM = 4115;

/** The window with the functions that open next, and the rewards of the chosen one. */
export class FunctionNoticePanel extends PopPanel {
  gRewards: PropRow;
  gTxtProgress: Label;
  gBtnGet: SimpleButton;
  gBtnGo: SimpleButton;
  private gList: LumScroller;
  private gGleam: LoopingEffect;
  /**
   * A snapshot from the manager. Its states stay as they were until `updateList` replaces it.
   */
  private gNotices: FunctionNoticeVo[];
  /**
   * The place of the selected notice in `gNotices`; the buttons and `jump` act on it.
   */
  private gIndex: number;

  constructor() {
    super('skins.functionNoticePanel', Frame.MAIN_RISING);
    this.setImgTitle(417);
  }

  protected override configUI(): void {
    this.gList = this.addChild(new LumScroller(FunctionNoticeItem, 618, 0, 6, 20, 6, 2));
    this.gList.setOrientation('rows', 4);
    this.gList.anchors = { left: 10, top: 87, bottom: 208 };
    // If the list were cleared when the window closes, its cells would ask for the campaign, even after a logout.
    this.gList.isDeActiveClear = false;
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, ({ data }) => this.select(data as number));
    this.gGleam = new LoopingEffect(GLEAM, (effect) => {
      effect.customScaleX = 0.9;
      effect.customScaleY = 0.9;
      effect.showEffect(64, 26, this.gBtnGet);
    });
    this.onTap(this.gBtnGet, this.claim);
    this.onTap(this.gBtnGo, this.go);
    stayWhileClaiming(this.gBtnGet, this.gBtnGo);
  }

  override active(): void {
    super.active();
    this.listen(EventName.FUNCTION_NOTICE_UPDATE, this.refresh);
    // The new state arrives before this event, so the list is already fresh and the notice just
    // claimed isn't found again. If no other reward is ready, the selection stays where it is.
    this.listen(EventName.FUNCTION_NOTICE_GET_SUCCESS, () => this.moveTo(NoticeState.CLAIMABLE));
    this.gIndex = 0;
    this.updateList();
    // `moveTo` selects as it searches, so the order of the conditions is the order of preference:
    // a ready reward, then a goal still ahead. If all notices are claimed, both fail and the first
    // one is selected.
    if (!this.moveTo(NoticeState.CLAIMABLE) && !this.moveTo(NoticeState.AHEAD)) this.select(0);
  }

  override deActive(): void {
    super.deActive();
    this.gGleam.shown = false;
  }

  /**
   * Gives 0 if the function has no config; `select` then hides the button that leads there.
   */
  private get jump(): number {
    return SystemOpenManager.getInstance().getSystempOpenConfigVo(this.gNotices[this.gIndex].funcId)?.handlerType ?? 0;
  }

  /**
   * The list is sorted by `seq`, which an update of states doesn't touch, so the same index still
   * means the same notice.
   */
  private refresh(): void {
    this.updateList();
    this.select(this.gIndex);
  }

  private updateList(): void {
    this.gNotices = FunctionNoticeManager.getInstance().getVoList();
    this.gList.updateData(this.gNotices);
  }

  /** Selects the first notice in this state. Returns false if there is none. */
  private moveTo(wanted: number): boolean {
    const index = this.gNotices.findIndex(({ state }) => state === wanted);
    if (index < 0) return false;
    this.gList.scrollToIndex(index);
    this.select(index);
    return true;
  }

  private select(index: number): void {
    const notice = this.gNotices[index];
    // An empty list ends here, and the index, texts and buttons stay as they are.
    if (!notice) return;
    const isClaimed = notice.state === NoticeState.CLAIMED;
    const isReady = notice.state === NoticeState.CLAIMABLE;
    // This has to come before `jump` is read below, because the getter finds the notice through
    // `gIndex`.
    this.gIndex = index;
    this.gList.itemIndex = index;
    this.gRewards.show(notice.rewards, (cell) => isClaimed && cell.showGouMark2());
    // A notice ahead shows this button disabled, and a claimable one shows it enabled with the
    // gleam. Once claimed, it gives way to the other button, provided there is a place to go to.
    this.gBtnGet.visible = !isClaimed;
    this.gBtnGet.enabled = isReady;
    this.gGleam.shown = isReady;
    this.gBtnGo.visible = isClaimed && this.jump > 0;
    this.gTxtProgress.htmlText = isClaimed ? '' : progressText(notice);
  }

  private claim(): void {
    const { id, state } = this.gNotices[this.gIndex];
    if (state === NoticeState.CLAIMABLE) this.appDispatcher(EventName.FUNCTION_NOTICE_GET, id);
    else Message.say(TEXT_NOT_YET);
  }

  private go(): void {
    followJump(`${this.jump}`, () => this.close());
  }
}

function progressOf({ type, typeValue }: FunctionNoticeVo): [reached: number, goal: number] {
  if (type === NoticeGoal.CITY_LEVEL) return [cityLevel(), typeValue];
  if (type === NoticeGoal.MAIN_BUILDING) return [MainCityManager.getInstance().getMainCityLv(), typeValue];
  const campaign = MapManager.getInstance();
  // Cities are compared by their place in the campaign, not by id. An unknown city has place 0.
  const placeOf = (cityId: number) => campaign.getCityData(cityId)?.sort ?? 0;
  // The furthest city passed counts: with places 3, 7 and 5 passed and a goal at 9, the result is
  // [7, 9]. The leading 0 matters when no city is passed, as `Math.max` without arguments gives
  // -Infinity.
  return [Math.max(0, ...campaign.passCityId.map(placeOf)), placeOf(typeValue)];
}

function progressText(notice: FunctionNoticeVo): string {
  const [reached, goal] = progressOf(notice);
  // Reaching the goal exactly is enough: 7 of 7 is green and 6 of 7 is red, for both numbers.
  const color = reached >= goal ? ColorUtil.GREEN_STR : ColorUtil.RED_STR;
  const values = [reached, goal].map((value) => HtmlUtil.color(value, color));
  return LanguageUtil.getLanguage(PROGRESS_TEXTS[notice.type - 1], ...values);
}
