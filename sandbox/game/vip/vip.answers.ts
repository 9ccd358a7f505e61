/*
 * Keeps the client informed of the player's VIP standing and sells him the gift of each level.
 * Entering tells him everything once. After that a handler changes the `Vip` state or the payment
 * totals, and the VIP data goes out again, so that gift states on the client follow the server.
 */
import { MoneyId } from '#core/money/MoneyId';
import { C_GAIN_AWARD, C_SET_VIP_SHOW, GainKind, M_GAIN_RES, VipGiftState } from '#player/vip/messages';
import { addItems, charge } from '../bag/items';
import type { Game } from '../Game';
import { GmMistake } from '../GmCommands';
import { need, Refused } from '../refusal';
import { countPayment, giftStateOf, tellSuperVip, tellVip, VIP_LEVELS, Vip } from './vip';

export default function vip(game: Game): void {
  game.onEnter(() => {
    tellVip(game);
    tellSuperVip(game);
  });

  game.on(C_SET_VIP_SHOW, ({ isShow }) => {
    game.state(Vip).isShow = isShow.value ? 1 : 0;
    tellVip(game);
  });

  // All checks come before the charge, so a refused request costs nothing. Marking the level as
  // bought makes `giftStateOf` return `GETTED`, which blocks a second purchase.
  game.on(C_GAIN_AWARD, ({ id: { value: id } }) => {
    const { gift, new_price } = need(id > 0 && VIP_LEVELS[id], Refused.GONE);
    const state = giftStateOf(game, id);
    need(state === VipGiftState.ABLE, state === VipGiftState.GETTED ? Refused.CLAIMED : Refused.NOT_MET);
    charge(game, [{ tid: MoneyId.GOLD_COIN, count: new_price }]);
    game.state(Vip).bought.add(id);
    addItems(game, gift);
    tellVip(game);
    game.send(M_GAIN_RES, { RES: GainKind.VIP_GIFT, id });
  });

  game.onGm({ module: '角色', desc: '设置贵族等级', cmd: 'set vip 等级', example: 'set vip 5' }, (level) => {
    if (!VIP_LEVELS[level]) throw new GmMistake('没有这个贵族等级');
    // The difference may be negative: from 700 experience to a level that needs 500 it counts
    // -200, which lands exactly on the threshold.
    countPayment(game, VIP_LEVELS[level].exp - game.player.vipIntegral);
  });
}
