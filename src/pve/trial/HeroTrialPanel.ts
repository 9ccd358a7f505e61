/*
 * Shows the trial's floors as a scrolling list, together with the player's bonuses, the resets
 * left and the mark for awards. Opening the window empties the old list and asks for new data; the
 * answers reach `HeroTrialManager` first, and the events that follow make the window read them
 * there. While a choice of bonus is pending, `gIsBuffSelected` is false and blocks the floors and
 * the gated buttons. The window sends no request to the server itself: it sends events, which the
 * controller turns into requests.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { NoAlertType } from '#core/const/NoAlertType';
import { PropShopType } from '#core/const/PropShopType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { tween } from '#engine/time/tween';
import { AttConst } from '#hero/att/AttConst';
import { HeroProertyTips } from '#hero/skill/HeroProertyTips';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { TrialParam } from './constants';
import { HeroTrialManager } from './HeroTrialManager';
import type { TrialFloorBaseVo } from './records';
import { TRIAL_FLOOR_HEIGHT, TrialFloorItemView } from './TrialFloorItemView';
import { TEXT_NO_RESETS } from './texts';

const TEXT_RESETS = 64108;
const TEXT_RESET = 64110;
const TEXT_PASSED = 64111;
const TEXT_TOO_HIGH = 64112;
const TEXT_BONUSES = 64204;
const TEXT_BONUSES_NOTE = 64202;
const SWEEP_TEXTS = { floor: 7623002, level: 7623003, done: 7623004 };
const TITLE = 7623000;
const HELP = 1006;
/** The list's place. `top` leaves room above the first row for the head of the highest guard. */
const LIST = { width: 624, height: 732, top: 30 };
/**
 * How many floors above the current one stay in view when the list scrolls to it.
 */
const FLOORS_ABOVE = 2;
const FADE_TIME = 40;

const manager = () => HeroTrialManager.getInstance();

export class HeroTrialPanel extends PopPanel {
  gTrialBg: Image;
  gGroup: Group;
  gGroupBuffs: Group;
  gLblNoAttri: Label;
  gLblDetailAttri: Label;
  gResetTxt: Label;
  gBtnReset: SimpleButton;
  gBtnSweep: SimpleButton;
  gBtnEmbattle: SimpleButton;
  gBtnShop: SimpleButton;
  gBtnRules: SimpleButton;
  gBtnAward: SimpleButton;
  private gList: LumScroller;
  private gTips?: HeroProertyTips;
  private gIsFirstShow: boolean;
  private gIsBuffSelected: boolean;

  constructor() {
    super('skins.heroTrialPanel', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gTrialBg.loadByURL(UrlManager.getTrialPanelBg());
    this.gList = this.gGroup.addChild(new LumScroller(TrialFloorItemView, LIST.width, LIST.height, 0, 0, 0, LIST.top));
    // Ties the list's height to `gGroup`, which is why `refreshFloorList` works out the scroll
    // limit from the group's height and not from `LIST.height`.
    this.gList.anchors = { top: 0, bottom: 0 };
    this.gList.bounces = false;
    // `data` is the index of the row, not the number of the floor. The highest floor is in the
    // first row, so the two run in opposite directions.
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, ({ data }: LumEvent<number>) => {
      if (this.gIsBuffSelected) this.attackFloor(this.gList.dataProvider[data] as TrialFloorBaseVo);
    });
    // The flag is read at each tap, so buttons set up once here follow every later lock and
    // unlock.
    const gated = (button: DisplayObject, act: () => void) => this.onTap(button, () => this.gIsBuffSelected && act());
    gated(this.gBtnEmbattle, () => this.appDispatcher(EventName.OPEN_TRIAL_BATTLE_PANEL));
    gated(this.gBtnShop, () => this.appDispatcher(EventName.OPEN_PROPSHOP_VIEW, PropShopType.SMELT));
    gated(this.gBtnRules, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
    gated(this.gBtnAward, () => this.appDispatcher(EventName.OPEN_TRIAL_FLOOR_AWARD_PANEL));
    gated(this.gBtnSweep, () => this.offerSweep());
    // These two aren't gated and also work while a bonus has yet to be chosen.
    this.onTap(this.gBtnReset, this.offerReset);
    this.onTap(this.gLblDetailAttri, this.showBonuses);
  }

  override active(): void {
    super.active();
    this.listen(EventName.TRIAL_LIST_UPDATE, this.refreshFloorList);
    this.listen(EventName.TRIAL_SWEEP_UPDATE, this.refreshFloorList);
    this.listen(EventName.TRIAL_BUFF_ATTRI_UPDATE, this.updateBonuses);
    this.listen(EventName.TRIAL_FLOOR_AWARD_UPDATE, this.updateAwardState);
    this.listen(EventName.OPEN_TRIAL_BUFF_SELECT_PANEL, () => (this.gIsBuffSelected = false));
    this.listen(EventName.HERO_TRIAL_SELECT_BUFF, () => (this.gIsBuffSelected = true));
    // Set again at each opening, so that a lock from an earlier visit doesn't stay. If a choice is
    // still pending, the answer to `REQUEST_TRIAL_BUFF_DATA` locks the window anew.
    this.gIsFirstShow = this.gIsBuffSelected = true;
    this.gList.dataProvider = [];
    this.gResetTxt.text = '';
    // Bonuses and the award mark are drawn from what the manager holds already, since the
    // listeners above hear later changes only.
    this.updateBonuses();
    this.updateAwardState();
    this.appDispatcher(EventName.REQUEST_TRIAL_DATA);
    this.appDispatcher(EventName.REQUEST_TRIAL_BUFF_DATA);
  }

  private refreshFloorList(): void {
    const { trialVo } = manager();
    if (!trialVo) return;
    const { floorList, maxFloorId, curFloorId, leftReset } = trialVo;
    // The current floor has `maxFloorId - curFloorId` rows above it. With 50 floors and the player
    // at 20, 50 - 20 - 2 = 28 rows are scrolled away, and floors 22 and 21 stay visible above 20.
    const rowsHidden = maxFloorId - curFloorId - FLOORS_ABOVE;
    // The furthest useful scroll: the space at the top plus all rows, less the visible height. It
    // holds the list at its end when the player is on the lowest floors.
    const limit = LIST.top + TRIAL_FLOOR_HEIGHT * maxFloorId - this.gGroup.height;
    this.gList.updateData(floorList);
    // Near the top the number of hidden rows turns negative, such as 50 - 49 - 2 = -1, and the
    // outer `Math.max` makes it 0. It does the same if all rows fit and `limit` is negative.
    this.gList.scrollV = Math.max(0, Math.min(TRIAL_FLOOR_HEIGHT * rowsHidden, limit));
    this.gResetTxt.text = `${LanguageUtil.getLanguage(TEXT_RESETS)}${leftReset}`;
    // The rows fade in with the first data after opening. Later updates, from a reset or a sweep,
    // change the list without the effect.
    if (!this.gIsFirstShow) return;
    this.gIsFirstShow = false;
    // The floors appear one after the other from the lowest, and each takes longer than the one before.
    for (const [turn, row] of this.gList.shownCells.reverse().entries()) {
      row.alpha = 0;
      // Each wait is the sum of the fades before it, so a row starts when the one below has
      // finished: waits of 0, 40, 120 and 240 go with fades of 40, 80, 120 and 160.
      tween(row, { replace: true })
        .wait((FADE_TIME * turn * (turn + 1)) / 2)
        .to({ alpha: 1 }, FADE_TIME * (turn + 1));
    }
  }

  private updateBonuses(): void {
    const bonuses = manager().buffAttriDataList;
    this.gLblNoAttri.visible = !bonuses.length;
    this.gLblDetailAttri.visible = bonuses.length > 0;
    // The number of labels is fixed by the group. Labels without a bonus are emptied, and bonuses
    // beyond the last label appear in the tips of `showBonuses`, which get the whole list.
    (this.gGroupBuffs.children as Label[]).forEach((row, at) => {
      const bonus = bonuses[at];
      row.htmlText = bonus
        ? AttConst.getAttNameAndValue2(bonus.type.value, bonus.value, '#c9b896', 21, ColorUtil.GREEN_STR, 21)
        : '';
    });
  }

  private updateAwardState(): void {
    this.gBtnAward.marked = manager().getHeroTrialBubbleState();
  }

  /**
   * Just the current floor can be opened. With the player at 20, floor 19 gives `TEXT_PASSED`, and
   * 21 gives `TEXT_TOO_HIGH` with 20 in the message.
   */
  private attackFloor({ floorId }: TrialFloorBaseVo): void {
    const current = manager().trialVo?.curFloorId ?? 0;
    if (floorId < current) Message.say(TEXT_PASSED);
    else if (floorId > current) Message.say(TEXT_TOO_HIGH, current);
    else this.appDispatcher(EventName.SHOW_TRIAL_FLOOR_VIEW, floorId);
  }

  private offerReset(): void {
    const { trialVo } = manager();
    if (!trialVo) return;
    const price = trialVo.resetCostCount;
    const question = LanguageUtil.getLanguage(TEXT_RESET, price);
    // Runs as the callback of the question, so a tap on the button alone doesn't reset anything.
    const reset = () => this.appDispatcher(EventName.HERO_TRIAL_RESET);
    if (trialVo.leftReset <= 0) Message.say(TEXT_NO_RESETS);
    else AlertII.ask(question, reset, this, NoAlertType.TRIAL_BUY_BUFF, price);
  }

  private offerSweep(): void {
    const { trialVo } = manager();
    if (!trialVo) return;
    // The first condition that fails picks the message. Level and VIP level are alternatives, so
    // one of them is enough. A sweep also counts as done when the current floor is past the best
    // one, such as 31 after a best of 30.
    if (!trialVo.isFloorIdxEnough) Message.say(SWEEP_TEXTS.floor, param(TrialParam.SWEEP_FLOOR));
    else if (!trialVo.isLevelEnough && !trialVo.isVipLvEnough)
      Message.say(SWEEP_TEXTS.level, param(TrialParam.SWEEP_LEVEL), param(TrialParam.SWEEP_VIP));
    else if (trialVo.isSweep || trialVo.curFloorId > trialVo.maxPassFloorId) Message.say(SWEEP_TEXTS.done);
    else this.appDispatcher(EventName.OPEN_TRIAL_SWEEP_PANEL);
  }

  private showBonuses(): void {
    this.gTips ??= new HeroProertyTips();
    this.gTips.setTitleDesc(LanguageUtil.getLanguage(TEXT_BONUSES), LanguageUtil.getLanguage(TEXT_BONUSES_NOTE));
    this.gTips.updatePropertys(manager().buffAttriDataList, true);
    this.gTips.open();
  }
}
