/*
 * These tests cover the display tree: stage events, child order, layout size, bubbling, and what
 * reaches PixiJS for masks, filters and render groups. Where events matter, listeners append to
 * one shared `heard` list, so the expected value fixes the order as well as the number of calls.
 * Several listeners change the tree while it is still announcing a change, and the tests then
 * check that parents, stage and events agree.
 */
import { expect, test } from 'vitest';
import { EngineEvent } from '../events/EngineEvent';
import { Clock } from '../time/Clock';
import { asPixi } from './asDisplay';
import { Container } from './Container';
import { Stage } from './Stage';

function spied(name: string, heard: string[]): Container {
  const object = new Container();
  object.addEventListener(EngineEvent.ADDED_TO_STAGE, () => heard.push(`+${name}`));
  object.addEventListener(EngineEvent.REMOVED_FROM_STAGE, () => heard.push(`-${name}`));
  return object;
}

test('every descendant hears of the stage, once each way, also when its subtree moves', () => {
  const heard: string[] = [];
  const stage = new Stage(640, 1136);
  const [a, b, c] = ['a', 'b', 'c'].map((name) => spied(name, heard));
  // At this point `b` is off the stage, so adding `c` to it is silent. `c` hears of the stage when
  // `b` gets there.
  b.addChild(c);
  expect(heard).toEqual([]);
  stage.addChild(a);
  stage.addChild(b);
  expect(c.stage).toBe(stage);
  // Moving `b` from the stage into `a` counts as leaving and coming back: `-b -c +b +c`. The next
  // line adds nothing to `heard`, because `a` is already a child of the stage.
  a.addChild(b);
  stage.addChild(a);
  // An object that has listened to the stage needs it here, to remove its listeners.
  let left: unknown;
  c.addEventListener(EngineEvent.REMOVED_FROM_STAGE, () => {
    left = c.stage;
  });
  stage.removeChildren();
  expect(heard.join(' ')).toBe('+a +b +c -b -c +b +c -a -b -c');
  expect(left).toBe(stage);
  expect(c.stage).toBeNull();
});

test('a listener that takes its object off again leaves nobody half on the stage', () => {
  const heard: string[] = [];
  const stage = new Stage(640, 1136);
  const parent = new Container();
  parent.addChild(spied('child', heard));
  // The listener runs before the child is told, so the child hears neither `+` nor `-`. With
  // `once`, the second `addChild` isn't undone.
  parent.once(EngineEvent.ADDED_TO_STAGE, () => stage.removeChild(parent));
  stage.addChild(parent);
  expect(heard).toEqual([]);
  stage.addChild(parent);
  expect(heard).toEqual(['+child']);
});

test('what a listener takes out of a leaving subtree and shows elsewhere hears of both', () => {
  const heard: string[] = [];
  const stage = new Stage(640, 1136);
  const [window, cell] = [stage.addChild(new Container()), spied('cell', heard)];
  window.addChild(cell).addChild(spied('icon', heard));
  // The listener takes `cell` out of `window` before `cell` was told that it left. It still has to
  // hear `-` before `+`, and `icon` below it too.
  window.addEventListener(EngineEvent.REMOVED_FROM_STAGE, () => stage.addChild(cell));
  stage.removeChild(window);
  expect(heard.join(' ')).toBe('+cell +icon -cell +cell -icon +icon');
});

test('a child that insists on its place hangs there and nowhere else', () => {
  const stage = new Stage(640, 1136);
  const [a, b] = [stage.addChild(new Container()), stage.addChild(new Container())];
  const child = a.addChild(new Container());
  // This runs inside `b.addChild(child)`. The outer call must not go on to insert the child into
  // `b`, or it would be in two lists.
  child.addEventListener(EngineEvent.REMOVED_FROM_STAGE, () => a.addChild(child));
  b.addChild(child);
  expect([child.parent, child.stage, a.children, b.children]).toEqual([a, stage, [child], []]);
});

test('an index beyond the end means the top', () => {
  const parent = new Container();
  const [a, b, c] = [new Container(), new Container(), new Container()];
  parent.addChildAt(a, 99999);
  parent.addChildAt(b, 3);
  parent.addChildAt(c, 0);
  expect(parent.children).toEqual([c, a, b]);
  parent.setChildIndex(c, 100);
  // Before this line the order is b's predecessor `a`, then `b`, then `c`. `a` is taken out first,
  // which leaves `[b, c]`, so index 2 is the end.
  parent.addChildAt(a, 2);
  expect(parent.children).toEqual([b, c, a]);
});

test('size is a layout size: it never scales, and follows the content until it is set', () => {
  const parent = new Container();
  const child = parent.addChild(new Container());
  child.width = 50;
  child.height = 20;
  child.position.set(10, 5);
  child.scaleX = 2;
  // The child's scale counts in the parent's size: 10 + 50 * 2 = 110, and 5 + 20 = 25.
  expect([parent.width, parent.height]).toEqual([110, 25]);
  parent.width = 300;
  expect([parent.width, parent.scaleX, child.scaleX]).toEqual([300, 1, 2]);
  // NaN removes the size that was set, so the width is measured from the content again.
  parent.width = Number.NaN;
  expect(parent.width).toBe(110);
});

test('a bubbling event passes the ancestors in both directions until it is stopped', () => {
  const heard: string[] = [];
  const [top, middle, leaf] = [new Container(), new Container(), new Container()];
  top.addChild(middle).addChild(leaf);
  top.addEventListener('x', () => heard.push('capture'), null, true);
  leaf.addEventListener('x', () => {
    heard.push('leaf');
    // This is added before the event reaches `middle` and still isn't heard, so the ancestors'
    // listeners must be collected before those of `leaf` run.
    middle.addEventListener('x', () => heard.push('late'));
  });
  middle.addEventListener('x', (event: EngineEvent) => {
    heard.push('middle');
    event.stopPropagation();
  });
  // `stopPropagation` lets the other listeners of the same object run, so this one is heard, but
  // `top` isn't.
  middle.addEventListener('x', () => heard.push('middle too'));
  top.addEventListener('x', () => heard.push('top'));
  leaf.dispatchEventWith('x', true);
  expect(heard).toEqual(['capture', 'leaf', 'middle', 'middle too']);
});

test('a view may use names that PixiJS has for itself', () => {
  class View extends Container {
    name = 'view';
    /**
     * PixiJS containers have methods with these names for masks and filters. If setting a mask or
     * filter called the view's own method, the test would fail with this error.
     */
    addEffect(): void {
      throw new Error('not for the renderer');
    }
    removeEffect = this.addEffect;
  }
  const view = new View();
  for (const mask of [{ x: 0, y: 0, width: 5, height: 5 }, null]) view.mask = mask;
  for (const filters of [[{ color: 0, blur: 2 }], null]) view.filters = filters;
  expect([view.name, view.mask, view.filters]).toEqual(['view', null, null]);
});

test('the renderer forgets a view that stays off the stage, and no other', () => {
  const stage = new Stage(640, 1136);
  const forgotten: string[] = [];
  const [kept, moved, gone] = ['kept', 'moved', 'gone'].map((name) => {
    const view = stage.addChild(Object.assign(new Container(), { isRenderGroup: true }));
    const destroyInstructionSet = () => forgotten.push(name);
    // This pipe only notes the name, which shows whose instructions are released.
    Object.assign(asPixi(view).renderGroup.instructionSet, { renderPipes: { batch: { destroyInstructionSet } } });
    return view;
  });
  gone.removeFromParent();
  moved.removeFromParent();
  // `moved` is back on the stage, below `kept`, before the clock advances, so it must not be
  // released.
  kept.addChild(moved);
  for (let minute = 0; minute < 2; minute++) Clock.getInstance().advance(60_000);
  expect(forgotten).toEqual(['gone']);
});
