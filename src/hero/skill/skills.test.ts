/*
 * Plays the skill displays of a hero in a test game and checks them mostly through the texts on
 * the screen. The first three tests put the views up directly after `begin` has furnished a game.
 * The last two enter the world and open the windows through events, as the program itself does.
 */
import { expect, test } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { AttType } from '#core/const/AttType';
import { furnishGame } from '#test/game/furnish';
import { enterWorld } from '#test/game/startClient';
import { TestGame } from '#test/game/TestGame';
import { AttMsgVo } from '../att/messages';
import { HeroManager } from '../own/HeroManager';
import { HeroArmyRelationTips } from './HeroArmyRelationTips';
import { HeroCombination } from './HeroCombination';
import { HeroProertyTips } from './HeroProertyTips';
import { HeroSkillTips } from './HeroSkillTips';
import { HeroSkillTips2 } from './HeroSkillTips2';
import { HeroSkillTips3 } from './HeroSkillTips3';
import { HeroUpgradeStarSkillItem } from './HeroUpgradeStarSkillItem';

const HERO = 2003;
/**
 * Lies left of the tips, which begin at x = 100.
 */
const BESIDE = { x: 20, y: 700 };

async function begin() {
  const game = new TestGame();
  await furnishGame(game);
  const [first, second] = HeroManager.getInstance().getHeroConfigData(HERO)?.skillList ?? [];
  return { game, first, second, layer: LayerManager.popLayer };
}

test('a skill tells what it takes until the hero has the star', async () => {
  const { game, second, layer } = await begin();
  const item = layer.addChild(new HeroUpgradeStarSkillItem());
  // One below the limit is the last value at which the condition is still shown. The limit itself
  // already activates the skill.
  item.setData(second, second.limit - 1);
  expect([game.texts(), item.isActivated]).toEqual([['2', second.limitDesc], false]);
  item.setData(second, second.limit);
  expect([game.texts(), item.isActivated]).toEqual([['2', '当阳断喝'], true]);
  item.setData(null, 0);
  expect(game.texts()).toEqual([]);
});

test('tips tell of the next level, stand in the middle and on the screen, and go at a touch', async () => {
  const { game, first, second, layer } = await begin();
  const tips = HeroSkillTips.getInstance();
  tips.show(first.skillId, layer, 0, 300, HERO, true, true);
  expect(game.texts().join()).toMatch(/消耗怒气：100.*Lv\.2.*\(4星解锁\)/);
  // The same tips are shown again while open, so the text of the next level must be taken away,
  // not just left unwritten.
  tips.show(first.skillId, layer, 0, 300, HERO, false, true);
  expect(game.texts()).not.toContain('Lv.2');
  await game.tap(BESIDE);
  expect(game.texts()).toEqual([]);

  const ofPosition = HeroSkillTips3.getInstance();
  // The cases are the highest level, a further level and a skill not yet learnt. Limits of 35 and
  // 30 both read as 5 stars.
  for (const [current, next, condition] of [
    [first, null, '技能已达最高等级'],
    [first, { ...second, limit: 35 }, '武将达到5星时升级'],
    [null, { ...second, limit: 30 }, '武将达到5星时解锁'],
  ] as const) {
    ofPosition.show(current, next, 0, layer, 0, 300);
    expect(game.texts()).toContain(condition);
  }
  ofPosition.bottom = 900;
  // Tips 440 wide that begin at 100 have their middle at 320.
  expect([ofPosition.x, ofPosition.y + ofPosition.height]).toEqual([100, 900]);
  // A lower edge at 10 would put the top above the screen, so y stops at 0.
  ofPosition.bottom = 10;
  expect(ofPosition.y).toBe(0);
  // These tips must be gone before the next ones open, since the following check counts every text
  // on the screen.
  await game.tap(ofPosition);
  HeroSkillTips2.getInstance().show(first.skillId, layer);
  expect(game.texts()).toHaveLength(2);
  await game.tap(BESIDE);
  expect(game.texts()).toEqual([]);
});

test('the attribute tip leaves out the rare ones unless asked, and what it showed before', async () => {
  const { game } = await begin();
  // The middle type is the rare one, which is listed only when the second argument is true.
  const list = [AttType.GONG_JI, AttType.SHANG_HAI_JIAN_MIAN + 1, AttType.FANG_YU].map((type) => {
    const attribute = new AttMsgVo();
    attribute.type.value = type;
    return attribute;
  });
  const lines = () => game.texts().filter((text) => text.includes('：'));
  const tips = new HeroProertyTips();
  tips.open();
  tips.updatePropertys(list, true);
  expect([lines().length, tips.height]).toEqual([3, 175]);
  tips.updatePropertys(list);
  // One line less takes 48 off the height: 175 - 127.
  expect([lines().length, tips.height]).toEqual([2, 127]);
  await game.tap(tips);
  expect(tips.isPop).toBe(false);
});

test('a player reads the combinations of a hero, and goes on to one of their heroes', async () => {
  const game = await enterWorld();
  // A hero without combinations gets a message instead of the window.
  const loner = HeroManager.getInstance().heroWholeConfigList.find(
    ({ id }) => !HeroManager.getInstance().getHeroGroupSkillVoList(id).length,
  );
  GameDispatcher.send(EventName.OPEN_HERO_FETTER_VIEW, loner?.id ?? 0);
  await game.until(() => game.texts().includes('该武将暂无组合'));
  expect(game.find(HeroCombination)).toBeNull();

  GameDispatcher.send(EventName.OPEN_HERO_FETTER_VIEW, 3010);
  await game.run(300);
  expect(game.texts()).toContain('孙策');
  await game.tap('东吴都督');
  expect(game.texts()).not.toContain('孙策');
  const asked: unknown[] = [];
  GameDispatcher.getInstance().addEventListener(EventName.SHOW_HERODETAILS_PANEL, ({ data }) => asked.push(data));
  await game.tap('陆逊');
  // The event names the tapped hero and carries the whole combination, in order, so that the
  // details can page through it.
  expect(asked).toMatchObject([{ currentHeroVo: { id: 3003 }, heroArr: [3003, 3007, 3010] }]);
  expect(game.find(HeroCombination)).toBeNull();
});

test('the relation of the arms fades away at a touch', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_HERO_ARMY_RELATION_TIPS);
  // Gives the window time to fade in fully. The same time after the tap lets it fade out and
  // close.
  await game.run(400);
  expect(game.find(HeroArmyRelationTips)?.alpha).toBe(1);
  await game.tap('兵种克制');
  await game.run(400);
  expect(game.find(HeroArmyRelationTips)).toBeNull();
});
