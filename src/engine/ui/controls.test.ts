import '#test/environment';
import { Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { Engine } from '../Engine';
import { EngineEvent } from '../events/EngineEvent';
import { installTheme } from '../theme/theme';
import { EngineTouchEvent } from '../touch/EngineTouchEvent';
import { Button } from './Button';
import { HSlider } from './HSlider';
import { Image } from './Image';
import { ProgressBar } from './ProgressBar';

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
  expect(heard).toEqual(['0→2', '0→10']);
  expect([slider.value, slider.thumb?.x, slider.trackHighlight?.width]).toEqual([10, 200, 210]);
});
