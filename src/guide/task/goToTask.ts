import { PopPanelManager } from '#ui/window/PopPanelManager';
import { leadsToScene } from '../functionOpen/followJump';
import { HandlerUtil } from '../functionOpen/HandlerUtil';
import { WeakGuideManager } from '../tutorial/WeakGuideManager';

/** Where a task is done: a `HandlerType`, its parameters, and the button that is marked there (`WeakGuideId`). */
export interface TaskWay {
  readonly funId: number;
  readonly params?: readonly (number | string)[];
  readonly weakGuideId?: number;
}

/** Leads the player to the place where a task is done. All buttons for this call it. */
export function goToTask({ funId, params, weakGuideId }: TaskWay): void {
  if (leadsToScene(funId)) PopPanelManager.closeAll();
  if (weakGuideId) WeakGuideManager.getInstance().weakGuideId = weakGuideId;
  HandlerUtil.doHandler(funId, params);
}
