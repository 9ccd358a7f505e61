/*
 * Runs the client in a world whose clock can be moved on, and checks that the manager's state and
 * the hall's dot follow the meals, first by the hours and then by eating.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { enterWorld } from '#test/game/startClient';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { FoodActManager } from './FoodActManager';

test('the dot follows the hours of the meals, and goes out with the meal', async () => {
  const game = await enterWorld({ gm: true });
  const meals = FoodActManager.getInstance();
  const dot = () => CampaignHallManager.getInstance().getHadllIconRedVo(CampaignType.FOOD_ACT);
  const at = async (hour: number) => {
    // The skip goes forward, so the difference wraps at midnight: from 22 to 5 it is 7 hours. A
    // difference of 0 becomes a full day.
    game.server.gm(`skip hours ${(hour - meals.hour + 24) % 24 || 24}`);
    await game.run(1500);
    return [meals.type, meals.isNextDay, dot()];
  };
  // The calls build on each other, as each starts at the hour where the last one ended.
  expect([await at(22), await at(5), await at(9), await at(18)]).toEqual([
    [0, false, 0],
    [0, true, 0],
    [2, false, 0],
    [3, false, 1],
  ]);

  GameDispatcher.send(EventName.OPEN_WELFARE_HALL, CampaignType.FOOD_ACT);
  await game.run(500);
  // This event also tells of other talents, which don't change the meals.
  GameDispatcher.send(EventName.TALENT_ATTR_BY_TYPE, { type: 21, data: 2500 });
  await game.tap('用膳');
  await game.run(400);
  // Type 21 isn't the meals' talent. If its 2500 were taken over, the text would say 125%.
  expect(game.texts()).toContain('用膳完毕，获得100%的奖励');
  await game.until(() => dot() === 0, 'the dot to go');
});
