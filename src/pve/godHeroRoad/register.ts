/*
 * Connects the road to the app's registries: controller, config rows, windows, jump, play hub,
 * team choice and fight. The calls run when the module is imported, and it exports nothing. Most
 * of what they hand over are functions that ask the manager at the time of the call, so they see
 * the current progress. A fight takes its stage from the manager's currentBattleId, which gives
 * the background before the fight and the chapter to return to after it.
 */
import { GodEquipmentPrayManager } from '#activity/prayer/GodEquipmentPrayManager';
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows } from '#core/config/tables';
import { EmbattleId } from '#core/const/EmbattleId';
import { HandlerType } from '#core/const/HandlerType';
import { SystemIconID } from '#core/const/SystemIconID';
import { FightType } from '#fight/data/enums';
import { registerFightMode } from '#fight/data/fightModes';
import { registerJump } from '#guide/functionOpen/jumps';
import { HeroManager } from '#hero/own/HeroManager';
import { LIMIT_MET, queryListByLimit } from '#hero/own/teamRules';
import { registerTeamMode } from '#hero/team/teamModes';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { registerWindow } from '#ui/window/windows';
import { registerPlay } from '../playHub/plays';
import { detailsOfStage, FightGodHeroRoadResultView, GodHeroRoadBattlePanel } from './battle';
import { GodHeroRoadChapterAwardPanel, GodHeroRoadConditionPanel } from './chapters';
import { GodHeroRoadDayAwardPanel, GodHeroRoadRankPanel, GodHeroRoadStarAwardPanel } from './dialogs';
import { GodHeroRoadController } from './GodHeroRoadController';
import { GodHeroRoadMainPanel } from './GodHeroRoadMainPanel';
import { GodHeroRoadManager } from './GodHeroRoadManager';
import type { GodHeroRoadInfoVo } from './records';

/**
 * Adds the windows' names to the shared interface, which ties each name to its class. A new window
 * needs an entry here as well as a registerWindow call below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    GodHeroRoadMainPanel: GodHeroRoadMainPanel;
    GodHeroRoadBattlePanel: GodHeroRoadBattlePanel;
    GodHeroRoadConditionPanel: GodHeroRoadConditionPanel;
    GodHeroRoadChapterAwardPanel: GodHeroRoadChapterAwardPanel;
    GodHeroRoadStarAwardPanel: GodHeroRoadStarAwardPanel;
    GodHeroRoadDayAwardPanel: GodHeroRoadDayAwardPanel;
    GodHeroRoadRankPanel: GodHeroRoadRankPanel;
    FightGodHeroRoadResultView: FightGodHeroRoadResultView;
  }
}

const manager = () => GodHeroRoadManager.getInstance();
/**
 * Undefined if no stage has the current battle's id, so both callers bring a fallback.
 */
const foughtStage = () => manager().getInfoFromId(manager().currentBattleId);

/** Opens the chapter of the last fight again, or the furthest open one if all its stars are won. */
function goOn(): void {
  const chapter = foughtStage()?.chapter ?? 0;
  GameDispatcher.send(EventName.OPEN_GOD_HERO_ROAD_MAIN_PANEL, manager().isPerfect(chapter) ? undefined : chapter);
}

registerController(GodHeroRoadController);
registerRows('godHeroRoad', () => manager().stages);
registerRows('godHeroRoadChapter', () => manager().chapters);
registerRows('godHeroRoadStarAward', () => manager().starAwards);
registerWindow('GodHeroRoadMainPanel', GodHeroRoadMainPanel);
registerWindow('GodHeroRoadBattlePanel', GodHeroRoadBattlePanel);
registerWindow('GodHeroRoadConditionPanel', GodHeroRoadConditionPanel);
registerWindow('GodHeroRoadChapterAwardPanel', GodHeroRoadChapterAwardPanel);
registerWindow('GodHeroRoadStarAwardPanel', GodHeroRoadStarAwardPanel);
registerWindow('GodHeroRoadDayAwardPanel', GodHeroRoadDayAwardPanel);
registerWindow('GodHeroRoadRankPanel', GodHeroRoadRankPanel);
registerWindow('FightGodHeroRoadResultView', FightGodHeroRoadResultView);
// Sends no chapter, which opens the furthest one that the player may enter.
registerJump(HandlerType.OPEN_GOD_HERO_ROAD, () => GameDispatcher.send(EventName.OPEN_GOD_HERO_ROAD_MAIN_PANEL));
// The callback is true as soon as one of its three sources is. The prayer for god equipment is one
// of them, which is why its update event stands beside the road's own two.
registerPlay(
  SystemIconID.GOD_HERO_ROAD,
  () =>
    manager().isHadDayAward() ||
    manager().isHadStarAward() ||
    GodEquipmentPrayManager.getInstance().isGodEquipShowBubble(),
  EventName.UPDATE_GOD_HERO_ROAD_PANEL,
  EventName.UPDATE_CHAPTER_AWARD_GET_VIEW,
  EventName.UPDATE_GOD_EQUIP_PRAY_VIEW,
);
registerTeamMode<GodHeroRoadInfoVo>(EmbattleId.GOD_HERO_ROAD, {
  attackFun: (stage) => manager().attackFun(stage),
  conditions: (stage, heroes) => {
    // `every` is true for an empty list, so without this line a stage without limits would show a
    // condition that is already met.
    if (!stage.star2_limit.length) return null;
    const met = stage.star2_limit.every((limit) => queryListByLimit(heroes, limit) === LIMIT_MET);
    // Index 1 is the text for the second star, matching star2_limit. The condition isn't required:
    // a team that fails it can still fight and win, but without that star.
    return { text: manager().conditionsOf(stage)[1], met, required: false };
  },
  candidates: ({ star2_limit }) => HeroManager.getInstance().getGodHeroRoadbattleAllHeroList(star2_limit),
  enemies: (stage) => detailsOfStage(stage).heroList,
  showEnemy: ({ id }) => GameDispatcher.send(EventName.OPEN_GOD_HERO_ROAD_BATTLE_VIEW, id),
});
registerFightMode(FightType.GOD_HERO_ROAD, {
  background: () => foughtStage()?.battle_scene ?? 0,
  showWin: (fight) => {
    // The view may be missing, hence the `?.`. The manager's fightSuccessVo is read here, when the
    // win is shown, so the report has to be stored by then.
    const view = PopPanelManager.creatPanel('FightGodHeroRoadResultView');
    view?.showPanel(fight, manager().fightSuccessVo, fight.isFightReplay);
    return view;
  },
  returnTo: goOn,
});
