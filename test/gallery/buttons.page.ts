/*
 * Places thirteen buttons of different skins in rows of three, then three more of one skin that
 * differ in state, touch style and width. The grid ends with the row at y = 440, so it stays clear
 * of the others at y = 600.
 */
import type { Stage } from '#engine/display/Stage';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { furnish } from '#test/game/furnish';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { SimpleButtonTouchStyle } from '#ui/button/SimpleButtonTouchStyle';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { UIManager } from '#ui/widget/UIManager';

/** Buttons of many pictures; the ones below are disabled, bright when pressed, and with red dots. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  [0, 1, 2, 3, 4, 5, 14, 15, 17, 22, 23, 39, 40].forEach((skin, i) => {
    const button = stage.addChild(UIManager.createButton(skin));
    button.x = 30 + (i % 3) * 200;
    button.y = 40 + Math.floor(i / 3) * 100;
    if (skin > 3) button.label = '确定';
    // This holds for i = 1, 5 and 9. The first two get a bubble without text, the third one with
    // the text 9.
    if (i % 4 === 1) button.addBubble(i > 5 ? `${i}` : '');
  });
  const off = place(stage, 30, 600, '未开放');
  off.enabled = false;
  // The listener makes a mistake visible: if a tap got through to the disabled button, its label
  // would change.
  off.addEventListener(EngineTouchEvent.TOUCH_TAP, () => {
    off.label = '还没开放';
  });
  const light = place(stage, 230, 600, HtmlUtil.color('发光', '#ffc90d'));
  light.touchStyel = SimpleButtonTouchStyle.LIGHT;
  place(stage, 430, 600, '加宽').width = 180;
}

function place(stage: Stage, x: number, y: number, label: string): SimpleButton {
  const button = stage.addChild(UIManager.createButton(4));
  button.x = x;
  button.y = y;
  button.label = label;
  return button;
}
