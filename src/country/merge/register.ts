/*
 * Registers the controller, the windows and the pages of the merge notices when it is imported.
 * The pages are not windows: they are registered by activity type, and the notice panel looks
 * their classes up by the type of each notice.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '#activity/operate/operatePages';
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { MergeCountryNoticeController } from './MergeCountryNoticeController';
import { MergeCountryNoticePanel } from './MergeCountryNoticePanel';
import { MergeCountryNoticeTabView, NewSeasonNoticeTabView, WaitMergeCountryDetailPanel } from './noticePages';

/**
 * Only informs the type checker; the calls to `registerWindow` below do the work at run time.
 */
declare module '#ui/window/windows' {
  interface Windows {
    MergeCountryNoticePanel: MergeCountryNoticePanel;
    WaitMergeCountryDetailPanel: WaitMergeCountryDetailPanel;
  }
}

registerController(MergeCountryNoticeController);
registerWindow('MergeCountryNoticePanel', MergeCountryNoticePanel);
registerWindow('WaitMergeCountryDetailPanel', WaitMergeCountryDetailPanel);
registerOperatePage(OPERATE_ACTIVITY_TYPE.MERGE_COUNTRY_NOTICE, MergeCountryNoticeTabView);
registerOperatePage(OPERATE_ACTIVITY_TYPE.NEW_SEASON_NOTICE, NewSeasonNoticeTabView);
