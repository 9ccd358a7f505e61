/*
 * Checks how a component takes its parts from a skin, gives them up for another one and changes
 * them with its state. Before each test a small theme with two skins is installed, together with
 * an adapter that answers at once. `View` logs its hooks in `heard`, so the tests can compare
 * their order.
 */
import '#test/environment';
import { Texture } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import type { DisplayObject } from '../display/DisplayObject';
import { Stage } from '../display/Stage';
import type { Group } from '../layout/Group';
import { installTheme } from '../theme/theme';
import { setAssetAdapter } from './assets';
import { Component } from './Component';
import type { EngineImage } from './EngineImage';

const heard: string[] = [];

class View extends Component {
  gBg: EngineImage;
  gRow: Group;
  gBtnOk: DisplayObject;
  /** The parts that `configUI` finds while the constructor is running. */
  found: string;

  constructor(skin?: string) {
    super(skin);
    this.configUI();
  }

  configUI(): void {
    this.found = this.gBg ? `${this.gBg.width} × ${this.gBg.height}, ${this.gBtnOk?.x}` : 'nothing';
  }

  protected override createChildren(): void {
    super.createChildren();
    heard.push('createChildren');
  }

  protected override partAdded(name: string): void {
    // This runs inside the base constructor, before the view could set up a list of its own, so
    // the log is outside the class.
    heard.push(`+${name}`);
  }

  protected override partRemoved(name: string): void {
    heard.push(`-${name}`);
  }
}

beforeEach(() => {
  heard.length = 0;
  setAssetAdapter({
    // The callback runs within the call, so "wood" is there as soon as the source is set. Other
    // names count as failed.
    getAsset: (source, callback, owner) => callback.call(owner, source === 'wood' ? Texture.WHITE : null, source),
  });
  installTheme(
    JSON.stringify({
      skins: {
        'skins.Window': `
          <Skin width="300" height="200">
            <Image id="gBg" source="wood" left="10" right="10" top="0" height="50%"/>
            <Row id="gRow" gap="5" y="100"><Rect width="20" height="10"/><Button id="gBtnOk" width="40" height="10"/></Row>
          </Skin>`,
        Small: '<Skin><Image id="gBg" source="wood" alpha.disabled="0.5" scale.disabled="0.8"/></Skin>',
      },
    }),
  );
});

test('parts are there, and in their places, while the constructor still runs', () => {
  const view = new View('skins.Window');
  // The width is 300 - 10 - 10 = 280 and the height half of 200. The button stands after the
  // rectangle of 20 and the gap of 5.
  expect(view.found).toBe('280 × 100, 25');
  expect([view.width, view.height]).toEqual([300, 200]);
  expect(view.gBg.touchEnabled).toBe(true);
  expect(new View().found).toBe('nothing');
});

test('children are created once; another skin takes the parts of the old one away', () => {
  const stage = new Stage(640, 1136);
  const view = new View('Small');
  stage.addChild(view);
  stage.removeChild(view);
  stage.addChild(view);
  view.skinName = 'Window';
  view.skinName = null;
  // Coming back onto the stage adds no second "createChildren". The old part leaves before the new
  // ones arrive, although both are called gBg.
  expect(heard.join(' ')).toBe('+gBg createChildren -gBg +gBg +gRow +gBtnOk -gBg -gRow -gBtnOk');
  expect(view.gBg).toBeUndefined();
  expect(view.numChildren).toBe(0);
});

test('a skin looks different in a state, then as before or as the view wants it since', () => {
  const view = new View('Small');
  view.gBg.alpha = 0.9;
  view.enabled = false;
  expect([view.gBg.alpha, view.gBg.scaleX]).toEqual([0.5, 0.8]);
  view.enabled = true;
  expect([view.gBg.alpha, view.gBg.scaleX]).toEqual([0.9, 1]);
  view.enabled = false;
  // Set during the disabled state, this value wins over the 0.9 from before it.
  view.gBg.alpha = 0.7;
  view.enabled = true;
  expect(view.gBg.alpha).toBe(0.7);
});
