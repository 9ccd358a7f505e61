/*
 * Plugs the conquer mode into the client by a series of registrations that run once, when the
 * module loads. The table, the windows, the jump, the play hub entry, the team mode and the fight
 * mode are tied together only by the callbacks given here. Callbacks that need the manager fetch
 * it when they run, so they see its state at that moment. A stage passes from the team mode, which
 * starts the attack, to the fight mode, which shows the win and leads back to the floor.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerTable } from '#core/config/tables';
import { EmbattleId } from '#core/const/EmbattleId';
import { HandlerType } from '#core/const/HandlerType';
import { SystemIconID } from '#core/const/SystemIconID';
import { FightType } from '#fight/data/enums';
import { registerFightMode } from '#fight/data/fightModes';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerTeamMode } from '#hero/team/teamModes';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { registerWindow } from '#ui/window/windows';
import { MapManager } from '../campaign/data/MapManager';
import { registerPlay } from '../playHub/plays';
import { ConquerBagPanel } from './ConquerBagPanel';
import { ConquerBattlePanel } from './ConquerBattlePanel';
import { ConquerController } from './ConquerController';
import { ConquerFloorAwardPanel } from './ConquerFloorAwardPanel';
import { ConquerMainPanelView } from './ConquerMainPanelView';
import { ConquerManager } from './ConquerManager';
import { ConquerPassConditionPanel } from './ConquerPassConditionPanel';
import { ConquerSelectPanel } from './ConquerSelectPanel';
import { ConquerSelectTip } from './ConquerSelectTip';
import { ConquerShopPanel } from './ConquerShopPanel';
import { ConquerSuccessView } from './ConquerSuccessView';
import type { ConquerConfigVo, ConquerRow } from './records';

/**
 * This merge exists for the type checker only and gives each window name its panel class. A new
 * window needs an entry here and a `registerWindow` call below, under the same name.
 */
declare module '#ui/window/windows' {
  interface Windows {
    ConquerMainPanelView: ConquerMainPanelView;
    ConquerBattlePanel: ConquerBattlePanel;
    ConquerSelectPanel: ConquerSelectPanel;
    ConquerSelectTip: ConquerSelectTip;
    ConquerBagPanel: ConquerBagPanel;
    ConquerPassConditionPanel: ConquerPassConditionPanel;
    ConquerFloorAwardPanel: ConquerFloorAwardPanel;
    ConquerShopPanel: ConquerShopPanel;
    ConquerSuccessView: ConquerSuccessView;
  }
}

/** The campaign's city whose landscape is the background of these fights. */
const LANDSCAPE_CITY = 201;
/**
 * A function instead of a constant, so that loading this module doesn't ask for the singleton yet.
 */
const manager = () => ConquerManager.getInstance();

registerController(ConquerController);
registerTable('conquer', (rows: Record<string, ConquerRow>) => manager().parseData(rows));
registerWindow('ConquerMainPanelView', ConquerMainPanelView);
registerWindow('ConquerBattlePanel', ConquerBattlePanel);
registerWindow('ConquerSelectPanel', ConquerSelectPanel);
registerWindow('ConquerSelectTip', ConquerSelectTip);
registerWindow('ConquerBagPanel', ConquerBagPanel);
registerWindow('ConquerPassConditionPanel', ConquerPassConditionPanel);
registerWindow('ConquerFloorAwardPanel', ConquerFloorAwardPanel);
registerWindow('ConquerShopPanel', ConquerShopPanel);
registerWindow('ConquerSuccessView', ConquerSuccessView);
registerJump(HandlerType.OPEN_CONQUER, () => GameDispatcher.send(EventName.OPEN_BATTLE_ALL_DIMENSIONS_PANEL));
registerPlay(SystemIconID.CONQUER, () => manager().isShowBubble(), EventName.UPDATE_CONQUER_PANEL_VIEW);

registerTeamMode<ConquerConfigVo>(EmbattleId.CONQUER_DEPLOY_ID, {
  attackFun: (stage) => ConquerController.getInstance().attackFun(stage),
  // An empty `limit` means that the stage has no conditions, and the answer is null. Otherwise the
  // text and the check come from the same stage, so they can't disagree about which limits apply.
  conditions: (stage, heroes) =>
    stage.limit.length
      ? { text: manager().setLimitTxtTips(stage.limit), met: manager().meetsLimits(stage, heroes), required: true }
      : null,
  // Uses the same test of `limit` as `conditions`. Change both together, or a stage could show
  // conditions without offering candidates for them.
  candidates: (stage) => (stage.limit.length ? manager().chooseTeam(stage) : null),
  enemies: ({ heroList }) => heroList,
  showEnemy: ({ id }) => GameDispatcher.send(EventName.OPEN_CONQUER_BATTLE_VIEW, id),
});

registerFightMode(FightType.CONQUER_BATTLE, {
  // The picture id falls back to 0 when the city has no data.
  background: () => MapManager.getInstance().getCityData(LANDSCAPE_CITY)?.mapResId ?? 0,
  showWin: (fight) => {
    // These values come from the manager and not from `fight`, so they have to be up to date
    // before the win is shown.
    const { fightSuccessVo, floor, csort } = manager();
    const view = PopPanelManager.creatPanel('ConquerSuccessView');
    view?.showPanel(fight, fightSuccessVo, fight.isFightReplay, floor, csort);
    return view;
  },
  // Sends the current floor along, unlike the jump above, which sends the event without data.
  returnTo: () => GameDispatcher.send(EventName.OPEN_BATTLE_ALL_DIMENSIONS_PANEL, manager().floor),
});
