/*
 * Passes claims from the event bus to the server and the answers to the manager. A claim event
 * with an id becomes a command; the answer marks that id as claimed, shows the reward and is then
 * announced on the bus, which makes the page move on.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { attempt } from '#core/wire/Attempt';
import { amountsOf } from '#items/prop/amounts';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { propsOf } from '../task/rewards';
import { ModuleTrailerManager } from './ModuleTrailerManager';
import { C_MODULE_TRAILER_AWRARD, M_MODULE_TRAILER_AWARD, M_MODULE_TRAILER_PANEL } from './messages';

export class ModuleTrailerController extends Controller {
  private readonly trailers = ModuleTrailerManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.SEND_MODULE_TRAILER_GET_AWARD, ({ data: id }) =>
      attempt(C_MODULE_TRAILER_AWRARD, { id }).until(M_MODULE_TRAILER_AWARD),
    );
    this.addEventListener(EventName.BUILDING_LEVEL_CHANGE, ({ data }) => {
      // Awards depend on the level of the main building alone, so a change to another building
      // needs no recount.
      if (data.vo.buildID === MainCityMapId.MAINCITY) this.trailers.checkHasAwardCanGet();
    });
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_MODULE_TRAILER_PANEL, this.trailers.updateHasGetAwardList, this.trailers);
    this.socket.addMsgListener(M_MODULE_TRAILER_AWARD, this.onClaimed, this);
  }

  private onClaimed({ id: { value: id } }: M_MODULE_TRAILER_AWARD): void {
    // The claim is recorded before the event goes out, because the page redraws its cards during
    // that event and reads the claimed ids from the manager.
    this.trailers.setAwardHasGet(id);
    GetRewardTipsPanel.show(propsOf(amountsOf(this.trailers.getTrailer(id)?.award)));
    this.dispatcherEvent(EventName.MODULE_TRAILER_GET_AWARD_UPDATE, id);
  }
}
