/*
 * Importing this module hooks the review offer into the game: its controller, its window and its
 * icon.
 */
import { registerController } from '#core/app/controllers';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { DiscussAwardController } from './DiscussAwardController';
import { DiscussAwardManager } from './DiscussAwardManager';
import { DiscussPanel } from './DiscussPanel';

declare module '#ui/window/windows' {
  interface Windows {
    DiscussPanel: DiscussPanel;
  }
}

registerController(DiscussAwardController);
registerWindow('DiscussPanel', DiscussPanel);
// The condition is a function, so the manager is asked at each check and not at import.
registerIcon(SystemIconID.DISSCUSS_AWARD, () => DiscussAwardManager.getInstance().isShowIcon());
