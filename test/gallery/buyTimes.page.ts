/*
 * Opens the purchase window with fixed numbers: two attempts bought of at most ten, and three
 * preselected. The player's gold is set after furnish and before the window opens, so the window
 * finds 500 from the start.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Stage } from '#engine/display/Stage';
import { RoleManager } from '#player/role/RoleManager';
import { furnish } from '#test/game/furnish';
import { ComBuyTimesPanel } from '#ui/buyTimes/ComBuyTimesPanel';
import { ComBuyTimesType } from '#ui/buyTimes/ComBuyTimesVo';

/** The window that sells attempts at a challenge, three of them chosen. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  RoleManager.selfPlayerVo.goldCoin = 500;
  ComBuyTimesPanel.show({
    type: ComBuyTimesType.SELF_BOSS,
    price: 20,
    addPrice: 10,
    tips: LanguageUtil.getLanguage(58033),
    curBuyCount: 2,
    maxBuyCount: 10,
    defaultCount: 3,
  });
}
