/*
 * Checks the paid back gold at both ends, in the letters the player gets and in the digits on the
 * page.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Mailbox } from '#sandbox/game/mail/sendMail';
import { PayReturn } from '#sandbox/game/payReturn/PayReturn';
import { enterWorld } from '#test/game/startClient';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { RichPayReturnPanel } from './RichPayReturnPanel';

test('a fifth of each payment comes back by letter until the vault is empty, and the page counts down at once', async () => {
  const game = await enterWorld({ gm: true });
  game.server.state(PayReturn).leftGold = 345;
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.RICH_PAY_RETURN);
  // Pays once and returns the gold of the letters that came with it, together with the x positions
  // of the digits, which show how many there are.
  const pay = async () => {
    const { letters } = game.server.state(Mailbox);
    const before = letters.size;
    game.server.gm('pay 56 5');
    await game.run(600);
    const digits = game.find(RichPayReturnPanel)?.gDigits.children.map(({ x }) => x);
    return [[...letters.values()].slice(before).map(({ gifts }) => gifts[0].count), digits];
  };
  // The payment of 648 gives 6480 gold.
  expect(await pay()).toEqual([[345], [100.5]]);
  // Nothing is left, so no letter comes and the single digit stays.
  expect(await pay()).toEqual([[], [100.5]]);
  game.server.state(PayReturn).leftGold = 1641;
  // A fifth of 6480 is 1296, and 1641 - 1296 leaves 345, hence three digits.
  expect(await pay()).toEqual([[1296], [73.5, 101.5, 129.5]]);
});
