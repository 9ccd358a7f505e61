/*
 * Ties the trial into the rest of the program. It exports nothing; importing it runs the
 * registrations for the controller, config tables, windows, jump, play and fight mode. What needs
 * the manager is passed as a function, so the manager is first asked for when such a function is
 * called, not while this module loads.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { SystemIconID } from '#core/const/SystemIconID';
import { FightType } from '#fight/data/enums';
import { registerFightMode } from '#fight/data/fightModes';
import { registerJump } from '#guide/functionOpen/jumps';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { registerWindow } from '#ui/window/windows';
import { registerPlay } from '../playHub/plays';
import { guardFace } from '../stage/guardFace';
import { HeroTrialFloorAwardPanel, HeroTrialSweepPanel, TrialBuffSelectPanel } from './dialogs';
import { FightHeroTrialWinView } from './FightHeroTrialWinView';
import { HeroTrialController } from './HeroTrialController';
import { HeroTrialManager } from './HeroTrialManager';
import { HeroTrialPanel } from './HeroTrialPanel';
import { TrialEmbattlePanel } from './TrialEmbattlePanel';
import { TrialSelectHeroPanel } from './TrialSelectHeroPanel';

/**
 * Gives each window name its class for the type checker. The names must match those passed to
 * registerWindow below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'heroTrial.HeroTrialPanel': HeroTrialPanel;
    'heroTrial.HeroTrialFloorAwardPanel': HeroTrialFloorAwardPanel;
    'heroTrial.HeroTrialSweepPanel': HeroTrialSweepPanel;
    'heroTrial.TrialBuffSelectPanel': TrialBuffSelectPanel;
    'heroTrial.TrialEmbattlePanel': TrialEmbattlePanel;
    'heroTrial.TrialSelectHeroPanel': TrialSelectHeroPanel;
    'fight.FightHeroTrialWinView': FightHeroTrialWinView;
  }
}

const manager = () => HeroTrialManager.getInstance();
/**
 * Serves both the jump and the return from a fight, so both lead to the trial by the same event.
 */
const open = () => GameDispatcher.send(EventName.OPEN_HERO_TRIAL_PANEL);

registerController(HeroTrialController);
// The getter is called anew for each request, so no table is held here.
registerRows('trialFloor', () => manager().floors);
registerRows('trialFloorAward', () => manager().floorAwards);
registerWindow('heroTrial.HeroTrialPanel', HeroTrialPanel);
registerWindow('heroTrial.HeroTrialFloorAwardPanel', HeroTrialFloorAwardPanel);
registerWindow('heroTrial.HeroTrialSweepPanel', HeroTrialSweepPanel);
registerWindow('heroTrial.TrialBuffSelectPanel', TrialBuffSelectPanel);
registerWindow('heroTrial.TrialEmbattlePanel', TrialEmbattlePanel);
registerWindow('heroTrial.TrialSelectHeroPanel', TrialSelectHeroPanel);
registerWindow('fight.FightHeroTrialWinView', FightHeroTrialWinView);
registerJump(HandlerType.OPEN_HERO_TRIAL, open);
// The bubble is tied to the event for floor awards, so a change that should show in it has to send
// that event.
registerPlay(SystemIconID.HERO_TRIAL, () => manager().getHeroTrialBubbleState(), EventName.TRIAL_FLOOR_AWARD_UPDATE);
registerFightMode(FightType.FIGHT_TRIAL, {
  // In this mode defHeadIcon is used as the floor's number. It leads to the floor's guard, whose
  // hero and level make the face; an unknown floor gives an empty object.
  defender: ({ defHeadIcon }) => {
    const floor = manager().getFloorHeroCfg(defHeadIcon);
    return floor ? guardFace(floor.hero_id, floor.lvl) : {};
  },
  showWin: (fight) => {
    // creatPanel may give nothing. Then no window is shown, and the caller gets that same empty
    // result.
    const view = PopPanelManager.creatPanel('fight.FightHeroTrialWinView');
    view?.showPanel(fight);
    return view;
  },
  returnTo: open,
});
