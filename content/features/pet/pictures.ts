/*
 * Supplies the canvas drawings of the pets: small fixed frames, pictures looked up by address, and
 * animated clips. A lookup matches an address against a pattern, and the captured id or colour
 * word selects the beast, name or grade to draw. Portraits, cards and clips share the drawings in
 * BEASTS, which are framed around the head for a portrait and shown entire for a clip. Names are
 * found by position, so KINDS must run in order of id from 1.
 */
import type { Draw } from '../../brush/canvas';
import { GOLD, quality } from '../../brush/colours';
import { clear, fade, inkPaper, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { itemIcons } from '../../pictures/items/itemIcons';
import { conch, crystal, fragment, herb, pill } from '../../pictures/items/things';
import { chevron, GOLD_STAR, star, tick, title } from '../../pictures/marks';
import type { Pictogram } from '../../pictures/pictograms';
import { gilded, ribbon } from '../heroParty/splendour';
import { egg, FOREST, valley } from '../petBuilding/garden';
import { BEASTS } from './beasts';
import { cardOf, EGGS, KINDS, PetItem } from './kinds';

/**
 * Keyed by the colour word caught in an address. Two spellings may share a grade: purple and
 * pruple both give 4, orange and orang both give 5.
 */
const GRADES: Readonly<Record<string, number>> = { blue: 3, purple: 4, pruple: 4, orange: 5, orang: 5, red: 6 };

/** A portrait in a square of 100: the part of the animal around its head, `span` wide. */
const portrait =
  (id: number, span: number, shift = 0): Pictogram =>
  (g) => {
    // An id with no beast borrows the first one, so a portrait can still be drawn.
    const [beast, x, y] = BEASTS[id] ?? BEASTS[1];
    g.save();
    rounded(g, 0, 0, 100, 100, 6);
    g.clip();
    g.scale(100 / span, 100 / span);
    // Runs after the scaling, so it counts in the beast's own units. With a span of 140 and a
    // shift of 14, the head lands at 40, 45 of the square instead of 50, 50, leaving more room on
    // one side.
    g.translate(span / 2 - x - shift, span / 2 - y - shift / 2);
    beast(0)(g);
    g.restore();
  };

const whole =
  (id: number, phase: number): Draw =>
  (g, w) => {
    // The beast is laid out on a field 210 wide; only the width sets the scale, which suits the
    // square clip.
    g.scale(w / 210, w / 210);
    g.translate(5, 5);
    g.beginPath();
    // The shadow comes before the beast, so that the feet cover it.
    g.ellipse(108, 186, 74, 11, 0, 0, Math.PI * 2);
    g.fillStyle = '#00000050';
    g.fill();
    BEASTS[id][0](phase)(g);
  };

const plate: Draw = (g, w, h) => {
  g.globalAlpha = 0.88;
  inkPaper(g, w, h);
};

const wash =
  (grade: number): Draw =>
  (g, w, h) => {
    const { base } = quality(grade);
    g.fillStyle = fade(g, w, [clear(base, 0.75), clear(base, 0)], 'x');
    g.fillRect(0, 0, w, h);
  };

export default {
  frames: {
    pet: {
      pet_star: [36, 36, star(GOLD_STAR)],
      pet_tick: [64, 64, tick()],
      pet_next: [36, 56, chevron],
      pet_prev: [
        36,
        56,
        (g, w, h) => {
          // Moving the origin to the right edge first keeps the flipped chevron inside the frame:
          // x becomes w - x.
          g.translate(w, 0);
          g.scale(-1, 1);
          chevron(g, w, h);
        },
      ],
      pet_plate: [120, 120, plate],
      pet_place: [
        96,
        96,
        (g, w, h) => {
          inkPaper(g, w, h, { rim: GOLD });
          g.fillStyle = clear(GOLD, 0.22);
          // A paw print: one large pad and four toes, symmetrical about x = 48, the middle of the
          // frame.
          for (const [x, y, r] of [
            [48, 60, 16],
            [26, 44, 7],
            [39, 30, 8],
            [57, 30, 8],
            [70, 44, 7],
          ]) {
            g.beginPath();
            g.arc(x, y, r, 0, Math.PI * 2);
            g.fill();
          }
        },
      ],
      pet_ribbon: [420, 56, ribbon('#0b1214')],
      pet_welcome: [440, 130, (g, w, h) => gilded(g, '灵兽归心', w / 2, h / 2, 96)],
    },
  },
  addresses: [
    [/image\/pet\/head\/(\d+)$/, ([, id]) => [100, 100, hundred(portrait(Number(id), 108))]],
    [/image\/pet\/petModel\/(\d+)$/, ([, id]) => [125, 125, hundred(portrait(Number(id), 140, 14))]],
    [/image\/pet\/name\/(\d+)$/, ([, id]) => [220, 48, title(KINDS[Number(id) - 1]?.name ?? '灵兽')]],
    [/image\/pet\/tipsBg\/combg_1_(\w+)$/, ([, word]) => [428, 120, wash(GRADES[word])]],
    [/image\/pet\/detailsBg$/, () => [624, 940, valley(FOREST, 0.42)]],
    [/image\/newHero\/panel\/newPet_borderBg_(\w+)$/, ([, word]) => [640, 1386, valley(quality(GRADES[word]), 0.56)]],
    [/image\/newHero\/petTitle_(\w+)$/, ([, word]) => [640, 120, ribbon(quality(GRADES[word]).dark)]],
    ...itemIcons({
      ...Object.fromEntries(KINDS.map(({ id }) => [cardOf(id), portrait(id, 108)])),
      ...Object.fromEntries(EGGS.map(({ tid, quality: grade }) => [tid, egg(grade)])),
      [PetItem.FOOD]: herb,
      [PetItem.CRYSTAL]: crystal('jade'),
      [PetItem.PILL]: pill('purple'),
      [PetItem.FLUTE]: conch('gold'),
      [PetItem.SHELL]: fragment(egg(3)),
    }),
  ],
  clips: [
    [
      /effect\/pet\/beast_(\d)$/,
      ([, id]) => ({ frames: 12, w: 340, h: 340, draw: (phase) => whole(Number(id), phase) }),
    ],
  ],
} satisfies Pictures;
