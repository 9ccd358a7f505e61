import { LayerManager } from '#core/app/LayerManager';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { MapInvestigateResultView } from './MapInvestigateResultView';

const NOTICE_Y = 260;

/** Shows the scouts' notices, in whichever scene the player is. */
export class MapNoticeController extends Controller {
  /**
   * Created when first needed. `clear` also runs after a failed login, when the notice's pictures aren't loaded yet.
   */
  private notice: MapInvestigateResultView | null = null;

  override listNotification(): void {
    this.addEventListener(EventName.SHOW_INVESTIGATE_LOG_TIPS, ({ data }) => {
      this.notice = MapInvestigateResultView.getInstance();
      this.notice.show(data, LayerManager.topPopLayer, 0, NOTICE_Y);
    });
  }

  override clear(): void {
    this.notice?.removeFromParent();
  }
}
