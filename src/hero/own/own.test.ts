/*
 * Checks the hero manager in a running client that talks to a sandbox server. Each test enters the
 * world afresh, then changes something through the server, the bus or the manager itself, and
 * reads the result back from the manager or from what was sent. Where a change needs time to reach
 * the client, `game.run` must be awaited before the result is read.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { AttType } from '#core/const/AttType';
import { EmbattleId } from '#core/const/EmbattleId';
import { BagManager } from '#items/bag/BagManager';
import { anyOf, hudQuestions } from '#maincity/hud/hudQuestions';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { charge } from '#sandbox/game/bag/items';
import { PICKED } from '#sandbox/game/hero/materials';
import { giveHero, ownHero, removeHero } from '#sandbox/game/hero/owning';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { MaterialType, PickType } from '../config/materials';
import { C_HERO_STAR } from '../star/messages';
import { HeroManager } from './HeroManager';
import { HeroSource } from './HeroSource';
import { HeroUtil } from './HeroUtil';
import type { HeroVo } from './HeroVo';
import { M_HERO_UPDATE, M_HERO_UPDATE_ATTR } from './messages';

const { NORMAL_TWO, HEGEMONY_ATTACK_1, HEGEMONY_ATTACK_2, HEGEMONY_DEFENCE_1 } = EmbattleId;
const STAR_ITEM = 110001;
const heroes = () => HeroManager.getInstance();
/**
 * The `!` only quiets the compiler: for a hero whom the player doesn't own this is still null at
 * run time.
 */
const hero = (id: number) => heroes().getOneHeroInfoMsg(id)!;
/**
 * An empty place becomes 0, so a team can be compared with a list of ids that has zeros in it.
 */
const idsOf = (team: readonly (HeroVo | null)[]) => team.map((member) => member?.heroId ?? 0);

test('one key improves a weak team although places are locked, empties the best, and spares sibling teams', async () => {
  await enterWorld();
  MainCityPanelManager.getInstance().mainCityInfoVo.mainCityLevel = 3;
  const ranked = idsOf(heroes().embattleHeroList2);
  // Only three of the six places are filled, as the rest are locked at the level set above.
  const best = [...ranked.slice(0, 3), 0, 0, 0];
  heroes().initEmbattleHeroIds(NORMAL_TWO, ranked.slice(-3));
  expect(idsOf(heroes().getEmbattleAllHeroList(NORMAL_TWO))).toEqual(best);
  heroes().initEmbattleHeroIds(NORMAL_TWO, best);
  // The best team already stands, so the same call now answers with an empty list, which clears
  // the places.
  expect(heroes().getEmbattleAllHeroList(NORMAL_TWO)).toEqual([]);

  // The strongest hero is taken by the other attack team and is passed over. The second stands in
  // a defence team, which doesn't count as a sibling, so he may still be picked.
  heroes().initEmbattleHeroIds(HEGEMONY_ATTACK_1, [ranked[0]]);
  heroes().initEmbattleHeroIds(HEGEMONY_DEFENCE_1, [ranked[1]]);
  expect(idsOf(heroes().getEmbattleAllHeroList(HEGEMONY_ATTACK_2))).toEqual([...ranked.slice(1, 4), 0, 0, 0]);
});

test('a team within two conditions keeps room for both', async () => {
  await enterWorld();
  // A condition lists its type, the camp and the number of heroes: `[1, 4, 2]` asks for at least
  // two of camp 4.
  const [atLeastOfCamp, qun, wu] = [1, 4, 3];
  const team = heroes().getEConquermbattleAllHeroList([
    [atLeastOfCamp, qun, 2],
    [atLeastOfCamp, wu, 3],
  ]);
  // The conditions bind 2 + 3 = 5 places, so just one is left for a hero of another camp.
  expect(team.map((member) => member.heroConfigVo?.belongCamp).sort()).toEqual([2, 3, 3, 3, 4, 4]);
});

test('the order for paging on ends when a hero comes or goes, and with the logout', async () => {
  const game = await enterWorld();
  for (const change of [
    () => giveHero(game.server, 2002, HeroSource.GM),
    () => removeHero(game.server, ownHero(game.server, 4013)),
    () => GameDispatcher.send(EventName.CLEAR_GAME),
  ]) {
    // Set again in each round, because the round before has left it null.
    heroes().showAllViewActiveIdList = heroes().heroAllIds;
    change();
    await game.run();
    expect(heroes().showAllViewActiveIdList).toBeNull();
  }
});

test('a new hero is announced before his update; only other or better pieces count as a change', async () => {
  const game = await enterWorld();
  const { ADD_HERO_LIST: ADD, HERO_EQUIP_VO_CHANGE: EQUIP, HERO_MSG_VO_UPDATE: UPDATE } = EventName;
  const heard: string[] = [];
  for (const type of [ADD, EQUIP, UPDATE]) heroes().addEventListener(type, () => heard.push(type));
  const [sword, helmet] = [115101, 115201].map((tid, at) => ({ id: 900 + at, tid }));
  const update = (...equipList: object[]) => {
    game.server.send(M_HERO_UPDATE, { hero: { heroId: 2002, equipList } });
    // `splice(0)` hands over the events heard so far and empties the list, so each call reports
    // its own update only.
    return heard.splice(0);
  };
  // No equipment event here: a new hero has no earlier list, and without one nothing counts as
  // changed.
  expect(update(sword, helmet)).toEqual([ADD, UPDATE]);
  // The pieces are compared without regard to their order.
  expect(update(helmet, sword)).toEqual([UPDATE]);
  // The number of pieces stays at two, but the sword's level is part of the compared state, so 0
  // to 1 is a change.
  expect(update(helmet, { ...sword, strengthenLv: 1 })).toEqual([EQUIP, UPDATE]);
  expect(update(helmet)).toEqual([EQUIP, UPDATE]);
  expect(hero(2002).equipPropVos.map(({ tid }) => tid)).toEqual([helmet.tid]);
  // The player doesn't own 1001, so his message is dropped without an event, and one update is
  // heard for the two messages.
  for (const heroId of [2002, 1001]) {
    game.server.send(M_HERO_UPDATE_ATTR, { heroId, attrList: [{ type: AttType.CURRENT_LEVEL, value: 7 }] });
  }
  expect([hero(2002).level, heard]).toEqual([7, [UPDATE]]);
});

test('a star step says what it lacks, counts a stack for one slot only, and sends a record for each slot', async () => {
  const game = await enterWorld();
  const heard = intercept(EventName.OPEN_ITEM_NOT_ENOUGH_PANEL);
  expect(heroes().checkHeroCanUpgradeStar(hero(1005))).toBe(true);
  expect(heroes().checkHeroCanUpgradeStar(hero(1005), true, true)).toBe(false);
  // The stand-in has a record for each card, but a server may stack them.
  BagManager.getInstance().getPropListByTid(143014)[0].count = 3;
  // Each slot wants two cards and the stack holds three. The first slot takes two and uses up the
  // stack, so the total is 2; sharing out the remaining card would make it 3.
  const twice = [1, 2].map(() => ({ type: MaterialType.CARD, effect: [143014, 2] }));
  expect(heroes().materials.getSatisfiedMaterialCount(1005, twice)).toBe(2);

  heroes().updateSelectSoulList(2, [{ type: PickType.HERO, id: 1012 }]);
  GameDispatcher.send(EventName.HERO_UPGRADE_STAR_SEND, { heroId: 1005 });
  const [{ soulItemIdList, heroIdList }] = game.server.sentOf(C_HERO_STAR, PICKED);
  // A slot without a pick still sends its record, with an empty list; the one pick made above
  // fills the last.
  expect([...soulItemIdList, ...heroIdList].map(({ soulItemList }) => soulItemList)).toEqual([[], [], [], [1012]]);

  // Leaves 9 of the item, one short of the 10 that the step needs.
  charge(game.server, [{ tid: STAR_ITEM, count: BagManager.getInstance().getPropCountByTid(STAR_ITEM) - 9 }]);
  expect(heroes().checkHeroCanUpgradeStar(hero(1005), true)).toBe(false);
  expect(heard.map(([, data]) => data)).toEqual([
    { itemId: 110082, needCount: 2 },
    { itemId: STAR_ITEM, needCount: 10 },
  ]);
});

test('in the step of his quality, a hero serves in place of his card and spares the stack for the next slot', async () => {
  const game = await enterWorld();
  giveHero(game.server, 3014);
  await game.run(100);
  BagManager.getInstance().getPropListByTid(143014)[0].count = 2;
  // The hero fills the slot for one card and the stack of two fills the other, 1 + 2 = 3. Were the
  // stack spent on the first slot, the second would fall short.
  const slots = [1, 2].map((count) => ({ type: MaterialType.CARD, effect: [143014, count] }));
  expect(heroes().materials.getSatisfiedMaterialCount(0, slots)).toBe(3);
});

test('red dots are for heroes in teams and those who can be recruited; the bag stops offering one who has come', async () => {
  const game = await enterWorld();
  expect([1002, 4007, 2001, 1001].map((id) => heroes().checkHeroIsShowTipsIcon(id))).toEqual([
    true,
    false,
    true,
    false,
  ]);
  expect([anyOf(hudQuestions.dots.hero), BagManager.getInstance().soulActivityFlag]).toEqual([true, true]);
  // Once every hero in the table is owned, nobody is left to recruit, so the bag's flag must go
  // out.
  for (const { id } of heroes().heroWholeConfigList) if (!hero(id)) giveHero(game.server, id, HeroSource.GM);
  await game.run();
  expect(BagManager.getInstance().soulActivityFlag).toBe(false);
});

test('aptitudes are graded from their thresholds on, and a bare hero has the attributes of his row', async () => {
  await enterWorld();
  // The pairs sit on both sides of a threshold: 70, 50 and 40 are the lowest aptitudes for S, A
  // and B.
  const grades = [70, 69, 50, 49, 40, 39].map((aptitude) => HeroUtil.getHeroAptitudeGrade(aptitude, false));
  expect(grades.join('')).toBe('(S)(A)(A)(B)(B)(C)');
  for (const type of [AttType.GONG_JI, AttType.FANG_YU, AttType.DAI_BING_SHU]) {
    // The client's own calculation must agree with the attribute that the server sent in the
    // hero's record.
    expect(HeroUtil.getGrowBasicAttr(1002, type, 3, 18)).toBe(hero(1002).getProperty(type));
  }
});
