import { Controller } from '#core/bus/Controller';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { PropVo } from '../prop/PropVo';
import type { SalesView } from './SalesView';

/** Opens the window that sells an item; the bag's controller sends what is sold. */
export class SalesController extends Controller {
  openView(item: PropVo): void {
    PopPanelManager.creatPanel<SalesView>('SalesView', true)?.setData(item);
  }
}
