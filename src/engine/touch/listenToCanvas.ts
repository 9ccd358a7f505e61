import type { Stage } from '../display/Stage';
import type { TouchHandler } from './TouchHandler';

/** Pixels of a line and of a page, for browsers that count the wheel in those. */
const WHEEL_UNITS = [1, 33, 800];

/** Feeds the fingers and the mouse on the canvas to the handler, in stage coordinates. */
export function listenToCanvas(canvas: HTMLCanvasElement, stage: Stage, handler: TouchHandler): void {
  const locate = (event: MouseEvent) => {
    const { left, top, width, height } = canvas.getBoundingClientRect();
    return {
      x: ((event.clientX - left) * stage.stageWidth) / width,
      y: ((event.clientY - top) * stage.stageHeight) / height,
    };
  };

  // Otherwise the browser scrolls and zooms the page and takes the touch away.
  canvas.style.touchAction = 'none';
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());

  canvas.addEventListener('pointerdown', (event) => {
    if (event.button !== 0) return;
    // Moves and the end are wanted also when the finger has left the canvas.
    canvas.setPointerCapture(event.pointerId);
    const { x, y } = locate(event);
    handler.touchBegin(x, y, event.pointerId);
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
