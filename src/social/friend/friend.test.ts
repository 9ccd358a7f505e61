/*
 * Plays the friends' windows and private chats in a running client against the sandbox's server.
 * Each test enters the world afresh, acts through bus events, taps, typing or messages from the
 * server, and lets time pass with `game.run`. It then compares what `FriendManager` holds and what
 * the windows show. The waits matter, since requests have to reach the server and windows have to
 * open before the next step can find anything.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { TextInput } from '#engine/text/TextInput';
import { Friends, speakerRecord } from '#sandbox/game/friend/Friends';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { FriendManager } from './FriendManager';
import { FriendPrivateChatFrame } from './FriendPrivateChatFrame';
import { FriendPrivateChatItem } from './FriendPrivateChatItem';
import { FriendPrivateChatPanel } from './FriendPrivateChatPanel';
import { FriendApplyItem, FriendBlackListItem, FriendContactItem } from './friendItems';
import { C_PRIVATE_CHAT, M_FRIEND_LIST, M_PRIVATE_CHAT_INFO } from './messages';

/**
 * Looked up at each use, because no game has been started yet when this module loads.
 */
const friends = () => FriendManager.getInstance();

test('requests are answered both ways, and the black list ends a friendship with its unread lines', async () => {
  const game = await enterWorld();
  const { rivals } = game.server.world;
  const [proud, , refused, accepted] = rivals;
  const willing = rivals[30];
  // The commands count ranks from 1, while `rivals` counts from 0. So rank 3 is `rivals[2]`, the
  // one to be refused, and rank 4 is `rivals[3]`, the one to be accepted.
  for (const command of ['add request 3', 'add request 4', 'add whisper 4']) game.server.gm(command);
  for (const name of [proud.name, willing.name, '查无此人']) GameDispatcher.send(EventName.SEND_FRIEND_ADD, name);
  GameDispatcher.send(EventName.OPEN_FRIEND_VIEW);
  await game.run(4500);
  // The first tap opens the requests, the second accepts rank 4 and the third refuses rank 3. An
  // answered row loses its buttons, so the third tap can't meet the row that was just accepted.
  for (const label of ['好友申请', '同意', '拒绝']) {
    await game.tap(label);
    await game.run(900);
  }
  expect([proud, willing, accepted, refused].map(({ id }) => friends().isFriend(id))).toEqual([
    false,
    true,
    true,
    false,
  ]);
  // The one unread line is the whisper of rank 4. It has to be there now, so that the check after
  // the blocking shows that it went.
  expect([friends().applyList, friends().gUnreadMsgNum]).toEqual([[], 1]);

  GameDispatcher.send(EventName.SEND_BLACKLIST_ADD, accepted.id);
  await game.run(100);
  expect(friends().blackList.map(({ playerId }) => playerId)).toEqual([accepted.id]);
  expect([friends().isFriend(accepted.id), friends().gUnreadMsgNum, friends().briefCacheList]).toEqual([false, 0, []]);

  // An empty list must replace the old one and not be taken for a message without news.
  game.server.send(M_FRIEND_LIST, { list: [] });
  await game.run(100);
  expect(friends().friendList).toEqual([]);
});

// The button is given as a function, because its row doesn't exist until the list has been opened.
test.each([
  ['refuses one request', '好友申请', (game: TestGame) => game.find(FriendApplyItem)?.gBtnRefuse, 'applyList'],
  ['unblocks one player', '黑名单', (game: TestGame) => game.find(FriendBlackListItem)?.gBtnRemove, 'blackList'],
] as const)('who taps again and again at one place %s, and not the next as well', async (_, title, find, list) => {
  const game = await enterWorld();
  // Both lists get three entries from different players: ranks 3 to 5 ask for friendship, and
  // `rivals[13]` to `rivals[15]` are blocked.
  for (const rank of [3, 4, 5]) {
    game.server.gm(`add request ${rank}`);
    GameDispatcher.send(EventName.SEND_BLACKLIST_ADD, game.server.world.rivals[rank + 10].id);
    await game.run(100);
  }
  GameDispatcher.send(EventName.OPEN_FRIEND_VIEW);
  await game.run(4500);
  await game.tap(title);
  await game.run(900);
  const button = find(game)!;
  // The place is worked out once, before the first tap. The later touches hit the same point of
  // the screen, whatever row is there by then.
  const { x, y } = button.toGlobal({ x: button.width / 2, y: button.height / 2 });
  // The second tap follows quickly and the third after a whole second, so a short lock on the
  // button wouldn't be enough to pass.
  for (const pause of [100, 1000, 100]) {
    game.engine.touch.touchBegin(x, y, 1);
    await game.run();
    game.engine.touch.touchEnd(x, y, 1);
    await game.run(pause);
  }
  // Three entries less the one that was tapped. A list that closed up under the finger would have
  // lost more.
  expect(friends()[list]).toHaveLength(2);
});

test('the menu of a friend goes when his row shows another one', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_FRIEND_VIEW);
  await game.run(4500);
  // Both are read before the blocking, which takes the first one off the list and moves the second
  // into his row.
  const [first, second] = friends().friendList;
  await game.tap(first.playerName);
  expect(game.texts()).toContain('拉黑');
  GameDispatcher.send(EventName.SEND_BLACKLIST_ADD, first.playerId);
  await game.run(300);
  expect(game.find(FriendContactItem)?.data.playerId).toBe(second.playerId);
  expect(game.texts()).not.toContain('拉黑');
});

test('a conversation shows its own lines only, acknowledges them, and takes no name for markup', async () => {
  const game = await enterWorld();
  const { rivals } = game.server.world;
  const open = async (at: number) => {
    // The name holds tags, to prove that the title shows them as plain characters.
    GameDispatcher.send(EventName.OPEN_PRIVATECHAT_VIEW, { playerId: rivals[at].id, playerName: '<b>甲</b>' });
    await game.run(500);
  };
  game.server.gm('add whisper 15');
  await game.run(100);
  expect(friends().gUnreadMsgNum).toBe(1);

  await open(14);
  expect(game.find(FriendPrivateChatPanel)?.gTxtTitle.text).toContain('<b>甲</b>');
  expect(game.find(FriendPrivateChatItem)?.data.playerId).toBe(rivals[14].id);
  // Opening the chat has to clear both sides: the client's count of unread lines and the lines
  // that the server still holds.
  expect([friends().gUnreadMsgNum, game.server.state(Friends).held.size]).toEqual([0, 0]);

  GameDispatcher.send(EventName.CLOSE_PRIVATECHAT_VIEW);
  await game.run(300);
  await open(19);
  // Nobody has written here, so the lines must be an empty array. Lines of the chat opened before
  // would show up in it.
  expect([
    game.find(FriendPrivateChatPanel)?.gTxtEmpty.visible,
    friends().getChatCacheByPlayerId(rivals[19].id),
  ]).toEqual([true, []]);
});

test('a line that the server refuses comes back into the field; one that it takes stays said', async () => {
  const game = await enterWorld();
  const [{ id }] = game.server.world.rivals;
  GameDispatcher.send(EventName.OPEN_PRIVATECHAT_VIEW, { playerId: id, playerName: '甲' });
  await game.run(500);
  const panel = game.find(FriendPrivateChatPanel)!;
  const field = game.find(TextInput)!;
  const said = () =>
    friends()
      .getChatCacheByPlayerId(id)
      ?.map(({ content }) => content);
  await game.type('在吗');
  await game.tap(panel.gBtnSend);
  await game.run(8000);
  // Only the first line is compared, which leaves room for others to arrive during the eight
  // seconds.
  expect([said()?.[0], field.text]).toEqual(['在吗', '']);

  // `said` builds a new array, so this copy stays as it is when the conversation changes later.
  const before = said();
  game.server.instead(C_PRIVATE_CHAT, () => refuse(Refused.BUSY));
  await game.type('借粮');
  await game.tap(panel.gBtnSend);
  await game.run(300);
  expect([said(), field.text]).toEqual([before, '借粮']);
});

test('a refused line leaves the conversation in the list, with the line before it', async () => {
  const game = await enterWorld();
  const [rival] = game.server.world.rivals;
  const chatMsg = { content: '今晚国战', sendTime: game.server.now(), talkFrameId: 0 };
  // Gives the conversation an earlier line, which the list has to fall back to when the next one
  // is refused.
  game.server.send(M_PRIVATE_CHAT_INFO, { briefCacheMsgVo: [{ ...speakerRecord(rival), chatMsg }] });
  await game.run();
  GameDispatcher.send(EventName.OPEN_PRIVATECHAT_VIEW, { playerId: rival.id, playerName: rival.name });
  await game.run(500);
  game.server.instead(C_PRIVATE_CHAT, () => refuse(Refused.BUSY));
  await game.type('借粮');
  await game.tap(game.find(FriendPrivateChatPanel)!.gBtnSend);
  await game.run(300);
  expect(friends().briefCacheList.map(({ content }) => content)).toEqual(['今晚国战']);
});

test('a lookup that fails starts no private chat with the next player whose card is opened', async () => {
  const game = await enterWorld();
  const [first, second] = game.server.world.rivals;
  GameDispatcher.send(EventName.PLAYER_PRIVATE_CHAT, '12345');
  await game.run(100);
  GameDispatcher.send(EventName.OPEN_OTHER_PLAYER_INFO_PANEL, first.id);
  await game.run(300);
  expect(game.find(FriendPrivateChatFrame)).toBeNull();

  // A lookup that succeeds must still open the chat. Without this step, the test would also pass
  // if no chat ever opened.
  GameDispatcher.send(EventName.PLAYER_PRIVATE_CHAT, second.id);
  await game.run(500);
  expect([friends().privateChatVisible, friends().gCurPrivateChatFriendId]).toEqual([true, second.id]);
});
