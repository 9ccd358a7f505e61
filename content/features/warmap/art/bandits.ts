// The monsters: a chief and his men before their lair.
import { group, spot, type Thing } from '../../../city/kit/iso';
import { type Fighter, sheetOf } from '../../fightModel/figure';
import { FRAMES } from '../../fightModel/poses';
import { type Look, lookOf } from '../../hero/looks';
import { lair } from './places';

/** The frames of standing, which are the first of a figure's sheet. */
export const IDLE_FRAMES = FRAMES[0].frames;

/**
 * Changes laid over one base look and picked by level - 1, so the order of entries is the order of
 * levels. A level above 8 finds no entry and keeps the base look.
 */
const CHIEFS: readonly Partial<Look>[] = [
  { headdress: 'band', weapon: 'staff', dress: 'bare', main: '#8a6a3c', accent: '#e0b83a' },
  { headdress: 'hood', weapon: 'sabre', main: '#b8902e', accent: '#e0b83a' },
  { headdress: 'straw', weapon: 'bow', main: '#4f7a48', beard: 'short' },
  { headdress: 'band', weapon: 'axe', dress: 'bare', face: 'heavy', beard: 'bristle', marks: ['scar'] },
  { headdress: 'helmet', weapon: 'spear', main: '#3d5a86', marks: ['patch'] },
  { headdress: 'feathers', weapon: 'hammer', main: '#7a3a8c', face: 'heavy', marks: ['paint', 'fur'] },
  { headdress: 'horned', weapon: 'glaive', main: '#8f2a22', beard: 'full' },
  { headdress: 'lion', weapon: 'halberd', main: '#34303a', beard: 'bristle', metal: '#d9b04a' },
];
const RIDES_FROM = 7;

/**
 * Draws one frame of a fighter standing at x, y and turned to face the other way. The spot goes
 * down first, at his feet, before the flip and the shift move the origin.
 */
export function figure(who: Fighter, x: number, y: number, frame: number): Thing {
  const { w, h, right = 0, below = 0, frames, draw } = sheetOf(who);
  return (g) => {
    g.save();
    g.translate(x, y);
    spot(13 * who.size)(g);
    g.scale(-1, 1);
    // right and below tell how far the sheet reaches past the standing point, so this shift puts
    // that point at the origin.
    g.translate(right - w, below - h);
    // The remainder keeps a growing frame count within the standing poses; dividing by the full
    // count gives the place in the whole sheet.
    draw((frame % IDLE_FRAMES) / frames, '')(g, w, h);
    g.restore();
  };
}

export function bandits(level: number, frame = 0): Thing {
  const look = { ...lookOf(9001), ...CHIEFS[level - 1] };
  const horse = level >= RIDES_FROM ? { coat: level % 2 ? '#a9683a' : '#4d4654', mane: '#221d28' } : undefined;
  // The men wear the chief's main colour.
  const man = (id: number): Fighter => ({ look: { ...lookOf(id), main: look.main }, size: 0.72, light: '#ffffff' });
  // Painted from back to front. Level 1 shows the chief alone, level 2 adds one man and level 4
  // another; their offsets of 1 and 2 frames keep the three out of step.
  return group(
    lair(level),
    ...(level > 1 ? [figure(man(9003), -36, 14, frame + 1)] : []),
    ...(level > 3 ? [figure(man(9002), 36, 16, frame + 2)] : []),
    figure({ look, horse, size: horse ? 0.9 : 1, light: '#ffffff', cloak: level > 4 }, 0, 20, frame),
  );
}
