/*
 * Paints the friend window's banner, lanterns and signs. The small ones are pictograms fitted by
 * `hundred`, and one lantern painter serves both the lit and the unlit state.
 */
import { type Draw, dice } from '../../brush/canvas';
import { clear, disc, fade, hills, line, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { friends, lantern, talk } from '../../pictures/pictograms';

/** The peach garden in bloom. */
const garden: Draw = (g, w, h) => {
  const roll = dice('garden');
  g.fillStyle = fade(g, w, ['#4a1c24', '#9a4a50', '#eeb090'], 'x');
  g.fillRect(0, 0, w, h);
  hills(g, w, h, 70, clear('#5a2a38', 0.55), 'garden');
  // Three trees, each a bent trunk with a branch to either side, come before the petals, which
  // then cover the boughs.
  for (const x of [380, 490, 590]) {
    line(g, '#3a1c14', 9, [x, h], [x - 6, 84], [x + 8, 50]);
    line(g, '#3a1c14', 5, [x - 6, 88], [x - 40, 54]);
    line(g, '#3a1c14', 5, [x, 72], [x + 42, 44]);
  }
  for (let i = 0; i < 420; i++) {
    // Every tenth petal, 42 of 420, drifts at any height from x 220 on. The rest crowd around y 40
    // as the trees' crowns.
    const isFalling = i % 10 === 0;
    const x = isFalling ? 220 + roll() * 400 : 325 + roll() * 300;
    disc(g, x, isFalling ? roll() * h : 40 + (roll() - roll()) * 40, isFalling ? 2 : 3 + roll() * 4);
    g.fillStyle = ['#ffe4ea', '#ffb8c8', '#f08ca4'][i % 3];
    g.fill();
  }
  // Written last, as drifting petals reach under its end.
  write(g, '四海之内皆兄弟', 30, 50, 38, { font: 'Brush', fill: '#fbeab8', edge: '#3a1418', align: 'left' });
};

const lamp = hundred(lantern('友'));

export default {
  frames: {
    friend: {
      lantern_lit: [60, 60, lamp],
      lantern_out: [
        60,
        60,
        (g, w, h) => {
          // Has to be set before the lamp is drawn, since a filter affects only later strokes.
          g.filter = 'grayscale(1) brightness(0.7)';
          lamp(g, w, h);
        },
      ],
      speak: [58, 58, hundred(talk('言'))],
      two: [116, 116, hundred(friends)],
    },
  },
  addresses: [[/\/friendBanner$/, () => [624, 130, garden]]],
} satisfies Pictures;
