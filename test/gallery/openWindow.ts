import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LoadingView } from '#boot/loading/LoadingView';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { WindowName } from '#ui/window/windows';

/** Has the player who is at the login enter the world, and opens a window there by its name. */
export async function openWindow(name: string): Promise<void> {
  while (!GameManager.getInstance().isGameStart || LoadingView.isShow) {
    GameDispatcher.send(EventName.LOGIN_AUTO_START);
    await new Promise((done) => setTimeout(done, 100));
  }
  const pause = (time: number) => new Promise((done) => setTimeout(done, time));
  await pause(500);
  while (!LoadingSceneView.getInstance().isFinish) await pause(100);
  if (name === 'city') return;
  if (!PopPanelManager.creatPanel(name as WindowName, true))
    throw new Error(`no feature has registered the window "${name}"`);
}

/** The name comes from a command line, where no compiler has seen it. */
export const send = GameDispatcher.send as (type: string, data?: unknown) => void;
