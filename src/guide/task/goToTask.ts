import { PopPanelManager } from '#ui/window/PopPanelManager';
import { leadsToScene } from '../functionOpen/followJump';
import { HandlerUtil } from '../functionOpen/HandlerUtil';
import { WeakGuideManager } from '../tutorial/WeakGuideManager';

/** Where a task is done: a jump (`HandlerType`), and the button to mark there (`WeakGuideId`). */
export interface TaskWay {
  readonly funId: number;
  readonly params?: readonly (number | string)[];
  readonly weakGuideId?: number;
}

/** What every "go" button does. */
export function goToTask({ funId, params, weakGuideId }: TaskWay): void {
  if (leadsToScene(funId)) PopPanelManager.closeAll();
  if (weakGuideId) WeakGuideManager.getInstance().weakGuideId = weakGuideId;
  HandlerUtil.doHandler(funId, params);
}
