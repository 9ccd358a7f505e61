/*
 * Plays hero commands through the real client against the sandbox's server and compares what both
 * hold afterwards. Each test enters a world of its own. The tests of commands send events, wait
 * for `game.run()` and only then read the client's managers, the bag or the server's player; the
 * last two call the server's team functions directly. Expected numbers rest on the seeded heroes
 * and items, so a change to the seeds can break them.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { AttType } from '#core/const/AttType';
import { EmbattleId } from '#core/const/EmbattleId';
import { PickType } from '#hero/config/materials';
import { HeroManager } from '#hero/own/HeroManager';
import { EquipChangeType, LevelUpType } from '#hero/own/messages';
import { BagManager } from '#items/bag/BagManager';
import { enterWorld } from '#test/game/startClient';
import { worthOf } from './attributes';
import { makeHero } from './Heroes';
import { starRow } from './tables';
import { fieldTeam, lineUpOf, rivalLineUp } from './teams';

const STAR_ITEM = 110001;
const heroes = () => HeroManager.getInstance();
const hero = (id: number) => heroes().getOneHeroInfoMsg(id)!;
const inBag = (tid: number) => BagManager.getInstance().getPropCountByTid(tid);
/**
 * Commands name a piece by its own id, not its `tid`. The bag has to hold one, or this throws.
 */
const idOf = (tid: number) => BagManager.getInstance().getPropByTid(tid)!.id;

test('levels and equipment are paid for and raise the power, up to the cap of the star', async () => {
  const game = await enterWorld();
  const before = { fight: game.server.player.fight, own: hero(1002).fight };
  GameDispatcher.send(EventName.HERO_UPGRADE_LEVEL_SEND, { heroId: 1002, type: LevelUpType.TEN });
  // Hero 1002 starts at level 18 with a cap of 20, so the ten levels asked for end after two, and
  // this further one must cost nothing.
  GameDispatcher.send(EventName.HERO_UPGRADE_LEVEL_SEND, { heroId: 1002, type: LevelUpType.ONE });
  for (const tid of [115102, 115103, 115106]) {
    GameDispatcher.send(EventName.HERO_EQUIP_CHANGE, { heroId: 1002, type: EquipChangeType.WEAR, propId: idOf(tid) });
  }
  await game.run();
  expect(hero(1002).level).toBe(20);
  // The prices of the two levels gained, from 18 to 19 and from 19 to 20.
  expect(game.server.player.heroExp.value).toBe(3500 - 1068 - 1162);
  expect(hero(1002).equipPropVos.map(({ tid }) => tid)).toEqual([115103]);
  // 115102 is back because 115103 took its place, and 115106 was never put on.
  expect([115102, 115103, 115106].map(inBag)).toEqual([1, 0, 1]);
  // Nothing but this hero has changed, so the player's power must grow by exactly as much as his.
  expect(game.server.player.fight - before.fight).toBe(hero(1002).fight - before.own);
  expect(hero(1002).fight).toBeGreaterThan(before.own + 480);
});

test('a star step takes no more than it needs, or nothing; a consumed hero leaves team and equipment', async () => {
  const game = await enterWorld();
  const swords = inBag(115101);
  GameDispatcher.send(EventName.HERO_EQUIP_CHANGE, { heroId: 1012, type: EquipChangeType.WEAR, propId: idOf(115101) });
  GameDispatcher.send(EventName.HERO_BATTLE_LIST_SEND, [EmbattleId.NORMAL_TWO, [1012, 1005, 0, 0, 0, 0], 3]);
  const step = async (second: number) => {
    // Offers all three cards, more than the slot needs, to show that the surplus stays in the bag.
    heroes().updateSelectSoulList(
      1,
      BagManager.getInstance()
        .getPropListByTid(141013)
        .map(({ id }) => ({ type: PickType.ITEM, id })),
    );
    heroes().updateSelectSoulList(2, [{ type: PickType.HERO, id: second }]);
    GameDispatcher.send(EventName.HERO_UPGRADE_STAR_SEND, { heroId: 1005 });
    await game.run();
    return [hero(1005).star, inBag(STAR_ITEM), inBag(141013), inBag(115101)];
  };
  // The wrong hero in the second slot refuses the whole step. The cards in the first slot fit, yet
  // they and the star items stay, since `consumePicked` checks every slot before it takes
  // anything.
  expect(await step(2012), 'of another camp').toEqual([23, 90, 3, swords - 1]);
  // The step costs 10 star items and two of the three cards. The sword that 1012 wore returns to
  // the bag.
  expect(await step(1012)).toEqual([24, 80, 1, swords]);
  expect(heroes().checkHasHeroId(1012)).toBe(false);
  // The consumed hero's place becomes 0 and the others don't move up, so 1005 stays second. The
  // god weapon stays too.
  expect(heroes().getBattleHeroIds(EmbattleId.NORMAL_TWO)).toEqual([0, 1005, 0, 0, 0, 0]);
  expect(heroes().getBattleGodWeaponId(EmbattleId.NORMAL_TWO)).toBe(3);
});

test('debris and cards make a hero once, and cards after that', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.REQUEST_HERO_RECRUIT, 2001);
  GameDispatcher.send(EventName.REQUEST_HERO_RECRUIT, 1001);
  GameDispatcher.send(EventName.USE_PROP_BY_ID, { id: idOf(142007), count: 2 });
  // Hero 2007 has just come from his card, so his debris now makes a card. Sent before the card,
  // it would make the hero and the card would be refused.
  GameDispatcher.send(EventName.COMPOSE_PROP_BY_ID, { id: 132007, count: 1 });
  GameDispatcher.send(EventName.COMPOSE_PROP_BY_ID, { id: 133006, count: 1 });
  await game.run();
  expect([2001, 1001, 2007, 3006].map((id) => heroes().checkHasHeroId(id))).toEqual([true, false, true, true]);
  // Two cards of 2007 were used, one was given back and one came from debris, which leaves the 6
  // that were there. The refused recruiting of 1001 leaves his debris untouched, and 3006 was new,
  // so no card of his is left over.
  expect([132001, 131001, 142007, 143006].map(inBag)).toEqual([0, 66, 6, 0]);
});

test('teams are saved all or none: not with a hero twice in a group, nor on a locked place', async () => {
  const game = await enterWorld();
  const { HEGEMONY_ATTACK_1: ONE, HEGEMONY_ATTACK_2: TWO } = EmbattleId;
  const save = async (second: number[]) => {
    GameDispatcher.send(EventName.HERO_MULTI_BATTLE_LIST_SEND, [
      [ONE, [2010], 0],
      [TWO, second, 0],
    ]);
    await game.run();
    return [ONE, TWO].flatMap((id) => heroes().getBattleHeroIds(id).filter(Boolean));
  };
  // The refused saves come first, while both teams are still empty. After a successful one, an
  // empty result could no longer show that the valid first team was dropped along with the second.
  expect(await save([2010])).toEqual([]);
  expect(await save([0, 0, 0, 0, 0, 3010])).toEqual([]);
  expect(await save([3010])).toEqual([2010, 3010]);
});

test('a team has the same power here as on the player’s screen', async () => {
  const { server } = await enterWorld({ start: 'late' });
  // The `late` seed sets the same six heroes for the first and the last of these, and no team for
  // `NORMAL_TWO`.
  const teams = [EmbattleId.NORMAL_ONE, EmbattleId.NORMAL_TWO, EmbattleId.ARENA_DEFENCE];
  const powers = teams.map((id) => fieldTeam(server, lineUpOf(server, id)).fight);
  expect(powers).toEqual(teams.map((id) => heroes().getCurBattleFight(id)));
  // Without this, two sides that both came to 0 would pass as equal.
  expect(powers[0]).toBeGreaterThan(0);
});

test('in battle a group strengthens its members and an adviser skill everybody; rivals field what is open', async () => {
  const { server } = await enterWorld();
  const lineUp = [3009, 3011, 2013, 2014].map((id) => makeHero(id));
  const { fighters, adviserSkillId } = fieldTeam(server, lineUp);
  // Divides each fighter's attribute in battle by the same hero's outside it, so 1.08 means 8%
  // more. Two decimals hide the rounding to whole points.
  const gains = (type: number) =>
    fighters.map(({ hero, attributes }) => (attributes[type] / worthOf(server, hero).attributes[type]).toFixed(2));
  expect(adviserSkillId).toBe(306);
  // Only 3009 and 3011 form a group, so they alone gain troops, while the adviser skill raises
  // everybody's attack.
  expect(gains(AttType.DAI_BING_SHU)).toEqual(['1.08', '1.08', '1.00', '1.00']);
  expect(gains(AttType.GONG_JI)).toEqual(['1.06', '1.06', '1.06', '1.06']);
  const { rivals } = server.world;
  const sizes = [rivals[0], rivals[rivals.length - 1]].map((rival) => rivalLineUp(rival).filter(Boolean).length);
  expect(sizes).toEqual([6, 2]);
  const fielded = rivals.flatMap((rival) => rivalLineUp(rival).filter((hero) => !!hero));
  // Lists the heroes above the level cap of their stars, so a failure shows which ones they are.
  expect(fielded.filter(({ level, quality, star }) => level > starRow(quality, star)!.lv_toplimit)).toEqual([]);
});
