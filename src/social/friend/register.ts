/*
 * Importing this module is enough to make the friend feature known: its top-level calls hand the
 * controller, the HUD icon and five windows to their registries.
 */
import { registerController } from '#core/app/controllers';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { FriendController } from './FriendController';
import { FriendPanel } from './FriendPanel';
import { FriendPrivateChatFrame } from './FriendPrivateChatFrame';
import { FriendAddPanel, FriendApplyPanel, FriendBlackListPanel } from './friendDialogs';

/**
 * Declaration merging adds the window names to the shared `Windows` type. It has no effect at run
 * time, so a window needs both its entry here and its `registerWindow` call below, under the same
 * name.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'newFriend.FriendPanel': FriendPanel;
    'newFriend.FriendAddPanel': FriendAddPanel;
    'newFriend.FriendApplyPanel': FriendApplyPanel;
    'newFriend.FriendBlackListPanel': FriendBlackListPanel;
    'newFriend.FriendPrivateChatFrame': FriendPrivateChatFrame;
  }
}

registerController(FriendController);
registerIcon(SystemIconID.FRIEND_ICON);
registerWindow('newFriend.FriendPanel', FriendPanel);
registerWindow('newFriend.FriendAddPanel', FriendAddPanel);
registerWindow('newFriend.FriendApplyPanel', FriendApplyPanel);
registerWindow('newFriend.FriendBlackListPanel', FriendBlackListPanel);
registerWindow('newFriend.FriendPrivateChatFrame', FriendPrivateChatFrame);
