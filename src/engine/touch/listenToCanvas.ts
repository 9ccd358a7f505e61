import type { Stage } from '../display/Stage';
import type { TouchHandler } from './TouchHandler';

/** The pixels for each unit of the mouse wheel. Some browsers count in lines or pages. */
const WHEEL_UNITS = [1, 33, 800];
/** In milliseconds. If a touch seems to be older than this, the browser's two clocks don't agree. */
const LONGEST_LAG = 2000;

/**
 * Passes touches and mouse events on the canvas to the handler, in stage coordinates. Touches that begin while `isShown`
 * returns false are ignored.
 */
export function listenToCanvas(
  canvas: HTMLCanvasElement,
  stage: Stage,
  handler: TouchHandler,
  isShown: () => boolean,
): void {
  const locate = (event: MouseEvent) => {
    const { left, top, width, height } = canvas.getBoundingClientRect();
    return {
      x: ((event.clientX - left) * stage.stageWidth) / width,
      y: ((event.clientY - top) * stage.stageHeight) / height,
    };
  };

  // Otherwise the browser would scroll or zoom the page, and cancel the touch.
  canvas.style.touchAction = 'none';
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());

  canvas.addEventListener('pointerdown', (event) => {
    if (event.button !== 0 || !isShown()) return;
    // With this, the canvas also gets the moves and the end of a touch outside of it.
    canvas.setPointerCapture(event.pointerId);
    const { x, y } = locate(event);
    handler.touchBegin(x, y, event.pointerId, lagOf(event));
  });
  canvas.addEventListener('pointermove', (event) => {
    const { x, y } = locate(event);
    handler.touchMove(x, y, event.pointerId);
  });
  canvas.addEventListener('pointerup', (event) => {
    const { x, y } = locate(event);
    handler.touchEnd(x, y, event.pointerId);
  });
  canvas.addEventListener('pointercancel', (event) => handler.touchCancel(event.pointerId));
  canvas.addEventListener(
    'wheel',
    (event) => {
      event.preventDefault();
      const { x, y } = locate(event);
      handler.wheel(x, y, event.deltaY * WHEEL_UNITS[event.deltaMode]);
    },
    { passive: false },
  );
}

/** How long the touch had to wait until now, because the game was busy. */
function lagOf({ timeStamp }: Event): number {
  const lag = performance.now() - timeStamp;
  return lag > 0 && lag < LONGEST_LAG ? lag : 0;
}
