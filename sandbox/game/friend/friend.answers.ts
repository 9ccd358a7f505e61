import { SystemItemType } from '#core/config/SystemItemType';
import {
  C_BLACK_ADD,
  C_BLACK_DEL,
  C_FRIEND_ADD_REQUEST,
  C_FRIEND_DEL,
  C_FRIEND_LIST,
  C_FRIEND_REPLY,
  FriendReply,
  M_BLACK_DEL,
  M_BLACK_INFO,
  M_BLACK_LIST,
  M_FRIEND_ADD_REQUEST,
  M_FRIEND_ADD_REQUEST_LIST,
  M_FRIEND_ADD_REQUEST_RES,
  M_FRIEND_DEL,
  M_FRIEND_INFO,
  M_FRIEND_LIST,
  M_FRIEND_ON_OFF,
  M_FRIEND_REPLY,
  M_FRIEND_RESPONESE,
} from '#social/friend/messages';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { onRivalAct, type Rival } from '../rivals';
import { DAY, HOUR } from '../time';
import { Friends, needRival, playerRecord, rivalAt, TEXT_BLACK_LISTED, TEXT_UNKNOWN } from './Friends';

const TEXT_FRIENDS_ALREADY = 7606111;
const TEXT_ASKED_ALREADY = 7606112;
const TEXT_FULL = 7606114;
const THINKING_SECONDS = 3;
/** Those of so high a level want no more friends. */
const PROUD_LEVEL = 50;
const MOST_UNANSWERED = 3;
/** By rank, with the seconds for which each has been away. */
const OLD_FRIENDS = [
  [15, 0],
  [20, 0],
  [23, HOUR / 3],
  [26, 0],
  [29, 5 * HOUR],
  [32, 7 * DAY],
];

export default function friend(game: Game): void {
  const friends = () => game.state(Friends);
  const hasRoom = () => friends().away.size < parameter(SystemItemType.FRIEND_LIMIT_NUM);
  const stateOf = (rival: Rival) => {
    const time = friends().away.get(rival) ?? 0;
    return { playerId: rival.id, isOnline: Number(!time), time };
  };
  const friendRecord = (rival: Rival) => ({ ...playerRecord(rival), ...stateOf(rival) });
  const sendFriends = () => game.send(M_FRIEND_LIST, { list: [...friends().away.keys()].map(friendRecord) });
  const sendRequests = () => game.send(M_FRIEND_ADD_REQUEST_LIST, { list: [...friends().asking].map(playerRecord) });

  const answerPlayer = (rival: Rival) => {
    const { asked, asking, away } = friends();
    if (!asked.delete(rival) || away.has(rival)) return;
    const accepts = rival.level < PROUD_LEVEL && hasRoom();
    game.send(M_FRIEND_RESPONESE, { playerName: rival.name, reply: accepts ? FriendReply.ACCEPT : FriendReply.REFUSE });
    if (!accepts) return;
    away.set(rival, null);
    game.send(M_FRIEND_INFO, { friend: friendRecord(rival) });
    if (asking.delete(rival)) sendRequests();
  };

  const askPlayer = (rival: Rival) => {
    const { asking, away, black } = friends();
    if (away.has(rival) || black.has(rival)) return;
    asking.add(rival);
    game.send(M_FRIEND_ADD_REQUEST, playerRecord(rival));
  };

  game.onSeed((start) => {
    if (start === 'new') return;
    for (const [rank, seconds] of OLD_FRIENDS)
      friends().away.set(rivalAt(game, rank), seconds ? game.now() - seconds : null);
  });
  game.onEnter(() => {
    sendFriends();
    sendRequests();
    game.send(M_BLACK_LIST, { list: [...friends().black].map(playerRecord) });
  });
  game.on(C_FRIEND_LIST, sendFriends);
  game.on(C_FRIEND_ADD_REQUEST, ({ playerName }) => {
    const { asked, away, black } = friends();
    const rival = need(
      game.world.rivals.find(({ name }) => name === playerName),
      TEXT_UNKNOWN,
    );
    need(!away.has(rival), TEXT_FRIENDS_ALREADY);
    need(!black.has(rival), TEXT_BLACK_LISTED);
    need(!asked.has(rival), TEXT_ASKED_ALREADY);
    need(hasRoom(), TEXT_FULL);
    asked.add(rival);
    game.at(game.now() + THINKING_SECONDS, () => answerPlayer(rival));
    game.send(M_FRIEND_ADD_REQUEST_RES);
  });
  game.on(C_FRIEND_REPLY, ({ playerId, reply }) => {
    const rival = needRival(game, playerId);
    const accepts = reply.value === FriendReply.ACCEPT;
    need(!accepts || hasRoom(), TEXT_FULL);
    need(friends().asking.delete(rival), Refused.GONE);
    if (accepts) friends().away.set(rival, null);
    game.send(M_FRIEND_REPLY, { playerId, reply });
  });
  game.on(C_FRIEND_DEL, ({ playerId }) => {
    need(friends().away.delete(needRival(game, playerId)), Refused.GONE);
    game.send(M_FRIEND_DEL, { playerId });
  });
  game.on(C_BLACK_ADD, ({ playerId }) => {
    const { away, asking, asked, held, black } = friends();
    const rival = needRival(game, playerId);
    need(black.size < parameter(SystemItemType.BLACK_LIMIT_NUM), TEXT_FULL);
    for (const list of [away, asking, asked, held]) list.delete(rival);
    black.add(rival);
    game.send(M_BLACK_INFO, { player: playerRecord(rival) });
  });
  game.on(C_BLACK_DEL, ({ playerId }) => {
    need(friends().black.delete(needRival(game, playerId)), Refused.GONE);
    game.send(M_BLACK_DEL, { playerId });
  });

  onRivalAct(game, 'askFriendship', 45, (rival) => friends().asking.size < MOST_UNANSWERED && askPlayer(rival));
  onRivalAct(game, 'comeOrGo', 30, (anybody) => {
    const { away } = friends();
    if (!away.size) return;
    const rival = away.has(anybody) ? anybody : game.chance.draw([...away.keys()]);
    away.set(rival, away.get(rival) ? null : game.now());
    game.send(M_FRIEND_ON_OFF, stateOf(rival));
  });
  game.onGm({ module: '好友', desc: '收到好友申请', cmd: 'add request 名次', example: 'add request 3' }, (rank) =>
    askPlayer(rivalAt(game, rank)),
  );
}
