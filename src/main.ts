import { WebInterfaceUtil } from './boot/host/WebInterfaceUtil';
import { reportError } from './boot/report/reports';
import { Main } from './boot/start/Main';
import { onFault } from './engine/base/fault';
import { Engine } from './engine/Engine';

// The engine is for whoever looks into a running client.
export { Engine, WebInterfaceUtil };

/** Starts the engine on the page's canvas, and the client on the engine. */
export async function start(canvas: HTMLCanvasElement): Promise<void> {
  const log = onFault((error, where) => {
    log(error, where);
    reportError(`${where}: ${error}`, error);
  });
  const engine = Engine.getInstance();
  await engine.start(canvas);
  engine.stage.addChild(new Main());
}
