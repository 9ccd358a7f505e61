/*
 * Connects the messages of a chance meeting with its manager and window. The manager stores what
 * the server sends and passes it on as bus events, one of which comes back here to open the
 * window.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { whenCalm } from '#guide/tutorial/popUps';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { C_RAND_EVENT_OPERATE, M_RAND_EVENT_INFO, M_RAND_EVENT_OPERATE, RAND_EVENT_TYPE } from './messages';
import { RandEventManager } from './RandEventManager';

export class RandEventController extends Controller {
  private readonly manager = RandEventManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_RAND_EVENT_PANEL, this.openRandEventPanel, this);
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_RAND_EVENT_INFO, this.manager.initRandEventInfo, this.manager);
    this.socket.addMsgListener(M_RAND_EVENT_OPERATE, this.manager.operateRandEventReturn, this.manager);
  }

  openRandEventPanel(): void {
    // Without a current meeting, as after one that has ended, the request opens nothing.
    if (this.manager.getOperateType() === RAND_EVENT_TYPE.NOEVENT) return;
    PopPanelManager.closePanel('map.CityConquerIncomeView');
    PopPanelManager.creatPanel('randEvent.RandEventPanel')?.open();
  }

  sendOperateRandEvent(): void {
    const allowShows = () => {
      this.manager.showGetHero = true;
    };
    // The window refuses to close by itself while this is false, so both ends of the attempt must
    // set it back.
    this.manager.showGetHero = false;
    attempt(C_RAND_EVENT_OPERATE)
      .until(M_RAND_EVENT_OPERATE)
      .done(({ ret, awardList }) => {
        allowShows();
        const panel = PopPanelManager.creatPanel('randEvent.RandEventPanel');
        // An open window hears of the outcome by `OPERATE_RAND_EVENT_RETURN`. One that was closed
        // meanwhile is opened again with it.
        if (panel && !panel.isPop) whenCalm(() => panel.openAt({ ret: ret.value, awardList }));
      })
      .failed(allowShows);
  }
}
