/*
 * Sells arena coins for gold and lets the player turn a card of the draw that `offerDraw` has left
 * in the `Draw` state.
 */
import { MoneyId } from '#core/money/MoneyId';
import { C_ARENA_BUY, C_FIGHT_DRAW_LOTTERY, M_FIGHT_DRAW_LOTTERY } from '#pvp/shared/messages';
import { addItems, charge } from '../bag/items';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { Draw, offerDraw } from './challenges';

const PARAM_COIN_PRICE = 415;
const CARDS = 3;

export default function pvp(game: Game): void {
  game.on(C_ARENA_BUY, ({ count: { value: count } }) => {
    // Keeps out zero and negative counts, for which the price would be zero or negative too.
    need(count > 0, Refused.NOT_POSSIBLE);
    charge(game, [{ tid: MoneyId.GOLD_COIN, count: count * parameter(PARAM_COIN_PRICE) }]);
    addItems(game, [{ tid: MoneyId.ARENA_COIN, count }]);
  });

  game.on(C_FIGHT_DRAW_LOTTERY, ({ index: { value: index } }) => {
    const draw = game.state(Draw);
    const pile = [...draw.prizes];
    need(pile.length && index >= 0 && index < CARDS, Refused.GONE);
    // Each card is taken out of the copied pile, so no prize shows up twice. Of the five prizes
    // offered, two stay unseen.
    const itemList = Array.from({ length: CARDS }, () => pile.splice(game.chance.between(0, pile.length - 1), 1)[0]);
    // An empty list means no draw, so a second request is refused.
    draw.prizes = [];
    addItems(game, [itemList[index]]);
    game.send(M_FIGHT_DRAW_LOTTERY, { index, itemList });
  });

  game.onGm({ module: '竞技', desc: '获得一次翻牌机会', cmd: 'offer draw', example: 'offer draw' }, () =>
    offerDraw(game, MoneyId.HONORINTEGRAL),
  );
}
