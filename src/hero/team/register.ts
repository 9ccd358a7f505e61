/*
 * Makes the team feature available to the rest of the program by name. Loading this module is
 * enough, since the calls at the end run at once and hand over the controller, the tags for
 * layouts and the window classes.
 */
import { registerController } from '#core/app/controllers';
import { registerTag } from '#engine/theme/tags';
import { registerWindow } from '#ui/window/windows';
import { BattleBossDetailsView } from './challenge/BattleBossDetailsView';
import { ComEmbattlePanel } from './challenge/ComEmbattlePanel';
import { HeroBattleListPanel } from './HeroBattleListPanel';
import { HeroTeamController } from './HeroTeamController';
import { ComSelectHeroPanel } from './pick/ComSelectHeroPanel';
import { HeroSelectPanel } from './pick/HeroSelectPanel';
import { EnemyLineUp } from './place/EnemyLineUp';
import { TeamSkillBar } from './TeamSkillBar';

/**
 * Only the compiler reads this. It ties each name to its window's type, while the calls below
 * supply the class at run time, so a new window needs both.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'hero.HeroBattleListPanel': HeroBattleListPanel;
    'hero.HeroSelectPanel': HeroSelectPanel;
    BattleBossDetailsView: BattleBossDetailsView;
    ComEmbattlePanel: ComEmbattlePanel;
    ComSelectHeroPanel: ComSelectHeroPanel;
  }
}

registerController(HeroTeamController);
registerTag('EnemyLineUp', EnemyLineUp);
registerTag('TeamSkillBar', TeamSkillBar);
registerWindow('hero.HeroBattleListPanel', HeroBattleListPanel);
registerWindow('hero.HeroSelectPanel', HeroSelectPanel);
registerWindow('BattleBossDetailsView', BattleBossDetailsView);
registerWindow('ComEmbattlePanel', ComEmbattlePanel);
registerWindow('ComSelectHeroPanel', ComSelectHeroPanel);
