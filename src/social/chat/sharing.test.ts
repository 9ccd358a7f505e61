/*
 * Follows links from a chat line to what they open, and checks what sharing a hero costs. Links
 * are taken from the newest world line, so each must be read before the next thing is shared. The
 * second test delays the server's answers to see what happens while the number of free shares is
 * unknown.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ChannelType } from '#core/const/ChannelType';
import { parseMarkup } from '#engine/text/markup';
import { HeroHeadStarView } from '#hero/head/HeroHeadStarView';
import { HeroManager } from '#hero/own/HeroManager';
import { C_VIEW_OTHER_HERO } from '#hero/own/messages';
import { RoleManager } from '#player/role/RoleManager';
import { Heroes } from '#sandbox/game/hero/Heroes';
import { BattleLogs } from '#sandbox/game/report/battleLogs';
import { enterWorld } from '#test/game/startClient';
import { ItemTips } from '#ui/tips/ItemTips';
import { WarfareController } from '#warmap/army/WarfareController';
import { C_GET_MAP_BATTLE_LOG } from '#warmap/report/messages';
import { ChatManager } from './ChatManager';
import { ChatPanel } from './ChatPanel';
import { followChatLink } from './followChatLink';
import { WorldChatTabView } from './WorldChatTabView';

/**
 * Takes the first link in the line. Without one it returns an empty text, which `followChatLink`
 * ignores.
 */
function newestLink(): string {
  const line = ChatManager.getInstance().getMsgItemsByChannel(ChannelType.WORLD).at(-1);
  return parseMarkup(line?.content ?? '').find(({ link }) => link)?.link ?? '';
}

test('links lead to an item, a shared report and a shared hero, who costs gold once the free shares are gone', async () => {
  const game = await enterWorld();
  const heroes = HeroManager.getInstance();
  const { goldCoin } = RoleManager.selfPlayerVo;
  const tap = async (what: Parameters<typeof game.tap>[0]) => {
    await game.tap(what);
    await game.run(400);
  };
  // Read before any sharing, while the newest line still carries the link to an item.
  const itemLink = newestLink();
  GameDispatcher.send(EventName.OPEN_CHAT_PANEL);
  await game.run(600);
  // Runs once more than there are free shares: with 2 left, `free` is 2, 1 and 0. The count is
  // read once at the start, so shares made on the way don't shorten the loop. The last round leads
  // to the question that is confirmed below.
  for (let free = heroes.freeHeroShareCount; free >= 0; free--) {
    await tap(game.find(WorldChatTabView)!.gInputBar.gBtnExpression);
    await tap('分享武将');
    await tap(game.find(HeroHeadStarView)!.toGlobal({ x: 80, y: 10 }));
  }
  await tap('确定');
  expect(goldCoin - RoleManager.selfPlayerVo.goldCoin).toBe(heroes.heroShareCostGold);
  const heroLink = newestLink();
  const [{ fightId }] = game.server.state(BattleLogs).all;
  WarfareController.getInstance().sendMapBattleLogShare(fightId, ChannelType.WORLD);
  await game.run(200);
  const reportLink = newestLink();

  // An item closes the chat, so the panel must be gone. The hero and the report are then judged by
  // the commands that reach the server.
  followChatLink(itemLink);
  await game.run(800);
  expect([game.find(ItemTips) !== null, game.find(ChatPanel)]).toEqual([true, null]);
  for (const link of [heroLink, reportLink]) followChatLink(link);
  await game.run(400);
  expect(game.server.sentOf(C_VIEW_OTHER_HERO)).toHaveLength(1);
  expect(game.server.sentOf(C_GET_MAP_BATTLE_LOG)).toMatchObject([{ logId: fightId }]);
});

test('no hero is shared for gold before the player was asked, even if the number of free shares comes late', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_CHAT_PANEL);
  await game.run(600);
  const { goldCoin } = RoleManager.selfPlayerVo;
  const spent = () => goldCoin - RoleManager.selfPlayerVo.goldCoin;
  // The pause of 4000 outlasts the delay of 1500 set below, so the server's answer has arrived
  // before the gold is compared.
  const tapHero = async () => {
    await game.tap(game.find(HeroHeadStarView)!.toGlobal({ x: 80, y: 10 }));
    await game.run(4000);
  };
  // The server already counts five shares today, but its answers are late, so the client can't
  // know this when the hero is first tapped.
  game.server.state(Heroes).sharedToday = 5;
  game.delay = 1500;
  await game.tapAll([game.find(WorldChatTabView)!.gInputBar.gBtnExpression, '分享武将'], 400);
  // The first tap must cost nothing. After the second, the price is paid once the player has
  // confirmed.
  await tapHero();
  expect(spent()).toBe(0);
  await tapHero();
  await game.tap('确定');
  await game.run(4000);
  expect(spent()).toBe(HeroManager.getInstance().heroShareCostGold);
});
