import { Controller } from '#core/bus/Controller';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { PropVo } from '../prop/PropVo';

/** Opens the window that sells an item; the bag's controller sends what is sold. */
export class SalesController extends Controller {
  openView(item: PropVo): void {
    PopPanelManager.creatPanel('SalesView', true)?.setData(item);
  }
}
