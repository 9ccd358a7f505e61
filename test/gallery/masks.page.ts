/*
 * Lays out test pictures in a grid of five to a row, over a striped ground. One container holds
 * the cells and a second one the objects that serve as their masks, both in the same coordinates.
 * After a first wait, the code changes masks in place, swaps and destroys textures and takes
 * children out. After a second one, it puts the children back. The waits give each state time to
 * be drawn, so that the changes meet objects that are already in use.
 */
import { Rectangle, Texture } from 'pixi.js';
import type { Clip } from '#engine/display/Clip';
import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Filter } from '#engine/display/Filter';
import { Graphics } from '#engine/display/Graphics';
import { Sprite } from '#engine/display/Sprite';
import type { Stage } from '#engine/display/Stage';
import { Engine } from '#engine/Engine';

/**
 * Each row of five gives one output channel from red, green, blue, alpha and a constant. The three
 * weights add up to 1, so white stays white, while a pure red of 255 becomes 79 in all three
 * colours.
 */
const GREY: Filter = {
  matrix: [0.31, 0.61, 0.08, 0, 0, 0.31, 0.61, 0.08, 0, 0, 0.31, 0.61, 0.08, 0, 0, 0, 0, 0, 1, 0],
};
/**
 * Doubles the three colours and leaves alpha alone, so a channel from 128 up ends at the maximum.
 */
const BRIGHT: Filter = { matrix: [2, 0, 0, 0, 0, 0, 2, 0, 0, 0, 0, 0, 2, 0, 0, 0, 0, 0, 1, 0] };
const OUTLINE: Filter = { color: 0x31170a, blur: 5, strength: 100 };
const SHINE: Filter = { color: 0x33ccff, blur: 35, strength: 2, alpha: 0.8 };
const CELL = 128;

/** Clips, masks, blending, filters and caches; the later half of the cells changes after some frames. */
export default async function show(stage: Stage): Promise<void> {
  const back = new Graphics();
  // The rectangles of one column touch each other, which makes 40 upright stripes, 8 wide with
  // gaps of 8, down to a height of 1200.
  for (let i = 0; i < 2000; i++) back.rect((i % 40) * 16, Math.floor(i / 40) * 24, 8, 24);
  stage.addChild(back.fill(0xd8c8a0) as unknown as Graphics);
  const picture = draw(100, '#a02020');
  const cells = new Container();
  stage.addChild(cells);
  const masks = stage.addChild(new Container());

  // The number of cells so far decides the place, so the order of the calls is the layout. The
  // seventh object finds 6 before it and goes to column 1 of row 1, at 142, 142. One more call in
  // between would shift all later cells.
  const add = <T extends DisplayObject>(object: T): T => {
    const at = cells.numChildren;
    object.position.set(14 + (at % 5) * CELL, 14 + Math.floor(at / 5) * CELL);
    return cells.addChild(object);
  };
  const masked = (mask: Clip) => {
    const made = add(new Sprite(picture));
    made.mask = mask;
    return made;
  };

  // Row 1: numbers
  const bar = { x: 0, y: 0, width: 20, height: 100 };
  // The mask stays reachable through its variable, because its width is changed later without
  // assigning the mask again. The same goes for the end of the clock.
  masked(bar);
  const clock = { x: 50, y: 50, radius: 50, start: -90, end: -60 };
  masked(clock);
  masked({ x: 50, y: 50, radius: 50 });
  const turned = add(new Container());
  turned.addChild(new Sprite(picture)).filters = [GREY];
  turned.mask = { x: 10, y: 30, width: 80, height: 40 };
  // The pivot is the middle of the picture, so it turns around that point. Moving the container by
  // 50 both ways makes up for the pivot and keeps the picture in its cell.
  turned.pivot.set(50, 50);
  turned.x += 50;
  turned.y += 50;
  turned.angle = 30;
  const outer = add(new Container());
  outer.mask = { x: 0, y: 0, width: 60, height: 100 };
  const nested = outer.addChild(new Sprite(picture));
  nested.mask = { x: 50, y: 50, radius: 50 };
  // Only the outer mask cuts this one. It shows from x 30 to 60 and from y 70 to 100, while the
  // picture before it is cut by the circle as well.
  outer.addChild(new Sprite(picture)).position.set(30, 70);

  // Row 2: objects as masks
  const holed = add(new Sprite(picture));
  const hole = masks.addChild(new Graphics());
  // The circle is taken out of the rectangle filled just before, so the mask is a square with a
  // round hole.
  hole.rect(0, 0, 100, 100).fill(0).circle(50, 50, 30).cut();
  // The mask isn't a child of what it masks, so it has to be given the same position.
  hole.position.copyFrom(holed.position);
  holed.mask = hole;
  const soft = add(new Sprite(picture));
  // A soft disc of 20 pixels, stretched to 100 by 60, so the picture fades out towards an ellipse
  // in the upper part of its cell.
  const edge = masks.addChild(new Sprite(draw(20, '#000', true)));
  edge.width = 100;
  edge.height = 60;
  edge.position.copyFrom(soft.position);
  soft.mask = edge;
  const lit = add(new Container());
  lit.addChild(new Sprite(picture));
  const gleam = lit.addChild(new Sprite(picture));
  // Adds the picture to itself, which brightens only the strip from x 30 to 60.
  gleam.blendMode = 'add';
  gleam.mask = { x: 30, y: 0, width: 30, height: 100 };
  const dark = add(new Container());
  dark.addChild(shape(0x000000, 0.7));
  const light = dark.addChild(new Sprite(draw(20, '#000', true)));
  light.width = light.height = 80;
  light.blendMode = 'erase';
  // Erasing acts on whatever has been drawn to the same target. With a texture of its own, the
  // container loses only its own black there, and the ground behind it shows through.
  dark.cacheAsTexture(true);
  const cached = add(new Container());
  cached.mask = { x: 0, y: 0, width: 100, height: 80 };
  cached.addChild(new Sprite(picture));
  cached.cacheAsTexture(true);

  // Row 3: filters
  add(new Sprite(picture)).filters = [GREY];
  add(new Sprite(picture)).filters = [GREY, BRIGHT];
  add(new Sprite(draw(100, '#a02020', true))).filters = [OUTLINE];
  add(new Sprite(draw(60, '#a02020', true))).filters = [SHINE];
  add(new Sprite(picture)).tint = 0x666666;

  // Row 4: pictures whose texture changes
  const grid = { x: 20, y: 20, width: 60, height: 60 };
  const sliced = add(new Sprite(picture));
  // The borders of 20 keep their size. At 110 by 60, only the middle is stretched, from 60 by 60
  // to 70 by 20.
  sliced.scale9Grid = grid;
  sliced.width = 110;
  sliced.height = 60;
  const trimmed = add(new Sprite(trim(picture)));
  trimmed.scale9Grid = grid;
  trimmed.width = 110;
  trimmed.height = 60;
  const plain = add(new Sprite(trim(picture)));
  plain.width = 110;
  plain.height = 60;
  const mirrored = add(new Sprite(trim(picture)));
  // With a scale of -1, the pivot's x of 100 lands on the left edge of the cell and x 0 on the
  // right one, so the mirrored picture stays in its cell.
  mirrored.pivot.x = 100;
  mirrored.scaleX = -1;
  // Has a texture of its own because that is destroyed later, and the other cells still need the
  // shared picture.
  const lost = add(new Sprite(draw(100, '#fff')));

  // Row 5: pooled objects
  const pooled = add(new Container());
  const member = pooled.addChild(new Sprite(picture));
  member.scale9Grid = grid;
  const emptied = add(new Container());
  const back2 = emptied.addChild(new Sprite(picture));
  emptied.cacheAsTexture(true);

  // Filters, masks and groups inside each other
  const around = add(new Container());
  around.filters = [GREY];
  around.addChild(new Sprite(picture)).mask = { x: 50, y: 50, radius: 50 };
  const grouped = add(new Container());
  grouped.isRenderGroup = true;
  grouped.mask = { x: 0, y: 0, width: 100, height: 50 };
  grouped.addChild(new Sprite(picture)).mask = { x: 50, y: 50, radius: 50 };
  const both = add(new Container());
  const corner = masks.addChild(shape(0, 1));
  // The square begins 20 to the right and below, so only its overlap with the inner circle remains
  // visible.
  corner.position.set(both.x + 20, both.y + 20);
  both.mask = corner;
  both.addChild(new Sprite(picture)).mask = { x: 50, y: 50, radius: 50 };

  await frames(3);
  // Both containers move alike, or the masks would no longer lie over their pictures.
  cells.y = masks.y = 10;
  grouped.x += 5;
  bar.width = 60;
  clock.end = 150;
  sliced.texture = draw(100, '#205020');
  trimmed.texture = trim(draw(100, '#205020'));
  // The grid is taken off and set again after the change of texture, and ends up as it was.
  trimmed.scale9Grid = null;
  trimmed.scale9Grid = grid;
  lost.texture.destroy(true);
  pooled.removeChild(member);
  emptied.removeChild(back2);
  // A cached container keeps showing its old texture until it is told to renew it, so this call
  // follows both the removal and the return of the child.
  emptied.updateCacheTexture();
  await frames(2);
  lost.x += 1;
  pooled.addChild(member);
  // The sprite had its grid while it was off the stage and loses it only after its return.
  member.scale9Grid = null;
  emptied.addChild(back2);
  emptied.updateCacheTexture();
  await frames(2);
}

/**
 * Waits by time on the engine's clock, not by counting what was drawn: 3 frames are 102 ms.
 */
function frames(count: number): Promise<void> {
  return new Promise((done) => Engine.getInstance().clock.setTimeout(done, null, count * 34));
}

function shape(color: number, alpha: number): Graphics {
  const made = new Graphics();
  made.rect(0, 0, 100, 100).fill({ color, alpha });
  return made;
}

/** The picture without its left and upper margin, as a packer would store it. */
function trim({ source }: Texture): Texture {
  // The full size stays 100 by 100, and trim tells where the stored 90 by 90 belong in it. A
  // sprite is therefore measured as if nothing had been cut off.
  return new Texture({
    source,
    frame: new Rectangle(10, 10, 90, 90),
    orig: new Rectangle(0, 0, 100, 100),
    trim: new Rectangle(10, 10, 90, 90),
  });
}

function draw(size: number, color: string, round = false): Texture {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = size;
  const pen = canvas.getContext('2d') as CanvasRenderingContext2D;
  const half = size / 2;
  if (round) {
    // The colour is solid up to 60 % of the radius and then fades to nothing at the edge. At a
    // size of 20, that is from 6 to 10 pixels.
    const fill = pen.createRadialGradient(half, half, half * 0.6, half, half, half);
    fill.addColorStop(0, color);
    fill.addColorStop(1, 'transparent');
    pen.fillStyle = fill;
    pen.fillRect(0, 0, size, size);
    return Texture.from(canvas);
  }
  pen.fillStyle = color;
  pen.fillRect(0, 0, size, size);
  pen.strokeStyle = '#e0b040';
  pen.lineWidth = 6;
  // The line is 6 wide around 13, so it covers 10 to 16. A trim of 10 pixels thus leaves the frame
  // whole.
  pen.strokeRect(13, 13, size - 26, size - 26);
  pen.fillStyle = '#3060c0';
  // This square lies right of and below the middle, which makes a mirrored picture easy to tell
  // from a plain one.
  pen.fillRect(size / 2, size / 2, 20, 20);
  return Texture.from(canvas);
}
