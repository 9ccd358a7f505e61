/*
 * Composes the scene of a moving city from a walled town and two loaded carts, which are built as
 * solid models and then set into a flat landscape.
 */
import { at, group, sized, type Thing } from '../../city/kit/iso';
import { cart, crates, banner as flag, sacks } from '../../city/kit/props';
import { TILES } from '../../city/kit/roof';
import type { Pictures } from '../../features';
import { type Prop, vista } from '../sweep/vista';
import { standing } from '../warmap/art/stage';
import { walledTown } from '../warmap/art/towns';

const MORNING = ['#24404a', '#5f8078', '#d8c48c'];

/**
 * Takes only the third element of what standing returns, so the zeros passed in do not place the
 * model; x and foot do.
 */
const model = (what: Thing, x: number, foot: number): Prop => [standing(0, 0, 0, 0, what)[2], x, foot, 0];

const town = walledTown({ half: 66, wall: 20, tiles: TILES.red, floors: 2, flag: ['#b5402c', '主'] });
const baggage = group(cart(crates), at(30, -26, flag('#b5402c', '迁', 60)));

export default {
  frames: {
    scouting: {
      scouting_moving: vista(546, 170, MORNING, 'moving', [
        model(town, 448, 116),
        model(cart(sacks), 300, 152),
        model(sized(1.1, baggage), 350, 140),
      ]),
    },
  },
} satisfies Pictures;
