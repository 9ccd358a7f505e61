/*
 * Gives the player six heroes, lines them up for one kind of battle, registers a mode for that
 * kind and opens the team window on it. The same id joins the line-up, the mode and the window.
 */
import { EmbattleId } from '#core/const/EmbattleId';
import type { Stage } from '#engine/display/Stage';
import { HeroManager } from '#hero/own/HeroManager';
import { HeroInfoMsgVo } from '#hero/own/records';
import { ComEmbattlePanel } from '#hero/team/challenge/ComEmbattlePanel';
import { registerTeamMode } from '#hero/team/teamModes';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { make } from '#sandbox/game/records';
import { furnish } from '#test/game/furnish';

const TEAM = [2001, 2002, 2003, 2004, 2008, 2010];

/** The common team window with all that a mode can bring: arrows, conditions, and the heroes' kinds. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  MainCityPanelManager.getInstance().mainCityInfoVo.mainCityLevel = 50;
  const heroes = HeroManager.getInstance();
  // The records are made from the same list as the line-up below, so each id in the line-up has a
  // hero.
  heroes.updateHeroDictMsgVo(TEAM.map((heroId) => make(HeroInfoMsgVo, { heroId, level: 80, star: 36, fight: 50_000 })));
  heroes.initEmbattleHeroIds(EmbattleId.SELF_BOSS, TEAM);
  // Registered before the window opens, so the window can find the mode by its id.
  registerTeamMode(EmbattleId.SELF_BOSS, {
    attackFun: () => false,
    enemies: () => [0, 0, 0, 2010, 1002, 3010].map((heroId) => ({ heroId })),
    conditions: () => ({ text: '至少上阵2名魏将，至多上阵1名骑兵', met: false, required: true }),
  });
  new ComEmbattlePanel().showPanel(EmbattleId.SELF_BOSS);
}
