/*
 * Links the meals to the event bus and the server. A request from the page becomes a command, and
 * the replies go to the manager, which keeps the state. The talent's bonus also comes in over the
 * bus and is used for the message after a meal.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { Message } from '#ui/message/Message';
import { FoodActManager } from './FoodActManager';
import { C_FOOD_DO, FOOD_TALENT, M_FOOD_ACT, M_FOOD_DO } from './messages';

const TEXT_SERVED = 994294;

const meals = () => FoodActManager.getInstance();

export class FoodActControler extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.REQ_GET_FOOD_AWARD, ({ data: foodId }) =>
      attempt(C_FOOD_DO, { foodId }).until(M_FOOD_DO),
    );
    this.addEventListener(EventName.TALENT_ATTR_BY_TYPE, ({ data: talent }) => {
      if (talent.type === FOOD_TALENT) meals().talentAddRatio = talent.data;
    });
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_FOOD_ACT, (message) => meals().parseInfo(message));
    this.socket.addMsgListener(M_FOOD_DO, (message) => {
      meals().updateAwardInfo(message);
      // The ratio is in ten-thousandths, so 100 of it make one percent: 2500 gives 125, and 2550
      // is rounded up to 126.
      const percent = 100 + Math.ceil(meals().talentAddRatio / 100);
      if (message.is_award.value === 1) Message.say(TEXT_SERVED, percent);
    });
  }

  /**
   * The manager starts this timer whenever M_FOOD_ACT arrives, so the next such message sets it
   * going again.
   */
  override clear(): void {
    meals().removeTimer();
  }
}
