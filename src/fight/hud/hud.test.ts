/*
 * Plays battles against a sandbox server and checks what the HUD shows: bars, faces, marks of a
 * series, tips, banners, companions and buffs. Most tests enter the world, send a fight or a
 * replay, wait for the HUD and then let game time run before they look. Others build a buff list
 * directly or only call bonusPictures. The waiting times follow the lengths of the animations, so
 * a change to those may need a change here.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { AttType } from '#core/const/AttType';
import { NANBAN_ID } from '#core/const/NANBAN_ID';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { PetManager } from '#hero/pet/PetManager';
import { HeroAdviserSkillTips } from '#hero/skill/HeroAdviserSkillTips';
import { liveFight, seriesFight } from '#sandbox/game/battle/makeBattle';
import { keepReplay, sendReplay } from '#sandbox/game/battle/replays';
import { quickFight, richFight, SHOW_FIGHT } from '#sandbox/game/battle/showFights';
import { fightOut, sideOfRival } from '#sandbox/game/battle/sides';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { FieldEffect } from '../action/effects';
import { FightBuffConfigVo } from '../data/configs';
import { FightType } from '../data/enums';
import { FightManager } from '../data/FightManager';
import { FightVo } from '../data/FightVo';
import { M_CITY_ATTACK, M_FIGHT_DATA_LIST } from '../data/messages';
import { FightLayerManager } from '../field/FightLayerManager';
import { bonusPictures } from './combo/FightComboSkillAtt';
import { FightGodWeaponLay } from './FightGodWeaponLay';
import { FightPetLay } from './FightPetLay';
import { FightSkillShowView } from './FightSkillShowView';
import { FightTiredTips } from './FightTiredTips';
import { FightUI } from './FightUI';
import type { LivethingBuffItem } from './LivethingBuffItem';
import { LivethingBuffItemList } from './LivethingBuffItemList';

/**
 * The HUD doesn't exist yet when the message is sent, so this waits until it can be found.
 */
async function hudOf(game: TestGame): Promise<FightUI> {
  await game.until(() => game.find(FightUI), 'the HUD');
  return game.find(FightUI) as FightUI;
}

/**
 * Sends a live fight and returns the HUD with the fight's data. Tests change these objects
 * directly to act on the HUD.
 */
async function begin(game: TestGame, outcome = richFight(game.server)) {
  game.server.send(M_CITY_ATTACK, liveFight(outcome, SHOW_FIGHT));
  return { hud: await hudOf(game), fight: FightManager.getInstance().gfightVo ?? new FightVo() };
}

test('the bars count a whole side with its wall and temporary troops, until the fight is skipped', async () => {
  const game = await enterWorld();
  const { hud, fight } = await begin(game);
  // The sum starts with the wall. Without one it becomes NaN and the checks fail, so the test
  // can't pass on a fight that has no wall.
  const most = fight.defHeroList.reduce((sum, { maxHp }) => sum + maxHp, fight.defWall?.maxHp ?? Number.NaN);
  const [first] = fight.defHeroList;
  first.hp -= 3000;
  // 3000 lost and 500 temporary troops gained make 2500 fewer, while the maximum stays the same.
  first.hpTemp = 500;
  // Leaves time for the update in the next frame and for the bar's slide of 200 ms.
  await game.run(300);
  expect(hud.gTxtHp_2.text).toBe(`${most - 2500}/${most}`);
  expect(hud.gImgHpBar_2.crop?.width).toBeCloseTo(1 - 2500 / most);

  await game.tap('跳过');
  first.hp = 0;
  expect(hud.gTxtHp_2.text).toBe(`${most - 2500}/${most}`);
});

test('a replay of another player’s attack shows his level and head, not the viewer’s', async () => {
  const game = await enterWorld();
  const { server } = game;
  const [attacker, defender] = [3, 28].map((rank) => sideOfRival(server, server.world.rivals[rank]));
  // The attacker is one of the rivals, so attackerFace has to take the recorded level and head
  // instead of the viewer's own.
  sendReplay(server, keepReplay(server, FightType.FIGHT_WARFARE_MAP_PVP, [fightOut(server, attacker, defender)]));
  const hud = await hudOf(game);
  const { name, level, headPic } = attacker.leader;
  expect(level).not.toBe(10);
  expect([hud.gTxtName_1.text, hud.gTxtLv_1.text]).toEqual([name, `Lv.${level}`]);
  expect(hud.gHeadIcon_1.resName).toBe(UrlManager.getHeroHeadIconUrl(headPic));
});

test("a barbarian wave's replay names the player whose city it has attacked", async () => {
  const game = await enterWorld();
  const { server } = game;
  const [horde, city] = [3, 28].map((rank) => sideOfRival(server, server.world.rivals[rank]));
  // Only the id makes this rival's army a barbarian wave. The expected name therefore comes from
  // the language table and not from the leader.
  const wave = { ...horde, leader: { ...horde.leader, id: NANBAN_ID } };
  sendReplay(server, keepReplay(server, FightType.FIGHT_NANBAN, [fightOut(server, wave, city)]));
  const hud = await hudOf(game);
  expect([hud.gTxtName_1.text, hud.gTxtName_2.text]).toEqual(['南蛮大军', city.leader.name]);
  expect(hud.gHeadIcon_2.resName).toBe(UrlManager.getHeroHeadIconUrl(city.leader.headPic));
});

test('a series marks the fights that are over, for both sides', async () => {
  const game = await enterWorld();
  const list = [true, false, true].map((isWin) => seriesFight(quickFight(game.server, isWin), SHOW_FIGHT));
  game.server.send(M_FIGHT_DATA_LIST, { list });
  const hud = await hudOf(game);
  // Two of the three fights are over, so the third must have no mark although its result is
  // already known.
  FightManager.getInstance().fightNum = 2;
  hud.updateMultiFightResult();
  // Reads the third child of each visible box: "win" or "lose" from the name of its picture, or
  // "-" while it is hidden.
  const marks = (row: Group) =>
    row.children
      .filter(({ visible }) => visible)
      .map(({ children }) => (children[2].visible ? /win|lose/.exec(`${(children[2] as Image).source}`)?.[0] : '-'));
  expect(marks(hud.gGroupLFightResult)).toEqual(['win', 'lose', '-']);
  // The same results seen from the other side, so win and lose change places.
  expect(marks(hud.gGroupRFightResult)).toEqual(['lose', 'win', '-']);
});

test('adviser, combos and tiredness explain themselves at a tap, and no tip outlasts the fight', async () => {
  const game = await enterWorld();
  await begin(game);
  // The opening takes 1200 ms, and the buttons are in their places only after that.
  await game.run(1300);
  const shows = (words: string) => game.texts().some((text) => text.includes(words));
  await game.tap('1级');
  expect(shows('攻击降低5%')).toBe(true);
  await game.tap('人困马乏');
  await game.run(400);
  expect(game.find(FightTiredTips)).not.toBeNull();
  // A tap elsewhere closes the tip.
  await game.tap({ x: 320, y: 100 });
  await game.run(400);
  expect(game.find(FightTiredTips)).toBeNull();

  await game.tap({ x: 60, y: 280 });
  // Longer than the 200 ms in which a list unfolds.
  await game.run(300);
  expect(shows('攻击提升12%')).toBe(true);
  await game.tap({ x: 580, y: 280 });
  // No time runs after the tap: the left list must vanish at once, because opening one list calls
  // hideList on the other.
  expect([shows('攻击提升12%'), shows('虎卫双雄')]).toEqual([false, true]);

  await game.tap({ x: 58, y: 960 });
  // Shows that the tip is open. Without this, finding none after the reset would prove nothing.
  expect(shows('蜀将')).toBe(true);
  GameDispatcher.send(EventName.RESET_FIGHT_MAP);
  expect(game.find(HeroAdviserSkillTips)).toBeNull();
});

test('a rage skill’s banner comes and goes, and goes at once when the fight is skipped', async () => {
  const game = await enterWorld();
  await begin(game);
  await game.until(() => game.find(FightSkillShowView), 'the banner');
  // Long enough for the banner to leave by itself. The next one is then cut short by the skip.
  await game.run(1400);
  expect(game.find(FightSkillShowView)).toBeNull();
  await game.until(() => game.find(FightSkillShowView), 'the next banner');
  await game.tap('跳过');
  expect(game.find(FightSkillShowView)).toBeNull();
});

test('god weapons and pets call back once, at once when unknown, and never after a reset', async () => {
  const game = await enterWorld();
  const { fight } = await begin(game);
  const [weapons, pets] = [FightGodWeaponLay.getInstance(), FightPetLay.getInstance()];
  const done = vi.fn();
  // Starts a god weapon and a pet with the same callback, so one round should add two calls to its
  // count.
  const playBoth = (petId = fight.attPetList[0].id, weaponId = 1) => {
    weapons.playPreAtkEffect(0, weaponId, 1, done);
    pets.playPreAtkEffect(petId, 1, done);
  };
  playBoth();
  expect(done).not.toHaveBeenCalled();
  await game.run(1500);
  expect(done).toHaveBeenCalledTimes(2);

  playBoth();
  // Stops in the middle of both animations. The 1500 ms after the skip would be enough for them to
  // end, yet the count must stay at 2.
  await game.run(450);
  await game.tap('跳过');
  await game.run(1500);
  expect(done).toHaveBeenCalledTimes(2);

  // No time runs before the check, so for unknown ids the callbacks must come during the call
  // itself: 2 and 2 make 4.
  playBoth(-1, -1);
  expect(done).toHaveBeenCalledTimes(4);
});

test('a pet attacks with the effects of its kind', async () => {
  const game = await enterWorld();
  const { fight } = await begin(game);
  const [{ id, petId }] = fight.attPetList;
  const effects = () => FightLayerManager.effectLayer.children.length;
  // Other effects may be on the layer already, so only the difference counts.
  const before = effects();
  const kind = PetManager.getInstance().getPetBaseConfig(petId)!;
  // Gives the pet's kind an effect to play, whatever the tables say.
  Object.assign(kind, { preAtkEffId: FieldEffect.RAGE });
  FightPetLay.getInstance().playPreAtkEffect(id, 1, () => {});
  // Set to 0 before the check, so that a failing check can't leave the changed effect in the
  // configuration object.
  Object.assign(kind, { preAtkEffId: 0 });
  expect(effects() - before).toBe(1);
});

test('buffs of one type share an icon, the latest first, and hidden icons move up', async () => {
  await enterWorld();
  const row = new LivethingBuffItemList();
  const add = (id: number, buffType: number) => row.addBuff(id, Object.assign(new FightBuffConfigVo(), { buffType }));
  // Writes the row as text, such as "3x2 6": the number in each picture's file name, then "x" and
  // the count if one is shown. The order of the children isn't that of the places, so they are
  // sorted by x, which is enough for a single row.
  const shown = () =>
    ([...row.children] as LivethingBuffItem[])
      .sort((a, b) => a.x - b.x)
      .map(
        ({ buffIcon, buffCount }) =>
          `${/(\d+)\.png/.exec(buffIcon.resName)?.[1]}${buffCount.text && 'x'}${buffCount.text}`,
      )
      .join(' ');
  for (const type of [1, 2, 3, 4, 5, 6]) add(type, type);
  // Id 7 is a second buff of type 3, so that icon moves to the front with a 2. Adding the same id
  // again must change nothing.
  add(7, 3);
  add(7, 3);
  // Type 1 is the oldest of the six and finds no room.
  expect(shown()).toBe('3x2 6 5 4 2');
  // Type 3 keeps its icon because id 7 is still there. Removing 6 makes room for type 1, and
  // removing it twice does no harm.
  for (const id of [3, 6, 6]) row.removeBuff(id);
  expect(shown()).toBe('3 5 4 2 1');
});

// The first case has a bonus that borrows another attribute's picture and a rate rounded down to
// 15%. The second has a picture of its own and a plain value.
test.each([
  [{ type: AttType.GONG_JI_JIA_CHENG, value: 0, rate: 1599 }, '4 1 5 %'],
  [{ type: AttType.FANG_YU, value: 120, rate: 0 }, '5 1 2 0'],
])('a combo’s bonus %o is written as %s', (bonus, pictures) => {
  // Strips the sheet's name and the ending, so that "fight50_json.1_png" is compared as "1".
  expect(
    bonusPictures(bonus)
      .map((name) => /\.(.+)_png/.exec(name)?.[1])
      .join(' '),
  ).toBe(pictures);
});
