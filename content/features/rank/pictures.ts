/*
 * Draws what belongs to the military ranks: a cap and a name plaque for each, the hall behind
 * them, and the seals that tell how far the player has come. Caps and plaques are made by address,
 * with the rank read from its end. The cap is computed from that number alone, while the plaque
 * looks its name up in the militaryRank table.
 */
import type { Draw } from '../../brush/canvas';
import { GOLD, TONES } from '../../brush/colours';
import { drawAt } from '../../brush/drawAt';
import { fade, fret, glow } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { nameOf } from '../../lookUp';
import * as mark from '../../pictures/marks';
import * as panel from '../../pictures/panels';
import * as p from '../../pictures/pictograms';
import { medallion } from '../science/medallion';
import { thing } from '../sweep/vista';

const CLOTHS: readonly p.Paint[] = ['iron', 'jade', 'blue', 'purple', 'red'];
/**
 * One gem for each ridge count, so this list must be as long as RANKS_OF_A_CLOTH.
 */
const GEMS: readonly p.Paint[] = ['steel', 'jade', 'orange', 'red'];
const RANKS_OF_A_CLOTH = 4;

/** A court cap. Every fourth rank brings a new cloth and more ornament, and each rank between them one more ridge. */
function hat(rank: number): p.Pictogram {
  // Ranks 1 to 4 give tier 0 and 17 to 20 give tier 4. Higher ranks stay at the last cloth instead
  // of running off the list.
  const tier = Math.min(CLOTHS.length - 1, Math.floor((rank - 1) / RANKS_OF_A_CLOTH));
  // Rank 7 is the third of its cloth: tier 1, so jade, with three ridges and the orange gem.
  const ridges = ((rank - 1) % RANKS_OF_A_CLOTH) + 1;
  const cloth = CLOTHS[tier];
  const trim = tier ? 'gold' : 'bronze';
  const wings = p.shape(
    cloth,
    'M80 116Q40 92 8 104Q0 118 10 130Q44 134 80 128zM140 116Q180 92 212 104Q220 118 210 130Q176 134 140 128z',
  );
  const plumes = p.rod('orange', 'M74 80Q50 20 14 22M146 80Q170 20 206 22', 4);
  // Seven strings of three beads, which hang from the flat board that only the highest tier wears.
  const beads = [0, 1, 2, 3, 4, 5, 6].flatMap((i) =>
    [46, 57, 68].map((y) => p.shape(i % 2 ? 'jade' : 'gold', p.oval(50 + 20 * i, y, 3))),
  );
  // Painted from back to front. Wings come with tier 2 and stay, plumes belong to tier 3 alone,
  // and the pin lies under the cap so that only its ends show.
  return p.all(
    p.rod('red', 'M62 140Q52 168 66 186M158 140Q168 168 154 186', 3),
    ...(tier === 3 ? [plumes] : []),
    ...(tier >= 2 ? [wings] : []),
    p.rod(trim, 'M36 92H184', 5),
    p.shape(GEMS[ridges - 1], p.oval(34, 92, 7)),
    p.shape(cloth, 'M62 124L70 56Q74 28 110 26Q146 28 150 56L158 124z'),
    ...Array.from({ length: ridges }, (_, i) => {
      // Spreads the ridges evenly about the middle. One ridge stands at 0, four at -25.5, -8.5,
      // 8.5 and 25.5. The factors below make them fan out towards the brim.
      const dx = 17 * (i - (ridges - 1) / 2);
      return p.line(`M${110 + dx * 0.8} 33Q${110 + dx * 1.15} 60 ${110 + dx * 1.2} 116`, '#f5d06a', 3);
    }),
    ...(tier === 4 ? [p.shape('ink', 'M52 14H168L184 34H36z'), p.line('M38 34H182', '#f5c03a', 3), ...beads] : []),
    p.shape('ink', 'M54 116Q110 100 166 116L168 150Q110 166 52 150z'),
    p.line('M56 121Q110 105 164 121M55 146Q110 161 165 146', '#f5c03a', 3),
    p.shape(trim, 'M110 96l20 18v22l-20 14l-20-14v-22z'),
    p.shape(GEMS[ridges - 1], p.oval(110, 124, 8, 11)),
  );
}

const drawHat =
  (rank: number): Draw =>
  (g, w) => {
    g.save();
    // The cap is drawn on a grid 220 wide. At a width of 300 the height of 264 holds about 194
    // units, enough for the ribbons, which end at 186.
    g.scale(w / 220, w / 220);
    g.lineJoin = g.lineCap = 'round';
    hat(rank)(g);
    g.restore();
  };

/** A hall of audience, with the light on a table in its middle. */
const hall: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#2a0e0c', '#5a1c14', '#1a100c']);
  g.fillRect(0, 0, w, h);
  g.fillStyle = glow(g, w / 2, h * 0.52, 240, ['#ffe6a8cc', '#f0a04844', '#f0a04800']);
  g.fillRect(0, 0, w, h);
  // Both pillars are 34 wide and stand 84 from their side. The gradient is made anew for each, as
  // it starts at the pillar's own x.
  for (const x of [84, w - 118]) {
    g.fillStyle = fade(g, 34, ['#3c0a08', '#9a2c1c', '#3c0a08'], 'x', x);
    g.fillRect(x, 0, 34, h - 70);
    for (const y of [70, h - 84]) {
      g.fillStyle = GOLD;
      g.fillRect(x - 2, y, 38, 6);
    }
  }
  g.fillStyle = fade(g, 76, ['#34200f', '#140c08'], 'y', h - 76);
  g.fillRect(0, h - 76, w, 76);
  p.shape('wood', `M${w / 2 - 120} ${h - 56}h240v40h-20v-14h-200v14h-20z`)(g);
  p.shape('red', `M${w / 2 - 104} ${h - 88}h208l34 30h-276z`)(g);
  fret(g, w / 2 - 98, h - 50, 196, 14, GOLD);
  // Comes last, so that the frame lies over the ends of floor and pillars.
  panel.frame(4)(g, w, h);
};

const plaque =
  (name: string): Draw =>
  (g, w, h) => {
    panel.strip('#1a0c08', GOLD)(g, w, h);
    drawAt(g, mark.title(name), 0, 6, w, h - 12);
  };

export default {
  frames: {
    militaryRank: {
      rank_salary: [84, 84, medallion(p.ingots, TONES.red)],
      rank_all: [84, 84, medallion(p.list, TONES.jade)],
      rank_edict: [160, 160, thing(p.scroll('诏'))],
      rank_got: [104, 64, mark.seal('已领取')],
      rank_top: [260, 140, mark.seal('位极人臣')],
      rank_passed: [220, 130, mark.seal('已受封')],
      rank_ahead: [220, 130, mark.seal('未达成', '#a89a84')],
    },
  },
  addresses: [
    [/role\/rankBg$/, () => [616, 410, hall]],
    [/role\/militaryHat\/(\d+)$/, ([, rank]) => [300, 264, drawHat(Number(rank))]],
    [/role\/military\/(\d+)$/, ([, rank]) => [340, 64, plaque(nameOf('militaryRank', rank) ?? '')]],
  ],
} satisfies Pictures;
