/*
 * Sells two cards for money, each of which gives a daily award for thirty days. A payment moves
 * the end of the card and a claim stores its day; the state that the client sees is worked out
 * from these two times. The loop sets up the same sale and claim for both kinds.
 */
import { rowsOf } from '#content/tables';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import {
  C_MONTH_CARD_GET,
  C_SENIOR_MONTH_CARD_GET,
  CardParam,
  CardState,
  M_MONTH_CARD_INFO,
  M_SENIOR_MONTH_CARD_INFO,
  VIP_EXP,
} from '#pay/monthCard/messages';
import { rechargeType } from '#pay/recharge/rechargeType';
import { addItems, onGive } from '../bag/items';
import { hallEvent } from '../events/schedule';
import type { Game } from '../Game';
import { GOLD_FOR_MONEY, sellForMoney } from '../recharge/payments';
import { need, Refused } from '../refusal';
import { DAY, midnightOf } from '../time';
import { addVipExp } from '../vip/vip';

const DAYS = 30;
const PARAMS = rowsOf<{ num: number[][] }>('sysParam');
const KINDS = [
  {
    type: rechargeType.MONTH_CARD,
    name: '超值月卡',
    price: 30,
    param: CardParam.MONTH,
    Info: M_MONTH_CARD_INFO,
    Claim: C_MONTH_CARD_GET,
  },
  {
    type: rechargeType.SENIOR_MONTH_CARD,
    name: '至尊月卡',
    price: 68,
    param: CardParam.SENIOR,
    Info: M_SENIOR_MONTH_CARD_INFO,
    Claim: C_SENIOR_MONTH_CARD_GET,
  },
];

/** Both are by `rechargeType`, and their times are midnights. */
export class MonthCards {
  /**
   * The first midnight at which the card no longer counts.
   */
  readonly ends = new Map<number, number>();
  readonly lastClaims = new Map<number, number>();
}

export default function monthCard(game: Game): void {
  const cards = () => game.state(MonthCards);
  const today = () => midnightOf(game.now());
  // An end three midnights ahead gives 3. A card that has run out or was never bought gives 0.
  const daysLeft = (type: number) => Math.max(0, ((cards().ends.get(type) ?? 0) - today()) / DAY);
  const stateOf = (type: number) => {
    if (!daysLeft(type)) return CardState.NONE;
    return cards().lastClaims.get(type) === today() ? CardState.CLAIMED : CardState.CLAIMABLE;
  };
  const tell = ({ type, Info }: (typeof KINDS)[number]) =>
    game.send(Info, { state: stateOf(type), dayleft: daysLeft(type) });

  const event = hallEvent(game, {
    id: CampaignType.MONTH_CARD,
    hall: HallType.WELFARE,
    sort: 20,
    tell: () => KINDS.forEach(tell),
  });
  onGive(game, { tid: VIP_EXP }, ({ count }) => addVipExp(game, count));

  for (const kind of KINDS) {
    const { type, name, price, param, Claim } = kind;
    sellForMoney(game, type, {
      goods: [{ innerId: 1, name, price, gold: price * GOLD_FOR_MONEY }],
      deliver() {
        // Days still left are kept: bought with 5 left, the card then has 35. Today counts as the
        // first day, so a new card allows 30 claims.
        cards().ends.set(type, today() + (daysLeft(type) + DAYS) * DAY);
        tell(kind);
        return [];
      },
    });
    event.on(Claim, () => {
      // With days left, the claim can fail just because today's award is taken; without any, there
      // is no card to claim from.
      need(stateOf(type) === CardState.CLAIMABLE, daysLeft(type) ? Refused.CLAIMED : Refused.NOT_MET);
      cards().lastClaims.set(type, today());
      addItems(
        game,
        (PARAMS[param]?.num ?? []).map(([tid, count]) => ({ tid, count })),
      );
      tell(kind);
    });
  }
}
