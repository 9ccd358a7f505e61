/*
 * Paints the round icons of skills and bonds, and the name plates of skills. An address gives the
 * id, and signOf or bond chooses the picture from the roster, the pet kinds, the fixed signs or
 * the bond table. An id that none of them knows still gets a general medallion, so each matching
 * address yields a picture.
 */
import type { Draw } from '../../../brush/canvas';
import { write } from '../../../brush/shapes';
import type { Pictures } from '../../../features';
import { nameOf, rowOf } from '../../../lookUp';
import { camp } from '../../../pictures/goods';
import {
  bracer,
  crystal,
  falcon,
  glaive,
  halberd,
  horse,
  order,
  sabre,
  tiger,
  turtle,
} from '../../../pictures/items/things';
import { title } from '../../../pictures/marks';
import {
  all,
  banner,
  crown,
  dragon,
  drum,
  formation,
  friends,
  gate,
  heart,
  helmet,
  lotus,
  type Pictogram,
  put,
  scroll,
  shape,
  shield,
  stamp,
  sword,
  swords,
  tally,
} from '../../../pictures/pictograms';
import { drawPerson } from '../../hero/people/figure';
import { flat, INK, moved } from '../../hero/people/ink';
import { personOf } from '../../hero/people/views';
import { rosterHero } from '../../hero/roster';
import { KINDS, skillOf } from '../../pet/kinds';
import { elementSign, medallion } from './signs';

const [ATTACK, DEFENCE, TROOPS] = ['#c0402c', '#3470c0', '#3c9450'];

const mountain = all(shape('iron', 'M44 84L70 30L98 84z'), shape('steel', 'M2 84L22 46L30 54L46 12L80 84z'));
const bolt = shape('gold', 'M52 4H76L58 38H80L32 98L44 56H22z');

/**
 * Numbers the motifs upwards from the first id, so their order in the list is their id. A motif
 * put in the middle would shift the icons of all that follow.
 */
const run = (first: number, colourAt: (at: number) => string, motifs: readonly Pictogram[]) =>
  motifs.map((motif, at) => [first + at, medallion(colourAt(at), put(motif, 0, 0.68))] as const);

/**
 * From 101 the colour changes after every four signs: 101 to 104 attack, 105 to 108 defence, 109
 * to 112 troops. From 201 it changes with each sign and repeats after three. From 301 the first
 * four take the tones of camps 1 to 4, the rest violet.
 */
const SIGNS: ReadonlyMap<number, Draw> = new Map([
  [1, elementSign('blade', 'one')],
  [2, elementSign('charge', 'one')],
  [3, elementSign('arrows', 'one')],
  ...run(101, (at) => [ATTACK, DEFENCE, TROOPS][Math.floor(at / 4)], [
    sword,
    sabre,
    halberd,
    swords,
    shield('守'),
    shield('壁'),
    mountain,
    gate,
    banner('募'),
    tally('军'),
    heart,
    formation,
  ]),
  ...run(201, (at) => [ATTACK, DEFENCE, TROOPS][at % 3], [
    sword,
    crystal('iron'),
    friends,
    glaive,
    bracer('blue'),
    drum,
    falcon,
    turtle,
    horse('paper'),
    bolt,
    mountain,
    tiger,
    dragon,
    lotus,
    helmet,
  ]),
  ...run(301, (at) => (at < 4 ? camp(at + 1).tone.base : '#8450b8'), [
    banner('魏', 'blue'),
    banner('蜀', 'jade'),
    banner('吴'),
    banner('群', 'orange'),
    crown,
    order('盟'),
    scroll('才'),
    stamp,
  ]),
]);

function signOf(id: number): Draw {
  // The roster is asked first, then the pets, so a fixed sign shows only for an id that neither
  // claims.
  const hero = rosterHero(id);
  if (hero) return elementSign(hero.element, hero.reach, id % 2 === 0);
  const pet = KINDS.find((kind) => skillOf(kind.id) === id);
  if (pet) return elementSign(pet.element, 'one');
  return SIGNS.get(id) ?? medallion(ATTACK, put(swords, 0, 0.68));
}

/** The icon of a bond: its first two heroes face to face, over the beginning of its name. */
function bond(id: number): Draw {
  const row = rowOf<{ name: string; list: number[] }>('heroGroupSkill', id);
  if (!row) return medallion(TROOPS, put(friends, 0, 0.68));
  // The first hero's camp colours the ground, with camp 0 standing in when the roster lacks that
  // hero. The row must list at least two heroes, as both are drawn.
  return medallion(camp(rosterHero(row.list[0])?.camp ?? 0).tone.base, (g) => {
    // The second hero goes first, so the first one lies in front where the busts overlap.
    moved(g, [68, 46], () => drawPerson(g, personOf(row.list[1]), 'bust'), 0, 0.34);
    moved(g, [32, 46], () => drawPerson(g, personOf(row.list[0]), 'bust'), 0, -0.34);
    // The dark band covers the busts from 72 down, so the two characters written at 82 stay
    // readable.
    flat(g, 'M0 72H100V100H0z', `${INK}d0`);
    write(g, row.name.slice(0, 2), 50, 82, 19);
  });
}

export default {
  addresses: [
    [/image\/hero\/skill\/(\d+)$/, ([, id]) => [90, 90, signOf(Number(id))]],
    [/image\/hero\/skillGroup\/(\d+)$/, ([, id]) => [90, 90, bond(Number(id))]],
    [/image\/hero\/name\/skill_(\d+)$/, ([, id]) => [220, 48, title(nameOf('heroSkill', id) ?? '天赋')]],
  ],
} satisfies Pictures;
