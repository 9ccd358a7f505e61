// This picture lies on the sheet of all buttons. In a file of its own it keeps that sheet from being drawn anew
// whenever the fight's other pictures change.
import type { Pictures } from '../../../features';
import { all, helmet, put, shape } from '../../../pictures/pictograms';
import { medallion } from '../../heroSkill/signs/signs';

const drop = shape('blue', 'M50 8C62 34 78 48 78 66a28 28 0 0 1-56 0C22 48 38 34 50 8z');
const tired = medallion(
  '#6c6480',
  all(put(helmet, -22, 0.66, -7, 4), put(drop, 14, 0.3, 24, -12), put(drop, 14, 0.2, 28, 13)),
);

export default {
  frames: { skin_button: { skin_button_tired: [50, 50, tired] }, fightHud: { tired: [150, 150, tired] } },
} satisfies Pictures;
