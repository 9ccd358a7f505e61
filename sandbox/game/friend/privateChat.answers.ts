/*
 * Plays the rivals' side of private conversations, with answers to the player and greetings from
 * friends. Every line goes through `say`, which stores it among the held lines of `Friends` before
 * sending it along with the unread counts. Held lines outlast the session's messages: entry sends
 * the last one of each rival, the client can ask for all of them, and they go once it acknowledges
 * them.
 */
import {
  C_PRIVATE_CHAT,
  C_PRIVATE_CHAT_CACHE,
  C_PRIVATE_CHAT_CACHE_DEL,
  M_PRIVATE_CHAT,
  M_PRIVATE_CHAT_CACHE,
  M_PRIVATE_CHAT_CACHE_NUM,
  M_PRIVATE_CHAT_INFO,
} from '#social/friend/messages';
import type { Game } from '../Game';
import { rivalLook } from '../looks/Looks';
import { need } from '../refusal';
import { onRivalAct, type Rival } from '../rivals';
import { Friends, needRival, rivalAt, speakerRecord, TEXT_BLACK_LISTED } from './Friends';

const TYPING_SECONDS = 6;
const GREETINGS = [
  '在吗？一起去打野怪&001',
  '主公，借点木材可好？',
  '你那套阵容怎么搭的，教教我',
  '今晚国战，记得上线',
  '刚招到一员猛将&002',
];
const ANSWERS = [
  '好说好说，一言为定&001',
  '正有此意！',
  '稍等，我先把兵补满',
  '哈哈，英雄所见略同',
  '收到，随叫随到&003',
];

export default function privateChat(game: Game): void {
  const friends = () => game.state(Friends);
  const sendUnread = () =>
    game.send(M_PRIVATE_CHAT_CACHE_NUM, {
      list: [...friends().held].map(([rival, lines]) => ({ playerId: rival.id, count: lines.length })),
    });

  const say = (rival: Rival, lines: readonly string[]) => {
    const { held, black } = friends();
    // Checked when the line is due, since the rival can be blacklisted while he is still typing.
    if (black.has(rival)) return;
    const chatMsg = {
      content: game.chance.draw(lines),
      sendTime: game.now(),
      talkFrameId: rivalLook(rival, 'talkFrame'),
    };
    held.set(rival, [...(held.get(rival) ?? []), chatMsg]);
    game.send(M_PRIVATE_CHAT, { ...speakerRecord(rival), chatMsg });
    // While another conversation is open, the client doesn't count the unread lines of this one itself.
    sendUnread();
  };

  game.onEnter(() => {
    const { held } = friends();
    // Taking the last line needs a list that isn't empty. This holds because `say` adds a line to
    // each list it stores, and an acknowledgement that empties a list deletes its entry.
    game.send(M_PRIVATE_CHAT_INFO, {
      briefCacheMsgVo: [...held].map(([rival, lines]) => ({
        ...speakerRecord(rival),
        chatMsg: lines[lines.length - 1],
      })),
    });
    sendUnread();
  });
  game.on(C_PRIVATE_CHAT, ({ playerId }) => {
    const rival = needRival(game, playerId);
    need(!friends().black.has(rival), TEXT_BLACK_LISTED);
    // The lookup gives null for an online friend and undefined for a stranger, and both answer. A
    // friend with a stored time is offline and stays silent.
    if (!friends().away.get(rival)) game.at(game.now() + TYPING_SECONDS, () => say(rival, ANSWERS));
  });
  game.on(C_PRIVATE_CHAT_CACHE, ({ playerId }) => {
    const rival = needRival(game, playerId);
    game.send(M_PRIVATE_CHAT_CACHE, { ...speakerRecord(rival), cacheMsgVo: friends().held.get(rival) ?? [] });
  });
  game.on(C_PRIVATE_CHAT_CACHE_DEL, ({ playerId, sendTime }) => {
    const { held } = friends();
    const rival = needRival(game, playerId);
    // Lines are known by their time alone, so those sent in the same second are acknowledged
    // together. The result is undefined if nothing was held.
    const left = held.get(rival)?.filter((line) => line.sendTime !== sendTime);
    if (left?.length) held.set(rival, left);
    else if (held.delete(rival)) sendUnread();
  });

  onRivalAct(game, 'whisper', 240, () => {
    // Keeps only friends without an offline time. A greeting comes only while no line at all is
    // held, so greetings don't pile up unread.
    const online = [...friends().away].flatMap(([rival, since]) => (since ? [] : rival));
    if (online.length && !friends().held.size) say(game.chance.draw(online), GREETINGS);
  });
  game.onGm({ module: '好友', desc: '收到私聊', cmd: 'add whisper 名次', example: 'add whisper 15' }, (rank) =>
    say(rivalAt(game, rank), GREETINGS),
  );
}
