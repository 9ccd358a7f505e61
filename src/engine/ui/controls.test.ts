/*
 * These tests run whole controls on the shared engine: a theme gives them small skins, simulated
 * touches or new values change them, and hand-driven frames carry out layout, drawing and tweens.
 * Changes to a bar only request an arrangement, so its sizes and caption are read after a frame.
 * The picture tests need neither stage nor frames, since their textures and bounds are read
 * straight after a property is set. The sizes in the skins are chosen so that the expected numbers
 * can be worked out by hand.
 */
import '#test/environment';
import { Texture, TextureSource } from 'pixi.js';
import { expect, test } from 'vitest';
import { Graphics } from '../display/Graphics';
import { Engine } from '../Engine';
import { EngineEvent } from '../events/EngineEvent';
import { installTheme } from '../theme/theme';
import { EngineTouchEvent } from '../touch/EngineTouchEvent';
import { Button } from './Button';
import { EngineImage } from './EngineImage';
import { HSlider } from './HSlider';
import { ProgressBar } from './ProgressBar';

// The slider's thumb can travel 220 - 20 = 200 pixels. The bar's thumb is 106 - 3 - 3 = 100 pixels
// wide when full, so its width in pixels is also its percentage.
installTheme(
  JSON.stringify({
    skins: {
      Slider: `
        <Skin width="220" height="20">
          <Rect id="track" left="0" right="0" height="20"/>
          <Rect id="trackHighlight" height="20" touchEnabled="false"/>
          <Rect id="thumb" width="20" height="20"/>
        </Skin>`,
      Bar: `
        <Skin width="106" height="10">
          <Image id="thumb" left="3" right="3" scale9Grid="1,1,1,1"/>
          <Label id="caption"/>
        </Skin>`,
    },
  }),
);

/**
 * The stage belongs to a shared engine, so it is emptied before it is handed out. Time passes only
 * through `frame`, whose argument is in milliseconds.
 */
function engine() {
  const { stage, touch } = Engine.getInstance();
  stage.removeChildren();
  return { stage, touch, frame: (elapsed = 33) => Engine.getInstance().frame(elapsed) };
}

test('a slider follows the finger in steps and takes the value when it lets go', () => {
  const { stage, touch, frame } = engine();
  const slider = new HSlider('Slider');
  slider.maximum = 10;
  slider.snapInterval = 2;
  const heard: string[] = [];
  slider.addEventListener(EngineEvent.CHANGE, () => heard.push(`${slider.value}→${slider.pendingValue}`));
  stage.addChild(slider);
  frame();
  touch.touchBegin(5, 10, 1);
  touch.touchMove(50, 300, 1);
  touch.touchMove(55, 300, 1);
  touch.touchMove(999, 300, 1);
  touch.touchEnd(999, 300, 1);
  frame();
  // Ten units cover 200 pixels, so one step of 2 takes 40. The moves to 50 and 55 both round to 2
  // and give a single event, and 999 is limited to 10. The value stays 0 in both events, since
  // only the pending value changes before the finger is lifted.
  expect(heard).toEqual(['0→2', '0→10']);
  expect([slider.value, slider.thumb?.x, slider.trackHighlight?.width]).toEqual([10, 200, 210]);
});

test('a bar runs to its value, and a nine-sliced one keeps following the size of its component', () => {
  const { stage, frame } = engine();
  const bar = new ProgressBar('Bar');
  bar.value = 50;
  bar.maximum = 200;
  bar.minimum = 0;
  stage.addChild(bar);
  frame();
  expect([bar.thumb?.width, bar.caption?.text]).toEqual([25, '50/200']);
  // Until now there was no slide time, so the first value was shown at once. A slide also needs
  // the bar to be on the stage.
  bar.slideTime = 100;
  bar.value = 100;
  frame(50);
  // Half of the 100 milliseconds has passed, so the shown value is halfway from 50 to 100. 75 of
  // 200 is a share of 0.375, which gives 37.5 of 100 pixels.
  expect([bar.thumb?.width, bar.caption?.text]).toEqual([37.5, '75/200']);
  // The bar remembers the margin 106 - 100 = 6 instead of a fixed width, so the full width is now
  // 206 - 6 = 200. At the end of the slide, half of it is shown.
  bar.width = 206;
  frame(50);
  expect([bar.thumb?.width, bar.thumb?.x, bar.caption?.text]).toEqual([100, 3, '100/200']);
});

test('a bar of its own kind is drawn once, when it is complete, though it draws shapes', () => {
  class Ring extends ProgressBar {
    shape: Graphics;
    drawn: string;
    private readonly maxAngle: number;

    constructor() {
      super('Bar');
      this.maxAngle = 360;
      this.shape = this.addChild(new Graphics());
    }

    protected override updateSkinDisplayList(): void {
      this.shape.clear().rect(0, 0, 50, 5).fill(0);
      // Each drawing appends one entry, so a second one would show up in the text. A drawing
      // before the constructor has set `maxAngle` would add NaN instead of 100 * 360 = 36000.
      this.drawn = `${this.drawn ?? ''}${(this.thumb?.width ?? 0) * this.maxAngle} `;
    }
  }
  const { stage, frame } = engine();
  const ring = stage.addChild(new Ring());
  frame();
  expect(ring.drawn).toBe('36000 ');
});

test('a picture that fills another place keeps its proportions, and leaves out its sides', () => {
  const texture = new Texture({ source: new TextureSource({ width: 100, height: 50 }) });
  const image = Object.assign(new EngineImage(texture), { fills: true, width: 100, height: 50 });
  expect(image.texture).toBe(texture);
  image.height = 100;
  // The square place has half the relative width of the 2:1 picture. So 50 of the 100 columns
  // stay, starting at (100 - 50) / 2 = 25.
  expect(image.texture.frame).toMatchObject({ x: 25, y: 0, width: 50, height: 50 });
});

test('a cropped picture draws a part in its place and keeps its size', () => {
  const image = new EngineImage(Texture.WHITE);
  image.width = 100;
  image.height = 10;
  image.crop = { x: 0.25, y: 0, width: 0.5, height: 1 };
  expect(image.visualBounds).toEqual({ minX: 25, minY: 0, maxX: 75, maxY: 10 });
  expect([image.width, image.texture.uvs.x0, image.texture.uvs.x1]).toEqual([100, 0.25, 0.75]);
  image.crop = null;
  expect(image.texture).toBe(Texture.WHITE);
});

test('a button is released wherever the finger is lifted, and tells its taps also while it is disabled', () => {
  const { stage, touch, frame } = engine();
  const button = stage.addChild(new Button());
  button.source = Texture.WHITE;
  button.width = button.height = 50;
  const tint = () => button.getChildAt(0)?.tint;
  frame();
  let taps = 0;
  button.addEventListener(EngineTouchEvent.TOUCH_TAP, () => taps++);
  touch.touchBegin(10, 10, 1);
  // The tint has to be read while the finger is down, since lifting it sets the normal tint again.
  const pressed = tint();
  touch.touchEnd(500, 500, 1);
  expect([pressed, tint(), taps]).toEqual([0xd0d0d0, 0xffffff, 0]);
  // The tap must still be counted when a listener stops the end of the touch.
  button.addEventListener(EngineTouchEvent.TOUCH_END, (event: EngineTouchEvent) => event.stopPropagation());
  button.enabled = false;
  touch.touchBegin(10, 10, 1);
  touch.touchEnd(10, 10, 1);
  expect([tint(), taps]).toEqual([0x909090, 1]);
});
