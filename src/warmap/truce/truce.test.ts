/*
 * Uses truce tokens through the client against the sandbox server: the first at once, the second
 * after a question, and one that is refused. The tests share `useToken`, which opens the panel by
 * its event and taps the button of a row.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { BagPropCmdVo, C_BAG_USE } from '#items/bag/messages';
import { owned } from '#sandbox/game/bag/items';
import { truceEndOf } from '#sandbox/game/buff/buffs';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { MapTruceTokenItem } from './MapTruceTokenItem';

const TOKEN = 110204;
const BEGUN = '免战牌已高悬，城池进入免战状态';

async function useToken(game: TestGame): Promise<void> {
  GameDispatcher.send(EventName.OPEN_MAP_TRUCE_TOKEN_PANEL);
  await game.run(300);
  await game.tap(game.find(MapTruceTokenItem)!.gBtnAction);
  await game.run(300);
}

test('a token begins a truce, and a second one asks first', async () => {
  const game = await enterWorld();
  await useToken(game);
  expect(game.texts()).toContain(BEGUN);
  expect(game.texts()).not.toContain('免战牌·三日');
  // The precision of -1 lets the two differ by less than 5 seconds, since time goes on between the
  // use and the check.
  expect(truceEndOf(game.server) - game.server.now()).toBeCloseTo(8 * 3600, -1);

  // A truce is running now, so the tap only brings up the question. The refusal spends nothing and
  // leaves the panel open, so the next tap finds the row again.
  await useToken(game);
  await game.tap('取消');
  await game.run(300);
  expect(owned(game.server, TOKEN)).toBe(3);
  await game.tap(game.find(MapTruceTokenItem)!.gBtnAction);
  await game.tap('确定');
  await game.run(300);
  expect(owned(game.server, TOKEN)).toBe(2);
});

test('a token that is refused reports no truce', async () => {
  const game = await enterWorld();
  const models = { props: [new BagPropCmdVo(0, 0)] };
  game.server.instead(C_BAG_USE, () => refuse(Refused.BUSY), models);
  await useToken(game);
  // The order did go out once, so the missing message comes from the refusal and not from a tap
  // without effect.
  expect(game.server.sentOf(C_BAG_USE, models)).toHaveLength(1);
  expect(game.texts()).not.toContain(BEGUN);
});
