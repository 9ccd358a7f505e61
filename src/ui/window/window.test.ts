/*
 * Drives windows, tab bars, tips and dialogs in a simulated game and checks what a player would
 * see or hit. Tests that need a game begin with `start()`, and then open windows either through
 * `PopPanelManager` by name or directly as `PopPanel` objects. Time is moved on with
 * `game.run(ms)`, so the waits between steps are part of what is tested: an expectation may fail
 * if the wait before it is shortened. Small subclasses inside the tests record calls or refuse
 * them, which shows what the base classes do around them.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/picture/Image';
import { GameUtil } from '#core/util/GameUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Group } from '#engine/layout/Group';
import { ResourceManager } from '#engine/res/ResourceManager';
import { bringMuster } from '#test/gallery/MusterPanel';
import { countHeld } from '#test/game/countHeld';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { middleOf } from '#test/tour/screen';
import { PopTabView } from '../base/PopTabView';
import { LumScroller } from '../list/LumScroller';
import { ThingTipIcon } from '../redTip/ThingTipIcon';
import { UIManager } from '../widget/UIManager';
import { BaseTips } from './BaseTips';
import { Frame } from './Frame';
import { PopPanel } from './PopPanel';
import { PopPanelManager } from './PopPanelManager';
import { PopTabPanel } from './PopTabPanel';
import { TabBar } from './TabBar';
import { TabData } from './TabData';
import { registerWindow } from './windows';

/**
 * Adds the names to the type only, so that `registerWindow` and `creatPanel` accept them. At run
 * time, only 'test.Kept' gets a class. 'test.Missing' stays without one to show what happens then.
 */
declare module './windows' {
  interface Windows {
    'test.Kept': PopPanel;
    'test.Missing': PopPanel;
  }
}

/**
 * Builds a new game for one test. Tests that only look at the state right after a call await this
 * and ignore the result, while those that tap or let time pass keep the game.
 */
async function start(): Promise<TestGame> {
  const game = new TestGame();
  await furnishGame(game);
  GameUtil.init();
  bringMuster();
  return game;
}

// The rows carry the name of their tab, so the texts on the screen tell which page is shown and
// how far it is scrolled.
test('a player opens a window, changes the tab, scrolls, taps a row and closes it', async () => {
  const game = await start();
  const panel = PopPanelManager.creatPanel('muster.MusterPanel', true)!;
  await game.run(300);
  expect(game.texts()).toContain('步兵第1营');
  await game.tap('骑兵');
  expect(game.texts()).toContain('骑兵第1营');
  expect(game.texts()).not.toContain('步兵第1营');
  // This tab doesn't change the page: the rows of the tab before are still there.
  await game.tap('水军');
  expect(game.texts()).toContain('骑兵第1营');

  // Dragging row 6 to the place of row 2 moves the list by four rows, so row 1 leaves the window.
  // The long run lets the list come to rest before a row is tapped. Fewer than ten cells are shown
  // although row 15 exists, so cells aren't kept on display for rows out of sight.
  await game.drag('骑兵第6营', '骑兵第2营');
  await game.run(3000);
  expect(game.texts()).not.toContain('骑兵第1营');
  expect(game.find(LumScroller)!.shownCells.length).toBeLessThan(10);
  await game.tap('骑兵第15营');
  expect(game.texts()).toContain('已选第15营');

  let closed = 0;
  panel.addEventListener(PopPanel.CLOSE, () => closed++);
  // The tap hits the ✕. The window must send CLOSE once, and its texts must be gone from the
  // screen.
  await game.tap({ x: 590, y: 76 });
  expect([panel.isPop, closed, game.texts()]).toEqual([false, 1, []]);
  // Opened again without a tab, the same window begins at its first page, not at the one it was
  // closed on.
  panel.open();
  await game.run(300);
  expect(game.texts()).toContain('步兵第1营');
});

// The first visit comes before the count, so that things created once and then kept don't look
// like a leak. The next 100 visits must leave the count exactly as it was.
test('opening and closing leaves nothing behind', async () => {
  const game = await start();
  const held = countHeld(game);
  const panel = PopPanelManager.creatPanel('muster.MusterPanel')!;
  // One visit opens the window at its last tab, changes to the first and closes it, with frames in
  // between so that work put off to a later frame is counted too.
  const visit = async () => {
    panel.showPanel(2);
    await game.run(300);
    panel.setIndex(0);
    await game.run();
    panel.close();
    await game.run();
  };
  await visit();
  const before = held();
  for (let i = 0; i < 100; i++) await visit();
  expect(held()).toEqual(before);
});

// The 90 seconds in which the window is open don't count towards its end. It is still the same
// object 30 seconds after closing, and is disposed of by 90 seconds after it. Asking for it in
// between without `true` doesn't save it.
test('a window lives on for a while after it was closed, and a new one follows it', async () => {
  const game = await start();
  const released: string[] = [];
  class Kept extends PopPanel {
    /**
     * Only records the call and leaves out the inherited work, since the test asks just whether
     * and when the manager disposes of the window.
     */
    override closeDispose(): void {
      released.push('disposed');
    }
  }
  registerWindow('test.Kept', Kept);
  const panel = PopPanelManager.creatPanel('test.Kept', true)!;
  await game.run(90_000);
  PopPanelManager.closePanel('test.Kept');
  await game.run(30_000);
  expect([PopPanelManager.creatPanel('test.Kept') === panel, released]).toEqual([true, []]);
  await game.run(60_000);
  expect([PopPanelManager.getPanel('test.Kept'), released]).toEqual([null, ['disposed']]);
  expect(PopPanelManager.creatPanel('test.Kept')).not.toBe(panel);
  // No class is registered under this name, so the result is null instead of an error.
  expect(PopPanelManager.creatPanel('test.Missing', true)).toBeNull();
});

// `closeAll` can't rely on `close()` alone, since a subclass may override it. The screen must be
// clear even so.
test('all windows close for whoever clears the screen, also one that refuses', async () => {
  await start();
  class Stubborn extends PopPanel {
    /**
     * The inherited `close()` never runs here, so this window sends no CLOSE. That is why two
     * events are expected from three windows.
     */
    override close(): void {}
  }
  const windows = [new Stubborn(), new PopPanel('', Frame.DIALOG), new PopPanel()];
  let closed = 0;
  for (const window of windows) {
    window.addEventListener(PopPanel.CLOSE, () => closed++);
    window.open();
  }
  PopPanelManager.closeAll();
  expect([PopPanelManager.hasOpenView(), closed]).toEqual([false, 2]);
  // Closing a window that is already closed must not send CLOSE a second time.
  windows[2].close();
  expect(closed).toBe(2);
});

// The four windows mix both kinds of frame, so an order by kind would show up as a wrong stack.
test('a window opens above all others, whichever is a dialog, and what lies below comes back', async () => {
  await start();
  const { MAIN, DIALOG } = Frame;
  const frames = [MAIN, { ...DIALOG, bgIsAtTheTop: true }, MAIN, DIALOG];
  const [main, show, next, question] = frames.map((frame) => new PopPanel('', frame));
  // The open windows from the lowest to the highest, as later children are drawn above earlier
  // ones. Other children of the layer are left out.
  const stack = () => LayerManager.subPopLayer.children.filter((child) => child instanceof PopPanel);
  // Should hold exactly one window, the highest, however the stack changes.
  const top = () => stack().filter(({ showsCloseHint }) => showsCloseHint);
  /** The y on the screen at which the window's dark background begins. */
  const shade = (window: PopPanel) => window.y + window.gBgMask.y;
  for (const window of [main, show, next, question]) window.open();
  expect([stack(), top()]).toEqual([[main, show, next, question], [question]]);
  // The window `show` covers the top bar. So the windows above it also have to cover that place.
  expect([main, show, next, question].map(shade)).toEqual([48, 0, 0, 0]);
  // Opening a window that is already open raises it to the top and doesn't add it twice.
  main.open();
  expect([stack(), top()]).toEqual([[show, next, question, main], [main]]);
  // With `show` gone, nothing below `next` covers the top bar any more. So the shade of `next` has
  // to go back from 0 to 48, although `next` itself wasn't opened again.
  main.close();
  show.close();
  expect([stack(), top(), shade(next)]).toEqual([[next, question], [question], 48]);
});

// Both names must lead to the same end: the window is hidden while it waits and visible
// afterwards. Warnings are silenced for the test and restored when it finishes.
test.each(['hero_json', 'nothing_json'])('a window waits for the resource that it needs: %s', async (name) => {
  const game = await start();
  const warning = vi.spyOn(console, 'warn').mockImplementation(() => {});
  onTestFinished(() => warning.mockRestore());
  const panel = new PopPanel();
  panel.open();
  panel.loadModelRes(name);
  expect(panel.visible).toBe(false);
  // Closing during the wait has to undo the hiding, or the window could stay invisible at its next
  // opening.
  panel.close();
  expect(panel.visible).toBe(true);
  panel.open();
  panel.loadModelRes(name);
  await game.until(() => panel.visible, 'the window');
});

// `active` holds the tabs whose page is active at the moment, and `told` the data given to pages
// in order. Together they show a page that is left active by mistake as well as a call too many.
test('only the page that is shown is active, from one opening to the next', async () => {
  await start();
  const active = new Set<number>();
  const told: unknown[] = [];
  class Page extends PopTabView {
    override show(data: unknown): void {
      told.push([this.tabIndex, data]);
    }
    override active(): void {
      // A page may rely on being on the stage when it is activated.
      expect(this.stage).not.toBeNull();
      active.add(this.tabIndex);
    }
    override deActive(): void {
      active.delete(this.tabIndex);
    }
  }
  class Pages extends PopTabPanel {
    /**
     * The three tabs share one page class: each entry of `gClassIndexs` is the place in `gClass`
     * for the tab at the same index.
     */
    protected override initClasss(): void {
      this.gClass = [Page];
      this.gClassIndexs = [0, 0, 0];
    }
    protected override initTabDatas(): void {
      this.gTabDatas = ['一', '二', '三'].map((name) => new TabData(152, name));
      this.setTabBtnFormat();
    }
  }
  const panel = new Pages();
  panel.setSize(640, 1085);
  panel.showPanel(2, 'first');
  expect([...active]).toEqual([2]);
  panel.setIndex(1);
  // Choosing the tab that is already shown is ignored, so 'same' never reaches `told`. With `true`
  // as the third argument the page is shown again and gets 'forced'.
  panel.setIndex(1, 'same');
  panel.setIndex(1, 'forced', true);
  expect([...active]).toEqual([1]);
  panel.close();
  expect([...active]).toEqual([]);
  // A plain `open()` goes back to tab 0 and passes null, not the data of the last opening.
  panel.open();
  expect([...active]).toEqual([0]);
  panel.close();
  panel.showPanel(2, 'again');
  expect([...active]).toEqual([2]);
  expect(told).toEqual([
    [2, 'first'],
    [1, null],
    [1, 'forced'],
    [0, null],
    [2, 'again'],
  ]);
});

// The row is 250 wide and the dot belongs to the fifth tab, which doesn't fit. The dot therefore
// stands at x = 222, near the right end. After scrolling, a dot for the first tab stands at x = 0,
// since that tab has now left on the other side.
test('a tab for which the row has no room shows its dot at the end, until the player scrolls there', async () => {
  const game = await start();
  const bar = LayerManager.popLayer.addChild(new TabBar(0, 'page'));
  bar.setTabs(['一', '二', '三', '四', '五'].map((label) => new TabData(100, label)));
  bar.setScrollerSize(250, 58);
  bar.showTipIcon(4);
  // Looks only at direct children of the bar, so a dot deeper inside, within a tab, isn't counted.
  const dots = () => bar.children.filter((child) => child instanceof ThingTipIcon && child.visible).map(({ x }) => x);
  await game.run(100);
  expect(dots()).toEqual([222]);
  bar.scroller.scrollH = 250;
  await game.run(100);
  expect(dots()).toEqual([]);
  bar.showTipIcon(0);
  await game.run(100);
  expect(dots()).toEqual([0]);
});

// Three touches are told apart: on a button, which leaves the tip open, outside while
// `isClickStageClose` is false, which is ignored, and on the tip's own surface beside the button,
// which closes it.
test('a tip goes at a touch beside its buttons, but not while it has a question over it', async () => {
  const game = await start();
  const tip = new BaseTips();
  tip.setSize(400, 300);
  const button = tip.addChild(UIManager.createButton(17));
  button.position.set(100, 100);
  tip.open();
  await game.run(400);
  await game.tap(button);
  tip.isClickStageClose = false;
  await game.tap({ x: 5, y: 900 });
  await game.run(400);
  expect(tip.isPop).toBe(true);
  tip.isClickStageClose = true;
  await game.tap(tip.toGlobal({ x: 20, y: 20 }));
  // Closing takes time: right after the touch the tip is already fading but still counts as open.
  // Only after the run is `isPop` false.
  expect([tip.isPop, tip.alpha < 1]).toEqual([true, true]);
  await game.run(400);
  expect(tip.isPop).toBe(false);
});

// The group is shifted by -100, so in the window the children stand at -100, -40, 100, 220 and
// 221. With a window of 200 and a margin of 20, the child at exactly 220 is shown when scrolling
// down but not when scrolling across.
test.each([
  ['down', true, [false, true, true, true, false]],
  ['across', false, [false, true, true, false, false]],
])('a long list that scrolls %s shows what lies in its window', (_, vertical, shown) => {
  const group = new Group();
  const side = vertical ? 'y' : 'x';
  for (const at of [0, 60, 200, 320, 321]) {
    const child = group.addChild(new Group());
    child.width = 20;
    child.height = 20;
    child[side] = at;
  }
  group.x = -100;
  group.y = -100;
  // With a size of only 10, no child is hidden, not even those far outside.
  PopPanel.setScrollItemVisible(10, group, 20, vertical);
  expect(group.children.every(({ visible }) => visible)).toBe(true);
  PopPanel.setScrollItemVisible(200, group, 20, vertical);
  expect(group.children.map(({ visible }) => visible)).toEqual(shown);
});

// The taller stage must not move either window, with or without a background: their `y` is
// compared before and after `fitStage()`.
test('a main window hangs from the top bar of any screen, and only the window on top says how to close it', async () => {
  const game = await start();
  const main = PopPanelManager.creatPanel('muster.MusterPanel', true)!;
  // There is no background picture for type -1, so this window's place can't depend on one.
  const bare = new PopPanel('', { ...Frame.MAIN, bgType: -1 });
  bare.setSize(640, 1058);
  const places = [main, bare].map(({ y }) => y);
  LayerManager.stage.stageHeight = 1386;
  GameUtil.init();
  for (const window of [main, bare]) window.fitStage();
  expect([main, bare].map(({ y }) => y)).toEqual(places);

  const dialog = new BaseTips();
  dialog.open();
  expect(main.showsCloseHint).toBe(false);
  dialog.close();
  expect(main.showsCloseHint).toBe(true);
  await game.run(300);
  // The top bar has its own buttons, which end just above the ✕.
  await game.tap({ x: 592, y: 44 });
  expect(main.isPop).toBe(true);
  // Near the lower edge of the stage, which is now 1386 high, a tap closes the window.
  await game.tap({ x: 320, y: 1380 });
  expect(main.isPop).toBe(false);
});

// Growing from 1136 to 1386 adds 250, so the dialog has to move down by half of that, 125. The tap
// at `dialog.y + 200` is in the middle of its height of 400 and must not close it.
test('a dialog stands in the middle of a page that is turned, and a tap beside it closes it', async () => {
  const game = await start();
  const dialog = new PopPanel('', Frame.DIALOG);
  dialog.setSize(588, 400);
  dialog.open();
  const before = dialog.y;
  game.engine.stage.stageHeight = 1386;
  game.engine.stage.dispatchEventWith(EngineEvent.RESIZE);
  expect(dialog.y - before).toBe((1386 - 1136) / 2);
  await game.tap({ x: 320, y: dialog.y + 200 });
  expect(dialog.isPop).toBe(true);

  // A window that can't be closed now hides its ✕, which then takes no taps either.
  const cross: DisplayObject = Reflect.get(dialog, 'gBtnClose');
  const place = middleOf(cross);
  cross.visible = false;
  // The spot of the hidden ✕ must count neither as the ✕ nor as a place beside the dialog.
  await game.tap(place);
  expect(dialog.isPop).toBe(true);
  await game.tap({ x: 320, y: dialog.y - 50 });
  expect(dialog.isPop).toBe(false);
});

// Everything but the list takes 100 of the height: 700 - 600. Three rows of 100 give a list of 300
// and a dialog of 400, and `below`, held 30 above the lower edge, lands at 370.
test('a dialog takes its height when it opens, and keeps it until it closes', async () => {
  const game = await start();
  class Rows extends PopPanel {
    readonly list = this.addChild(new LumScroller(() => Object.assign(new Group(), { height: 100 }), 560, 600));
    readonly below = this.addChild(new Group());

    constructor() {
      super('', Frame.DIALOG);
      this.setSize(588, 700);
      this.list.position.set(14, 62);
      this.below.anchors = { bottom: 30 };
      // Ties the dialog's height to the rows of the list. `below` follows through its anchor.
      this.fitTo(this.list);
    }
  }
  const dialog = new Rows();
  // Sets the rows, waits and returns the heights of dialog and list and the place of `below`.
  const placesWith = async (rows: number) => {
    dialog.list.updateData(Array.from({ length: rows }));
    await game.run(400);
    return [dialog.height, dialog.list.height, dialog.below.y];
  };
  dialog.open();
  const few = [400, 300, 370];
  // The three rows are set after `open()` but before a frame has run, and still decide the height.
  // One row or nine, set later, no longer change it.
  expect([await placesWith(3), await placesWith(1), await placesWith(9)]).toEqual([few, few, few]);
  dialog.close();

  // A dialog that opens with an empty list gets its full height, since the rows come later.
  const full = [700, 600, 670];
  dialog.list.updateData([]);
  dialog.open();
  await game.run(400);
  expect(await placesWith(2)).toEqual(full);
  // While the dialog is open, a smaller size is ignored and a larger one is taken. It then grows
  // downwards, as `y` stays the same.
  dialog.setSize(588, 500);
  expect(dialog.height).toBe(700);
  const { y } = dialog;
  dialog.setSize(588, 760);
  expect([dialog.height, dialog.y]).toEqual([760, y]);
  dialog.close();
  dialog.setSize(588, 700);
  dialog.open();
  // Two rows alone would give 300, 200 and 270. The dialog comes out 20 higher than that.
  expect(await placesWith(2)).toEqual([320, 220, 290]);
});

// The fetch never settles, so the picture stays missing. The checks follow the wait: nothing to
// see at first, the loading text after about half a second, and the window without its picture
// after two seconds.
test('a window that lacks a picture says so, and comes without it after two seconds', async () => {
  const game = await start();
  ResourceManager.getInstance().setFetch(() => new Promise(() => {}));
  const dialog = new PopPanel('', Frame.DIALOG);
  dialog.setSize(588, 400);
  dialog.addChild(new Image()).loadByURL('resource/assets/image/never.png');
  dialog.open();
  await game.run(100);
  // The window is still invisible, so a tap must neither reach it nor close it.
  await game.tap({ x: 320, y: dialog.y - 50 });
  await game.run(400);
  expect(game.texts()).toContain('正在加载…');
  await game.tap({ x: 320, y: dialog.y - 50 });
  await game.run(1600);
  expect([dialog.isPop, game.texts().includes('正在加载…')]).toEqual([true, false]);
  // The same tap that was ignored twice now closes the dialog, because it has become visible.
  await game.tap({ x: 320, y: dialog.y - 50 });
  expect(dialog.isPop).toBe(false);
});

// The offer lacks its picture and is thus still invisible when the player taps a tab. The tap must
// reach the window below, and the offer gives way: it is closed, and a function that opens it
// later is handed to the second callback.
test('a window that comes by itself keeps nobody from what he is at, and is shown another time', async () => {
  const game = await start();
  PopPanelManager.creatPanel('muster.MusterPanel', true);
  await game.run(300);
  ResourceManager.getInstance().setFetch(() => new Promise(() => {}));
  const offer = new PopPanel();
  offer.addChild(new Image()).loadByURL('resource/assets/image/never.png');
  const putOff: (() => void)[] = [];
  const windows = PopPanelManager.getInstance();
  windows.openUnasked(
    () => offer.open(),
    (open) => putOff.push(open),
  );
  await game.run(400);
  await game.tap('骑兵');
  expect([game.texts().includes('骑兵第1营'), offer.isPop, putOff.length]).toEqual([true, false, 1]);

  // The second attempt uses the function that was handed over. This time nobody taps during the
  // wait, so the offer appears and `putOff` stays at one entry.
  windows.openUnasked(putOff[0], (open) => putOff.push(open));
  await game.run(2100);
  // It has only just appeared, so a touch would still be meant for what lay below.
  expect(game.engine.isShown).toBe(false);
  await game.run(300);
  expect(game.engine.isShown).toBe(true);
  await game.tap({ x: 320, y: 600 });
  expect([offer.isPop, putOff.length]).toEqual([true, 1]);
});
