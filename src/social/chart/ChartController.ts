/*
 * Links the ranking window to the bus and the server. Two events open the window, and a `GET_DATA`
 * event with a type becomes a request. The answer goes to `ChartManager`, whose own event then
 * tells the open page to redraw.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { ChartManager } from './ChartManager';
import { C_RANK_LIST, M_RANK_LIST } from './messages';

const panel = () => PopPanelManager.creatPanel('chart.ChartView');

export class ChartController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_CHART_VIEW, ({ data }) => panel()?.showPanel(data.type));
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => {
      // Clicks that carry another icon's id are ignored.
      if (data === SystemIconID.RANK_ICON) panel()?.open();
    });
    this.addEventListener(ChartManager.GET_DATA, ({ data: type }) => this.socket.request(C_RANK_LIST, { type }));
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_RANK_LIST, ({ type, list }) => ChartManager.getInstance().update(type.value, list));
  }
}
