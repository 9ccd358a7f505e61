/*
 * Keeps the friends, the requests in both directions and the blacklist, and plays the rivals' part
 * in them. Commands check the shared `Friends` state, change it and answer; the player's own
 * requests are answered by a timer, and acts of rivals bring new requests or let friends come and
 * go. Since the state can change while a request is pending, a delayed answer checks it again
 * instead of relying on the earlier checks.
 */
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
/** Rivals from this level on want no more friends. */
const PROUD_LEVEL = 50;
const MOST_UNANSWERED = 3;
/** The player's friends at the start: their ranks, and for how many seconds each has been away. */
const OLD_FRIENDS = [
  [15, 0],
  [20, 0],
  [23, HOUR / 3],
  [26, 0],
  [29, 5 * HOUR],
  [32, 7 * DAY],
];

const friends = (game: Game) => game.state(Friends);
/**
 * Only friends count. A pending request reserves no place, so room has to be checked again at the
 * moment a friendship begins.
 */
const hasRoom = (game: Game) => friends(game).away.size < parameter(SystemItemType.FRIEND_LIMIT_NUM);

/**
 * Null and a missing entry both become a time of 0, which stands for being online; the flag
 * follows from the time alone.
 */
function stateOf(game: Game, rival: Rival) {
  const time = friends(game).away.get(rival) ?? 0;
  return { playerId: rival.id, isOnline: Number(!time), time };
}

const friendRecord = (game: Game, rival: Rival) => ({ ...playerRecord(rival), ...stateOf(game, rival) });
const sendFriends = (game: Game) =>
  game.send(M_FRIEND_LIST, { list: [...friends(game).away.keys()].map((rival) => friendRecord(game, rival)) });
const sendRequests = (game: Game) =>
  game.send(M_FRIEND_ADD_REQUEST_LIST, { list: [...friends(game).asking].map(playerRecord) });

/**
 * Runs some seconds after the player's request, and settles it.
 */
function answerPlayer(game: Game, rival: Rival): void {
  const { asked, asking, away } = friends(game);
  // The request may be gone because the rival was blacklisted meanwhile, or be needless because
  // the player accepted the rival's own request. In the second case `delete` has still removed it.
  if (!asked.delete(rival) || away.has(rival)) return;
  // With one place left and two requests pending, the first acceptance fills the list, and the
  // second rival has to refuse.
  const accepts = rival.level < PROUD_LEVEL && hasRoom(game);
  game.send(M_FRIEND_RESPONESE, { playerName: rival.name, reply: accepts ? FriendReply.ACCEPT : FriendReply.REFUSE });
  if (!accepts) return;
  away.set(rival, null);
  game.send(M_FRIEND_INFO, { friend: friendRecord(game, rival) });
  // The rival may have been waiting for the player's answer too. The friendship settles that
  // request, and the list is sent again only if there was one.
  if (asking.delete(rival)) sendRequests(game);
}

function askPlayer(game: Game, rival: Rival): void {
  const { asking, away, black } = friends(game);
  if (away.has(rival) || black.has(rival)) return;
  asking.add(rival);
  game.send(M_FRIEND_ADD_REQUEST, playerRecord(rival));
}

function answerFriendAddRequest(game: Game, { playerName }: C_FRIEND_ADD_REQUEST): void {
  const { asked, away, black } = friends(game);
  const rival = need(
    game.world.rivals.find(({ name }) => name === playerName),
    TEXT_UNKNOWN,
  );
  // The order decides which text the player sees: a rival who is a friend already is reported as
  // such even when the list is full.
  need(!away.has(rival), TEXT_FRIENDS_ALREADY);
  need(!black.has(rival), TEXT_BLACK_LISTED);
  need(!asked.has(rival), TEXT_ASKED_ALREADY);
  need(hasRoom(game), TEXT_FULL);
  asked.add(rival);
  game.at(game.now() + THINKING_SECONDS, () => answerPlayer(game, rival));
  game.send(M_FRIEND_ADD_REQUEST_RES);
}

function answerFriendReply(game: Game, { playerId, reply }: C_FRIEND_REPLY): void {
  const rival = needRival(game, playerId);
  const accepts = reply.value === FriendReply.ACCEPT;
  // Checked before the request is deleted, so that with a full list it keeps waiting. A refusal
  // needs no room.
  need(!accepts || hasRoom(game), TEXT_FULL);
  // `delete` is false when no such request is waiting, so a repeated reply is refused.
  need(friends(game).asking.delete(rival), Refused.GONE);
  if (accepts) friends(game).away.set(rival, null);
  game.send(M_FRIEND_REPLY, { playerId, reply });
}

function answerBlackAdd(game: Game, { playerId }: C_BLACK_ADD): void {
  const { away, asking, asked, held, black } = friends(game);
  const rival = needRival(game, playerId);
  // Comes before the deletions, so that a full blacklist costs the player neither friend nor
  // messages.
  need(black.size < parameter(SystemItemType.BLACK_LIMIT_NUM), TEXT_FULL);
  // With the entry in `asked` gone, an answer that is still on its timer does nothing when it
  // comes due.
  for (const list of [away, asking, asked, held]) list.delete(rival);
  black.add(rival);
  game.send(M_BLACK_INFO, { player: playerRecord(rival) });
}

export default function friend(game: Game): void {
  game.onSeed((start) => {
    if (start === 'new') return;
    // Zero seconds become null, so that friend is online; the others get a time in the past, such
    // as 20 minutes ago for the one of rank 23.
    for (const [rank, seconds] of OLD_FRIENDS)
      friends(game).away.set(rivalAt(game, rank), seconds ? game.now() - seconds : null);
  });
  game.onEnter(() => {
    sendFriends(game);
    sendRequests(game);
    game.send(M_BLACK_LIST, { list: [...friends(game).black].map(playerRecord) });
  });
  game.on(C_FRIEND_LIST, () => sendFriends(game));
  game.on(C_FRIEND_ADD_REQUEST, (command) => answerFriendAddRequest(game, command));
  game.on(C_FRIEND_REPLY, (command) => answerFriendReply(game, command));
  game.on(C_FRIEND_DEL, ({ playerId }) => {
    // The deletion is itself the check: it is false if the rival wasn't a friend, and then nothing
    // is sent.
    need(friends(game).away.delete(needRival(game, playerId)), Refused.GONE);
    game.send(M_FRIEND_DEL, { playerId });
  });
  game.on(C_BLACK_ADD, (command) => answerBlackAdd(game, command));
  game.on(C_BLACK_DEL, ({ playerId }) => {
    need(friends(game).black.delete(needRival(game, playerId)), Refused.GONE);
    game.send(M_BLACK_DEL, { playerId });
  });

  // Rivals stop asking while three requests wait for an answer. `askPlayer` passes over friends
  // and blacklisted rivals.
  onRivalAct(
    game,
    'askFriendship',
    45,
    (rival) => friends(game).asking.size < MOST_UNANSWERED && askPlayer(game, rival),
  );
  onRivalAct(game, 'comeOrGo', 30, (anybody) => {
    const { away } = friends(game);
    if (!away.size) return;
    // A rival who isn't a friend is replaced by a friend drawn at random, so the act still has an
    // effect. Drawing needs at least one friend, hence the check above.
    const rival = away.has(anybody) ? anybody : game.chance.draw([...away.keys()]);
    // Switches the state: a stored time becomes null, and null becomes the current time.
    away.set(rival, away.get(rival) ? null : game.now());
    game.send(M_FRIEND_ON_OFF, stateOf(game, rival));
  });
  game.onGm({ module: '好友', desc: '收到好友申请', cmd: 'add request 名次', example: 'add request 3' }, (rank) =>
    askPlayer(game, rivalAt(game, rank)),
  );
}
