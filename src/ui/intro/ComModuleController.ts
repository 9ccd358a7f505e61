import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { PopPanelManager } from '../window/PopPanelManager';
import { ComModuleManager } from './ComModuleManager';
import type { FunIntroductionType } from './FunIntroductionType';

/** Opens the windows that several features share. */
export class ComModuleController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_COM_FUNINTRODUCT_PANEL, this.onIntroduce, this);
  }

  private onIntroduce({ data: type }: LumEvent<FunIntroductionType>): void {
    const tabs = ComModuleManager.getInstance().getFunIntroducePanelVoByType(type)?.tabDataList.length ?? 0;
    if (!tabs) return;
    const name = tabs > 1 ? 'FunIntroductionTabPanel' : 'FunIntroductionPanel';
    PopPanelManager.creatPanel(name)?.showPanel(type);
  }
}
