/*
 * Plays chance meetings against the sandbox server, each begun by using an item from the bag. One
 * test follows an answer through to its result, for a hero who agrees and one who doesn't; the
 * other has the server refuse the answer.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { NewHeroShow } from '#hero/show/NewHeroShow';
import { BagManager } from '#items/bag/BagManager';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { C_RAND_EVENT_OPERATE } from './messages';
import { RandEventManager } from './RandEventManager';
import { RandEventPanel } from './RandEventPanel';

const MAP = 110302;

async function useMap(game: TestGame): Promise<void> {
  GameDispatcher.send(EventName.USE_PROP_BY_ID, { id: BagManager.getInstance().getPropByTid(MAP)!.id, count: 1 });
  await game.until(() => game.find(RandEventPanel), 'the event');
  await game.run(300);
}

test.each([
  [true, '欣然应允'],
  [false, 'x3000'],
])('a hero is invited, and presented only after the answer has been read (he agrees: %s)', async (agrees, told) => {
  const game = await enterWorld();
  // The fixed roll decides the outcome: true wins the hero, false brings the awards instead.
  vi.spyOn(game.server.chance, 'roll').mockReturnValue(agrees);
  await useMap(game);
  await game.tap('诚心相邀');
  await game.run(300);
  expect(game.texts().join()).toContain(told);
  // The hero must wait while the result is open. The tap on '确定' closes it, and only then may he
  // appear.
  expect(game.find(NewHeroShow)).toBeNull();
  await game.tap('确定');
  expect(!!game.find(NewHeroShow)).toBe(agrees);
  // Closing with a result has set the type to `NOEVENT`, so this request has to be ignored.
  GameDispatcher.send(EventName.OPEN_RAND_EVENT_PANEL);
  expect(game.find(RandEventPanel)).toBeNull();
});

test('a refusal lets heroes be presented again, and the event is taken up later without another item', async () => {
  const game = await enterWorld();
  game.server.instead(C_RAND_EVENT_OPERATE, () => refuse(Refused.BUSY));
  await useMap(game);
  await game.tap('诚心相邀');
  await game.run(300);
  expect(RandEventManager.getInstance().showGetHero).toBe(true);
  // This closes only because the refusal has set `showGetHero` back to true.
  game.find(RandEventPanel)!.close();
  await useMap(game);
  expect(BagManager.getInstance().getPropCountByTid(MAP)).toBe(2);
});
