/*
 * Paints the pages, mounts, sockets and marks for raising a hero's quality. Fixed pictures stand
 * in the frames, while names and addresses that end in a digit pass it on as a rank, from which
 * quality() takes the colours. Small painters are reused inside larger ones: the socket lies under
 * both the helmet preview and the reduced plus.
 */
import type { Draw } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, INK, quality, TONES } from '../../brush/colours';
import {
  clear,
  cloud,
  disc,
  fade,
  glow,
  goldRim,
  line,
  mirrored,
  notched,
  polygon,
  rounded,
  write,
} from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { badge } from '../../pictures/marks';
import { helmet, put } from '../../pictures/pictograms';
import { mountains, night } from '../heroInfo/grounds';

const RAYS = 18;

const rays =
  (rank: number): Draw =>
  (g, w, h) => {
    const { light } = quality(rank);
    g.translate(w / 2, h * 0.4);
    g.fillStyle = glow(g, 0, 0, w / 2, [clear(light, 0.7), clear(light, 0.3), clear(light, 0)]);
    // The turn adds up, 20 degrees a ray, and comes full circle after 18. The glow is centred on
    // the same origin, so one fill style serves every ray. Each ray spans about 9 degrees at its
    // outer end, which leaves gaps slightly wider than the rays.
    for (let ray = 0; ray < RAYS; ray++) {
      g.rotate((Math.PI * 2) / RAYS);
      polygon(g, [0, 0], [w / 2, -18], [w / 2, 18]);
      g.fill();
    }
  };

const mount =
  (rank: number, winged: boolean): Draw =>
  (g, w, h) => {
    const { base, dark } = quality(rank);
    const edge = winged ? 17 : 8;
    // The clouds come first so that the plate covers their inner parts. The wider edge of 17
    // leaves them room: a winged plate of 140 keeps 106 inside, close to the 104 of a plain one of
    // 120.
    if (winged) mirrored(g, w, () => cloud(g, 20, 20, 16, GOLD));
    notched(g, edge, edge, w - 2 * edge, h - 2 * edge, 8);
    g.fillStyle = fade(g, h, [base, dark, INK]);
    g.fill();
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = winged ? 4 : 2;
    g.stroke();
  };

/**
 * Only the width counts, so the disc stays round in a taller picture: in the preview of 84 by 96
 * it fills the upper square and leaves 12 below for the word.
 */
const socket: Draw = (g, w) => {
  disc(g, w / 2, w / 2, w / 2 - 3);
  g.fillStyle = fade(g, w, [TONES.ink.light, TONES.ink.dark]);
  g.fill();
  g.strokeStyle = goldRim(g, w);
  g.lineWidth = 3;
  g.stroke();
};

const preview: Draw = (g, w, h) => {
  socket(g, w, h);
  g.save();
  hundred(put(helmet, 0, 0.66, 0, -4))(g, w, w);
  g.restore();
  write(g, '预览', w / 2, h - 14, 24, { font: 'Song', edge: INK, edgeWidth: 5 });
};

const plus: Draw = (g, w, h) => {
  g.lineCap = 'round';
  line(g, '#8be04a', 7, [6, h / 2], [w - 6, h / 2]);
  line(g, '#8be04a', 7, [w / 2, 6], [w / 2, h - 6]);
};

const unfilled: Draw = (g, w, h) => {
  socket(g, w, h);
  // A shift of 0.2 and a scale of 0.6 leave 0.2 on the far side, so the plus stays centred: in 44
  // it covers 8.8 to 35.2.
  g.translate(w * 0.2, h * 0.2);
  g.scale(0.6, 0.6);
  plus(g, w, h);
};

const selection: Draw = (g, w, h) => {
  g.shadowColor = '#ffc93c';
  g.shadowBlur = 7;
  // With a stroke of 5, the inset of 6 leaves 3.5 outside the line for the glow.
  rounded(g, 6, 6, w - 12, h - 12, 10);
  g.strokeStyle = GOLD_LIGHT;
  g.lineWidth = 5;
  g.stroke();
};

const rule: Draw = (g, w, h) => {
  g.fillStyle = fade(g, w, [clear(GOLD_DARK, 0), GOLD, clear(GOLD_DARK, 0)], 'x');
  g.fillRect(0, 0, w, h);
};

const foot: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, [clear(INK, 0), clear(INK, 0.8), clear(INK, 0.95), INK]);
  g.fillRect(0, 0, w, h);
};

export default {
  frames: {
    heroUpgradeQuality: {
      quality_foot: [636, 240, foot],
      quality_rule: [620, 2, rule],
      quality_preview: [84, 96, preview],
      quality_skill: [104, 104, socket],
      quality_unfilled: [44, 44, unfilled],
      quality_add: [44, 44, plus],
      selected_border: [155, 155, selection],
      can_upgrade: [100, 32, badge('可升品', TONES.jade)],
    },
  },
  families: [
    [/^heroUpgradeQuality\.helmet_\d$/, () => [72, 72, hundred(helmet)]],
    [/^heroUpgradeQuality\.grid_(\d)$/, ([, rank]) => [140, 140, mount(Number(rank), true)]],
    [/^heroUpgradeQuality\.small_grid_(\d)$/, ([, rank]) => [120, 120, mount(Number(rank), false)]],
  ],
  addresses: [
    [/hero\/page\/qualityPage_(\d)$/, ([, rank]) => [636, 510, mountains(Number(rank))]],
    [/hero\/page\/light_(\d)$/, ([, rank]) => [440, 440, rays(Number(rank))]],
    [/hero\/page\/choiceBg$/, () => [568, 400, night]],
  ],
} satisfies Pictures;
