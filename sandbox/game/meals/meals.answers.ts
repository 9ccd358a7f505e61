/*
 * Lets the player claim three meals a day, free while a meal is served and for gold once it is
 * over. A claim is checked against the day's set of eaten meals and the hours since midnight, then
 * paid if need be, recorded and handed out with a talent bonus.
 */
import { FoodActCfgVo, type FoodRow } from '#activity/meals/FoodActCfgVo';
import { C_FOOD_DO, FOOD_TALENT, M_FOOD_ACT, M_FOOD_DO } from '#activity/meals/messages';
import { rowsOf } from '#content/tables';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { MoneyId } from '#core/money/MoneyId';
import { charge, giveItems } from '../bag/items';
import { hallEvent } from '../events/schedule';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { Talents } from '../talent/Talents';
import { HOUR, midnightOf, ON_ITS_WAY } from '../time';

const MEALS = rowsOf<FoodRow>('foodAct');

export default function meals(game: Game): void {
  const tell = (): void => {
    const [isAward1, isAward2, isAward3] = [1, 2, 3].map((id) => Number(eaten().has(id)));
    game.send(M_FOOD_ACT, { isAward1, isAward2, isAward3 });
  };
  const event = hallEvent(game, { id: CampaignType.FOOD_ACT, hall: HallType.WELFARE, sort: 30, tell });
  const eaten = event.perDay(() => new Set<number>());

  event.on(C_FOOD_DO, ({ foodId: { value: id } }) => {
    const meal = new FoodActCfgVo(id, need(MEALS[id]));
    const hourAt = (time: number) => (time - midnightOf(time)) / HOUR;
    const hour = hourAt(game.now());
    // The order doesn't say whether the player has agreed to pay. If it comes just after the meal, he hasn't.
    const isLate = meal.isServedAt(hourAt(game.now() - ON_ITS_WAY));
    need(!eaten().has(id), Refused.CLAIMED);
    // Before its hours a meal can't be had, not even for gold.
    need(meal.isServedAt(hour) || meal.isOverAt(hour), Refused.NOT_MET);
    // Comes before the meal is recorded, so a charge that throws leaves it unclaimed.
    if (meal.isOverAt(hour) && !isLate) charge(game, [{ tid: MoneyId.GOLD_COIN, count: meal.money }]);
    eaten().add(id);
    const bonus =
      game
        .state(Talents)
        .sums('effect')
        .find(({ type }) => type === FOOD_TALENT)?.value ?? 0;
    // The bonus is in ten-thousandths and the result is rounded up: 1500 on 10 items makes 11.5,
    // so 12 are given.
    giveItems(game, [{ tid: meal.award.tid, count: Math.ceil(meal.award.count * (1 + bonus / 10_000)) }]);
    game.send(M_FOOD_DO, { foodId: id, is_award: 1 });
  });
}
