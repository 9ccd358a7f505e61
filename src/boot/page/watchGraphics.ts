import { onLocationReload } from './reload';
import { showFailure } from './showFailure';

/** Milliseconds after which graphics that a phone has taken away don't come back by themselves. */
const LONGEST_LOSS = 5000;

/** Without graphics the screen is black, though the game goes on. */
export function watchGraphics(canvas: HTMLCanvasElement): void {
  let isLost = false;
  let timer: ReturnType<typeof setTimeout>;
  let message: Element | undefined;
  const follow = () => {
    clearTimeout(timer);
    if (!isLost) message?.remove();
    // Phones take the graphics of a page that nobody looks at, and give them back when it is in sight again.
    else if (!document.hidden && !message?.isConnected) {
      timer = setTimeout(() => {
        message = showFailure('画面无法显示，请重试', onLocationReload);
      }, LONGEST_LOSS);
    }
  };
  for (const type of ['webglcontextlost', 'webglcontextrestored']) {
    canvas.addEventListener(type, () => {
      isLost = type === 'webglcontextlost';
      follow();
    });
  }
  document.addEventListener('visibilitychange', follow);
}
