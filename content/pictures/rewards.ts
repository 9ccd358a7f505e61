// What the player receives, and the cells of heroes and their weapons.
import type { Draw } from '../brush/canvas';
import { GOLD, GOLD_LIGHT, TONES } from '../brush/colours';
import { clear, cloud, disc, fade, glow, lacquer, notched, polygon, write } from '../brush/shapes';
import * as mark from './marks';
import type { Frames } from './shared';

/** A lacquer plaque between two clouds, in a light of its own. */
export const plaque =
  (text: string): Draw =>
  (g, w, h) => {
    g.save();
    g.translate(w / 2, h / 2);
    g.scale(1, h / w);
    g.fillStyle = glow(g, 0, 0, w / 2, ['#ffc46bbb', '#ffa24a44', '#ff8a2c00']);
    g.fillRect(-w / 2, -w / 2, w, w);
    g.restore();
    for (const side of [1, -1]) {
      g.save();
      g.translate(w / 2, 0);
      g.scale(side, 1);
      cloud(g, w * 0.33, h * 0.5, h * 0.42, GOLD);
      g.restore();
    }
    const [plate, high] = [w * 0.6, h * 0.72];
    g.translate((w - plate) / 2, (h - high) / 2);
    lacquer(g, plate, high, TONES.red, 12);
    write(g, text, plate / 2, high / 2, high * 0.64, {
      fill: fade(g, high, ['#fff7d8', '#ffe39a', '#f0b04a']),
      edge: '#3a0806',
      within: plate * 0.84,
    });
  };

/** Dark silk between two gold threads, which runs out at both ends. */
const band: Draw = (g, w, h) => {
  const dye = '#241511';
  g.fillStyle = fade(g, w, [clear(dye, 0), clear(dye, 0.96), clear(dye, 0.96), clear(dye, 0)], 'x');
  g.fillRect(0, 0, w, h);
  for (const [at, thick, colour] of [
    [1, 2, GOLD_LIGHT],
    [6, 1, GOLD],
    [h - 3, 2, GOLD_LIGHT],
    [h - 7, 1, GOLD],
  ] as const) {
    g.fillStyle = fade(g, w, [clear(colour, 0), colour, colour, clear(colour, 0)], 'x');
    g.fillRect(0, at, w, thick);
  }
};

/** The left half of a sheet of dyed paper below a band of lacquer; the right half is its mirror image. */
const halfSheet: Draw = (g, w, h) => {
  const [left, top, head] = [14, 40, 46];
  g.beginPath();
  g.rect(0, 0, w, h);
  g.clip();
  notched(g, left, top, w * 2, h - top - 4, 14);
  g.fillStyle = '#0e0907';
  g.fill();
  notched(g, left + 3, top + 3, w * 2, h - top - 10, 12);
  g.fillStyle = fade(g, h - top, ['#33281f', '#261d17'], 'y', top);
  g.fill();
  g.save();
  g.clip();
  g.fillStyle = fade(g, head, ['#7e2018', '#5d1611', '#3b0e0b'], 'y', top);
  g.fillRect(0, top, w, head);
  g.fillStyle = GOLD;
  g.fillRect(0, top + head, w, 2);
  cloud(g, left + 18, top + head / 2, head * 0.6, clear(GOLD, 0.45));
  g.restore();
  notched(g, left + 3, top + 3, w * 2, h - top - 10, 12);
  g.strokeStyle = fade(g, h, [GOLD_LIGHT, GOLD, GOLD_LIGHT]);
  g.lineWidth = 2;
  g.stroke();
};

/** Light behind what is worth looking at. */
const rays: Draw = (g, w, h) => {
  g.translate(w / 2, h / 2);
  g.fillStyle = glow(g, 0, 0, w / 2, ['#ffe9a8aa', '#ffc46b55', '#ffb04a00']);
  for (let i = 0; i < 16; i++) {
    g.rotate(Math.PI / 8);
    polygon(g, [0, 0], [w / 2, -w * 0.045], [w / 2, w * 0.045]);
    g.fill();
  }
};

/** The ring that a soul weapon lies in: bronze with four studs. */
const weaponRing: Draw = (g, w, h) => {
  const r = Math.min(w, h) / 2;
  for (const [inset, thick, colour] of [
    [9, 12, '#120b07'],
    [9, 9, '#8a5a28'],
    [6, 2, GOLD_LIGHT],
    [13, 1.5, GOLD],
  ] as const) {
    disc(g, w / 2, h / 2, r - inset);
    g.strokeStyle = colour;
    g.lineWidth = thick;
    g.stroke();
  }
  for (let i = 0; i < 4; i++) {
    const angle = (i * Math.PI) / 2 + Math.PI / 4;
    disc(g, w / 2 + Math.cos(angle) * (r - 9), h / 2 + Math.sin(angle) * (r - 9), 6);
    g.fillStyle = '#c2412f';
    g.fill();
    g.strokeStyle = GOLD_LIGHT;
    g.lineWidth = 1.5;
    g.stroke();
  }
};

const unlock: Draw = (g, w, h) => {
  g.translate(0, h - 28);
  mark.badge('可解锁', TONES.jade)(g, w, 28);
};

/** Mist over what isn't there yet. */
const mist: Draw = (g, w, h) => {
  disc(g, w / 2, h / 2, Math.min(w, h) / 2 - 14);
  g.fillStyle = '#1a1410dd';
  g.fill();
  g.save();
  g.clip();
  cloud(g, w * 0.28, h * 0.32, h * 0.24, clear(GOLD, 0.35));
  cloud(g, w * 0.5, h * 0.72, h * 0.24, clear(GOLD, 0.35));
  g.restore();
};

export const REWARDS: Readonly<Record<string, Frames>> = {
  reward: {
    reward_title: [420, 92, plaque('恭喜获得')],
    reward_band: [640, 60, band], // margins 310, 20
    reward_sheet: [320, 240, halfSheet], // margins 120, 110
    reward_rays: [420, 420, rays],
  },
  soul_Weapons: {
    frame_6: [134, 120, weaponRing],
    unlock: [80, 80, unlock],
    coming_soon: [134, 120, mist],
    lvlBg: [28, 30, mark.badge('', TONES.ink)],
  },
};
