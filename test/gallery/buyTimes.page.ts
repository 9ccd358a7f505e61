import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Stage } from '#engine/display/Stage';
import { EmbattleTabBtn } from '#hero/team/EmbattleTabBtn';
import { armiesOfTeams } from '#hero/team/questions';
import { RoleManager } from '#player/role/RoleManager';
import { furnish } from '#test/game/furnish';
import { ComBuyTimesPanel } from '#ui/buyTimes/ComBuyTimesPanel';
import { ComBuyTimesType } from '#ui/buyTimes/ComBuyTimesVo';

/** What the challenge modes will bring onto the screen: the window that sells attempts, and the tabs of teams. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  RoleManager.selfPlayerVo.goldCoin = 500;
  ComBuyTimesPanel.show(ComBuyTimesType.SELF_BOSS, 20, 10, 0, LanguageUtil.getLanguage(58033), 2, 10, 1, 3);
  armiesOfTeams.getHasUnlockDeployById = (id) => id < 4;
  ['一队', '二队', '三队', '四队'].forEach((title, at) => {
    const tab = stage.addChild(new EmbattleTabBtn());
    tab.setData({ title, embattleId: at + 1 });
    tab.select = at === 0;
    tab.position.set(66 + 128 * at, 160);
  });
}
