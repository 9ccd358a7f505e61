/*
 * Plays the army window through real taps against the sandbox server, and compares what the client
 * shows with what the server has saved. `openArmy` brings the game to the open window, and the
 * other helpers change the server's state and then run the game so that the client hears of it.
 * Most checks follow one hero, `ZHAO`, whose troops are counted separately for the contest and the
 * world map.
 */
import { expect, test } from 'vitest';
import { TroopsType } from '#city/camp/messages';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { STEPS_A_STAR } from '#hero/config/growth';
import { GodWeaponSelectIcon } from '#hero/godWeapon/GodWeaponSelectIcon';
import { GodWeaponSelectListItem, GodWeaponSelectView } from '#hero/godWeapon/GodWeaponSelectView';
import { EmbattleTabBtn } from '#hero/info/EmbattleTabBtn';
import { HeroManager } from '#hero/own/HeroManager';
import { PetEmbattleView } from '#hero/pet/queue/PetEmbattleView';
import { PetFightQueueBtn } from '#hero/pet/queue/PetFightQueueBtn';
import { OWN_HOMES } from '#hero/team/place/field';
import { campAt, setTroops, stockOf, tellCamp } from '#sandbox/game/camp/soldiers';
import { Heroes } from '#sandbox/game/hero/Heroes';
import { idsOf, removePets } from '#sandbox/game/pet/Pets';
import { armyOf } from '#sandbox/game/warmapArmy/Armies';
import { CONTEST_CITIES, contestArmyRecord, mapOf } from '#sandbox/game/zhengba/ContestMap';
import { march, sendHome } from '#sandbox/game/zhengba/marching';
import { enterWorld } from '#test/game/startClient';
import type { TestGame, Touchable } from '#test/game/TestGame';
import * as wire from '../data/messages';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { ZhengbaEmbattleDistributeSoldierView } from './armyViews';
import { ZhengbaEmbattlePanel } from './ZhengbaEmbattlePanel';
import { ZhengbaHeroHead } from './ZhengbaHeroHead';
import { ZhengbaHeroSelectPanel } from './ZhengbaHeroSelectPanel';

/** A rider who is in the first army on both maps. */
const ZHAO = 2010;
/**
 * The camp whose stock serves riders, and so the one that tops up `ZHAO`.
 */
const STABLES = MainCityMapId.CAVALRY_CAMP;

const panel = (game: TestGame) => game.find(ZhengbaEmbattlePanel)!;
const zhao = () => HeroManager.getInstance().getOneHeroInfoMsg(ZHAO)!;
/**
 * The troops missing on each map. Reading both shows whether a change to one has touched the
 * other.
 */
const lacks = () => ({ contest: zhao().totalHp - zhao().zhengbaHp, world: zhao().totalHp - zhao().leftBingli });
const saved = (game: TestGame, number: number) => mapOf(game.server).own[number - 1];
/**
 * A point inside a place, in global coordinates. Places count from 1, as on the server, but
 * `OWN_HOMES` from 0.
 */
const spot = (game: TestGame, place: number) =>
  panel(game).toGlobal({ x: OWN_HOMES[place - 1].x + 115, y: OWN_HOMES[place - 1].y + 98 });

/**
 * The order matters: the player joins the contest, then its map is shown, and only then can the
 * window open on it. Each run gives the step before it time to finish.
 */
async function openArmy(embattleId: number): Promise<TestGame> {
  const game = await enterWorld({ start: 'late', gm: true });
  game.server.gm('join contest');
  await game.run(300);
  GameDispatcher.send(EventName.SHOW_ZHENGBA);
  await game.run(4000);
  GameDispatcher.send(EventName.OPEN_ZHENGBA_EMBATTLE_PANEL, { embattleId });
  await game.run(400);
  return game;
}

const tap = (game: TestGame, ...places: Touchable[]) => game.tapAll(places, 500);

async function wound(game: TestGame, lost: number, stock: number) {
  const { server } = game;
  // Only the contest's troops are lowered. The stock is set after them, so a test knows exactly
  // how much can be refilled.
  setTroops(server, server.state(Heroes).owned.get(ZHAO)!, TroopsType.CONTEST, zhao().totalHp - lost);
  tellCamp(server, Object.assign(campAt(server, STABLES), { stock }));
  await game.run();
}

async function marchOut(game: TestGame) {
  const army = saved(game, 1);
  // The shortest possible route: the army's own city and the first of its neighbours.
  march(game.server, army, [
    army.cityId,
    CONTEST_CITIES.find(({ cityId }) => cityId === army.cityId)!.neighborCitys[0],
  ]);
  await game.run();
}

test("a hero changes between the contest's armies, and stays where he is on the world map", async () => {
  const game = await openArmy(3);
  await tap(game, spot(game, 1), '全部阵营', '蜀国', '赵云');
  // The message says that this hero is already in army 1, so he has to be taken out there first.
  expect(game.texts()).toContain('该武将已在部队1中');
  game.find(ZhengbaHeroSelectPanel)!.close();
  await tap(game, '部队一');
  // A tap on an occupied place empties it. This is what frees the hero for army 3.
  await tap(game, spot(game, 3), '部队三');
  await tap(game, spot(game, 2), '赵云');
  expect([saved(game, 1).heroIds.includes(ZHAO), saved(game, 3).heroIds]).toEqual([false, [0, ZHAO, 0, 0, 0, 0]]);
  await tap(game, panel(game).gBtnOneKey);
  const placed = mapOf(game.server).own.flatMap(({ heroIds }) => heroIds.filter(Boolean));
  // The button fills army 3 with six heroes. Eleven different ones are placed in all, so five more
  // stand in the other armies.
  expect([saved(game, 3).heroIds.filter(Boolean).length, new Set(placed).size]).toEqual([6, 11]);
  expect(armyOf(game.server, 1).heroIds).toContain(ZHAO);
});

test('on a slow line, the answer to a change undoes none of the later ones', async () => {
  const game = await openArmy(1);
  const heroes = () => saved(game, 1).heroIds.filter(Boolean);
  const before = heroes();
  // The runs before the window is reopened add up to 1400, which is less than this delay. Both
  // changes are thus made, and the window is closed and opened again, with answers still
  // outstanding.
  game.delay = 1500;
  await game.tap(spot(game, 1));
  await game.run(600);
  await game.tap(spot(game, 2));
  await game.run(200);
  panel(game).close();
  await game.run(600);
  GameDispatcher.send(EventName.OPEN_ZHENGBA_EMBATTLE_PANEL, { embattleId: 1 });
  await game.run(300);
  panel(game).close();
  await game.run(5000);
  // The first two heroes are gone and the rest are untouched. An early answer that overwrote the
  // later change would bring the second one back.
  expect(heroes()).toEqual(before.slice(2));
});

test('an army that the server leaves out of its list is set up like an empty one', async () => {
  const game = await openArmy(1);
  const { server } = game;
  const listed = mapOf(server).own.filter(({ number }) => number !== 3);
  // Replaces the client's list with one that lacks army 3, although the server still has it.
  server.send(wire.M_ZHENGBA_ARMY_LIST, { armyList: listed.map((army) => contestArmyRecord(server, army)) });
  await game.run();
  await tap(game, '部队三', panel(game).gBtnOneKey);
  expect(saved(game, 3).heroIds.filter(Boolean)).toHaveLength(6);
  // The client's own record has to be complete too, and not only the server's.
  expect(
    ZhengbaManager.getInstance()
      .getArmyInfo(3)!
      .deployList.every(({ heroId }) => heroId),
  ).toBe(true);
});

test("top-ups and shares move only the contest's troops, and sharing by hand switches the top-up off", async () => {
  const game = await openArmy(1);
  // 500 troops are missing and 300 are in stock, so switching the top-up on leaves 200 missing.
  await wound(game, 500, 300);
  await tap(game, panel(game).gCheckBox);
  expect([lacks(), mapOf(game.server).isAutoFill]).toEqual([{ contest: 200, world: 0 }, true]);

  await tap(game, panel(game).gBtnDistribute);
  await tap(game, game.find(ZhengbaEmbattleDistributeSoldierView)!.rows[2].gBtnMinus, '完成');
  // Taking one soldier away by hand makes it 201. With the top-up still on, the stock could fill
  // the gap again.
  expect([lacks(), mapOf(game.server).isAutoFill]).toEqual([{ contest: 201, world: 0 }, false]);
  // With the top-up off, the button does the work: 50 of the 80 in stock are used, and 30 remain.
  await wound(game, 50, 80);
  await tap(game, '补兵');
  expect([lacks().contest, stockOf(game.server, STABLES)]).toEqual([0, 30]);
});

test('an army that is out can only be watched, until it is home again', async () => {
  const game = await openArmy(1);
  await wound(game, 100, 100);
  await marchOut(game);
  await tap(game, spot(game, 3));
  // The text tells the player that the army is out and can't be changed.
  expect(game.texts()).toContain('部队在外，无法调整');
  await tap(game, panel(game).gCheckBox, game.find(PetFightQueueBtn)!, game.find(GodWeaponSelectIcon)!);
  // Neither the pet window nor the weapon window has opened, and the 100 missing troops haven't
  // been replaced although the stock would suffice.
  expect([game.find(PetEmbattleView), game.find(GodWeaponSelectView), lacks().contest]).toEqual([null, null, 100]);
  expect(game.find(EmbattleTabBtn)!.gImgState.visible).toBe(true);
  await tap(game, '部队三');
  // Army 3 is at home, so its picker opens. The hero's card there has to name army 1 together with
  // its state, marching.
  await tap(game, spot(game, 1), '全部阵营', '蜀国');
  expect([game.texts().includes('部队一·行军'), game.server.sentOf(wire.C_ZHENGBA_ARMY_DEPLOY)]).toEqual([true, []]);

  sendHome(game.server, saved(game, 1));
  await game.run();
  // Back home, the army gets its 100 troops and its tab loses the mark.
  expect([lacks().contest, game.find(EmbattleTabBtn)!.gImgState.visible]).toEqual([0, false]);
});

test('a god weapon and a pet serve one army, and a pet that is gone leaves it', async () => {
  const game = await openArmy(1);
  game.server.gm('add weapon 1 5');
  await game.run();
  // The first round equips army 1. The second tries the same weapon and pet on army 2, where the
  // weapon is reported as carried by another team, and then returns to army 1.
  for (const [isTaken, nextTab] of [
    [false, '部队二'],
    [true, '部队一'],
  ] as const) {
    await tap(game, game.find(GodWeaponSelectIcon)!);
    await tap(game, game.find(GodWeaponSelectListItem)!);
    expect(game.texts().includes('该神兵已由其他队伍携带')).toBe(isTaken);
    game.find(GodWeaponSelectView)!.close();
    await game.run(300);
    await tap(game, game.find(PetFightQueueBtn)!);
    await tap(game, game.find(PetEmbattleView)!.gGroupList.toGlobal({ x: 70, y: 70 }), '保存', nextTab);
  }
  const carried = (number: number) => [saved(game, number).godWeaponId, saved(game, number).pets.length];
  expect([carried(1), carried(2)]).toEqual([
    [1, 1],
    [0, 0],
  ]);
  // The pet is removed on the server alone. The client has to drop it from the army when it is
  // told.
  removePets(game.server, idsOf(saved(game, 1).pets));
  await game.run();
  expect(ZhengbaManager.getInstance().getArmyInfo(1)!.petPosList).toEqual([]);
});

test('a head from the pool shows nothing of its last use', async () => {
  await enterWorld();
  const head = ZhengbaHeroHead.getItem();
  const stars = () => head.gStarGroup.children.filter(({ visible }) => visible).length;
  // Gives the head a size and three stars that differ from what the next user sets.
  head.scale.set(0.85);
  head.setData(ZHAO, 5, 30, 3 * STEPS_A_STAR);
  expect(stars()).toBe(3);
  ZhengbaHeroHead.reset(head);
  // The pool hands out the head that was just returned, which is why the checks below can go on
  // using `head`.
  ZhengbaHeroHead.getItem().setData(ZHAO, 5, 12, STEPS_A_STAR);
  expect([head.scale.x, stars(), head.gLevelTxt.text]).toEqual([1, 1, '12级']);
  // Hero 0 has to hide the hero who was shown a moment ago.
  head.setData(0);
  expect([head.gImgNoHero.visible, head.gHeroGroup.visible]).toEqual([true, false]);
});
