/*
 * Tests the heads, cards, stage rows and speech bubble on a furnished game with two owned heroes.
 * Views are put on a real layer, and the checks read the texts on the stage and count effects.
 * Most of the cases concern reuse: what a view must drop when it gets another hero, leaves the
 * stage or returns to its pool.
 */
import { expect, test } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { furnishGame } from '#test/game/furnish';
import { ownHeroes } from '#test/game/heroRecords';
import { answer } from '#test/game/otherFeatures';
import { TestGame } from '#test/game/TestGame';
import { Effect } from '#ui/effect/Effect';
import { HeroManager } from '../own/HeroManager';
import { armiesOfHeroes } from '../own/questions';
import { ComSelectHeroItem } from './ComSelectHeroItem';
import { HeroHeadBaseView } from './HeroHeadBaseView';
import { HeroHeadStarView } from './HeroHeadStarView';
import { HeroSayItemView } from './HeroSayItemView';
import { HeroSkillHead } from './HeroSkillHead';
import { HeroUpgradeStageHeadView } from './HeroUpgradeStageHeadView';
import { HeroUpgradeStagePreviewItem } from './HeroUpgradeStagePreviewItem';

const GOLDEN = 2003;
const ZHOU_YU = 3010;
/**
 * Not among the heroes that `begin` gives the player, so it stands for one that he lacks.
 */
const MISSING = 2001;

async function begin(): Promise<TestGame> {
  const game = new TestGame();
  await furnishGame(game);
  ownHeroes([
    { heroId: GOLDEN, star: HeroManager.getInstance().getHeroStarMaxLvByQuality(7), level: 90 },
    { heroId: ZHOU_YU, star: 18, level: 24, stage: 1 },
  ]);
  return game;
}

const show = <View extends DisplayObject>(view: View) => LayerManager.popLayer.addChild(view);
/**
 * Counts direct children only. An effect deeper inside a view would not be found.
 */
const effectsOf = (view: DisplayObject) => view.children.filter((child) => child instanceof Effect).length;

test('a head names the army of its hero, and keeps nothing of him for the next or off the stage', async () => {
  const game = await begin();
  const head = show(new HeroHeadStarView());
  head.isShowLv = true;
  for (const [army, mark] of [
    [3, ['部队三']],
    [101, ['城防']],
    [5, []],
    [0, []],
  ] as const) {
    answer(armiesOfHeroes, { armyOf: () => army });
    // The same id is set again for each army, so the setter must redraw even if the hero hasn't
    // changed.
    head.heroId = GOLDEN;
    expect(game.texts()).toEqual(['90\n级', '张飞', ...mark]);
  }
  // Still two after four assignments: effects must not pile up when a head is filled again.
  expect(effectsOf(head)).toBe(2);
  head.heroId = MISSING;
  expect([game.texts(), effectsOf(head)]).toEqual([[], 0]);
  head.heroId = GOLDEN;
  head.removeFromParent();
  show(head);
  // A head forgets its hero when it leaves the stage, so its owner must set `heroId` again.
  expect([game.texts(), effectsOf(head), head.heroVo]).toEqual([[], 0, null]);
});

test('each kind of head goes back to its own pool, as new', async () => {
  await begin();
  const head = HeroSkillHead.getSkillHead();
  head.isMine = false;
  head.reset();
  // The second `reset` must not put the head into the pool twice. Otherwise two later callers
  // would get the same object, which the last check of this test rules out.
  head.reset();
  expect(HeroHeadBaseView.getHeadView()).not.toBe(head);
  expect([HeroSkillHead.getSkillHead() === head, head.isMine]).toEqual([true, true]);
  expect(HeroSkillHead.getSkillHead()).not.toBe(head);
});

test('a card shows the stars and effects of the hero that it has now, also when it comes back', async () => {
  await begin();
  const heroes = HeroManager.getInstance();
  const card = show(new ComSelectHeroItem());
  card.data = heroes.getOneHeroInfoMsg(ZHOU_YU);
  expect([card.gStarList.length, effectsOf(card)]).toEqual([3, 0]);
  card.data = heroes.getOneHeroInfoMsg(GOLDEN);
  // The list shrinks from three stars to two, so stars of the previous hero must not be counted.
  expect([card.gStarList.length, effectsOf(card)]).toEqual([2, 2]);
  card.removeFromParent();
  expect(effectsOf(card)).toBe(0);
  // Unlike the head above, a card keeps its hero off the stage and brings his effects back by
  // itself.
  expect(effectsOf(show(card))).toBe(2);
});

test('stages are named on the head, and told as reached or ahead in their rows', async () => {
  const game = await begin();
  const head = show(new HeroUpgradeStageHeadView());
  head.heroId = ZHOU_YU;
  expect(game.texts()).toEqual(['进阶·周瑜+1']);
  // Zero is a stage to show, not a missing one, so it hides the hero's own stage 1.
  head.showStage = 0;
  expect(game.texts()).toEqual(['周瑜']);
  const row = show(HeroUpgradeStagePreviewItem.getItem());
  row.setData(ZHOU_YU, 1);
  expect([row.gReachedTxt.text, row.gCover.visible]).toEqual(['已激活', false]);
  row.setData(ZHOU_YU, 2);
  expect([row.gReachedTxt.text, row.gCover.visible]).toEqual(['未激活', true]);
  expect(row.gEffectTxt.text).toContain('攻击：+6%');
});

test('a line has its full time even after another, and a hero without lines stays silent', async () => {
  const game = await begin();
  const bubble = show(new HeroSayItemView());
  bubble.showView([7100031]);
  await game.run(2500);
  bubble.showView([7100034]);
  // The second line began at 2500 and it is now 4000. The first line's fade would have ended at
  // 3000, so a leftover tween would have emptied the bubble. At 1500 of its 2000 reading time, the
  // new line is still fully opaque.
  await game.run(1500);
  expect([game.texts(), bubble.alpha]).toEqual([['主公有何吩咐？'], 1]);
  // Now 3200 after the second line began, past its 2000 of reading and 1000 of fading.
  await game.run(1700);
  expect([bubble.alpha, HeroManager.getInstance().isShow]).toEqual([0, true]);
  bubble.showView([]);
  expect([game.texts(), bubble.alpha, HeroManager.getInstance().isShow]).toEqual([[], 0, true]);
});
