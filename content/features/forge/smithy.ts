// The inside of the forge, behind its pages.
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK } from '../../brush/colours';
import { clear, disc, fade, glow, line, rounded } from '../../brush/shapes';
import { glaive, halberd, sabre } from '../../pictures/items/things';
import { all, hammer, type Pictogram, put, shape, sword } from '../../pictures/pictograms';

/**
 * The hammer comes last, so that it lies on top of the anvil.
 */
const anvil = all(
  shape('wood', 'M24 78h52l4 20h-60z'),
  shape('iron', 'M2 30h86v14q-22 2-22 16q0 8 10 12v6h-50v-6q10-4 10-12q0-10-10-13q-18-3-24-17z'),
  put(hammer, 70, 0.42, 34, 30),
);

/**
 * Puts the middle of a 100-unit pictogram at x/y. The saved state keeps the scale and the
 * transparency from spreading to later drawing.
 */
function stand(g: Pen, what: Pictogram, x: number, y: number, size: number, alpha = 1): void {
  g.save();
  g.globalAlpha = alpha;
  g.lineJoin = g.lineCap = 'round';
  g.translate(x - size / 2, y - size / 2);
  g.scale(size / 100, size / 100);
  what(g);
  g.restore();
}

function wall(g: Pen, w: number, h: number): void {
  const chance = dice('bricks');
  g.fillStyle = INK;
  g.fillRect(0, 0, w, h);
  for (let y = 0; y < h; y += 30) {
    // Every second row starts half a brick, 36, to the left, so the joints are staggered and no
    // gap is left at the edge.
    for (let x = y % 60 ? -36 : 0; x < w; x += 72) {
      g.fillStyle = clear('#5a4034', 0.3 + 0.3 * chance());
      // A brick is 3 smaller than its step of 72 by 30; the dark ground shows through as mortar.
      g.fillRect(x + 1, y + 1, 69, 27);
    }
  }
}

function light(g: Pen, w: number, h: number, y: number, colour: string): void {
  // The glow fades to nothing at half the width, so the rectangle it fills shows no edge.
  g.fillStyle = glow(g, w / 2, y, w / 2, [clear(colour, 0.5), clear(colour, 0.14), clear(colour, 0)]);
  g.fillRect(0, 0, w, h);
  const chance = dice('sparks');
  for (let i = 0; i < 70; i++) {
    g.fillStyle = clear(GOLD_LIGHT, 0.2 + 0.6 * chance());
    // The difference of two rolls gathers the sparks around the middle, at most 45% of the width
    // away. They lie from 60 below `y` to 160 above it.
    disc(g, w / 2 + (chance() - chance()) * w * 0.45, y + 60 - chance() * 220, 0.6 + 1.4 * chance());
    g.fill();
  }
}

function rims(g: Pen, w: number, h: number): void {
  // One unit in from the edge, a line of 2 is just wholly visible.
  for (const y of [1, h - 1]) line(g, clear(GOLD, 0.6), 2, [0, y], [w, y]);
}

/** The furnace's mouth behind an anvil that stands on `floor`; below that it is dark enough for cells and texts. */
export const smithy =
  (floor: number, size: number, hasRacks = true): Draw =>
  (g, w, h) => {
    wall(g, w, h);
    // Half the mouth's width and its upper edge; a floor at 320 and a size of 165 give 102.3 and
    // 31.25.
    const [half, top] = [size * 0.62, floor - size * 1.75];
    g.fillStyle = fade(g, floor - top, ['#2a0c06', '#8a2408', '#f08a22', '#ffe08a'], 'y', top);
    // Reaches `half` below the floor, so that the rounded lower corners are hidden once the floor
    // is painted and only the arch remains.
    rounded(g, w / 2 - half, top, 2 * half, floor - top + half, half);
    g.fill();
    g.strokeStyle = '#3c2e27';
    g.lineWidth = 18;
    g.stroke();
    if (hasRacks) {
      // Two weapons hang on each side, 52 and 122 from the edge, half transparent so that they
      // recede into the wall.
      for (const [i, arm] of [glaive, sword, sabre, halberd].entries())
        stand(g, put(arm, -40), [52, 122, w - 122, w - 52][i], floor - size * 0.8, size * 0.9, 0.55);
    }
    // Has to follow the mouth, whose lower part it covers.
    g.fillStyle = fade(g, h - floor, ['#33221a', INK], 'y', floor);
    g.fillRect(0, floor, w, h - floor);
    // Falls on the wall, the weapons and the floor alike; the anvil comes after it and stands out
    // dark.
    light(g, w, h, floor - size * 0.5, '#ff7a28');
    // The anvil's foot ends a little below the floor's edge, about 14 for a size of 165, so it
    // stands on the ground and not on its rim.
    stand(g, anvil, w / 2, floor - size * 0.3, size * 0.8);
    rims(g, w, h);
  };

export const jewelBench: Draw = (g, w, h) => {
  wall(g, w, h);
  light(g, w, h, 290, '#8a5cd8');
  rims(g, w, h);
};

/** A bronze dish with a channel from each of three sockets to its middle. */
export const jewelDish: Draw = (g, w) => {
  const middle = w / 2;
  for (const [radius, width] of [
    [200, 6],
    [186, 1.5],
    [92, 3],
  ]) {
    disc(g, middle, middle, radius);
    // Only the outermost disc is darkened; the fills of the inner two are fully transparent and
    // leave just their rings.
    g.fillStyle = clear(INK, radius === 200 ? 0.45 : 0);
    g.fill();
    g.strokeStyle = clear(GOLD, 0.8);
    g.lineWidth = width;
    g.stroke();
  }
  // Turns degrees, counted clockwise from the top, into a point: 0 is straight up and 90 to the
  // right.
  const at = (degrees: number, radius: number) =>
    [
      middle + radius * Math.sin((degrees * Math.PI) / 180),
      middle - radius * Math.cos((degrees * Math.PI) / 180),
    ] as const;
  // Sixty short ticks, which fit between the rings at 186 and 200.
  for (let degrees = 0; degrees < 360; degrees += 6) line(g, clear(GOLD, 0.5), 2, at(degrees, 187), at(degrees, 197));
  // These two channels, at the lower right and lower left, join the inner ring to the one at 186;
  // the upper one below ends at 120.
  for (const degrees of [120, 240]) line(g, clear(GOLD, 0.7), 4, at(degrees, 92), at(degrees, 186));
  line(g, clear(GOLD, 0.7), 4, at(0, 92), at(0, 120));
};
