import { onLocationReload } from './reload';
import { showFailure } from './showFailure';

/** If the phone has taken the graphics away, they usually come back by themselves within this many milliseconds. */
const LONGEST_LOSS = 5000;

/**
 * Tells the player if the phone doesn't give the graphics back. The screen is black then, though the game is still
 * running.
 */
export function watchGraphics(canvas: HTMLCanvasElement): void {
  let isLost = false;
  let timer: ReturnType<typeof setTimeout>;
  let message: Element | undefined;
  const follow = () => {
    clearTimeout(timer);
    if (!isLost) message?.remove();
    // Phones may take the graphics away from a hidden page, and give them back when it is visible again. So only a
    // visible page counts.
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
