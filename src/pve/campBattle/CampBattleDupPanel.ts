/*
 * Shows one camp's dungeons as a list, with the attempts that are left and a button to buy more.
 * `show` fills the list for a camp and then opens the panel; after that, events from the
 * controller keep it up to date. The rows hold no state of their own: they ask the manager what is
 * passed and leave challenges and sweeps to the controller.
 */
import { pageList } from '#activity/shared/pageList';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { amountsOf } from '#items/prop/amounts';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { ComBuyTimesPanel } from '#ui/buyTimes/ComBuyTimesPanel';
import { ComBuyTimesType } from '#ui/buyTimes/ComBuyTimesVo';
import type { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { type StageLook, StageRow } from '../stage/StageRow';
import { CampBattleController } from './CampBattleController';
import { type CampBattleConfigVo, CampBattleManager } from './CampBattleManager';
import { TEXT_TITLE } from './texts';

const TEXT_ATTEMPTS = 33412;
const TEXT_BUY = 33413;
const TEXT_NO_MORE = 33414;
const TEXT_LOCKED = 7617002;
const NOTE_TEXTS = { first: 7617302, sweep: 7617303 };
const HELP = 1034;
const TOP_GRADE = 6;

const manager = () => CampBattleManager.getInstance();

class CampBattleDupItem extends StageRow<CampBattleConfigVo> {
  /**
   * Two neighbouring dungeons share a grade: numbers 1 and 2 give 1, number 3 gives ceil(1.5) = 2,
   * and from number 11 on it stays at 6. A passed dungeon shows the award for a sweep, any other
   * the one for the first win. A `pre_id` of 0 means that no dungeon has to be passed first, so
   * the row is never locked.
   */
  protected describe(dungeon: CampBattleConfigVo): StageLook {
    const { id, pre_id, number } = dungeon;
    const isPassed = manager().checkPass(id);
    const controller = CampBattleController.getInstance();
    return {
      sign: `${number}`,
      grade: Math.min(TOP_GRADE, Math.ceil(number / 2)),
      name: LanguageUtil.getLanguage(TEXT_TITLE, number),
      note: LanguageUtil.getLanguage(isPassed ? NOTE_TEXTS.sweep : NOTE_TEXTS.first),
      awards: amountsOf(isPassed ? dungeon.award : dungeon.first_award),
      lock: pre_id && !manager().checkPass(pre_id) ? LanguageUtil.getLanguage(TEXT_LOCKED) : '',
      isPassed,
      challenge: () => controller.askForDungeon(dungeon),
      sweep: () => controller.sendSweepCmd(dungeon),
    };
  }
}

/** The list of one camp's dungeons. */
export class CampBattleDupPanel extends PopPanel {
  gImgBanner: Image;
  gTxtAttempts: Label;
  gBtnBuy: SimpleButton;
  gBtnHelp: SimpleButton;
  private gList: LumScroller;

  constructor() {
    super('skins.campBattleDupPanel', Frame.MAIN);
    this.setImgTitle(315);
  }

  protected override configUI(): void {
    this.gList = this.addChild(pageList(CampBattleDupItem, 296, 1034));
    this.onTap(this.gBtnBuy, this.offerAttempts);
    this.onTap(this.gBtnHelp, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
  }

  /**
   * Expects the camp's number. It must be called instead of `open`, because the banner and the
   * list are set only here.
   */
  show(type: number): void {
    const ladder = manager().getConfigListByType(type);
    const next = ladder.findIndex(({ id }) => !manager().checkPass(id));
    this.gImgBanner.loadByURL(UrlManager.getCampBattleBannerUrl(type));
    this.gList.dataProvider = ladder;
    // Aims at the row before the first dungeon that is not passed: with 3 of 10 passed, `next` is
    // 3 and the index is 2. When all are passed, `next` is -1 and the index is that of the last
    // row, 9.
    this.gList.scrollToIndex((next < 0 ? ladder.length : next) - 1);
    this.open();
  }

  override active(): void {
    super.active();
    // A newly passed dungeon changes the note, award and lock of rows, so the list is drawn again.
    // A change of the attempts touches only the label.
    this.listen(EventName.CAMP_BATTLE_INFO_UPDATE, () => {
      this.gList.updateData();
      this.updateTimes();
    });
    this.listen(EventName.CAMP_BATTLE_TIMES_UPDATE, this.updateTimes);
    this.updateTimes();
  }

  /**
   * Leaving a ladder leads back to the choice of camps, and a tap beside the panel goes the same
   * way.
   */
  protected override closeBtnTouchHandler(): void {
    this.close();
    this.appDispatcher(EventName.OPEN_CAMP_BATTLE_PANEL);
  }

  protected override closeAreaTouchHandler(): void {
    this.closeBtnTouchHandler();
  }

  private updateTimes(): void {
    const { leftCount, freeCount } = manager();
    // The left number can exceed the right one, since bought attempts count only on the left: 5
    // free, 4 bought and 1 used give 8/5.
    const count = HtmlUtil.color(`${leftCount}/${freeCount}`, leftCount > 0 ? ColorUtil.GREEN_STR : ColorUtil.RED_STR);
    this.gTxtAttempts.htmlText = LanguageUtil.getLanguage(TEXT_ATTEMPTS, count);
  }

  private offerAttempts(): void {
    const { buyCount: curBuyCount, maxBuyCount, buyCost: priceList } = manager();
    const tips = LanguageUtil.getLanguage(TEXT_BUY);
    // Once the limit of purchases is reached, a message takes the place of the purchase window.
    if (curBuyCount >= maxBuyCount) Message.say(TEXT_NO_MORE);
    else ComBuyTimesPanel.show({ type: ComBuyTimesType.CAMP_BATTLE, priceList, tips, curBuyCount, maxBuyCount });
  }
}
