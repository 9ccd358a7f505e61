/*
 * Plugs the sharing features into the game: controllers, config tables, windows, icons and hall
 * pages. The managers and the platform check are passed inside functions, so loading this module
 * does not create a manager or fix the platform. The icons and the invitation page depend on the
 * platform; the group page depends on the number the server sent.
 */
import { registerHallPage } from '#activity/hall/hallPages';
import { ConfigManager } from '#boot/login/ConfigManager';
import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { CampaignType } from '#core/const/CampaignType';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { registerWindow } from '#ui/window/windows';
import { OffcialGroupController } from './group/OffcialGroupController';
import { OffcialGroupManager } from './group/OffcialGroupManager';
import { OfficalGroupPanel } from './group/OfficalGroupPanel';
import { InviteFriendsController } from './invite/InviteFriendsController';
import { InviteFriendsManager } from './invite/InviteFriendsManager';
import { InviteFriendsPanel } from './invite/InviteFriendsPanel';
import { ShareView } from './once/ShareView';
import { shareController } from './once/shareController';
import { OnlineShareController } from './timed/OnlineShareController';
import { OnlineShareManager } from './timed/OnlineShareManager';
import { OnlineSharePanel } from './timed/OnlineSharePanel';

/**
 * Adds the two window names to the known ones, so that opening a window by name is type-checked
 * and yields the right class.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'share.ShareView': ShareView;
    OnlineSharePanel: OnlineSharePanel;
  }
}

const isMiniGame = () => ConfigManager.isQQOrWXPf();
const invitations = () => InviteFriendsManager.getInstance();

registerController(shareController);
registerController(OnlineShareController);
registerController(InviteFriendsController);
registerController(OffcialGroupController);
// These rows fill the manager's own tables, from which it later draws its texts.
registerRows('shareText', () => OnlineShareManager.getInstance().randomTexts);
registerRows('shareHero', () => OnlineShareManager.getInstance().heroTexts);
registerRows('inviteAward', () => invitations().table);
registerWindow('share.ShareView', ShareView);
registerWindow('OnlineSharePanel', OnlineSharePanel);
registerIcon(SystemIconID.SHARE_ICON, isMiniGame);
registerIcon(SystemIconID.WECHAT_ONLINE_AWARD, isMiniGame);
// The page is listed in a mini game while a tier is still unclaimed. InviteFriendsManager calls
// listChanged after the last claim so that this condition is asked again.
registerHallPage(CampaignType.INVISITE_FRIENDS, InviteFriendsPanel, () => isMiniGame() && !invitations().isHadAllGet());
registerHallPage(CampaignType.OFFICAL_GROUP, OfficalGroupPanel, () =>
  OffcialGroupManager.getInstance().isShowOffcial(),
);
// Gives null when there is no mini game host or the host has no recorder.
hudQuestions.recorder = () => globalThis.miniGameHost?.recorder ?? null;
