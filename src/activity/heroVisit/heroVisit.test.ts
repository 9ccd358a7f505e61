/*
 * Opens the page in a started game and checks the order of its rows, first after a claim by tap
 * and then after a new list from the server.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { enterWorld } from '#test/game/startClient';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { type GodHeroVisitItem, GodHeroVisitPanel } from './GodHeroVisitPanel';
import { GOD_HERO_VISIT_STATE, M_GOD_HERO_VISIT_INFO } from './messages';

test('a claimed gift goes behind those to come, and what can be claimed stands first', async () => {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.GOD_HERO_VISIT);
  await game.run(600);
  const list = game.find(GodHeroVisitPanel)!.gList;
  const days = () => (list.dataProvider as readonly { day: number }[]).map(({ day }) => day);
  // Day 1 stands in the first row and can be claimed at this start.
  await game.tap((list.shownCells[0] as GodHeroVisitItem).gBtnGet);
  await game.run(800);
  expect([days(), game.texts().includes('点击任意处继续')]).toEqual([[2, 3, 4, 5, 6, 7, 1], true]);

  const { NOT, CANGET, GOT } = GOD_HERO_VISIT_STATE;
  const dataList = [GOT, CANGET, NOT, NOT, CANGET, NOT, NOT].map((state, at) => ({ day: at + 1, state }));
  game.server.send(M_GOD_HERO_VISIT_INFO, { dataList });
  await game.run(100);
  // Days 2 and 5 can be claimed, days 3, 4, 6 and 7 are still to come, and day 1 is claimed.
  // Within each group the days keep ascending order.
  expect(days()).toEqual([2, 5, 3, 4, 6, 7, 1]);
});
