/*
 * Importing this module is enough to register the controller and both windows, since that happens
 * at load time. The interface is merged into `Windows`, which ties each window's name to its
 * class.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { ZhengbaEmbattleController } from './ZhengbaEmbattleController';
import { ZhengbaEmbattlePanel } from './ZhengbaEmbattlePanel';
import { ZhengbaHeroSelectPanel } from './ZhengbaHeroSelectPanel';

declare module '#ui/window/windows' {
  interface Windows {
    ZhengbaEmbattlePanel: ZhengbaEmbattlePanel;
    ZhengbaHeroSelectPanel: ZhengbaHeroSelectPanel;
  }
}

registerController(ZhengbaEmbattleController);
registerWindow('ZhengbaEmbattlePanel', ZhengbaEmbattlePanel);
registerWindow('ZhengbaHeroSelectPanel', ZhengbaHeroSelectPanel);
