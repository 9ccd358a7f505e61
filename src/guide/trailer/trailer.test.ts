/*
 * Claims an award and drags the cards in a running game, checking the gold, the count of waiting
 * awards and the group's position.
 */
import { expect, test } from 'vitest';
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { enterWorld, tapOn } from '#test/game/startClient';
import type { ModuleTrailerItem } from './ModuleTrailerItem';
import { ModuleTrailerView } from './ModuleTrailerView';

test('a claim pays, lowers the count of the hall and moves on; a long drag turns back, a short one does not', async () => {
  const game = await enterWorld();
  const waiting = () => CampaignHallManager.getInstance().getHadllIconRedVo(CampaignType.MODULE_TRAILER);
  const gold = Number(game.server.player.goldCoin);
  expect(waiting()).toBe(2);
  GameDispatcher.send(EventName.OPEN_CAMPAIGNHALL_VIEW, CampaignType.MODULE_TRAILER);
  await game.run(800);
  const { gGroupCards, gImgBg } = game.find(ModuleTrailerView)!;
  await game.tap((gGroupCards.children[0] as ModuleTrailerItem).gBtnGet);
  await game.run(400);
  await tapOn(game);
  // The claim pays 30, leaves one of two awards waiting and moves on by one card.
  expect([Number(game.server.player.goldCoin) - gold, waiting(), gGroupCards.x]).toEqual([30, 1, -437]);

  const at = (x: number) => gImgBg.toGlobal({ x, y: 250 });
  // These 60 are below the 100 that turn a card, so it slides back.
  await game.drag(at(200), at(260));
  await game.run(400);
  expect(gGroupCards.x).toBe(-437);
  // These 200 to the right turn back to the first card.
  await game.drag(at(200), at(400));
  await game.run(400);
  // The resting place is -437 * 0, which is -0, and toBe would tell that from 0.
  expect(gGroupCards.x).toBeCloseTo(0);
});
