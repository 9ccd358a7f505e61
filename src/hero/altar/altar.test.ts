/*
 * Plays rebirths and rollbacks in a running client and checks what the hero, the card and the bag
 * look like afterwards. `openAltar` enters the world, opens the rebirth page and hands back a
 * `confirm` that undoes whatever lies on the altar. Each test puts a hero or card there with a
 * select event instead of tapping through a picker.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ColorType } from '#core/color/ColorType';
import { param } from '#core/config/param';
import { HeroUpgradeQualityPanelTab } from '#core/const/HeroUpgradeQualityPanelTab';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { BagManager } from '#items/bag/BagManager';
import type { PropVo } from '#items/prop/PropVo';
import { ownHero, tellHero } from '#sandbox/game/hero/owning';
import { RAISED_CARD } from '#sandbox/game/heroAltar/returns';
import { enterWorld } from '#test/game/startClient';
import type { PropRow } from '#ui/item/PropRow';
import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';
import { HeroAltarManager } from './HeroAltarManager';
import { HeroRebirthGetPropPanel } from './HeroRebirthGetPropPanel';
import { HeroRebirthTabView } from './HeroRebirthTabView';

const heroOf = (id: number) => HeroManager.getInstance().getOneHeroInfoMsg(id) as HeroVo;
/**
 * Writes each cell as id and count, such as `5x20`, and sorts them, so that two rows match
 * whatever their order.
 */
const contentOf = (row?: PropRow) => row?.cells.map(({ propVo }) => `${propVo?.tid}x${propVo?.count}`).sort();

async function openAltar() {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.OPEN_HERO_UPGRADE_QUALITY_PANEL, { tabIndex: HeroUpgradeQualityPanelTab.REBIRTH });
  const page = game.find(HeroRebirthTabView) as HeroRebirthTabView;
  const confirm = async () => {
    await game.run(600);
    // Read before the undo, as the popup is compared with it later.
    const previewed = contentOf(page.gReturns);
    await game.tap(page.gBtnUndo);
    await game.run(400);
    await game.tap('确定');
    await game.run(1200);
    // Without this check, two missing rows would both give undefined and pass as equal.
    expect(previewed?.length).toBeGreaterThan(0);
    expect(contentOf(game.find(HeroRebirthGetPropPanel)?.gItems)).toEqual(previewed);
    game.find(HeroRebirthGetPropPanel)?.close();
    await game.run(1500);
  };
  return { game, page, confirm };
}

test('a hero who is handed over with the opening falls to level 1, for gold and for what was previewed', async () => {
  const { confirm } = await openAltar();
  GameDispatcher.send(EventName.HERO_REBIRTH_SELECT_HERO, 1002);
  const gold = MoneyUtil.getMoneyCountByTid(MoneyId.GOLD_COIN);
  await confirm();
  // The price has the id 140 plus the hero's quality, so 145 is the one for quality 5.
  expect([heroOf(1002).level, gold - MoneyUtil.getMoneyCountByTid(MoneyId.GOLD_COIN)]).toEqual([1, param(145)]);
  expect(HeroAltarManager.getInstance().getHeroShowList()).not.toContain(1002);
});

test('who turns to something else at once still sees what has come back', async () => {
  const { game, page } = await openAltar();
  GameDispatcher.send(EventName.HERO_REBIRTH_SELECT_HERO, 1002);
  // The last tap leaves the rebirth page straight after the confirmation.
  await game.tapAll([page.gBtnUndo, '确定', '回退'], 300);
  await game.run(600);
  expect(contentOf(game.find(HeroRebirthGetPropPanel)?.gItems)).toHaveLength(1);
});

test('a hero whose rebirth had to wait stays on the altar when another one is reborn', async () => {
  const { game, page } = await openAltar();
  game.delay = 1500;
  for (const heroId of [1002, 2013]) {
    GameDispatcher.send(EventName.HERO_REBIRTH_SELECT_HERO, heroId);
    await game.tapAll([page.gBtnUndo, '确定'], 300);
  }
  await game.run(2500);
  // The answer for the first hero must not clear the second one's picture, and the second keeps
  // his levels.
  expect([heroOf(1002).level, heroOf(2013).level > 1, page.gGroupPicture.visible]).toEqual([1, true, true]);
});

test('a raised hero and a raised card each lose a grade', async () => {
  const { game, page, confirm } = await openAltar();
  const raised = ownHero(game.server, 4010);
  // Raised on the server first and then told to the client, so that both know the same hero.
  raised.quality++;
  tellHero(game.server, raised);
  await game.run(400);
  page.setIndex(1);
  GameDispatcher.send(EventName.HERO_ROLLBACK_SELECT_HERO, 4010);
  await confirm();
  expect(heroOf(4010).quality).toBe(ColorType.PURPLE);

  const card = BagManager.getInstance().getPropByTid(RAISED_CARD) as PropVo;
  // The event takes the card's id in the bag, not the tid by which it was looked up.
  GameDispatcher.send(EventName.HERO_CARD_ROLLBACK_SELECT_HERO, card.id);
  await confirm();
  expect(BagManager.getInstance().getPropByTid(RAISED_CARD)).toBeNull();
});
