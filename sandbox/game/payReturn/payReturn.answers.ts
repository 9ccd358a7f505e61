/*
 * Pays back a share of each payment made while the event runs, from a vault of limited size. Each
 * payment lowers the vault, sends the gold by mail and tells the client what is left.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { AA_PAY_RETURN_INFO } from '#activity/payReturn/messages';
import { MoneyId } from '#core/money/MoneyId';
import { onDeed } from '../deeds';
import { operateEvent } from '../events/schedule';
import type { Game } from '../Game';
import { sendMail } from '../mail/sendMail';
import { PayReturn } from './PayReturn';

const VAULT = 50_000;
const PERCENT = 20;
const LETTER = { title: '充值返利', text: '主公：\n　　充值返利期间，此次充值返还{0}元宝，请查收。' };

export default function payReturn(game: Game): void {
  const event = operateEvent(game, {
    type: OPERATE_ACTIVITY_TYPE.RICH_PAY_RETURN,
    days: [1, 5],
    every: 14,
    // Each run starts with a full vault, whatever the last one left.
    begin() {
      game.state(PayReturn).leftGold = VAULT;
    },
    tell: () => game.send(AA_PAY_RETURN_INFO, { leftGold: game.state(PayReturn).leftGold, percent: PERCENT }),
  });
  // The gold comes by letter. Shown together with the gold of the payment, it would look as if the good gave more than
  // it promises.
  onDeed(game, ({ kind, count: paid }) => {
    if (kind !== 'pay' || !event.isRunning) return;
    const vault = game.state(PayReturn);
    // Rounds down and never exceeds the vault: 648 paid gives 129, or 100 if just 100 are left.
    const count = Math.min(vault.leftGold, Math.floor((paid * PERCENT) / 100));
    // An empty vault, or a payment below 5, gives 0, and then no letter is sent.
    if (!count) return;
    vault.leftGold -= count;
    sendMail(game, { ...LETTER, values: [count], gifts: [{ tid: MoneyId.GOLD_COIN, count }] });
    event.tell();
  });
}
