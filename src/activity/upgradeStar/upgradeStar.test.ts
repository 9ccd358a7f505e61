/*
 * Plays the star race against a sandbox server: it raises the hero, opens the box that this makes
 * ready, resets the hero and lets days pass. Results are read from the manager, the screen texts
 * and the server's mailbox.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameSocket } from '#core/wire/GameSocket';
import { C_HERO_STAR } from '#hero/star/messages';
import { Heroes } from '#sandbox/game/hero/Heroes';
import { Mailbox } from '#sandbox/game/mail/sendMail';
import { enterWorld } from '#test/game/startClient';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { GodHeroUpgradeStarManager } from './GodHeroUpgradeStarManager';
import { GodHeroUpgradeStarView } from './GodHeroUpgradeStarView';

test('a new star of the god hero opens a box and raises the player, and a rebirth takes neither', async () => {
  const game = await enterWorld({ start: 'late', gm: true });
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.GOD_HER0_UPGRADE_STAR);
  await game.run(1500);
  const race = GodHeroUpgradeStarManager.getInstance();
  const board = game.find(GodHeroUpgradeStarView)!.gBoard;
  // The old place is kept for comparison, since a lower number after the new star means a better
  // place.
  const { heroId, ownPlace } = race;
  expect([race.score, race.isCanGet()]).toEqual([1, false]);

  GameSocket.getInstance().request(C_HERO_STAR, { heroId, talentId: 0, soulItemIdList: [], heroIdList: [] });
  await game.run(1500);
  expect([race.score, race.isCanGet(), race.ownPlace < ownPlace]).toEqual([2, true, true]);
  // Point 0 opens the box window, where the button 领取 claims the awards. Afterwards no box is
  // ready.
  await game.tap(board.gStages.gPoints[0]);
  await game.run(400);
  await game.tap('领取');
  await game.run(1000);
  expect([race.isCanGet(), game.texts().includes('点击任意处继续')]).toEqual([false, true]);

  // Setting the star to 0 on the server plays the rebirth. The score must stay 2 even after the
  // next day has begun.
  game.server.state(Heroes).owned.get(heroId)!.star = 0;
  game.server.gm('skip days 1');
  await game.run(600);
  expect(race.score).toBe(2);
  // Five more days on, the mailbox must hold the letter with the race's reward.
  game.server.gm('skip days 5');
  await game.run(600);
  const titles = [...game.server.state(Mailbox).letters.values()].map(({ mailTitle }) => mailTitle);
  expect(titles).toContain('神将升星奖励');
});
