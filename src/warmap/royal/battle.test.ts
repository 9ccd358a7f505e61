/*
 * Plays the royal battle through its windows against the sandbox server. The first test goes from
 * the attack on the own pass to the crowning of a king and the claiming of awards, the second
 * checks the manager's clock, and the third claims the day award and buys goods, first with
 * success and then with refusals. Rewards are observed through a spy on `GetRewardTipsPanel.show`.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CountryManager } from '#country/nation/CountryManager';
import { RoleManager } from '#player/role/RoleManager';
import { Refused, refuse } from '#sandbox/game/refusal';
import { Royal } from '#sandbox/game/royal/Royal';
import { enterWorld } from '#test/game/startClient';
import type { TestGame, Touchable } from '#test/game/TestGame';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { C_CAPITAL_TREASURY_BUY, C_ROYAL_DAY_AWARD, M_ROYAL_NEXT_BATTLE_TIME } from './messages';
import { RoyalBattleMainView } from './RoyalBattleMainView';
import { RoyalBattleManager } from './RoyalBattleManager';
import { RoyalBattlePanel } from './RoyalBattlePanel';
import { RoyalDayAwardPanel } from './RoyalDayAwardPanel';

const royal = () => RoyalBattleManager.getInstance();
/**
 * These are bare positions on the screen, so they must follow if the cities move in the main view.
 */
const [OWN_PASS, ROYAL_CITY] = [
  { x: 320, y: 360 },
  { x: 320, y: 660 },
];

// The spies replace a static method that the tests share, so without this they would outlast their
// test.
afterEach(() => vi.restoreAllMocks());

const tap = (game: TestGame, ...places: Touchable[]) => game.tapAll(places, 500);

test('an army takes the own pass, the score moves, its award is claimed, and the end names a king', async () => {
  const game = await enterWorld({ start: 'late', gm: true });
  // The empty implementation only records the call. No panel opens that could lie over the next
  // place to tap.
  const shown = vi.spyOn(GetRewardTipsPanel, 'show').mockImplementation(() => {});
  game.server.gm('royal battle');
  await game.run(1500);
  GameDispatcher.send(EventName.OPEN_ROYAL_FIGHT_PANEL);
  await game.run(500);
  await tap(game, ROYAL_CITY);
  // The royal city refuses an attack as long as the nation doesn't hold its own pass.
  expect(game.texts()).toContain('请先攻占本国的关城');
  await tap(game, OWN_PASS, '出征');
  game.server.skip(10);
  await game.run(500);
  expect(royal().myCampCityIsOccupied).toBe(true);
  // The new owner also reaches the nation's list of cities, which the minimap uses.
  const held = CountryManager.getInstance()
    .getCountryCityVoArray()
    .filter(({ isRoyalType, campId }) => isRoyalType && campId === RoleManager.selfPlayerVo.campid);
  expect(held).toHaveLength(1);
  GameDispatcher.send(EventName.OPEN_ROYAL_FIGHT_PANEL);
  await game.run(500);
  const view = game.find(RoyalBattleMainView)!;
  expect(game.texts()).toContain('100');

  await tap(game, view.gBtnReachAward, '领取');
  // Exactly one call with one argument, a list of two awards. Only the first award's contents are
  // compared; the second just has to be there.
  expect(shown.mock.calls).toMatchObject([[[{ tid: 100015, count: 200 }, {}]]]);
  await tap(game, '前往');
  game.server.skip(180);
  await game.run(1500);
  // The end of the battle has closed the main view and left a king.
  expect([view.isPop, royal().kingVo !== null]).toEqual([false, true]);

  // What was earned can still be claimed.
  GameDispatcher.send(EventName.OPEN_ROYAL_BATTLE_PANEL);
  await game.run(500);
  await tap(game, game.find(RoyalBattlePanel)!.gBtnReachAward, '国家奖励', '领取');
  // One call came from the claim during the battle, the second from the nation's award here.
  expect(shown).toHaveBeenCalledTimes(2);
});

test('the time to the next fight runs on while no window counts it', async () => {
  const game = await enterWorld();
  game.server.send(M_ROYAL_NEXT_BATTLE_TIME, { leftTime: 30 });
  await game.run(10_000);
  // 30 seconds less the 10 that have passed leave 20, or 19 if another tick has just fallen.
  expect([19, 20]).toContain(royal().leftTime);
});

test('day award and goods are shown only once the server has given them', async () => {
  const game = await enterWorld({ start: 'late' });
  const shown = vi.spyOn(GetRewardTipsPanel, 'show').mockImplementation(() => {});
  // The king is someone else of the player's own nation, so the award due to the player is the
  // normal one.
  game.server.state(Royal).king = { id: '77', name: '<b>甲', camp: RoleManager.selfPlayerVo.campid };
  const claimAndBuy = async () => {
    GameDispatcher.send(EventName.OPEN_ROYAL_AWARD_PANEL);
    await game.run(500);
    await tap(game, '可领取');
    expect(game.find(RoyalDayAwardPanel)!.gNormalAwards.children).toHaveLength(3);
    PopPanelManager.closeAll();
    GameDispatcher.send(EventName.OPEN_ROYAL_STORE_PANEL);
    await game.run(500);
    await tap(game, '20残片', '购买');
  };
  await claimAndBuy();
  expect([shown.mock.calls.length, RoleManager.selfPlayerVo.treasureChip]).toEqual([2, 520]);
  expect(game.texts()).toContain('剩余：9');

  PopPanelManager.closeAll();
  // The server forgets the first claim, so that the second round finds an award to claim again.
  game.server.state(Royal).dayAwards.clear();
  game.server.instead(C_ROYAL_DAY_AWARD, () => refuse(Refused.BUSY));
  game.server.instead(C_CAPITAL_TREASURY_BUY, () => refuse(Refused.BUSY));
  await claimAndBuy();
  // The count of shown rewards stays at 2 although a second purchase was sent, so the refusals
  // showed nothing.
  expect([shown.mock.calls.length, game.server.sentOf(C_CAPITAL_TREASURY_BUY).length]).toEqual([2, 2]);
});
