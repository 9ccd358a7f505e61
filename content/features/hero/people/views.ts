// The pictures of a person: head, card, half and whole figure.

import { ColorType } from '#core/color/ColorType';
import { canvas, type Draw, type Pen } from '../../../brush/canvas';
import { clear, cloud, disc, fade, glow, hills, polygon } from '../../../brush/shapes';
import { lookOf } from '../looks';
import { rosterHero } from '../roster';
import { drawPerson, type Person, weaponSide } from './figure';
import { moved } from './ink';

/** Light and dark, by camp; the first is for those who have none. */
const GROUNDS = [
  ['#eadcbc', '#a08860', '#4a3a2a'],
  ['#d4e6f6', '#6a94c8', '#22365e'],
  ['#e0f0cc', '#74ac74', '#1e4630'],
  ['#fce0c0', '#dc8462', '#662420'],
  ['#ecdcf2', '#a084bc', '#3c2a56'],
] as const;

const RULERS = [1, 2];

export const personOf = (id: number): Person => ({
  id,
  look: lookOf(id),
  quality: rosterHero(id)?.quality ?? (RULERS.includes(id) ? ColorType.ORANGE : ColorType.GREEN),
});

function ground(g: Pen, w: number, h: number, who: Person, centre: number): void {
  const colours = GROUNDS[rosterHero(who.id)?.camp ?? 0] ?? GROUNDS[0];
  g.fillStyle = glow(g, w * 0.45, centre, Math.max(w, h) * 0.8, colours);
  g.fillRect(0, 0, w, h);
  if (who.quality >= ColorType.RED) {
    g.fillStyle = '#fff6d040';
    for (let turn = 0; turn < 360; turn += 24) {
      moved(
        g,
        [w / 2, centre],
        () => {
          polygon(g, [0, 0], [h, -h * 0.09], [h, h * 0.09]);
          g.fill();
        },
        turn,
      );
    }
  }
  if (who.quality >= ColorType.PURPLE) {
    cloud(g, w * 0.02, centre * 0.4, w * 0.22, clear(colours[0], 0.6));
    cloud(g, w * 0.78, centre * 1.2, w * 0.22, clear(colours[0], 0.6));
  }
  hills(g, w, h, h * 0.4, colours[2], `ground ${who.id}`);
}

export const head =
  (who: Person): Draw =>
  (g, w, h) => {
    ground(g, w, h, who, h * 0.45);
    moved(g, [w * 0.49, h * 0.495], () => drawPerson(g, who, 'bust'), 0, Math.min(w, h) / 184);
  };

export const roundHead =
  (who: Person): Draw =>
  (g, w, h) => {
    disc(g, w / 2, h / 2, Math.min(w, h) / 2);
    g.clip();
    head(who)(g, w, h);
  };

/** Drawn in grey, since a grey filter would cost the phone an extra drawing step in every frame. */
export const grey =
  (draw: Draw): Draw =>
  (g, w, h) => {
    const coloured = canvas(w, h);
    draw(coloured.getContext('2d'), w, h);
    g.filter = 'grayscale(1) brightness(0.8)';
    g.drawImage(coloured, 0, 0);
  };

/** Down to the belt, and dark at the foot, where cells write their figures. */
export const card =
  (who: Person): Draw =>
  (g, w, h) => {
    ground(g, w, h, who, h * 0.3);
    moved(g, [w * (0.5 - weaponSide(who) * 0.1), h * 0.29], () => drawPerson(g, who, 'whole'), 0, w / 310);
    g.fillStyle = fade(g, h * 0.3, ['#140c1000', '#140c10b0'], 'y', h * 0.7);
    g.fillRect(0, h * 0.7, w, h * 0.3);
  };

export const figure =
  (who: Person): Draw =>
  (g, w, h) => {
    const size = Math.min(w / 448, h / 810);
    moved(
      g,
      [w / 2, h - 656 * size],
      () => {
        moved(
          g,
          [0, 632],
          () => {
            disc(g, 0, 0, 190);
            g.fillStyle = glow(g, 0, 0, 190, ['#00000099', '#00000055', '#00000000']);
            g.fill();
          },
          0,
          1,
          0.12,
        );
        drawPerson(g, who, 'whole');
      },
      0,
      size,
    );
  };

/** A person down to the belt without a background, to stand on the edge of a speech box. */
export const halfFigure =
  (who: Person): Draw =>
  (g, w, h) => {
    const size = Math.min(w / 380, h / 410);
    moved(g, [w / 2, h - 290 * size], () => drawPerson(g, who, 'whole'), 0, size);
  };
