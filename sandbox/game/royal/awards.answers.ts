// What the royal battle pays: awards, ranks and the store.
import { rowsOf } from '#content/tables';
import { amountsOf } from '#items/prop/amounts';
import * as wire from '#warmap/royal/messages';
import { TEXT_NO_CHIPS, TEXT_SOLD_OUT } from '#warmap/royal/texts';
import { TREASURE_CHIP } from '#warmap/royal/treasureChip';
import { addItems, onGive } from '../bag/items';
import type { Game } from '../Game';
import { changePlayer } from '../player';
import { need, Refused } from '../refusal';
import { playerAsOwner } from '../warmap/tiles';
import {
  type AwardKind,
  DAY_AWARDS,
  DUE,
  ROYAL_AWARDS,
  royalAwardState,
  TAKEN,
  tellKing,
  tellReachAwards,
} from './awards';
import { chipsFor, Royal, rankingOf } from './Royal';

const GOODS = rowsOf<{ tid: number; price: number; limit: number }>('royalStore');

const royal = (game: Game) => game.state(Royal);
/**
 * Takes a negative count as well, which is how the store collects its price.
 */
const addChips = (game: Game, count: number) => changePlayer(game, { treasureChip: game.player.treasureChip + count });

/**
 * Gives an award of the battle once and returns the body of the answer. Only the state `DUE`
 * passes; the refusal tells an award already taken from one not yet earned.
 */
function claim(game: Game, kind: AwardKind, id: number) {
  const state = royalAwardState(game, kind, id);
  need(state === DUE, state === TAKEN ? Refused.CLAIMED : Refused.NOT_MET);
  const awardList = amountsOf(ROYAL_AWARDS[kind][id]!.award);
  // The key joins kind and id, such as 'person3', just as `royalAwardState` looks it up. It
  // belongs to the battle, so the next battle opens the awards again.
  royal(game).battle.claimed.add(kind + id);
  addItems(game, awardList);
  return { id, state: TAKEN, awardList };
}

/**
 * Describes a good with what is left of it today: a limit of 5 with 2 bought leaves 3. An index
 * outside the store is refused.
 */
function goodsAt(game: Game, index: number) {
  const { tid, price, limit } = need(GOODS[index], Refused.GONE);
  return { index, tid, price, leftCount: limit - (royal(game).bought.get(index) ?? 0) };
}

/**
 * `Object.keys` yields strings, while `bought` has numbers as keys, so without the conversion the
 * purchases would not be found.
 */
const allGoods = (game: Game) => ({ list: Object.keys(GOODS).map((index) => goodsAt(game, Number(index))) });

function answerRoyalDayAward(game: Game, { id }: wire.C_ROYAL_DAY_AWARD): void {
  const [king, player] = [need(royal(game).king, Refused.NOT_MET), playerAsOwner(game)];
  // The king gets his own award instead of the normal one, not both. The id that the client sends
  // must be that of the award he is entitled to, and the player must be of the king's camp.
  const award = king.id === player.id ? DAY_AWARDS.king : DAY_AWARDS.normal;
  need(king.camp === player.camp && id === award.id, Refused.NOT_MET);
  need(!royal(game).dayAwards.has(id), Refused.CLAIMED);
  royal(game).dayAwards.add(id);
  addItems(game, award.awards);
  tellKing(game);
}

function answerRoyalRank(game: Game): void {
  const { rows, ownPlace } = rankingOf(game);
  // The chips shown are those paid at the battle's end: 500 for the first place, 460 for the
  // third, and 20 from the 25th on. An own place of 0 shows 0.
  const list = rows.map(({ place, id, name, camp, value, headPic, level }) => ({
    rank: place,
    userId: id,
    name,
    campId: camp,
    headId: headPic,
    level,
    score: value,
    awardNum: chipsFor(place),
  }));
  game.send(wire.M_ROYAL_RANK, {
    list,
    myRank: ownPlace,
    myKills: royal(game).battle.kills,
    myAwardNum: chipsFor(ownPlace),
  });
}

function answerCapitalTreasuryBuy(game: Game, { index, num }: wire.C_CAPITAL_TREASURY_BUY): void {
  const { tid, price, leftCount } = goodsAt(game, index);
  // The lower bound matters: a negative number would pass the test for stock and turn the price
  // into a gain. Both tests come before anything changes.
  need(num > 0 && num <= leftCount, TEXT_SOLD_OUT);
  need(game.player.treasureChip >= price * num, TEXT_NO_CHIPS);
  addChips(game, -price * num);
  royal(game).bought.set(index, (royal(game).bought.get(index) ?? 0) + num);
  addItems(game, [{ tid, count: num }]);
  // Reads the good again, so that the client gets the stock after this purchase.
  game.send(wire.M_CAPITAL_TREASURY_UPDATE, { list: [goodsAt(game, index)] });
}

export default function royalAwards(game: Game): void {
  // Chips are a number on the player, so chips given as items, such as the pay at the battle's
  // end, are added there.
  onGive(game, { tid: TREASURE_CHIP }, ({ count }) => addChips(game, count));
  game.onSeed((start) => start === 'late' && Object.assign(game.player, { treasureChip: 500 }));
  game.onEnter(() => {
    tellKing(game);
    tellReachAwards(game);
  });
  game.onNewDay(() => {
    // Awards and purchases must be cleared before the messages below, which are built from them.
    royal(game).dayAwards.clear();
    royal(game).bought.clear();
    tellKing(game);
    game.send(wire.M_CAPITAL_TREASURY_UPDATE, allGoods(game));
  });

  game.on(wire.C_ROYAL_KING, () => tellKing(game));
  game.on(wire.C_ROYAL_PERSON_AWARD_TAKE, ({ id }) =>
    game.send(wire.M_ROYAL_PERSON_AWARD_TAKE, claim(game, 'person', id.value)),
  );
  game.on(wire.C_ROYAL_COUNTRY_AWARD_TAKE, ({ id }) =>
    game.send(wire.M_ROYAL_COUNTRY_AWARD_TAKE, claim(game, 'country', id.value)),
  );

  game.on(wire.C_ROYAL_DAY_AWARD, (command) => answerRoyalDayAward(game, command));
  game.on(wire.C_ROYAL_RANK, () => answerRoyalRank(game));

  game.on(wire.C_CAPITAL_TREASURY_INFO, () => game.send(wire.M_CAPITAL_TREASURY_INFO, allGoods(game)));
  game.on(wire.C_CAPITAL_TREASURY_BUY, (command) => answerCapitalTreasuryBuy(game, command));
}
