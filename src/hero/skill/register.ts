/*
 * Importing this module is enough to register the controller and the window, whose name the
 * declaration adds to the typed window list.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { HeroArmyRelationTips } from './HeroArmyRelationTips';
import { HeroSkillController } from './HeroSkillController';

declare module '#ui/window/windows' {
  interface Windows {
    'hero.HeroArmyRelationTips': HeroArmyRelationTips;
  }
}

registerController(HeroSkillController);
registerWindow('hero.HeroArmyRelationTips', HeroArmyRelationTips);
