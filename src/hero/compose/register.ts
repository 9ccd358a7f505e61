/*
 * Makes the feature known to the rest of the game when this module is loaded: its controllers,
 * windows, config tables and a jump. It exports nothing, so it has to be imported for its effects.
 * After that the windows are reached by name and the tables by their keys.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import { HeroCardAwardPreView } from './HeroCardAwardPreView';
import { HeroCardComposeController } from './HeroCardComposeController';
import { HeroCardComposeManager } from './HeroCardComposeManager';
import { HeroSoulDecomposeController } from './HeroSoulDecomposeController';
import { HeroSoulDecomposeGetPropPanel } from './HeroSoulDecomposeGetPropPanel';
import { HeroSoulDecomposeManager } from './HeroSoulDecomposeManager';
import { HeroSoulDecomposePreviewPanel } from './HeroSoulDecomposePreviewPanel';
import { HeroSoulPanel } from './HeroSoulPanel';

/**
 * Ties each window name to its class, so that the compiler can check calls such as `showPanel` on
 * a window fetched by name. The names here must equal those given to `registerWindow` below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'heroCardCompose.HeroCardAwardPreView': HeroCardAwardPreView;
    'heroSoulDecompose.HeroSoulDecomposeGetPropPanel': HeroSoulDecomposeGetPropPanel;
    'heroSoulDecompose.HeroSoulDecomposePreviewPanel': HeroSoulDecomposePreviewPanel;
    'heroSoulDecompose.HeroSoulPanel': HeroSoulPanel;
  }
}

registerController(HeroCardComposeController);
registerController(HeroSoulDecomposeController);
registerWindow('heroCardCompose.HeroCardAwardPreView', HeroCardAwardPreView);
registerWindow('heroSoulDecompose.HeroSoulDecomposeGetPropPanel', HeroSoulDecomposeGetPropPanel);
registerWindow('heroSoulDecompose.HeroSoulDecomposePreviewPanel', HeroSoulDecomposePreviewPanel);
registerWindow('heroSoulDecompose.HeroSoulPanel', HeroSoulPanel);
// The tables are handed over as functions, so registering them doesn't yet ask for a manager.
registerRows('heroCardCompose', () => HeroCardComposeManager.getInstance().recipes);
registerRows('heroCardComposeAward', () => HeroCardComposeManager.getInstance().boxes);
registerRows('heroSoulDecompose', () => HeroSoulDecomposeManager.getInstance().rows);
// A missing or unreadable tab becomes 0, the decomposing page, while '1' opens composing. The jump
// sends the event and leaves the opening to the controller that listens for it.
registerJump(HandlerType.OPEN_HERO_SOUL_DECOMPOSE_PANEL, ([tab]) =>
  GameDispatcher.send(EventName.OPEN_HERO_SOUL_PANEL, Number(tab) || 0),
);
