/*
 * Composes the pictures of currencies from small emblems, each drawn in a square of 100. `coin`
 * shrinks an emblem onto a coloured ground inside a rim, and `COINS` files the results by the
 * currency's item id, with a plain shield as the one entry that isn't a coin. The pictograms are
 * functions, so loading the module only puts them together and nothing is painted until one is
 * given a pen. `itemPicture` looks here before it judges an item by its name, and `moneyIcon`
 * looks here first once it has found the currency's id.
 */
import { MoneyId } from '#core/money/MoneyId';
import { mirrored } from '../../brush/shapes';
import {
  all,
  crown,
  cup,
  dragon,
  drum,
  friends,
  gate,
  helmet,
  line,
  oval,
  type Paint,
  type Pictogram,
  put,
  rod,
  shape,
  shield,
  stamp,
  star,
  sword,
  swords,
} from '../pictograms';
import { horse } from './things';

/**
 * Later parts cover earlier ones: the pale opening lies on the red cloth and the dark entrance on
 * the opening.
 */
const tent = all(
  shape('red', 'M50 14Q62 44 96 84h-92Q38 44 50 14z'),
  shape('paper', 'M50 18Q56 52 74 84h-48Q44 52 50 18z'),
  shape('ink', 'M50 46l12 38h-24z'),
  rod('gold', 'M50 2v14', 5),
);
/** The bronze vessel that stands for rule over the realm. */
const vessel = all(
  rod('gold', 'M26 26V8h14v14M74 26V8h-14v14', 6),
  shape('gold', 'M22 66h15l-3 30h-9zM63 66h15l-3 30h-9z'),
  shape('gold', 'M10 26h80v10Q90 74 66 76h-32Q10 74 10 36z'),
  line('M14 42h72M34 52h10v10M66 52h-10v10', '#7a4408', 5),
);
/**
 * The stem is at (50, 50), the middle of the square, so `put` turns the leaf about its stem and
 * the shift then places the stem.
 */
const leaf = shape('gold', 'M50 50Q36 36 50 20Q64 36 50 50z');
/** Half a wreath, from the knot upwards. */
const branch = all(
  ...[0, 1, 2, 3, 4].map((i) => {
    // Degrees clockwise from the top: 160, 130, 100, 70 and 40, which climbs the right-hand side
    // only and leaves the left to the mirror.
    const turn = 160 - i * 30;
    const angle = (turn * Math.PI) / 180;
    // Turning by 63 less than the position makes a leaf lean 27 degrees outwards from the line of
    // the wreath. The first one, at 160, has its stem about 13 right of the middle and 37 below
    // it.
    return put(leaf, turn - 63, 1, Math.sin(angle) * 37, 2 - Math.cos(angle) * 37);
  }),
);
const wreath: Pictogram = (g) => mirrored(g, 100, () => branch(g));
const laurel = all(wreath, put(star, 0, 0.5));
const cuirass = all(
  shape('steel', 'M24 8l14 6q12 14 24 0l14-6l12 24l-10 12l4 44Q50 100 18 88l4-44l-10-12z'),
  line('M50 30v58M24 62q26 10 52 0M24 76q26 10 52 0', '#4a5866', 4),
  shape('gold', oval(50, 44, 9)),
);
/** Stands for the southern tribes, who ride to war on elephants. */
const elephant = all(
  shape('steel', 'M26 24C-6 4 -6 70 26 62zM74 24C106 4 106 70 74 62z'),
  shape('steel', 'M24 30Q50 -6 76 30L66 66Q58 66 58 80Q58 92 70 88Q66 102 52 98Q42 94 42 66H34z'),
  shape('paper', 'M32 62Q24 76 14 80Q28 92 40 68z'),
  shape('ink', `${oval(38, 40, 2)}${oval(62, 40, 2)}`),
);
/**
 * Each pair of grains leaves the stalk at y + 14 and spreads up to y - 10, so the pair for 30 goes
 * from 44 to 20.
 */
const ear = all(
  rod('gold', 'M50 98V20', 4),
  ...[30, 48, 66].map((y) =>
    shape('gold', `M50 ${y + 14}q-26 0-30-24q26 0 30 24zM50 ${y + 14}q26 0 30-24q-26 0-30 24z`),
  ),
  shape('gold', 'M50 34Q34 16 50 -2Q66 16 50 34z'),
);
/** A sign of good luck, because 葫芦 sounds like 福禄. */
const gourd = all(
  rod('jade', 'M50 14q0-12 12-14', 6),
  shape('gold', 'M50 10C74 10 72 36 64 42C96 50 90 96 50 96S4 50 36 42C28 36 26 10 50 10z'),
  rod('red', 'M35 43h30', 6),
);

/** The tower of the trials. */
const pagoda = all(
  shape('red', 'M32 26h36v66h-36z'),
  ...[14, 40, 66].map((y, i) =>
    shape('gold', `M${26 - i * 8} ${y + 14}Q40 ${y + 10} 50 ${y - 8}Q60 ${y + 10} ${74 + i * 8} ${y + 14}z`),
  ),
  shape('ink', 'M42 94v-8a8 8 0 0 1 16 0v8z'),
);
/** What an official wears at court. */
const courtCap = all(
  rod('ink', 'M4 56h92', 9),
  shape('ink', 'M24 72V34Q24 10 50 10T76 34V72z'),
  shape('gold', 'M18 66h64v16h-64z'),
  shape('jade', oval(50, 46, 9)),
);

/** Coins differ in colour and in outline, since prices show them only 30 pixels large. */
const coin = (ground: Paint, relief: Pictogram, rim: Paint = 'gold') =>
  all(shape(rim, oval(50, 50, 46)), shape(ground, oval(50, 50, 36)), put(relief, 0, 0.72));

/**
 * Not in `COINS`, so no lookup by currency id finds it.
 */
export const LUCKY_COIN = coin('red', gourd);

/** The currencies that are coins, by their items; each shows how it is won. */
export const COINS: Readonly<Record<number, Pictogram>> = {
  [MoneyId.HONORINTEGRAL]: coin('red', star),
  [MoneyId.TRIALINTEGRAL]: coin('blue', pagoda, 'steel'),
  [MoneyId.ARMY_CONTRIBUTION]: coin('iron', sword, 'bronze'),
  [MoneyId.TITLERANK_EXP]: coin('paper', courtCap),
  [MoneyId.REPUTATION]: coin('orange', drum),
  [MoneyId.MAINCITY_EXP]: coin('blue', gate),
  [MoneyId.GENERALS_EXP]: coin('jade', helmet, 'steel'),
  [MoneyId.NANBAN_SOCRE]: coin('orange', elephant),
  [MoneyId.COUNTRY_HONOR]: coin('red', stamp),
  [MoneyId.LEVY_COIN]: coin('wood', ear),
  [MoneyId.ARENA_COIN]: coin('blue', laurel),
  [MoneyId.HEGEMONY_COIN]: coin('purple', crown),
  [MoneyId.DRAGON_ARTERY_COIN]: coin('jade', dragon),
  [MoneyId.TEAM_PK_COIN]: coin('paper', friends),
  [MoneyId.CAMP_BATTLE_COIN]: coin('jade', tent),
  [MoneyId.MERGE_SEASON_COIN]: coin('iron', cup),
  [MoneyId.TOTAL_WAR_COIN]: coin('red', swords, 'steel'),
  [MoneyId.CONQUER_COIN]: coin('orange', horse('steel'), 'bronze'),
  [MoneyId.GOD_EQUIP_COIN]: coin('purple', cuirass),
  [MoneyId.ZHENGBA_COIN]: coin('red', vessel),
  [MoneyId.CITY_DEFENSE]: shield('防'),
};
