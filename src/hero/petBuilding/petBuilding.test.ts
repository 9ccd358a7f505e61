/*
 * Plays three scenes against a sandbox server and checks two calculations without one. Each scene
 * opens the building through `openGarden`, acts by taps or direct calls, and lets the game run for
 * 300 before it looks at the outcome. The results are read from the managers and the bag, so the
 * expected numbers depend on the `late` start.
 */
import { expect, test } from 'vitest';
import { PetItem } from '#content/features/pet/kinds';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { BagManager } from '#items/bag/BagManager';
import { addItems, charge, owned } from '#sandbox/game/bag/items';
import { enterWorld } from '#test/game/startClient';
import { stageBarValue } from '../party/SummonStagePanel';
import { PetManager } from '../pet/PetManager';
import { PetBaseManager } from './base/PetBaseManager';
import { PetBaseTabView } from './base/PetBaseTabView';
import { PetRecruitPreviewVo } from './configs';
import { C_PET_RECRUIT } from './messages';
import { recruitPets } from './recruit/recruitPets';
import { PetReleasePreviewPanel } from './release/PetReleasePreviewPanel';
import { PetReleaseTabView } from './release/PetReleaseTabView';

const count = (tid: number) => BagManager.getInstance().getPropCountByTid(tid);

async function openGarden() {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.OPEN_PET_BUILDING_PANEL);
  await game.run(300);
  return game;
}

test('the base waits for a currency, rises once for a double tap, and takes a step at its fifth level', async () => {
  const game = await openGarden();
  const base = PetBaseManager.getInstance();
  // The whole stock of copper is noted before it is taken, so the same list can give it back
  // later.
  const copper = [{ tid: MoneyId.COPPER_COIN, count: owned(game.server, MoneyId.COPPER_COIN) }];
  charge(game.server, copper);
  await game.run(300);
  expect(game.find(PetBaseTabView)?.gCosts.short?.tid).toBe(MoneyId.COPPER_COIN);
  addItems(game.server, copper);
  await game.run(300);
  expect(game.texts().some((text) => /^0\//.test(text))).toBe(false);
  // Four double taps on the first label and one on the second: at one level for each double tap,
  // the base goes from 1 to 5.
  for (const label of ['升级', '升级', '升级', '升级', '进阶']) {
    await game.doubleTap(label);
    await game.run(300);
  }
  expect([base.petBaseLevel, base.petBaseStep, count(PetItem.CRYSTAL)]).toEqual([5, 1, 90]);
});

test('a double tap recruits once, and the first recruit is free', async () => {
  const game = await openGarden();
  // Both calls come before the game runs on, so the second one meets a recruit that has no answer
  // yet.
  recruitPets(1);
  recruitPets(1);
  await game.run(300);
  expect([game.server.sentOf(C_PET_RECRUIT).length, count(PetItem.FLUTE)]).toEqual([1, 100]);
});

test('released pets bring what the preview has shown', async () => {
  const game = await openGarden();
  const before = PetManager.getInstance().getPetVoList().length;
  for (const place of ['放生', '梅花鹿', '青丘狐']) {
    await game.tap(place);
    await game.run(300);
  }
  // The order matters: the button of the tab leads to the preview, and only then can the button of
  // the preview be found.
  for (const View of [PetReleaseTabView, PetReleasePreviewPanel]) {
    await game.tap(game.find<PetReleaseTabView | PetReleasePreviewPanel>(View)!.gBtnRelease);
    await game.run(300);
  }
  expect([before - PetManager.getInstance().getPetVoList().length, count(PetItem.PILL)]).toEqual([2, 109]);
});

test('odds are rounded up, and the stages stand evenly along their bar', () => {
  // A rate of 10000 is one percent: 1234 is 0.1234 and becomes 0.124, and 7 is 0.0007 and becomes
  // 0.001 instead of 0.
  const odds = [1234, 5000, 7].map((rate) => new PetRecruitPreviewVo(1, { tid: 1, rate, wish_rate: 0 }).percentStr);
  expect(odds).toEqual(['0.124%', '0.5%', '0.001%']);
  // The stages stand 100 apart, from 55 to 455. 5 is half of 10 and gives 27.5; 40 is midway
  // between 30 and 50, so it gives 205, midway between 155 and 255.
  expect([5, 40, 100].map((today) => stageBarValue([10, 30, 50, 80, 100], today))).toEqual([27.5, 205, 455]);
});
