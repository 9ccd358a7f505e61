/*
 * Plays the chat through a simulated client and server. The tests enter the world, let players
 * speak or the server announce, and advance time with `run`, because lines, throws and banners
 * need it to take effect. Results are read in two places: `newest` parses the markup that
 * `ChatManager` stores for a channel, while the tests of the HUD, the list, the banner and the
 * input look at what is on screen.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ChannelType } from '#core/const/ChannelType';
import { MapType } from '#core/const/MapType';
import { parseMarkup } from '#engine/text/markup';
import { announce, say, typed } from '#sandbox/game/chat/channels';
import { Refused, refuse } from '#sandbox/game/refusal';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { ChatInputBar } from './ChatInputBar';
import { ChatList } from './ChatList';
import { ChatManager } from './ChatManager';
import { C_CHAT, ParamType, SYSTEM_MSG_PLACE_TYPE } from './messages';
import { SystemTipView } from './SystemTipView';

const { WORLD, CAMP, SYSTEM } = ChannelType;

/**
 * Reduces the last line of a channel to its plain text and its links. Pictures count as ☺, and
 * runs without a link add nothing to `links`. A channel without lines gives an empty text and no
 * links.
 */
function newest(channel: number) {
  const runs = parseMarkup(ChatManager.getInstance().getMsgItemsByChannel(channel).at(-1)?.content ?? '');
  return {
    text: runs.map(({ text, picture }) => (picture ? '☺' : text)).join(''),
    links: runs.flatMap(({ link }) => link ?? []),
  };
}

/**
 * Returns after a pause of 600, so that the panel can be tapped and searched at once.
 */
async function openChat(channel: number) {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_CHAT_PANEL, channel);
  await game.run(600);
  return game;
}

test('a line is sent without its delimiters, a second one has to wait, and somebody answers', async () => {
  const game = await openChat(WORLD);
  const write = async (text: string) => {
    await game.type(text);
    await game.tap('发送');
    await game.run(200);
  };
  // The space and the braces are dropped, the coordinates turn into a link of their own, and the
  // code &001 becomes a picture.
  await write('来 {攻}(12,34)&001');
  expect(newest(WORLD)).toEqual({ text: '来攻(12,34)☺', links: ['MAPPO,12,34'] });
  // This follows the first line after a pause of only 200, so it is held back: one C_CHAT is
  // counted below. The tick then lets another player speak, which pushes the first line from the
  // newest place.
  await write('再来');
  await game.run(4000);
  game.server.tick();
  await game.run(200);
  expect(game.server.sentOf(C_CHAT)).toHaveLength(1);
  expect(newest(WORLD).text).not.toContain('来攻');
});

test('nothing that a player writes or is called becomes markup, a link or a placeholder', async () => {
  const game = await enterWorld();
  const { server } = game;
  const [rival] = server.world.rivals;
  // The name combines a tag, a placeholder, a comma and a quote, each of which would do damage in
  // a different step if it were taken literally as syntax.
  const name = '<b>{2},"';
  const report = typed(ParamType.REPORT, MapType.PLAYER, 3, 1, name, 1, 2, name, 2, 77, 88, 1);
  const union = typed(ParamType.TEXT, 0, name, 0, 0, 0, 0, 5, name, 9, 0, 1, 0, 1);

  // The typed anchor leaves just 甲 and no link. &002 is a picture, but &999 lies above the 24
  // expressions and stays text. The placeholder {0} is filled with the place.
  say(server, rival, WORLD, '<a　href=event:21>甲</a>&002&999{0}', { values: [typed(ParamType.PLACE, 1, 2)] });
  await game.run();
  expect(newest(WORLD)).toEqual({ text: '甲☺&999(1,2)', links: ['MAPPO,1,2'] });

  // The names appear unchanged in the text, even their {2}. In the link, fields 3 and 6 are empty,
  // so the key 77 and the log id 88 keep their positions 8 and 9.
  say(server, rival, WORLD, '{0}', { values: [report], isShare: true });
  announce(server, '{0}创建了{1}', [union], { place: SYSTEM_MSG_PLACE_TYPE.CHAT_CAMP_CREAT_UNION });
  await game.run();
  expect(newest(WORLD)).toEqual({
    text: `${name} 对阵 ${name}，点击查看`,
    links: ['SHARE_BATTLE_LOG,7,3,1,,1,2,,2,77,88,1'],
  });
  expect(newest(CAMP).text).toBe(`${name}创建了${name}`);
});

test("the HUD's line can be read before the newest takes its place", async () => {
  const game = await enterWorld();
  const [rival] = game.server.world.rivals;
  const shown = () => game.texts().find((text) => text.includes(rival.name)) ?? '';
  // The time passes before the line is said, so 0 means that it follows the previous one after
  // 100.
  const hear = async (words: string, time: number) => {
    await game.run(time);
    say(game.server, rival, WORLD, words);
    await game.run(100);
  };
  // The first line has been shown for about 300 when it is checked, and two newer ones are
  // waiting. After another 1000 the last of them is on display.
  await hear('甲乙', 2000);
  await hear('丙丁', 0);
  await hear('戊己', 0);
  expect(shown()).toContain('甲乙');
  await game.run(1000);
  expect(shown()).toContain('戊己');
});

test('the list keeps thirty lines, and stays where the player has scrolled to', async () => {
  const game = await openChat(WORLD);
  const talk = async (count: number) => {
    for (let n = 0; n < count; n++) say(game.server, game.server.world.rivals[1], WORLD, `第${n}句`);
    await game.run(100);
  };
  await talk(35);
  const list = game.find(ChatList)!;
  expect([list.lineCount, list.isAtEnd, game.texts().includes('有新消息')]).toEqual([30, true, false]);
  list.scrollV = 1000;
  await game.run(100);
  // The pattern takes numbers with two digits. The later calls of `talk` count from 0 again, so
  // their lines cannot be mistaken for the ones being read.
  const read = () => game.texts().filter((text) => /^第\d\d句$/.test(text) && text !== '第34句');
  const before = read();
  // Two new lines push out the two oldest at the top. The visible ones must not move, although the
  // content above them has become shorter.
  await talk(2);
  expect(read()).toEqual(before);
  // A quick drag downwards throws the list towards older lines. A line that arrives meanwhile must
  // not stop it, so `scrollV` has to keep falling.
  await game.drag({ x: 320, y: 400 }, { x: 320, y: 600 }, 100);
  await talk(1);
  const passed = list.scrollV;
  await game.run(200);
  expect(list.scrollV).toBeLessThan(passed);
  await game.tap('有新消息');
  await game.run(100);
  expect([list.isAtEnd, game.texts().includes('有新消息')]).toEqual([true, false]);
});

test('older lines that come above the newest move nothing that the player sees, and end no throw', async () => {
  const game = await enterWorld();
  for (let n = 10; n < 40; n++) announce(game.server, `第${n}报`, [], { place: SYSTEM_MSG_PLACE_TYPE.CHAT_SYSTEM });
  await game.run(100);
  GameDispatcher.send(EventName.OPEN_CHAT_PANEL, SYSTEM);
  await game.run();
  const list = game.find(ChatList)!;
  // The distance is measured from the end, because lines added above would change `scrollV` itself
  // even when nothing visible moves.
  const ahead = () => list.end - list.scrollV;
  expect(list.end).toBeGreaterThan(0);
  await game.drag(list, { x: 320, y: 900 }, 100);
  const thrown = ahead();
  await game.run(500);
  expect(ahead()).toBeGreaterThan(thrown + 100);
});

test.each([ParamType.PLACE, ParamType.GO_PLACE])('a notice with a link of type %i leads to the map', async (type) => {
  const game = await openChat(SYSTEM);
  const jumps = intercept(EventName.ENTER_WARFARE_MAP);
  // Empties the channel, so that the notice is the first line and its link lies at the point
  // tapped below.
  ChatManager.getInstance().resetChannel(SYSTEM);
  announce(game.server, '{0}', [typed(type, 120, 150)], { place: SYSTEM_MSG_PLACE_TYPE.CHAT_SYSTEM });
  await game.run(200);
  await game.tap(game.find(ChatList)!.toGlobal({ x: 130, y: 75 }));
  expect(jumps).toMatchObject([[EventName.ENTER_WARFARE_MAP, { pos: { x: 120, y: 150 } }]]);
});

test('after the banner was closed, only an urgent notice brings it back', async () => {
  const game = await enterWorld();
  const showsBanner = async (isUrgent: boolean) => {
    announce(game.server, '天下有变', [], { isUrgent });
    await game.run(200);
    return game.find(SystemTipView) !== null;
  };
  expect(await showsBanner(false)).toBe(true);
  await game.tap(game.find(SystemTipView)!.gBtnClose);
  // The elements are awaited from left to right. The ordinary notice is therefore tried while the
  // banner is still closed, and the urgent one after it.
  expect([await showsBanner(false), await showsBanner(true)]).toEqual([false, true]);
  await game.run(6000);
  expect(game.find(SystemTipView)).toBeNull();
});

test('a line that the server refuses comes back into the input; one that it takes stays said', async () => {
  const game = await openChat(WORLD);
  const { gInputTxt } = game.find(ChatInputBar)!;
  await game.type('同去');
  await game.tap('发送');
  // The long pause would reveal a text that came back late, even though the server had taken the
  // line.
  await game.run(12_000);
  expect(gInputTxt.text).toBe('');
  game.server.instead(C_CHAT, () => refuse(Refused.BUSY));
  await game.type('借粮');
  await game.tap('发送');
  await game.run(300);
  expect(gInputTxt.text).toBe('借粮');
});
