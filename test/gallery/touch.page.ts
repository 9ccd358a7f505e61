/*
 * Sets up objects that differ in how they can be touched, such as overlapping, masked, turned or
 * pierced ones. The stage listens for all touch events and the wheel, and writes the label of the
 * target with its coordinates into a log. The log redraws its last lines on a canvas, which a
 * sprite shows below the objects.
 */
import { Texture } from 'pixi.js';
import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Graphics } from '#engine/display/Graphics';
import { Sprite } from '#engine/display/Sprite';
import type { Stage } from '#engine/display/Stage';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { EngineWheelEvent } from '#engine/touch/EngineWheelEvent';

const TYPES = [
  EngineTouchEvent.TOUCH_BEGIN,
  EngineTouchEvent.TOUCH_END,
  EngineTouchEvent.TOUCH_CANCEL,
  EngineTouchEvent.TOUCH_TAP,
  EngineTouchEvent.TOUCH_RELEASE_OUTSIDE,
];

/** Objects to tap. The lower half lists the events that the stage has received. */
export default function show(stage: Stage): void {
  stage.label = 'stage';
  stage.addChild(box('ground', 640, 640, 0xe8dcc0));

  place(stage, box('plain', 160, 80, 0xa02020), 20, 20);
  place(stage, box('clear', 160, 80, 0xffffff, 0), 200, 20);
  place(stage, box('behind', 160, 80, 0x205020), 380, 20);
  // Covers the middle of `behind`, from y 40 to 80, but takes no touches itself.
  place(stage, box('untouchable', 160, 40, 0x60a060), 380, 40).touchEnabled = false;

  const button = place(stage, new Container(), 20, 120);
  button.label = 'button';
  button.touchEnabled = true;
  // Neither child takes touches, which leaves the container as the only part of the button that
  // can be a target.
  button.addChild(box('picture', 160, 80, 0xa02020)).touchEnabled = false;
  place(button, box('text', 80, 30, 0xe0b040), 40, 25).touchEnabled = false;

  const clipped = place(stage, box('clipped', 160, 80, 0x3060c0), 200, 120);
  // The circle spans x 0 to 80, so the right half of the box, which is 160 wide, is masked away.
  clipped.mask = { x: 40, y: 40, radius: 40 };
  const turned = place(stage, box('turned', 160, 40, 0x3060c0), 400, 120);
  turned.angle = 20;
  turned.scaleY = 1.5;

  const shade = place(stage, new Graphics(), 0, 240);
  shade.label = 'shade';
  shade.touchEnabled = true;
  place(stage, box('lit', 200, 120, 0xa02020), 220, 340);
  // Added again after `lit`, so that the shade lies above it.
  stage.addChild(shade);
  // The hole is centred at 320,400 on the stage and reaches from x 240 to 400. The box `lit` runs
  // from 220 to 420, so its two ends stay under the shade.
  shade.rect(0, 0, 640, 400).fill({ color: 0, alpha: 0.6 }).circle(320, 160, 80).cut();

  const log = new Log(stage);
  for (const type of TYPES) {
    stage.addEventListener(type, ({ target, stageX, stageY, localX, localY }: EngineTouchEvent) => {
      log.write(`${type}  ${target.label}  ${round(stageX)},${round(stageY)}  (${round(localX)},${round(localY)})`);
      // Marks the tap with a dot of 6 by 6, shifted by 3 so that its centre is on the point.
      if (type === EngineTouchEvent.TOUCH_TAP) place(stage, box('', 6, 6, 0xffffff), stageX - 3, stageY - 3);
    });
  }
  stage.addEventListener(EngineWheelEvent.WHEEL, ({ target, delta }: EngineWheelEvent) =>
    log.write(`wheel  ${target.label}  ${delta}`),
  );
}

const { round } = Math;

function box(label: string, width: number, height: number, color: number, alpha = 1): Graphics {
  const made = new Graphics();
  made.rect(0, 0, width, height).fill({ color, alpha });
  made.label = label;
  // The dots that mark taps have no label. They take no touches, or they would get in the way of
  // the next tap at the same place.
  made.touchEnabled = label !== '';
  return made;
}

function place<T extends DisplayObject>(parent: DisplayObject, object: T, x: number, y: number): T {
  object.position.set(x, y);
  return parent.addChild(object);
}

class Log {
  private readonly lines: string[] = [];
  private readonly canvas = document.createElement('canvas');
  private readonly texture: Texture;

  constructor(stage: Stage) {
    this.canvas.width = 640;
    this.canvas.height = 480;
    this.texture = Texture.from(this.canvas);
    place(stage, new Sprite(this.texture), 0, 650);
  }

  write(line: string): void {
    this.lines.push(line);
    const pen = this.canvas.getContext('2d') as CanvasRenderingContext2D;
    // The canvas keeps what was drawn, so the old lines are wiped before the list is drawn one
    // line further up.
    pen.clearRect(0, 0, 640, 480);
    pen.font = '18px monospace';
    pen.fillStyle = '#fff';
    // Up to twenty lines, 24 apart; the twentieth has its baseline at 480, the height of the
    // canvas.
    this.lines.slice(-20).forEach((text, i) => void pen.fillText(text, 20, 24 * (i + 1)));
    // The texture was made from the canvas earlier and has to be told that the pixels have
    // changed.
    this.texture.source.update();
  }
}
