import { WebInterfaceUtil } from './boot/host/WebInterfaceUtil';
import { reportError } from './boot/report/reports';
import { Main } from './boot/start/Main';
import { onFault } from './engine/base/fault';
import { Engine } from './engine/Engine';

// The engine is exported for developers who inspect a running client.
export { Engine, WebInterfaceUtil };

/** Starts the engine on the page's canvas, and then the client. */
export async function start(canvas: HTMLCanvasElement): Promise<void> {
  const log = onFault((error, where) => {
    log(error, where);
    reportError(`${where}: ${error}`, error);
  });
  const engine = Engine.getInstance();
  await engine.start(canvas);
  engine.stage.addChild(new Main());
}
