import { Controller } from '#core/bus/Controller';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { PropVo } from '../prop/PropVo';

/** Opens the window that sells an item. The bag's controller sends the sale. */
export class SalesController extends Controller {
  openView(item: PropVo): void {
    PopPanelManager.creatPanel('SalesView', true)?.setData(item);
  }
}
