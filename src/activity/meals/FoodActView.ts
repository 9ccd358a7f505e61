/*
 * Shows the day's meals as a row of columns, each with its hours, its award and a button to eat or
 * to make up for a missed meal. The page builds the columns once, from the manager's table, so the
 * table has to be parsed before the page is created. Each column then redraws itself on the
 * manager's events. A tap doesn't change any state here: it sends a bus event, and the column
 * changes when the manager reports the reply.
 */
import { EventName } from '#core/bus/EventName';
import { NoAlertType } from '#core/const/NoAlertType';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { AlertII } from '#ui/alert/AlertII';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { BaseHallTabView } from '../hall/BaseHallTabView';
import type { FoodActCfgVo } from './FoodActCfgVo';
import { FoodActManager } from './FoodActManager';
import { FOOD_TALENT } from './messages';

const TEXT_EAT = 7608020;
const TEXT_MAKE_UP = 7608021;
const TEXT_NOT_YET = 7608022;
const TEXT_ASK_MAKE_UP = 7608023;
const TEXT_HOURS = 7608024;
const TEXT_PRICE = 7608025;
/** Counted from the page's middle, so that the columns stay centred on tall phones. */
const COLUMNS = { x: 16, verticalCenter: 133, pitch: 204 };

const text = LanguageUtil.getLanguage;
const meals = () => FoodActManager.getInstance();

class MealColumn extends BaseContainer {
  gImgMeal: Image;
  gImgNow: Image;
  gTxtHours: Label;
  gTxtPrice: Label;
  gProp: PropGrid;
  gBtnGet: SimpleButton;
  gImgTaken: Image;

  /**
   * The picture and the hours depend on the table alone, so they are set once. What changes with
   * the clock or the player belongs in `updateView`.
   */
  constructor(private readonly meal: FoodActCfgVo) {
    super('skins.mealColumn');
    this.gImgMeal.source = `meals_json.meals_card_${meal.id}_png`;
    this.gTxtHours.text = text(TEXT_HOURS, ...meal.time);
    this.onTap(this.gBtnGet, this.eat);
  }

  override active(): void {
    super.active();
    const { UPDATE_INFO, UPDATE_TYPE, UPDATE_AWARD } = FoodActManager;
    // UPDATE_TYPE comes with each tick of the manager, so the button follows the hours even when
    // no message arrives.
    for (const change of [UPDATE_INFO, UPDATE_TYPE, UPDATE_AWARD]) this.listen(meals(), change, this.updateView);
    this.gProp.setData(this.meal.award.tid, this.meal.award.count);
    this.updateView();
  }

  /**
   * Take a meal from 12 to 14 that hasn't been eaten. At 11 its button is disabled, at 13 it is
   * enabled and marked, and from 14 on it offers the late claim with its price. Once the meal is
   * taken, the button gives way to the picture.
   */
  private updateView(): void {
    const { meal, gBtnGet } = this;
    const { hour, type } = meals();
    const isTaken = meals().getAwardState(meal.id);
    const isMissed = !isTaken && meal.isOverAt(hour);
    // Between two meals `type` already names the next one, so this can mark a column whose button
    // is still disabled.
    this.gImgNow.visible = meal.id === type;
    this.gImgTaken.visible = isTaken;
    this.gTxtPrice.text = isMissed ? text(TEXT_PRICE, meal.money) : '';
    gBtnGet.visible = !isTaken;
    gBtnGet.enabled = isMissed || meal.isServedAt(hour);
    gBtnGet.textId = isMissed ? TEXT_MAKE_UP : TEXT_EAT;
    gBtnGet.marked = meal.isServedAt(hour);
  }

  /**
   * The hour is read again at the tap, so the choice doesn't rest on the last redraw. A meal that
   * is being served is ordered without a price. A late one is ordered after the player has agreed
   * and `canPay` has returned true.
   */
  private eat(): void {
    const { meal } = this;
    const { hour } = meals();
    const order = () => this.appDispatcher(EventName.REQ_GET_FOOD_AWARD, meal.id);
    const pay = () => canPay([{ tid: MoneyId.GOLD_COIN, count: meal.money }]) && order();
    if (meal.isServedAt(hour)) order();
    else if (meal.isOverAt(hour)) AlertII.ask(text(TEXT_ASK_MAKE_UP, meal.money), pay, this, NoAlertType.FOOD_ACT_GET);
    else Message.say(TEXT_NOT_YET);
  }
}

export class FoodActView extends BaseHallTabView {
  constructor() {
    super(undefined, true);
    const { x, pitch, verticalCenter } = COLUMNS;
    // Column i stands at 16 + i * 204, so three meals lie at 16, 220 and 424, in the order in
    // which the table was read.
    for (const [i, meal] of [...meals().cfg.values()].entries())
      this.addChild(new MealColumn(meal)).anchors = { left: x + i * pitch, verticalCenter };
  }

  override active(): void {
    super.active();
    this.appDispatcher(EventName.SEND_TALENT_ATTR_BY_TYPE, FOOD_TALENT);
  }
}
