/*
 * These tests check what PixiJS and parent objects learn about an object's look: bounds under
 * masks and after removal, state during destruction, redrawing of cached objects, shared filter
 * data, and size changes. They create no renderer. Instead, they read the PixiJS side through
 * `asPixi` and set by hand the flags that a renderer would reset. The environment import comes
 * first because modules run in the order of their imports.
 */
import '#test/environment';
import { Rectangle, Texture, TextureSource, type WebGLRenderer } from 'pixi.js';
import { expect, test } from 'vitest';
import { EngineEvent } from '../events/EngineEvent';
import { asPixi } from './asDisplay';
import { Container } from './Container';
import { EmptiedCard } from './emptiedCard';
import type { Filter } from './Filter';
import { Graphics } from './Graphics';
import { Sprite } from './Sprite';
import { Stage } from './Stage';

/**
 * The frame alone decides the size, as the source is always 256 by 256. Each call returns a new
 * texture, so two pictures of equal size are still different objects.
 */
function picture(width: number, height: number): Texture {
  return new Texture({
    source: new TextureSource({ width: 256, height: 256 }),
    frame: new Rectangle(0, 0, width, height),
  });
}

test('a clip bounds what is cached or filtered; an object that masked is itself again afterwards', () => {
  const holder = new Container();
  const long = holder.addChild(new Sprite(picture(50, 200)));
  const bounds = () => {
    const { x, y, width, height } = asPixi(holder).getLocalBounds().rectangle;
    return [x, y, width, height];
  };
  long.x = 10;
  long.mask = { x: 0, y: 100, width: 100, height: 20 };
  // The clip is in the sprite's own coordinates, so it moves with `x`. It is wider than the
  // picture, so the width stays 50.
  expect(bounds()).toEqual([10, 100, 50, 20]);
  const shape = holder.addChild(new Sprite(picture(20, 20)));
  long.mask = shape;
  // The sprite covers x from 10 to 60 and the shape 0 to 20, which leaves 10 to 20. The shape
  // itself adds nothing while it is a mask.
  expect(bounds()).toEqual([10, 0, 10, 20]);
  long.mask = null;
  // Now the shape counts as a normal child again and moves the left edge from 10 to 0.
  expect([long.mask, ...bounds()]).toEqual([null, 0, 0, 60, 200]);
});

test('what was removed and added again counts in full', () => {
  const holder = new Container();
  const child = holder.addChild(new Sprite(picture(50, 20)));
  expect(asPixi(holder).getLocalBounds().width).toBe(50);
  holder.removeChild(child);
  // Measuring after each step matters: bounds that were kept from the step before would give 50
  // here.
  expect(asPixi(holder).getLocalBounds().width).toBe(0);
  holder.addChild(child);
  expect(asPixi(holder).getLocalBounds().width).toBe(50);
});

test('those who hear of a removal by destruction find the object whole', () => {
  const stage = new Stage(640, 1136);
  const heard: unknown[] = [];
  for (const object of [new Sprite(picture(50, 20)), new Graphics(), new Container()]) {
    const child = new Container();
    // Only the plain container takes the child. In the other two rounds it stays without a parent,
    // so 'child' is heard once.
    if (object instanceof Container) object.addChild(child);
    stage.addChild(object);
    object.width = 50;
    object.addEventListener(EngineEvent.REMOVED_FROM_STAGE, () => heard.push([object.x, object.contentSize.height]));
    child.addEventListener(EngineEvent.REMOVED_FROM_STAGE, () => heard.push('child'));
    object.destroy();
    // A second `destroy` must do nothing. If it sent the event again, `heard` would have more
    // entries.
    object.destroy();
    expect([object.stage, object.destroyed, child.parent, object.height]).toEqual([null, true, null, 0]);
  }
  // The sprite still reports its picture's height of 20 while it is being removed, and the
  // container hears before its child.
  expect(heard).toEqual([[0, 20], [0, 0], [0, 0], 'child']);
  expect(stage.numChildren).toBe(0);
});

test('a cached object is drawn again when something below it has changed, or the card has lost it', () => {
  const cached = new Container();
  // `child` is the sprite, two levels below the cached object, so changes have to be noticed from
  // deeper than the direct children.
  const child = cached.addChild(new Container()).addChild(new Sprite(picture(50, 20)));
  cached.cacheAsTexture(true);
  const group = asPixi(cached).renderGroup;
  // The order matters: the child must still be in the tree for the first two changes, and the last
  // one needs no child at all.
  const changes: (() => void)[] = [
    () => (child.texture = picture(20, 20)),
    () => (child.x = 10),
    () => child.removeFromParent(),
    () => new EmptiedCard({ texture: { resetState: () => {} } } as WebGLRenderer).contextChange(),
  ];
  for (const change of changes) {
    // The renderer resets these values after each frame.
    Object.assign(child, { didChange: false, didViewUpdate: false });
    // The setter also notes how often the card was emptied, so a later loss makes the value true
    // again.
    group.textureNeedsUpdate = false;
    change();
    expect(group.textureNeedsUpdate, String(change)).toBe(true);
  }
});

test('a filter is plain data that objects share', () => {
  const glow: Filter = { color: 0xffffff, blur: 4 };
  const [a, b] = [new Container(), new Container()];
  expect(a.filters).toBeNull();
  a.filters = [glow];
  b.filters = [glow];
  expect(a.filters).toEqual(b.filters);
  a.filters = null;
  expect([a.filters, b.filters]).toEqual([null, [glow]]);
});

test('who holds a picture or a shape hears when its size changes', () => {
  const holder = new Container();
  let changes = 0;
  // Replaces the holder's method to count the calls that its children make.
  holder.childSizeChanged = () => changes++;
  const sprite = holder.addChild(new Sprite(picture(50, 20)));
  const shape = holder.addChild(new Graphics());
  const heard = (change: () => void) => {
    changes = 0;
    change();
    return changes > 0;
  };
  expect(heard(() => (sprite.texture = picture(60, 20)))).toBe(true);
  // The texture is a new one, but its size is the same, so the parent isn't told.
  expect(heard(() => (sprite.texture = picture(60, 20)))).toBe(false);
  expect(heard(() => shape.rect(0, 0, 80, 10).fill(0))).toBe(true);
  // The larger extent counts on each axis: 80 from the shape and 20 from the sprite.
  expect([holder.width, holder.height]).toEqual([80, 20]);
});
