/*
 * Keeps the icon in step with the state of the activities and opens the notice window when it is
 * tapped.
 */
import { OperateActivityManager } from '#activity/operate/OperateActivityManager';
import { showTopIcon } from '#activity/shared/IconDots';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { PopPanelManager } from '#ui/window/PopPanelManager';

/** Shows an icon on the main screen while a merge is announced. */
export class MergeCountryNoticeController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPERATE_ACTIVITY_STATE_CHANGE, () =>
      showTopIcon(
        SystemIconID.MERGE_COUNTRY_NOTICE,
        !OperateActivityManager.getInstance().isAllMergeCountryNoticeFinsish(),
      ),
    );
    // The event is shared by all icons of that corner, so the id has to be compared.
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => {
      if (data === SystemIconID.MERGE_COUNTRY_NOTICE) this.openPanel();
    });
  }

  /**
   * Goes through `show`, not `open`, because the panel must fetch its notices first and may find
   * none.
   */
  openPanel(index = 0): void {
    PopPanelManager.creatPanel('MergeCountryNoticePanel')?.show(index);
  }
}
