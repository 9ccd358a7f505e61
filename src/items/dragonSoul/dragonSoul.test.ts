/*
 * Plays the dragon soul windows as a player would: wearing, composing, quenching and rebuilding.
 * Each test starts a game with `playLate`, opens a window with an event, taps labels or views, and
 * then checks the managers, the texts on screen or the commands sent. The last two blocks run for
 * both rebuild and quench, with a server that doesn't answer or answers late.
 */
import { expect, test } from 'vitest';
import { GOLDEN_SOUL, LUCKY_PEARL } from '#content/features/dragonSoul/souls';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HeroManager } from '#hero/own/HeroManager';
import { playLate } from '#test/game/playLate';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { BagManager } from '../bag/BagManager';
import { DragonSoulComposeTabView } from './DragonSoulComposeTabView';
import { DragonSoulManager } from './DragonSoulManager';
import { DragonSoulQuenchPanel } from './DragonSoulQuenchPanel';
import { type DragonSoulSelectGrid, DragonSoulSelectSoulPanel } from './DragonSoulSelectSoulPanel';
import type { DragonSoulWearItemView } from './DragonSoulWearItemView';
import { DragonSoulWearPanel } from './DragonSoulWearPanel';
import { C_DRAGON_SOUL_QUENCH, C_DRAGON_SOUL_REBUILD } from './messages';

const BLUE = 125001;
const RED = 125004;
/**
 * Functions, so the managers are fetched when a test asks and not while the module loads.
 */
const bag = () => BagManager.getInstance();
const manager = () => DragonSoulManager.getInstance();
/**
 * Looks at position 1, the first slot. An empty one gives null.
 */
const worn = (heroId: number) => HeroManager.getInstance().getHeroDragonSoul(heroId, 1);

test("a hero changes his soul for another hero's, and takes it off", async () => {
  const { game, tap } = await playLate('wear soul 2003 125001', 'wear soul 2010 125006');
  const hero = HeroManager.getInstance().getOneHeroInfoMsg(2003)!;
  // Plain numbers, taken before the change. `hero` is read again afterwards to see whether its
  // fight has grown.
  const [before, blues] = [hero.fight, bag().getPropCountByTid(BLUE)];
  GameDispatcher.send(EventName.OPEN_DRAGON_SOUL_WEAR_PANEL, { pos: 1, heroId: 2003, propVo: worn(2003) });
  // The second tab adds the souls of other heroes to those in the bag, and the first cell then
  // holds the one from hero 2010.
  await tap('全部');
  await tap((game.find(DragonSoulWearPanel)!.gList.shownCells[0] as DragonSoulWearItemView).gBtnWear);
  // The soul moves over, hero 2010 is left with an empty slot, and the blue soul goes back to the
  // bag.
  expect([worn(2003)?.tid, worn(2010), bag().getPropCountByTid(BLUE)]).toEqual([125006, null, blues + 1]);
  // The window closes by itself because its slot has got another soul.
  expect([hero.fight > before, game.find(DragonSoulWearPanel)]).toEqual([true, null]);
  GameDispatcher.send(EventName.TIPS_SHOW_PROP_TIPS_BY_VO, { vo: worn(2003)! });
  await tap('卸下');
  expect([worn(2003), bag().getPropCountByTid(125006)]).toEqual([null, 1]);
});

test('souls of one colour are composed, and failures fill the box', async () => {
  const { game, tap } = await playLate();
  GameDispatcher.send(EventName.OPEN_EQUIP_COMPOSE_PANEL, 1);
  const page = game.find(DragonSoulComposeTabView)!;
  await tap(page.gGroupPlaces.children[0]);
  const cells = game.find(DragonSoulSelectSoulPanel)!.gList.shownCells as DragonSoulSelectGrid[];
  // The first cell is accepted, and the second is refused because its colour differs. Confirming
  // then fails too, with just one soul chosen.
  await tap(cells[0].gBox, cells[14].gBox, '确定');
  expect(game.texts()).toEqual(expect.arrayContaining(['只能选择同品质的龙魂', '至少选择两个龙魂']));
  // A second soul of the same colour is enough to confirm, and the chance appears.
  await tap(cells[1].gBox, '确定');
  expect(game.texts()).toContain('成功率：25%');
  // Stops as soon as the award can be claimed, or after 7 tries, so a fault can't loop forever.
  // Each round composes, waits, closes the reward window and fills the places again.
  for (let tries = 0; tries < 7 && !manager().canClaimAward; tries++) {
    await tap(page.gBtnCompose);
    await game.run(3000);
    GetRewardTipsPanel.getInstance().close();
    await tap('一键放入');
  }
  // Progress may pass the goal. Claiming takes 100 from 108, so 8 stay for the next award.
  expect([page.gProgress.gTxtProgress.text, manager().getDragonSoulComposeBubble()]).toEqual(['108/100', true]);
  await tap(page.gProgress, '领取');
  expect([page.gProgress.gTxtProgress.text, bag().getPropCountByTid(RED)]).toEqual(['8/100', 2]);
});

test('three quenches turn a worn golden soul into the highest, and close the window', async () => {
  const { game, tap } = await playLate('wear soul 2003');
  GameDispatcher.send(EventName.OPEN_DRAGON_SOUL_QUENCH_PANEL, worn(2003)!);
  // Two quenches add to the soul but leave the window open for the third.
  await tap('淬炼', '淬炼');
  expect([worn(2003)?.quenchLv, worn(2003)?.dragonSoulAttrList.length]).toEqual([2, 4]);
  await tap('淬炼');
  const levels = worn(2003)?.dragonSoulSkillIdList.map((id) => manager().getSkillConfigVo(id)?.level);
  // After the third quench the colour is 8, both skills have level 4, and the window is gone.
  expect([worn(2003)?.color, levels, game.find(DragonSoulQuenchPanel)]).toEqual([8, [4, 4], null]);
});

test('the tenth rebuild brings a rare skill, and luck cannot be changed before it', async () => {
  const { game, tap } = await playLate();
  const soul = bag().getPropByTid(RED)!;
  // Nine pearls for ten rebuilds, since the first one is made before luck is switched on.
  const left = bag().getPropCountByTid(LUCKY_PEARL) - 9;
  GameDispatcher.send(EventName.OPEN_DRAGON_SOUL_REBUILD_PANEL, soul);
  // One plain rebuild, then luck on, then eight more make nine. The last tap tries to switch luck
  // off and is refused, as the tenth is certain to bring a rare skill.
  await tap('重铸', '幸运重铸', ...Array<string>(8).fill('重铸'), '幸运重铸');
  expect(game.texts()).toEqual(expect.arrayContaining(['再重铸1次，必得稀有技能', '本次必得稀有技能，无法更改']));
  await tap('重铸', '保存');
  expect(manager().getSkillConfigVo(soul.dragonSoulSkillIdList[0])?.rarityType).toBeGreaterThan(1);
  // The rare skill sets the count back to 0.
  expect([manager().getRebuildCount(soul.subtype), bag().getPropCountByTid(LUCKY_PEARL)]).toEqual([0, left]);
  // Once the result is saved, the save button is gone.
  expect(game.texts()).not.toContain('保存');
});

test.each([
  [EventName.OPEN_DRAGON_SOUL_REBUILD_PANEL, '重铸', C_DRAGON_SOUL_REBUILD],
  [EventName.OPEN_DRAGON_SOUL_QUENCH_PANEL, '淬炼', C_DRAGON_SOUL_QUENCH],
] as const)('a double tap pays once: %s', async (open, button, Command) => {
  const { game, tap } = await playLate();
  // The server swallows the command, so the window is still waiting for an answer at the second
  // tap.
  game.server.instead<InstanceType<typeof Command>>(Command, () => {});
  GameDispatcher.send(open, bag().getPropByTid(GOLDEN_SOUL)!);
  await tap(button, button);
  expect(game.server.sentOf<InstanceType<typeof Command>>(Command)).toHaveLength(1);
});

test.each([
  [EventName.OPEN_DRAGON_SOUL_REBUILD_PANEL, '重铸', C_DRAGON_SOUL_REBUILD],
  [EventName.OPEN_DRAGON_SOUL_QUENCH_PANEL, '淬炼', C_DRAGON_SOUL_QUENCH],
] as const)('a late answer for another soul changes nothing: %s', async (open, button, Command) => {
  const { game, tap } = await playLate('wear soul 2003');
  const souls = [worn(2003)!, bag().getPropByTid(GOLDEN_SOUL)!];
  // Each answer takes 1200, which leaves time to open the window for the second soul before the
  // first answer arrives.
  game.delay = 1200;
  GameDispatcher.send(open, souls[0]);
  await tap(button);
  GameDispatcher.send(open, souls[1]);
  // Long enough for the late answer to come in while the other soul is shown.
  await game.run(3000);
  await tap(button);
  await game.run(1200);
  const paidFor = game.server.sentOf<InstanceType<typeof Command>>(Command).map(({ itemId }) => itemId);
  // One command for each soul, in the order of the taps. The second tap must pay for the soul then
  // on screen, not for the one in the late answer.
  expect(paidFor).toEqual(souls.map(({ id }) => id));
});
