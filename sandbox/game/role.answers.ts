import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import { M_PING } from '#core/wire/messages';
import { M_PLAYER_DATA } from '#player/role/M_PLAYER_DATA';
import {
  C_ACCOUNT_LOGIN,
  C_ACCOUNT_PLAYER_LIST,
  C_ACCOUNT_SELECT_PLAYER,
  C_ACCOUNT_SELECT_VISITOR_PLAYER,
  C_EXCHANGE_MANUAL,
  C_MERGE_SERVER_LIST,
  M_ACCOUNT_LOGIN,
  M_ACCOUNT_PLAYER_LIST,
  M_MANUAL_INFO,
  M_MERGE_SERVER_LIST,
  M_PLAYER_END_DATA,
} from '#player/role/messages';
import { addItems, charge } from './bag/items';
import { tellCalendar } from './calendar/calendar';
import type { Game } from './Game';
import { tellMailbox } from './mail/sendMail';
import { changePlayer } from './player';
import { need, Refused } from './refusal';

/** What a purchase of marching orders gives, and its price in gold. */
const ORDERS = 20;
const PRICE = 50;
const GOLD = 2;
const PURCHASES = 10;
/** Marching orders recover by themselves up to this number. */
const LIMIT = 100;
const RECOVERY_SECONDS = rowsOf<{ settlement_cycle: number }>('powerReply')[1]!.settlement_cycle;

class Orders {
  /** How often the player has bought marching orders today. */
  bought = 0;
  /** When the next marching order began to recover; 0 while none does. */
  since = 0;
}

export default function role(game: Game): void {
  const { world } = game;

  const sendOrders = () =>
    game.send(M_MANUAL_INFO, {
      buyVo: {
        curPower: world.player?.curPower,
        price: PRICE,
        moneyType: GOLD,
        count: ORDERS,
        leftBuyNum: PURCHASES - game.state(Orders).bought,
        totalBuyNum: PURCHASES,
        maxPower: LIMIT,
        lastReplyTime: game.state(Orders).since || game.now(),
      },
    });
  const recover = () => {
    const orders = game.state(Orders);
    if (orders.since || game.player.curPower >= LIMIT) return;
    orders.since = game.now();
    sendOrders();
    game.at(orders.since + RECOVERY_SECONDS, () => {
      orders.since = 0;
      if (game.player.curPower < LIMIT) changePlayer(game, { curPower: game.player.curPower + 1 });
      recover();
    });
  };
  const enter = () => {
    if (!world.player) return;
    // The client needs the server's time for the countdowns at the start. A visitor's client hasn't got it before.
    game.send(M_PING, { time: game.now() });
    game.send(M_PLAYER_DATA, world.player);
    sendOrders();
    tellMailbox(game);
    tellCalendar(game);
    game.send(M_PLAYER_END_DATA);
  };

  game.on(C_ACCOUNT_LOGIN, ({ id, ticket }) => {
    const account = world.accounts.find((account) => account.id === id.toString());
    // The pages of testers and developers log in without a token.
    const known = account && (!ticket || ticket === account.token);
    if (known) game.admit(account);
    game.send(M_ACCOUNT_LOGIN, { result: known ? 0 : 1 });
  });
  game.on(C_ACCOUNT_SELECT_VISITOR_PLAYER, () => {
    if (!world.player) world.createRole('游客', 1);
    enter();
  });
  game.on(C_ACCOUNT_PLAYER_LIST, () => {
    game.send(M_ACCOUNT_PLAYER_LIST, { list: world.player ? [{ id: world.player.id }] : [] });
  });
  game.on(C_ACCOUNT_SELECT_PLAYER, ({ id }) => {
    if (world.player?.id.toString() === id.toString()) enter();
  });
  game.on(C_MERGE_SERVER_LIST, () => game.send(M_MERGE_SERVER_LIST, { serverList: [world.serverId] }));
  game.on(C_EXCHANGE_MANUAL, ({ count: { value: count } }) => {
    const orders = game.state(Orders);
    need(orders.bought + count <= PURCHASES, Refused.NO_MORE_TODAY);
    charge(game, [{ tid: MoneyId.GOLD_COIN, count: PRICE * count }]);
    orders.bought += count;
    addItems(game, [{ tid: MoneyId.MARCHING_ORDERS, count: ORDERS * count }]);
    sendOrders();
  });
  game.onChange(recover);
  game.onNewDay(() => {
    game.state(Orders).bought = 0;
    sendOrders();
  });
}
