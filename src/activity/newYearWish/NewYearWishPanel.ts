/*
 * Draws the wish page: the stages in a row, the bar of collected knots, and one button whose
 * meaning changes with the wish's progress. All state lives in `NewYearWishManager`; its update
 * events lead to `updateView`, which redraws the whole page from it. Taps send requests and change
 * nothing here, so the page follows only when the manager has taken in the answer.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { iconUrlOf } from '#items/prop/propOf';
import { buyGood, priceText } from '#pay/recharge/goods';
import { PropShopManager } from '#pay/shop/PropShopManager';
import { RoleManager } from '#player/role/RoleManager';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { filledPart } from '../shared/race/StageBar';
import { M_AA_NEWYEAR_WISH_AWARD_SELECT_FINISH, M_AA_NEWYEAR_WISH_STAGE_DRAW } from './messages';
import { NewYearWishManager } from './NewYearWishManager';
import { TEXT_PICK_FIRST } from './texts';
import { WishStageItem } from './WishStageItem';

const TEXT_BUY = 996157;
const TEXT_WISH = 996158;
const TEXT_WISHED = 996159;
const TEXT_SURE = 996160;
const TEXT_GATHER = 996162;
const TEXT_LAST_DAY_ONLY = 996163;
const DAY = 86400;
/** The distance from one stage to the next, and from a stage's edge to its middle. */
const PITCH = 107;
const MIDDLE = 56;

const text = LanguageUtil.getLanguage;
const wish = () => NewYearWishManager.getInstance();

export class NewYearWishPanel extends OperateActivityBaseView {
  gBar: ProgressBar;
  gGroup: Group;
  gImgKnot: Image;
  gTxtKnots: Label;
  gBtnAddKnot: SimpleButton;
  gBtnWish: SimpleButton;
  gImgBought: Image;
  readonly gStages: WishStageItem[];

  constructor() {
    super('newYearWishViewSkins');
    this.gStages = [];
    this.gImgKnot.loadByURL(iconUrlOf(MoneyId.CHINESE_KNOT));
    this.onTap(this.gBtnAddKnot, this.buyKnots);
    this.onTap(this.gBtnWish, this.goOn);
  }

  override active(): void {
    super.active();
    // The recharge event matters as well, because the button can show a price.
    for (const event of [EventName.UPDATE_NEW_YEAR_WISH_PANEL, EventName.UPDATE_RECHARGE_VIEW])
      this.listenPerFrame(event, this.updateView);
  }

  protected override updateView(): void {
    const isBought = wish().getIsBuy();
    this.gBtnWish.visible = !isBought;
    this.gImgBought.visible = isBought;
    // Once every award is taken the button offers the purchase, whose price has to be put into the
    // text, hence `label` in place of `textId`. The order of the cases matches `goOn`.
    if (wish().isAllGot()) this.gBtnWish.label = text(TEXT_BUY, priceText(wish().getRechargeInfo()));
    else this.gBtnWish.textId = wish().getIsFinish() ? TEXT_WISHED : TEXT_WISH;
    for (const [at, stage] of wish().getWishAwardInfoList().entries()) {
      // Items are created when their stage first appears and reused by position afterwards. An
      // item keeps the id it was created with, so the stages must keep their order.
      this.gStages[at] ??= this.addStage(stage.id, at);
      this.gStages[at].show(stage);
    }
    this.showKnots();
  }

  private addStage(id: number, at: number): WishStageItem {
    const item = new WishStageItem(
      id,
      (stage) => this.appDispatcher(EventName.OPEN_NEW_YEAR_WISH_SELECT_PANEL, stage),
      (stage) =>
        attempt(EventName.REQUEST_NEW_YEAR_WISH, { id: stage }).until(
          M_AA_NEWYEAR_WISH_STAGE_DRAW,
          (answer) => answer.id.value === stage,
        ),
    );
    item.x = at * PITCH;
    return this.gGroup.addChild(item);
  }

  private showKnots(): void {
    const { chineseKnot } = RoleManager.selfPlayerVo;
    // The configs run from the last stage to the first, but the bar needs rising scores. `map` has
    // already made a new array, so `reverse` leaves the manager's list as it is.
    const scores = wish()
      .getStageConfigList()
      .map(({ score }) => score)
      .reverse();
    // Gives the middle of each stage but the last as a part of the bar's width. With three stages
    // and a width of 320 these are 56 / 320 and 163 / 320, or about 0.18 and 0.51.
    const places = scores.slice(1).map((_, at) => (MIDDLE + at * PITCH) / this.gBar.width);
    this.gTxtKnots.text = `${chineseKnot}`;
    // The two lists run in parallel: 0 knots belong to the bar's start, and the last score to its
    // full length, 1. Three stages thus give four entries in each.
    this.gBar.value = filledPart(chineseKnot, [0, ...scores], [0, ...places, 1]);
  }

  /**
   * Knots are on sale only while 1 to 86400 seconds are left. Earlier a text says so; after the
   * end, or without an offer, the tap does nothing.
   */
  private buyKnots(): void {
    const left = this.getLeftTime();
    const good = PropShopManager.getInstance().fastBuyOffer(MoneyId.CHINESE_KNOT);
    if (left > DAY) Message.say(TEXT_LAST_DAY_ONLY);
    else if (left > 0 && good) this.appDispatcher(EventName.OPEN_BUY_CARD_PANEL, good);
  }

  private goOn(): void {
    // Has to be tested first, since a finished wish would otherwise stop at the text of the next
    // case.
    if (wish().isAllGot()) buyGood(wish().getRechargeInfo());
    else if (wish().getIsFinish()) Message.say(TEXT_GATHER);
    else if (!wish().isPicked) Message.say(TEXT_PICK_FIRST);
    else
      AlertII.ask(text(TEXT_SURE), () =>
        attempt(EventName.SURE_REQUEST_WISH).until(M_AA_NEWYEAR_WISH_AWARD_SELECT_FINISH),
      );
  }
}
