// The painting at the top of shops and offers: a keeper on the right with her wares, and room for words on the left.
import type { Draw, Made } from '../../brush/canvas';
import { figure, personOf } from '../hero/people/views';
import { type Prop, vista } from '../sweep/vista';

export const Keeper = { DA_QIAO: 3009, XIAO_QIAO: 3011, DIAO_CHAN: 4006, ZHEN_JI: 1008, SUN_SHANGXIANG: 3005 } as const;
export const PLUM = ['#2a1230', '#6a2c52', '#d98a6a'] as const;
export const PINE = ['#0f2420', '#2c5a48', '#b4c080'] as const;

/** A person down to the belt, in a square. */
export const keeper =
  (heroId: number): Draw =>
  (g, w, h) => {
    g.save();
    g.beginPath();
    g.rect(0, 0, w, h);
    g.clip();
    figure(personOf(heroId))(g, w, (w * 760) / 420);
    g.restore();
  };

export const stall = (w: number, h: number, sky: readonly string[], heroId: number, wares: readonly Prop[]): Made =>
  vista(w, h, sky, `stall ${heroId}`, [[keeper(heroId), w - h * 0.45, h, h], ...wares]);
