/*
 * Registers the controller that presents new heroes and the two windows between which it chooses.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { HeroNewTipsPanel } from './HeroNewTipsPanel';
import { HeroNewTipsPanel_2 } from './HeroNewTipsPanel_2';
import { NewHeroController } from './NewHeroController';

declare module '#ui/window/windows' {
  interface Windows {
    HeroNewTipsPanel: HeroNewTipsPanel;
    HeroNewTipsPanel_2: HeroNewTipsPanel_2;
  }
}

registerController(NewHeroController);
// `NewHeroController` creates and looks up the windows by these names, so they must match its
// constants.
registerWindow('HeroNewTipsPanel', HeroNewTipsPanel);
registerWindow('HeroNewTipsPanel_2', HeroNewTipsPanel_2);
