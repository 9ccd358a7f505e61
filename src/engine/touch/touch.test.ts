/*
 * Checks which object a touch lands on and which events follow from it, on small trees of
 * rectangles. Every test gets a fresh stage from `play`, whose listeners write what reaches the
 * stage into one list, `heard`. Tests of events feed begin, move and end calls to the handler and
 * compare that list, while tests of hits call `findTarget` and compare labels. Where a table of
 * cases changes objects, each case builds on the ones before it.
 */
import { expect, test } from 'vitest';
import { Container } from '../display/Container';
import type { DisplayObject } from '../display/DisplayObject';
import { Graphics } from '../display/Graphics';
import { Stage } from '../display/Stage';
import { Group } from '../layout/Group';
import { EngineTouchEvent } from './EngineTouchEvent';
import { TouchHandler } from './TouchHandler';

const TYPES = [
  EngineTouchEvent.TOUCH_BEGIN,
  EngineTouchEvent.TOUCH_MOVE,
  EngineTouchEvent.TOUCH_END,
  EngineTouchEvent.TOUCH_CANCEL,
  EngineTouchEvent.TOUCH_TAP,
  EngineTouchEvent.TOUCH_RELEASE_OUTSIDE,
];

/** A stage that records all touches that reach it, as "touchTap name". */
function play() {
  const stage = new Stage(640, 1136);
  stage.label = 'stage';
  const heard: string[] = [];
  for (const type of TYPES) {
    // The stage can now be tapped itself, but it contains everything on it, so `whoAnswers` stops
    // there and never treats it as a rival of a small button.
    stage.addEventListener(type, (event: EngineTouchEvent) => heard.push(`${type} ${event.target.label}`));
  }
  const touch = new TouchHandler(stage);
  const tap = (x: number, y: number, toX = x, toY = y) => {
    heard.length = 0;
    touch.touchBegin(x, y, 1);
    touch.touchMove(toX, toY, 1);
    touch.touchEnd(toX, toY, 1);
    return heard.join(', ').replaceAll('touch', '');
  };
  return { stage, heard, touch, tap };
}

function box(label: string, x: number, y: number, width: number, height: number, touchEnabled = true): Graphics {
  const made = new Graphics();
  made.rect(0, 0, width, height).fill({ color: 0, alpha: 0 });
  made.position.set(x, y);
  made.label = label;
  made.touchEnabled = touchEnabled;
  return made;
}

function holder(label: string, touchEnabled: boolean, ...children: DisplayObject[]): Container {
  const made = new Container();
  made.label = label;
  made.touchEnabled = touchEnabled;
  for (const child of children) made.addChild(child);
  return made;
}

test('a tap begins and ends on one object; the stage hears of all that happens', () => {
  const { stage, tap } = play();
  stage.addChild(box('a', 0, 0, 100, 100));
  stage.addChild(box('b', 200, 0, 100, 100));
  expect(tap(50, 50)).toBe('Begin a, End a, Tap a');
  expect(tap(50, 50, 250, 50)).toBe('Begin a, Move b, End b, ReleaseOutside a');
  expect(tap(500, 500)).toBe('Begin stage, End stage, Tap stage');
});

test('a tap may slip between the parts of a button, a drag may not', () => {
  const { stage, tap } = play();
  stage.addChild(holder('button', true, box('picture', 0, 0, 200, 60), box('label', 50, 10, 100, 40)));
  // At 60,15 the label lies over the picture, and at 45,15 only the picture is left, since the
  // label starts at x 50. After 15 pixels the tap goes to the button that holds both parts. After
  // 30 pixels there is none, although the finger is on the same picture.
  expect(tap(60, 15, 45, 15)).toBe('Begin label, Move picture, End picture, Tap button, ReleaseOutside label');
  expect(tap(60, 15, 30, 15)).toBe('Begin label, Move picture, End picture, ReleaseOutside label');
});

test('what is hit depends on who is touchable, on where things stand now, and on masks', () => {
  const { stage, touch } = play();
  const target = () => touch.findTarget(50, 50).label;
  const back = stage.addChild(box('back', 0, 0, 100, 100));
  const front = box('front', 0, 0, 100, 100);
  const group = stage.addChild(holder('group', false, front));
  const empty = stage.addChildAt(holder('empty', true), 0);
  // From "and again" on, back stands at 20,20, so the point is 30,30 in its own coordinates: below
  // a clip 10 high, but inside a disc of radius 50, as it is about 42 from the centre. It lies at
  // 45 degrees, which the sector from 90 to 360 leaves out. The hole is the fourth child, hence
  // index 3. It covers 0 to 51, and 51 to 102 once moved.
  const cases: [string, () => void, string][] = [
    ['the topmost one', () => {}, 'front'],
    ['a disabled one lets the touch through', () => (front.touchEnabled = false), 'back'],
    ['unless an enabled one holds it', () => (group.touchEnabled = true), 'group'],
    ['touchable again', () => (front.touchEnabled = true), 'front'],
    ['its holder closes it off', () => (group.touchChildren = false), 'group'],
    ['and is disabled too', () => (group.touchEnabled = false), 'back'],
    ['moved without a frame in between', () => (back.x = 60), 'stage'],
    ['scaled and turned', () => Object.assign(back, { x: 20, y: 20, scaleX: -1, angle: 180 }), 'stage'],
    ['turned back', () => (back.scaleX = 1), 'stage'],
    ['and again', () => (back.angle = 0), 'back'],
    ['a clip leaves out the point', () => (back.mask = { x: 0, y: 0, width: 30, height: 10 }), 'stage'],
    ['a disc takes it in', () => (back.mask = { x: 0, y: 0, radius: 50 }), 'back'],
    ['half a disc does not', () => (back.mask = { x: 0, y: 0, radius: 50, start: 90, end: 360 }), 'stage'],
    ['a shape as mask', () => (back.mask = stage.addChild(box('hole', 0, 0, 51, 51))), 'back'],
    ['that moves away', () => (stage.children[3].x = 51), 'stage'],
    ['and is a shape again', () => (back.mask = null), 'back'],
    ['invisible', () => (back.visible = false), 'stage'],
    ['an empty group', () => Object.assign(empty, { width: 640, height: 1136 }), 'stage'],
    ['that says it is an area', () => Object.assign(empty, { touchArea: true }), 'empty'],
  ];
  for (const [name, change, expected] of cases) {
    change();
    expect(target(), name).toBe(expected);
  }
});

test('a small button takes what a fingertip covers, but nothing from its neighbours', () => {
  const { stage, touch } = play();
  const button = (...place: [label: string, x: number, y: number, width: number, height: number]) => {
    const made = box(...place);
    made.addEventListener(EngineTouchEvent.TOUCH_TAP, () => {});
    return made;
  };
  const ground = box('ground', 0, 0, 600, 200);
  const beside = button('cell', 204, 50, 100, 100);
  const row = stage.addChild(
    holder('row', true, ground, button('upper', 100, 50, 100, 40), button('lower', 100, 100, 100, 40), beside),
  );
  row.addEventListener(EngineTouchEvent.TOUCH_TAP, () => {});
  // The upper button spans y 50 to 90, so its middle is at 70, and a fingertip reaches less than
  // 28 from there. At y 43 the distance is 27 and the button takes the touch; at 41 it is 29 and
  // the ground keeps it. At 93 the upper button's edge is 3 away and the lower one's 7, so the
  // nearer wins.
  const cases: [x: number, y: number, string][] = [
    [150, 43, 'upper'],
    [150, 41, 'ground'],
    [150, 93, 'upper'],
    [150, 97, 'lower'],
    [150, 147, 'lower'],
    // The button is wide enough, and so is the cell, so touches beside them don't count.
    [97, 70, 'ground'],
    [204, 70, 'cell'],
    [250, 47, 'ground'],
  ];
  for (const [x, y, expected] of cases) expect(touch.findTarget(x, y).label, `${x},${y}`).toBe(expected);
  // The upper button is only 3 below the touch at y 47, but it gets nothing, because the window
  // can be tapped itself and doesn't fill the screen.
  stage.addChild(button('window', 0, 0, 600, 48));
  expect(touch.findTarget(150, 47).label).toBe('window');
  // This point is near the corner of a button, with a map behind it.
  stage.addChildAt(button('map', -100, -100, 2000, 2000), 0);
  // The middle of the icon is 315,315. A touch at 290 is 25 away on both axes, less than 28, and
  // the map gives way because it fills the screen. At 285 it is 30 away.
  stage.addChild(button('icon', 300, 300, 30, 30));
  expect([290, 285].map((at) => touch.findTarget(at, at).label)).toEqual(['icon', 'map']);
  // The covered button reaches beyond the edge of the screen, where nothing covers it.
  stage.addChild(button('edge', 600, 500, 60, 30));
  // Two corners of the search around 635,515 are at x 649, where they would find the edge button,
  // and a cover that fills the screen would give way to it. They are skipped because the stage
  // ends at 640.
  stage.addChild(button('cover', 0, 0, 640, 1136));
  expect(touch.findTarget(635, 515).label).toBe('cover');
});

test('what has been searched in vain is found as soon as any of it reaches the point', () => {
  const { stage, touch } = play();
  const picture = box('picture', 0, 0, 10, 10);
  const inner = holder('inner', true, picture);
  const area = new Group();
  area.label = 'area';
  area.touchEnabled = true;
  const outer = stage.addChild(holder('outer', true, inner, area));
  const late = holder('late', true, box('newcomer', 500, 500, 10, 10));
  // With outer at -495 and scaled by 2, inner lands at 495 * 2 - 495 = 495, so the picture covers
  // 495 to 515 and takes in 503. The area reaches to 610 with its content, until its own size of
  // 20 replaces that.
  const cases: [string, () => void, string][] = [
    ['grown', () => picture.rect(0, 0, 510, 510).fill(0), 'picture'],
    ['shrunk again', () => picture.clear().rect(0, 0, 10, 10).fill(0), 'stage'],
    ['moved', () => inner.position.set(495, 495), 'picture'],
    ['moved back by its holder', () => outer.position.set(-495, -495), 'stage'],
    ['scaled', () => outer.scale.set(2), 'picture'],
    ['back where it was', () => Object.assign(outer, { x: 0, y: 0, scaleX: 1, scaleY: 1 }), 'picture'],
    ['hidden', () => (inner.visible = false), 'stage'],
    ['an area without a size', () => (area.touchArea = true), 'stage'],
    ['that takes that of its content', () => area.addChild(box('corner', 600, 600, 10, 10)), 'area'],
    ['and one of its own', () => Object.assign(area, { width: 20, height: 20 }), 'stage'],
    ['somebody new', () => inner.parent?.addChild(late), 'newcomer'],
    ['who leaves', () => late.removeFromParent(), 'stage'],
  ];
  for (const [name, change, expected] of cases) {
    change();
    // The second search must give the same answer, so a result remembered from the first one can't
    // be stale.
    expect([touch.findTarget(503, 503).label, touch.findTarget(503, 503).label], name).toEqual([expected, expected]);
  }
});

test('whoever is removed or closed while pressed hears no more, and the finger counts as lifted', () => {
  const { stage, heard, touch } = play();
  const own: string[] = [];
  const a = stage.addChild(box('a', 0, 0, 100, 100));
  for (const type of TYPES) a.addEventListener(type, () => own.push(type));
  touch.touchBegin(50, 50, 1);
  // The point now belongs to the stage, which gets the end but no tap, since the touch didn't
  // begin there. The removed object isn't even told of a release outside.
  stage.removeChild(a);
  touch.touchEnd(50, 50, 1);
  expect(own).toEqual(['touchBegin']);
  expect(heard).toEqual(['touchBegin a', 'touchEnd stage']);
  stage.addChild(a);
  touch.touchBegin(50, 50, 1);
  stage.touchChildren = false;
  touch.touchEnd(50, 50, 1);
  expect(own.slice(1)).toEqual(['touchBegin', 'touchReleaseOutside']);
  stage.touchChildren = true;
  heard.length = 0;
  // The third finger leaves neither a begin nor an end, as two are already down. Cancelling the
  // second doesn't let it in afterwards.
  for (const id of [1, 2, 3]) touch.touchBegin(50, 50, id);
  touch.touchCancel(2);
  touch.touchEnd(50, 50, 3);
  touch.touchEnd(50, 50, 1);
  expect(heard.join(' ').replaceAll('touch', '')).toBe('Begin a Begin a Cancel a End a Tap a');
});

test('a handler of its own passes on what lands on a surface above', () => {
  const { stage, heard, touch } = play();
  const scene = stage.addChild(holder('scene', false, box('house', 100, 100, 50, 50)));
  const surface = stage.addChild(box('surface', 0, 0, 640, 1136));
  class Relay extends TouchHandler {
    private x = 0;

    pass(event: EngineTouchEvent): void {
      const { type, stageX, stageY, touchPointID } = event;
      // This has to come before `touchBegin`, because `findTarget` measures from this x. Measured
      // from the initial 0, a touch at 110 would be too far away to reach the house.
      if (type === EngineTouchEvent.TOUCH_BEGIN) this.x = stageX;
      if (type === EngineTouchEvent.TOUCH_BEGIN) this.touchBegin(stageX, stageY, touchPointID);
      else if (type === EngineTouchEvent.TOUCH_MOVE) this.touchMove(stageX, stageY, touchPointID);
      else this.touchEnd(stageX, stageY, touchPointID);
    }

    override findTarget(x: number, y: number): DisplayObject {
      return Math.abs(x - this.x) > 30 ? this.root : super.findTarget(x, y);
    }
  }
  const relay = new Relay(scene, 99);
  for (const type of TYPES) surface.addEventListener(type, relay.pass, relay);
  const swipe = (from: number, to: number) => {
    heard.length = 0;
    touch.touchBegin(from, 120, 7);
    touch.touchEnd(to, 120, 7);
    return heard
      .filter((line) => !line.endsWith('surface'))
      .join(', ')
      .replaceAll('touch', '');
  };
  // At 140 the finger is exactly 30 from its start, which is still allowed. At 141 the scene, as
  // the root, gets the end, although the house reaches to 150.
  expect(swipe(110, 140)).toBe('Begin house, End house, Tap house');
  expect(swipe(110, 141)).toBe('Begin house, End scene, ReleaseOutside house');
});
