/*
 * Plays the income through a running client and a sandbox server: the chest on the map, the claim,
 * the token limit and the week card. Each test prepares the player with commands to the server,
 * opens a screen by an event, and then checks the texts on the screen and the commands that were
 * sent.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { BagManager } from '#items/bag/BagManager';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { addItems } from '#sandbox/game/bag/items';
import { Refused, refuse } from '#sandbox/game/refusal';
import { answer } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { EXPEDITION_TOKEN } from '../campaign/data/constants';
import { CityConquerIncomeBtn } from './CityConquerIncomeBtn';
import { CityConquerIncomeView } from './CityConquerIncomeView';
import { C_CITY_LOOP_AWARD_GET } from './messages';

/**
 * The commands come first and get time to reach the client, so the screen opens with the prepared
 * state.
 */
async function play(commands: string[], event: 'SHOW_CITY_MAP' | 'OPEN_CITY_CONQUER_INCOME_VIEW') {
  const game = await enterWorld({ gm: true });
  for (const command of commands) game.server.gm(command);
  await game.run(300);
  GameDispatcher.send(EventName[event]);
  await game.run(1500);
  return game;
}

test('the chest counts and fills until the income is full, and begins anew when it is claimed', async () => {
  // 17275 seconds are 04:47:55, so the chest changes its look a few seconds after the start,
  // around 04:48:00.
  const game = await play(['pass cities 3', 'set income 17275'], 'SHOW_CITY_MAP');
  const chest = game.find(CityConquerIncomeBtn)!;
  // Reads the chest afresh at each call, so the same function serves before and after each change.
  const look = () => [chest.gImgIcon.source, chest.gImgRed.visible];
  expect(look()).toEqual(['cityBattle_json.cityBattle_income2_png', false]);
  await game.until(() => chest.gTxtTips.text === '04:48:01');
  expect(look()).toEqual(['cityBattle_json.cityBattle_income3_png', false]);
  // Eight more hours go far beyond the limit, yet the clock stops at 08:00:00, since the gathered
  // time is capped.
  game.server.gm('skip hours 8');
  await game.run(3000);
  expect([chest.gTxtTips.text, ...look()]).toEqual(['08:00:00', 'cityBattle_json.cityBattle_income4_png', true]);

  await game.tap(chest);
  await game.run(300);
  expect(game.texts()).toEqual(expect.arrayContaining(['武将经验：', '4800', '收益已满，请尽快领取']));
  await game.tap('领取');
  await game.until(() => game.find(GetRewardTipsPanel));
  expect(look()).toEqual(['cityBattle_json.cityBattle_incomeOpen_png', false]);
});

test('nothing is claimed before the first city, and a refused claim shows no rewards', async () => {
  const game = await play(['set income 14400'], 'OPEN_CITY_CONQUER_INCOME_VIEW');
  // This tap must leave the window open, because the same button is tapped again after the first
  // city is taken.
  await game.tap('领取');
  game.server.gm('pass cities 1');
  await game.run(300);
  expect(game.server.sentOf(C_CITY_LOOP_AWARD_GET)).toHaveLength(0);
  game.server.instead(C_CITY_LOOP_AWARD_GET, () => refuse(Refused.BUSY));
  await game.tap('领取');
  await game.run(1000);
  // One command proves that the second tap did claim, and that the refusal didn't lead to another
  // one within the time that was run.
  expect([game.server.sentOf(C_CITY_LOOP_AWARD_GET).length, game.find(GetRewardTipsPanel)]).toEqual([1, null]);
});

test('tokens beyond the limit are asked about, and neither given nor shown', async () => {
  const game = await play(['pass cities 1', 'set income 28800'], 'OPEN_CITY_CONQUER_INCOME_VIEW');
  const held = () => BagManager.getInstance().getPropCountByTid(EXPEDITION_TOKEN);
  // Fills the bag to exactly 110 tokens, whatever the player had at the start, so that any further
  // token would be too many.
  addItems(game.server, [{ tid: EXPEDITION_TOKEN, count: 110 - held() }]);
  // Cancelling must keep both the window and the income, or the second claim couldn't be made.
  // Only the confirmation sends it.
  for (const label of ['领取', '取消', '领取', '确定']) {
    await game.run(300);
    await game.tap(label);
  }
  await game.run(1500);
  expect([held(), game.find(CityConquerIncomeView)]).toEqual([110, null]);
  // The copper shows that the rewards did appear, so the missing tokens aren't just due to a
  // missing panel.
  expect(['铜钱', '远征令'].map((name) => game.texts().includes(name))).toEqual([true, false]);
});

test('the week card is offered where the hall has it, and names its bonuses while it runs', async () => {
  const game = await play(['set level 30'], 'OPEN_CITY_CONQUER_INCOME_VIEW');
  const promotion = (isHeld: boolean | null) => {
    answer(hudQuestions, { holdsCard: () => isHeld });
    // The open window draws itself again on this event and asks the replaced question anew, so it
    // needn't be reopened for each answer.
    GameDispatcher.send(EventName.UPDATE_LOOP_AWARD_INFO);
    return game.texts().filter((words) => words.includes('周卡'));
  };
  expect([null, false, true].map(promotion)).toEqual([
    [],
    ['激活豪华周卡，经验收益更丰厚'],
    ['豪华周卡已激活：主城经验+20%，武将经验+30%'],
  ]);
});
