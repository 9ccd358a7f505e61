// The host may ask at any time, also before the features have come.
import './boot/host/register';
import { WebInterfaceUtil } from './boot/host/WebInterfaceUtil';
import { startClient } from './boot/startClient';
import { Engine } from './engine/Engine';

export { WebInterfaceUtil };

/** Starts the engine on the page's canvas, and the client on the engine. */
export async function start(canvas: HTMLCanvasElement): Promise<void> {
  await Engine.getInstance().start(canvas);
  WebInterfaceUtil.hideLoading();
  startClient().then(() => {
    // Whoever watches the page from outside can't see into the canvas.
    document.body.dataset.ready = 'yes';
  });
}
