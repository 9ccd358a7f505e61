/*
 * Plays the feature in a test world and checks levels, goods, texts and the requests sent. Each
 * test enters the world anew; all but one then open the window through the bus and tap its pages
 * by button or by caption, and the other asks the manager directly.
 */
import { expect, test } from 'vitest';
import { FODDER, STAR_SAND } from '#content/features/highGrade/ladders';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HeroManager } from '#hero/own/HeroManager';
import { refuse } from '#sandbox/game/refusal';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { BagManager } from '../bag/BagManager';
import type { PropVo } from '../prop/PropVo';
import { PropEquipSubType } from '../prop/subtypes';
import { HighGradeEquipController } from './HighGradeEquipController';
import { HighGradeEquipManager } from './HighGradeEquipManager';
import { HighGradeEquipUpGradePanel } from './HighGradeEquipUpGradePanel';
import { HighGradeEquipUpStarPanel } from './HighGradeEquipUpStarPanel';
import { C_HIGH_GRADE_EQUIP_UPGRADE, C_HIGH_GRADE_EQUIP_UPSTAR } from './messages';
import { HighGradeEquipUpStarSuccessPanel } from './starPanels';

type Game = Awaited<ReturnType<typeof enterWorld>>;

const rider = () => HeroManager.getInstance().getOneHeroInfoMsg(2010);
/**
 * Looked up afresh on each call, so the tests read the present level and star. The cast assumes
 * that hero 2010 wears a horse.
 */
const horse = () => rider()?.getEquipProp(PropEquipSubType.ZHANMA) as PropVo;
const inBag = (tid: number) => BagManager.getInstance().getPropCountByTid(tid);

async function open(game: Game): Promise<HighGradeEquipUpGradePanel> {
  GameDispatcher.send(EventName.OPEN_HIGH_GRADE_EQUIP_PANEL, { params: [horse()] });
  await game.run(500);
  return game.find(HighGradeEquipUpGradePanel) as HighGradeEquipUpGradePanel;
}

/**
 * The extra 500 gives the exchange with the server time to finish before the next check.
 */
async function tap(game: Game, what: Parameters<Game['tap']>[0]): Promise<void> {
  await game.tap(what);
  await game.run(500);
}

test('levels rise by ten, stop at the cap, and leave the stars as the page to open', async () => {
  const game = await enterWorld();
  const controller = HighGradeEquipController.getInstance();
  const before = rider()?.fight ?? 0;
  expect(controller.getIsHighGradeEquipPanelOpen()).toBe(false);
  const page = await open(game);
  expect(controller.getIsHighGradeEquipPanelOpen()).toBe(true);
  await tap(game, '升十级');
  expect([horse().level, inBag(FODDER)]).toEqual([19, 77]);
  expect(rider()?.fight).toBeGreaterThan(before);
  await tap(game, '升十级');
  await tap(game, '升十级');
  await tap(game, page.gBtnUpgrade);
  // 19 and ten more make 29, and the next ten end at 30. The fourth tap sends nothing, hence three
  // requests.
  expect([horse().level, game.server.sentOf(C_HIGH_GRADE_EQUIP_UPGRADE).length]).toEqual([30, 3]);
  // Index 1 is the star page, since no further level can be gained at the cap.
  expect(HighGradeEquipManager.getInstance().getBubbleTabIndex(horse())).toBe(1);
});

test('one request waits at a time, a refusal frees the buttons, and a lack sends none', async () => {
  const game = await enterWorld();
  const page = await open(game);
  game.server.instead(C_HIGH_GRADE_EQUIP_UPGRADE, ({ times }) => times.value === 10 && refuse(32920));
  for (const button of [page.gBtnUpgradeTen, page.gBtnUpgrade, page.gBtnUpgradeTen]) await tap(game, button);
  // The refusal of the first ten let the single level go out, while the last ten was held back.
  expect(game.server.sentOf(C_HIGH_GRADE_EQUIP_UPGRADE).map(({ times }) => times.value)).toEqual([10, 1]);

  await game.run(5000);
  // Changes the client's own bag entry, so that the check before the request finds too little.
  Object.assign(BagManager.getInstance().getPropByTid(FODDER) ?? {}, { count: 1 });
  const shown = intercept(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID);
  await tap(game, page.gBtnUpgrade);
  expect([shown.length, game.server.sentOf(C_HIGH_GRADE_EQUIP_UPGRADE).length]).toEqual([1, 2]);
});

test('the tenth step makes a star and teaches a skill; the next star waits for the city', async () => {
  const game = await enterWorld();
  await open(game);
  await tap(game, '升星');
  expect(game.texts()).toEqual(expect.arrayContaining(['第2星', '踏雪', '2星解锁']));
  const { gBtnUpStar } = game.find(HighGradeEquipUpStarPanel) as HighGradeEquipUpStarPanel;
  await tap(game, gBtnUpStar);
  expect(game.find(HighGradeEquipUpStarSuccessPanel)?.gTxtSkillName.text).toBe('铁蹄');
  await tap(game, '确定');
  expect(game.texts()).toEqual(expect.arrayContaining(['第3星', '铁蹄', '主城12级可升星']));
  await tap(game, gBtnUpStar);
  // The second tap sent nothing: the count of requests is still 1 and the star step still 20.
  expect([horse().star, inBag(STAR_SAND), game.server.sentOf(C_HIGH_GRADE_EQUIP_UPSTAR).length]).toEqual([20, 108, 1]);
});

test('special attributes are listed up to the next that is locked', async () => {
  await enterWorld();
  const listed = (tid: number, level: number) => HighGradeEquipManager.getInstance().getUpgradeAttrArray(tid, level);
  expect(listed(115601, 25).map(([level]) => level)).toEqual([10, 20, 30]);
  // At level 1 just the first attribute is listed, at level 100 there are ten, and the other
  // template gives an empty list.
  expect([listed(115601, 1), listed(115601, 100), listed(115101, 5)].map(({ length }) => length)).toEqual([1, 10, 0]);
});

test('another page and back doesn’t let a second request pass the one that waits', async () => {
  const game = await enterWorld();
  const page = await open(game);
  // The runs of 500 after the four taps add up to 2000, so the first request is still waiting when
  // the ten is tapped on the reopened page.
  game.delay = 4000;
  for (const place of [page.gBtnUpgrade, '升星', '升级', page.gBtnUpgradeTen]) await tap(game, place);
  await game.run(4000);
  expect(game.server.sentOf(C_HIGH_GRADE_EQUIP_UPGRADE)).toHaveLength(1);
});
