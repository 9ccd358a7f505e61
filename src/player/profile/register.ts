/*
 * Makes the controllers and windows of the profile known to the program as soon as it is imported.
 * The merged interface ties each window's name to its class for the type checker, and the calls
 * below do so at run time; a new window needs both, under the same name.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { MainRolePanel } from './MainRolePanel';
import { MainRoleResInfoView } from './MainRoleResInfoView';
import { OtherPlayerInfoPanel } from './OtherPlayerInfoPanel';
import { RenameController } from './RenameController';
import { RenamePanel } from './RenamePanel';
import { ReSexPanel } from './ReSexPanel';
import { RoleMesController } from './RoleMesController';

declare module '#ui/window/windows' {
  interface Windows {
    'roleMessage.MainRolePanel': MainRolePanel;
    'roleMessage.MainRoleResInfoView': MainRoleResInfoView;
    'roleMessage.OtherPlayerInfoPanel': OtherPlayerInfoPanel;
    'rename.RenamePanel': RenamePanel;
    ReSexPanel: ReSexPanel;
  }
}

registerController(RoleMesController);
registerController(RenameController);
// Controllers open and close windows by these strings, so a changed name has to change there too.
registerWindow('roleMessage.MainRolePanel', MainRolePanel);
registerWindow('roleMessage.MainRoleResInfoView', MainRoleResInfoView);
registerWindow('roleMessage.OtherPlayerInfoPanel', OtherPlayerInfoPanel);
registerWindow('rename.RenamePanel', RenamePanel);
registerWindow('ReSexPanel', ReSexPanel);
