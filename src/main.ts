import { startClient } from './boot/startClient';
import { Engine } from './engine/Engine';

async function main(): Promise<void> {
  await Engine.getInstance().start(document.querySelector('canvas') as HTMLCanvasElement);
  await startClient();
  // Whoever watches the page from outside can't see into the canvas.
  document.body.dataset.ready = 'yes';
}

main();
