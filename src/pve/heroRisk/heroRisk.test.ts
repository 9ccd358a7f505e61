/*
 * Plays the adventure through the real client windows against a sandbox server. The helper explore
 * enters a world, applies GM commands, opens the board and hands back the tools for tapping and
 * looking. The tests then tap texts or grids, let game time run so that answers arrive, and
 * compare the manager's state, the texts on screen and the commands that the server received. Some
 * reach into the server's state, or replace one of its handlers, to force a situation that is hard
 * to reach by tapping.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { BagManager } from '#items/bag/BagManager';
import { Adventurer } from '#sandbox/game/heroRisk/Adventure';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import type { Touchable } from '#test/game/TestGame';
import { ThingTipIcon } from '#ui/redTip/ThingTipIcon';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { GamePlayPanel } from '../playHub/GamePlayPanel';
import { GridStatus, guardIdOf, HeroRiskGridType, RiskItem } from './constants';
import { HeroRiskAccAwardPanel } from './dialogs';
import { HeroRiskQuickBattlePanel } from './fights';
import { HeroRiskManager } from './HeroRiskManager';
import { HeroRiskPanel } from './HeroRiskPanel';
import { HeroRiskRecoveryPanel } from './items';
import * as wire from './messages';
import { HeroRiskPeddlerPanel } from './shops';

const risk = () => HeroRiskManager.getInstance();
const held = (tid: number) => BagManager.getInstance().getPropCountByTid(tid);
/**
 * Asserts that the data is loaded, so it can be called only after explore.
 */
const gridsOf = (type: number) => risk().data!.gridList.filter((grid) => grid.type === type);

async function explore(...commands: string[]) {
  const game = await enterWorld({ start: 'late', gm: true });
  // The commands go out before the board is opened, so it opens in the state that they set.
  for (const command of commands) game.server.gm(command);
  await game.run(300);
  GameDispatcher.send(EventName.OPEN_HERO_RISK_PANEL);
  await game.run(600);
  const tap = (...places: Touchable[]) => game.tapAll(places, 800);
  // Looks the window up on each call, since it can be closed and opened again during a test.
  const board = () => game.find(HeroRiskPanel)!;
  const dismiss = async () => {
    GetRewardTipsPanel.getInstance().close();
    await game.run(500);
  };
  // Grid ids start at 1 and children at 0, so cell(3) is children[2].
  return { game, tap, board, dismiss, cell: (gridId: number) => board().gGroupGrids.children[gridId - 1] };
}

test('a party of five sets out, uncovers the board, and is sent home by the new day', async () => {
  const { game, tap, cell, dismiss } = await explore();
  await tap('一键选将');
  // The quick choice has filled the five places. Index 5 is the sixth hero, so tapping him has to
  // bring the message that the party is full.
  await game.tap(risk().getHeroList(0)[5].heroConfigVo!.name);
  await game.run(200);
  expect(game.texts()).toContain('队伍已满，请先撤下一名武将');
  await tap('出发');
  // No neighbour of grid 3 has been explored yet, so this tap has to bring only the message that
  // says so.
  await tap(cell(3));
  expect([risk().data!.heroList.length, game.texts().includes('请先探索相邻的格子')]).toEqual([5, true]);

  await tap(cell(22));
  await dismiss();
  await tap(cell(24));
  // The list is sorted by grid id, so index 20 is grid 21. It was never tapped itself; it was
  // uncovered by the visit to its neighbour, grid 22.
  expect([risk().data!.gridList[20].status === GridStatus.COVERED, risk().data!.buffList.length]).toEqual([false, 1]);

  game.server.gm('skip days 1');
  await game.run(300);
  expect([game.find(HeroRiskPanel), game.texts().includes('本次历险已结束')]).toEqual([null, true]);
});

test('a hero who falls gives way to the next, and items revive him and remove the guard', async () => {
  const { game, tap, cell, board } = await explore('set risk 1 0');
  // Kept in a constant, since selectHeroId moves on to another hero when this one falls.
  const heroId = risk().selectHeroId;
  const member = game.server.state(Adventurer).today.party.find(({ fighter }) => fighter.heroId === heroId)!;
  // Weakens the hero in the server's own state, so that he is sure to lose.
  member.fighter = { ...member.fighter, attack: 1, troops: 1 };
  await tap(cell(18), '出战');
  // The skip button appears only once the fight is on screen, so the test waits for its text.
  await game.until(() => game.texts().includes('跳过'));
  await tap('跳过');
  await game.run(20000);
  expect([risk().getHeroVoByHeroId(heroId)!.isDead, risk().selectHeroId === heroId]).toEqual([true, false]);

  // The expected counts, taken before the taps: each item is used up once.
  const before = [held(RiskItem.RECOVERY) - 1, held(RiskItem.KILL_GUARD) - 1];
  await tap(board().gBtnRecovery, '使用', board().gBtnKill, '使用');
  expect([held(RiskItem.RECOVERY), held(RiskItem.KILL_GUARD)]).toEqual(before);
  // The fight was lost, so the one kill comes from the item: removing a guard counts as beating
  // him.
  expect([risk().getHeroVoByHeroId(heroId)!.isDead, risk().killCount]).toEqual([false, 1]);
});

test('the dot of a board that has been seen is gone from the hub below it, too', async () => {
  const { game, board } = await explore('set risk 1 0');
  // Counts the dots at any depth. The sum starts with the direct children that are dots, and each
  // child then adds those below itself, so no dot is counted twice.
  const dotsIn = ({ children }: DisplayObject): number =>
    children.reduce(
      (sum, child) => sum + dotsIn(child),
      children.filter((child) => child instanceof ThingTipIcon).length,
    );
  const dots = () => dotsIn(game.find(GamePlayPanel)!);
  board().close();
  // The flag has this value after a login.
  risk().isOpenedPanel = false;
  GameDispatcher.send(EventName.OPEN_GAMEPLAY_VIEW);
  await game.run(600);
  const before = dots();
  // The board opens while the hub stays underneath, so the hub has to drop its dot without being
  // reopened.
  GameDispatcher.send(EventName.OPEN_HERO_RISK_PANEL);
  await game.run(600);
  expect(dots()).toBe(before - 1);
});

test('a second box waits for the answer to the first, which shows its own contents', async () => {
  const { game, tap, cell } = await explore('set risk 1 1');
  const [first, second] = gridsOf(HeroRiskGridType.BOX);
  // The server takes the command but doesn't answer, which keeps the first box pending while the
  // second is tapped.
  game.server.instead(wire.C_HERO_RISK_GAIN_BOX, () => {});
  await tap(cell(first.gridId), cell(second.gridId));
  // The late answer, sent by hand. Its errcode keeps the default 0, which means success.
  game.server.send(wire.M_HERO_RISK_PROTO_RETURN, { protoId: wire.C_HERO_RISK_GAIN_BOX.CMD });
  await game.run(300);
  const shown = GetRewardTipsPanel.getInstance().gItems.cells.map(({ propVo }) => propVo?.tid);
  expect(game.server.sentOf(wire.C_HERO_RISK_GAIN_BOX)).toHaveLength(1);
  // Both lists are sorted because only the contents matter, not their order.
  expect(shown.sort()).toEqual(first.boxInfo.map(({ tid }) => tid).sort());
});

test('what a peddler has not sold goes to the shop, and the way down shows what the floor brought', async () => {
  const { game, tap, cell } = await explore('set risk 1 2');
  await tap(cell(gridsOf(HeroRiskGridType.SHOP)[0].gridId), '购买');
  // The purchase may ask for confirmation first, so the second tap is conditional.
  if (game.texts().includes('确定')) await tap('确定');
  game.find(HeroRiskPeddlerPanel)!.close();
  await game.run(300);
  // One offer was bought. The two that were left moved to the shop when the peddler's window
  // closed.
  expect(risk().shopData).toHaveLength(2);

  // The next floor has only one guard.
  risk().guards.parse({ [guardIdOf(2, 3)]: {} });
  await tap(cell(3), '确定');
  expect([risk().data!.id, game.find(HeroRiskAccAwardPanel)?.gAwards.cells.length]).toEqual([2, 2]);
  // Nothing is tapped here: the award window has to close by itself within this time.
  await game.run(9000);
  expect(game.find(HeroRiskAccAwardPanel)).toBeNull();
});

test('a peddler who is visited again while he is leaving still sells his goods', async () => {
  const { game, tap, cell } = await explore('set risk 1 2');
  const peddler = cell(gridsOf(HeroRiskGridType.SHOP)[0].gridId);
  await tap(peddler);
  // From here answers are slow. The peddler is tapped again 500 after his window closed, before
  // the answer to the closing can have arrived.
  game.delay = 1500;
  game.find(HeroRiskPeddlerPanel)!.close();
  await game.run(500);
  await game.tap(peddler);
  await game.run(2500);
  await tap('购买');
  if (game.texts().includes('确定')) await tap('确定');
  await game.run(1500);
  // The filter keeps the message that the target is gone and those that begin with the word for a
  // gain. Exactly one gain may remain, so both a refusal and a second purchase would fail the
  // test.
  expect(game.texts().filter((text) => /目标已不存在|^获得/.test(text))).toEqual([expect.stringMatching('获得')]);
});

test('the quick battle earns a stage award, and the logout forgets both', async () => {
  const { game, tap, board, dismiss } = await explore('set risk 1 1');
  await tap(board().gBtnAuto, '快速战斗');
  await dismiss();
  // Taken after the quick battle, so that claiming one award has to lower it by exactly one.
  const ready = risk().gRemainReceiveCount;
  await tap(board().gBtnAward, '领取');
  expect([game.find(HeroRiskQuickBattlePanel), risk().gRemainReceiveCount]).toEqual([null, ready - 1]);

  GameDispatcher.send(EventName.CLEAR_GAME);
  // After the logout an award's state reads 0, the same as locked.
  expect([risk().data, risk().receiveStateOf(1)]).toEqual([null, 0]);
});

test.each(['the common refusal', 'its own refusal', 'a lost connection'])(
  "the quick battle's window gets its buttons back after %s",
  async (end) => {
    const { game, tap, board } = await explore('set risk 1 0');
    const { CMD: protoId } = wire.C_HERO_RISK_QUICK_BATTLE;
    // For a lost connection the replacement does nothing, so the request stays open until the
    // server drops the line.
    game.server.instead(wire.C_HERO_RISK_QUICK_BATTLE, () => {
      if (end === 'the common refusal') refuse(Refused.BUSY);
      if (end === 'its own refusal')
        game.server.send(wire.M_HERO_RISK_PROTO_RETURN, { protoId, errcode: Refused.BUSY });
    });
    await tap(board().gBtnAuto, '快速战斗');
    const { gBtnQuick } = game.find(HeroRiskQuickBattlePanel)!;
    // Both refusals have already brought the button back here. Only the unanswered request still
    // hides it, until the drop below.
    expect(gBtnQuick.visible).toBe(end !== 'a lost connection');
    game.server.drop();
    await game.run(300);
    expect(gBtnQuick.visible).toBe(true);
  },
);

test('an item is used on whoever was chosen, wherever an answer has moved him since', async () => {
  const { game, tap, board } = await explore('set risk 1 0');
  const [first, second, third] = risk().data!.heroList;
  // Wounds the first three heroes so that the window offers them, with the third at index 2 of the
  // strip.
  for (const [at, hero] of [first, second, third].entries()) hero.hp = at + 1;
  await tap(board().gBtnRecovery);
  await tap(game.find(HeroRiskRecoveryPanel)!.gGroupTargets.children[2]);
  // The first hero is healed and leaves the list, so the third moves from index 2 to 1. A stored
  // index would now point past him; the stored id still finds him.
  first.hp = first.maxHp;
  GameDispatcher.send(EventName.HERO_RISK_DATA_UPDATE);
  await tap('使用');
  expect(game.server.sentOf(wire.C_HERO_RISK_HERO_RECOVERY)).toMatchObject([{ heroId: third.heroId }]);
});
