/*
 * Shows three lists with rows of different kinds, a page of sideways lists inside a scroller, and
 * a box whose children are placed by layouts and anchors. The lists are given long arrays and a
 * class that draws one entry; they hand over data and selection through the setters of that class.
 * Row, Tile and Note are these classes, and the small functions at the end build and place the
 * parts. A tap on an entry of the first three lists is reported in the line at the bottom.
 */
import reading from '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-600-normal.woff2?url';
import { Texture } from 'pixi.js';
import { Sprite } from '#engine/display/Sprite';
import type { Stage } from '#engine/display/Stage';
import type { EngineEvent } from '#engine/events/EngineEvent';
import { Group } from '#engine/layout/Group';
import type { Anchors } from '#engine/layout/Layout';
import { ColumnLayout, RowLayout } from '#engine/layout/LineLayout';
import { TileLayout } from '#engine/layout/TileLayout';
import { List } from '#engine/list/List';
import { Scroller } from '#engine/list/Scroller';
import { TextField } from '#engine/text/TextField';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';

const PAPER = 0xf4ead0;
const RED = 0xa02020;
const GOLD = 0xe0b040;
const INK = 0x302010;

/** Lists, scrollers in scrollers, and groups that arrange their children. Drag, throw and tap. */
export default async function show(stage: Stage): Promise<void> {
  // Loaded before any text is made, so that sizes are measured with the right font; the height of
  // the notes depends on it.
  document.fonts.add(await new FontFace('Noto Serif SC', `url(${reading})`).load());
  TextField.defaultFontFamily = 'Noto Serif SC';
  stage.addChild(panel(stage.stageWidth, stage.stageHeight, 0xd8c8a0)).anchors = {
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
  };

  const rows = stage.addChild(new List(Row, { gapY: 4 }));
  put(rows, 10, 10, 620, 330);
  // The power is scattered but the same on every start: i = 13 gives 102947 % 100000, which is
  // 2947.
  rows.dataProvider = Array.from({ length: 1000 }, (_, i) => ({ name: `第${i + 1}队`, power: (i * 7919) % 100000 }));

  const tiles = stage.addChild(new List(Tile, { perLine: 3, gapX: 8, gapY: 8, left: 4, top: 4 }));
  put(tiles, 10, 350, 300, 200);
  // Several tiles can be chosen at once, so the line at the bottom may name more than one index.
  tiles.allowMultipleSelection = true;
  tiles.dataProvider = Array.from({ length: 500 }, (_, i) => i + 1);

  const notes = stage.addChild(new List(Note, { gapY: 6 }));
  put(notes, 320, 350, 310, 200);
  // The phrase is repeated one to seven times, so the rows differ in height: once for the first,
  // six times for the second, four times for the third.
  notes.dataProvider = Array.from({ length: 200 }, (_, i) => `${i + 1}。${'粮草已备齐，'.repeat(1 + ((i * 5) % 7))}`);

  // Rows that scroll across, in a page that scrolls down.
  const page = new Group();
  page.layout = new ColumnLayout({ gap: 8, horizontal: 'center', padding: { top: 6, bottom: 6 } });
  for (let i = 0; i < 8; i++) {
    page.addChild(text(`第${i + 1}章`, 22));
    const strip = page.addChild(new List(Tile, { sideways: true, gapX: 8 }));
    // A fixed size makes this a window onto its 30 tiles: at 84 wide and 8 apart they need far
    // more than 580.
    strip.width = 580;
    strip.height = 84;
    // The hundreds tell the strip: the first runs from 100 to 129, the last from 800 to 829.
    strip.dataProvider = Array.from({ length: 30 }, (_, n) => (i + 1) * 100 + n);
  }
  put(stage.addChild(new Scroller(page)), 10, 560, 620, 260);

  const box = stage.addChild(new Group());
  put(box, 10, 830, 620, 200);
  // The size of 10 is a mere start; anchors on all four sides stretch the panel over the box.
  box.addChild(at(panel(10, 10, PAPER), { left: 0, right: 0, top: 0, bottom: 0 }));
  const bar = box.addChild(new Group());
  bar.layout = new RowLayout({ gap: 10, vertical: 'center', padding: { left: 10, right: 10 } });
  bar.anchors = { left: 0, right: 0, top: 10 };
  bar.addChild(chip(60, 50));
  // Between two chips of fixed width, this one takes its width from the layout by percent.
  bar.addChild(at(chip(10, 30), { percentWidth: 100 }));
  bar.addChild(chip(100, 40));
  const wrap = box.addChild(new Group());
  wrap.layout = new TileLayout({ gapX: 6, gapY: 6, horizontal: 'center', vertical: 'center' });
  wrap.anchors = { left: 10, right: 330, bottom: 10 };
  // Widths repeat after three and heights after four, so no two of the eleven chips have the same
  // size.
  for (let i = 0; i < 11; i++) wrap.addChild(chip(24 + (i % 3) * 8, 24 + (i % 4) * 6));
  box.addChild(at(text('居中', 30), { horizontalCenter: 60, verticalCenter: 30 }));
  // Negative distances: the chip sticks out of the box by 5 at the right and at the bottom.
  box.addChild(at(chip(50, 50), { right: -5, bottom: -5 }));

  const log = stage.addChild(at(text('', 24), { horizontalCenter: 0, bottom: 40 }));
  for (const list of [rows, tiles, notes]) {
    // Each listener reads the selection of its own list. The strips in the page have no listener,
    // so their taps are not reported.
    list.addEventListener(List.ITEM_TAP, (event: EngineEvent) => {
      log.text = `点击 ${event.data}，已选 ${list.selectedIndices.join('、')}`;
    });
  }
  // Makes the lists reachable from the browser's console or a script.
  Object.assign(window, { lists: { rows, tiles, notes, page } });
}

/**
 * A row of fixed size with a button in it. The parts that change are fields, since the setters
 * write to them again for each new entry.
 */
class Row extends Group {
  private readonly title = text('', 24);
  private readonly power = text('', 20);
  private readonly mark = panel(620, 60, GOLD);

  constructor() {
    super();
    this.width = 620;
    this.height = 60;
    this.touchEnabled = true;
    this.addChild(panel(620, 60, PAPER));
    // Above the paper and below all else, at half strength, so a chosen row is tinted while its
    // texts stay clear.
    this.addChild(this.mark).alpha = 0.5;
    this.addChild(at(chip(44, 44), { left: 10, verticalCenter: 0 }));
    this.addChild(at(this.title, { left: 70, verticalCenter: 0 }));
    this.addChild(at(this.power, { right: 120, verticalCenter: 0 }));
    const button = this.addChild(at(chip(90, 40), { right: 10, verticalCenter: 0 }));
    button.addChild(at(text('出征', 20, 0xffffff), { horizontalCenter: 0, verticalCenter: 0 }));
    // Dims the button at the start of a touch and restores it on each of the other three events.
    const press = (event: EngineTouchEvent) => {
      button.alpha = event.type === EngineTouchEvent.TOUCH_BEGIN ? 0.5 : 1;
    };
    // A touch can end in three ways, and all are needed: without the one for a release outside,
    // for instance, the button could stay dim.
    for (const type of ['BEGIN', 'CANCEL', 'END', 'RELEASE_OUTSIDE'] as const) {
      this.addEventListener(EngineTouchEvent[`TOUCH_${type}`], press);
    }
  }

  set selected(value: boolean) {
    this.mark.visible = value;
  }

  set data(value: { name: string; power: number }) {
    this.title.text = value.name;
    this.power.text = `战力 ${value.power}`;
  }
}

/**
 * A square with a number. The mark lies beneath a centred chip of 76, so of its 84 a golden edge
 * of 4 remains visible on each side.
 */
class Tile extends Group {
  private readonly count = text('', 22, 0xffffff);
  private readonly mark = panel(84, 84, GOLD);

  constructor() {
    super();
    this.width = 84;
    this.height = 84;
    this.touchEnabled = true;
    this.addChild(this.mark);
    this.addChild(at(chip(76, 76), { horizontalCenter: 0, verticalCenter: 0 }));
    this.addChild(at(this.count, { right: 8, bottom: 6 }));
  }

  set selected(value: boolean) {
    this.mark.visible = value;
  }

  set data(value: number) {
    this.count.text = String(value);
  }
}

/** A row that is as high as its text. */
class Note extends Group {
  private readonly words = text('', 20);

  constructor() {
    super();
    this.touchEnabled = true;
    // The width of the paper, 310, less 10 on each side. It must be fixed, as the wrapping and
    // thus the height follow from it.
    this.words.width = 290;
    this.words.multiline = true;
    this.words.wordWrap = true;
    // Anchored on all sides, so the paper grows with the row. Unlike Row and Tile, this class sets
    // no height of its own.
    this.addChild(at(panel(310, 10, PAPER), { left: 0, right: 0, top: 0, bottom: 0 }));
    this.addChild(at(this.words, { left: 10, top: 8, bottom: 8 }));
  }

  set data(value: string) {
    this.words.text = value;
  }
}

function put(object: Group, x: number, y: number, width: number, height: number): void {
  object.position.set(x, y);
  object.width = width;
  object.height = height;
}

/**
 * Returns the object it was given, so that a part can be anchored and added in one expression.
 */
function at<T extends { anchors: Anchors | null }>(object: T, anchors: Anchors): T {
  object.anchors = anchors;
  return object;
}

function text(words: string, size: number, colour = INK): TextField {
  const made = new TextField(words);
  made.size = size;
  made.textColor = colour;
  return made;
}

/**
 * A white texture takes on exactly the colour of its tint, so one texture serves for all panels.
 */
function panel(width: number, height: number, colour: number): Sprite {
  const made = new Sprite(Texture.WHITE);
  made.tint = colour;
  made.width = width;
  made.height = height;
  return made;
}

/**
 * A group and not a bare panel, so it can hold children such as the button's label. Its panel is
 * anchored on all sides and follows when a layout changes the size.
 */
function chip(width: number, height: number): Group {
  const made = new Group();
  made.width = width;
  made.height = height;
  made.addChild(at(panel(10, 10, RED), { left: 0, right: 0, top: 0, bottom: 0 }));
  return made;
}
