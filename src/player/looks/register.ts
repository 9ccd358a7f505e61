/*
 * Makes the looks known to the rest of the game on loading: the controller, the window, a table
 * for each kind and the question behind the avatar's dot.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { registerWindow } from '#ui/window/windows';
import { LooksController } from './LooksController';
import { MainRoleChangHeadView } from './MainRoleChangHeadView';
import { LOOK_KINDS } from './messages';
import { RoleMsgManager } from './RoleMsgManager';
import type { LookRows } from './Wardrobe';

declare module '#ui/window/windows' {
  interface Windows {
    'roleMessage.MainRoleChangHeadView': MainRoleChangHeadView;
  }
}

registerController(LooksController);
registerWindow('roleMessage.MainRoleChangHeadView', MainRoleChangHeadView);
for (const kind of LOOK_KINDS) {
  // The rows are just stored here. The wardrobe turns them into looks on first use.
  registerTable(kind, (rows: LookRows) => {
    RoleMsgManager.getInstance().tables[kind] = rows;
  });
}
// A function, so that the marks are read whenever the question is asked.
hudQuestions.dots.avatar.push(() => RoleMsgManager.getInstance().hasNewLooks);
