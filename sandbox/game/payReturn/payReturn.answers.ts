import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { AA_PAY_RETURN_INFO } from '#activity/payReturn/messages';
import { MoneyId } from '#core/money/MoneyId';
import { operateEvent } from '../events/schedule';
import type { Game } from '../Game';
import { addToPayments } from '../recharge/payments';
import { PayReturn } from './PayReturn';

const VAULT = 50_000;
const PERCENT = 20;

export default function payReturn(game: Game): void {
  const event = operateEvent(game, {
    type: OPERATE_ACTIVITY_TYPE.RICH_PAY_RETURN,
    days: [1, 5],
    every: 14,
    begin() {
      game.state(PayReturn).leftGold = VAULT;
    },
    tell: () => game.send(AA_PAY_RETURN_INFO, { leftGold: game.state(PayReturn).leftGold, percent: PERCENT }),
  });
  addToPayments(game, (paid) => {
    const vault = game.state(PayReturn);
    const count = event.isRunning ? Math.min(vault.leftGold, Math.floor((paid * PERCENT) / 100)) : 0;
    vault.leftGold -= count;
    event.tell();
    return [{ tid: MoneyId.GOLD_COIN, count }];
  });
}
