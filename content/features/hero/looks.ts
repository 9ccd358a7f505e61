// What each hero looks like. Head, card, large figure and field model are drawn from the same line.

export type Headdress =
  | 'helmet'
  | 'winged'
  | 'horned'
  | 'lion'
  | 'plumes'
  | 'crown'
  | 'coronet'
  | 'official'
  | 'scholar'
  | 'hood'
  | 'band'
  | 'straw'
  | 'feathers'
  | 'lotus'
  | 'knot'
  | 'buns'
  | 'loops'
  | 'chignon'
  | 'ponytail';

/**
 * What the hero holds, one thing each, so flute, scroll and gourd count as weapons too. `serpent`
 * is a weapon here and no animal, and `fan` and `silkFan` are separate values.
 */
export type Weapon =
  | 'spear'
  | 'serpent'
  | 'glaive'
  | 'halberd'
  | 'trident'
  | 'axe'
  | 'staff'
  | 'sword'
  | 'sabre'
  | 'hammer'
  | 'bow'
  | 'crossbow'
  | 'fan'
  | 'silkFan'
  | 'scroll'
  | 'flute'
  | 'gourd';

/**
 * `lady` is a face like the others, and nothing in the types ties it to the rest of the line. The
 * lines below keep two rules by hand: a lady has the beard `none`, and a `gown` goes with a lady's
 * face.
 */
export type Face = 'lady' | 'young' | 'lean' | 'square' | 'heavy';
/**
 * No word here occurs in the lists for the other columns, so eyes written in the place of a face
 * fail to compile.
 */
export type Eyes = 'calm' | 'keen' | 'narrow' | 'fierce' | 'round' | 'kind';
/**
 * `none` has to be written out, because a line is read by position and a column left out would
 * shift those after it.
 */
export type Beard = 'none' | 'moustache' | 'goatee' | 'short' | 'full' | 'bristle' | 'long';
/**
 * Even a `bare` hero has values for `main`, `accent` and `metal`, as no column before the marks is
 * optional.
 */
export type Dress = 'armour' | 'robe' | 'gown' | 'bare';
/**
 * Extras, of which a hero may have none or several: 1005 has none, 4002 has three. Repeats are not
 * filtered out.
 */
export type Mark = 'patch' | 'scar' | 'paint' | 'old' | 'dot' | 'flower' | 'bells' | 'fur' | 'loose' | 'ears';

/**
 * The readable form of a line, with a name for each column. `lookOf` hands the same object to each
 * caller, so the fields are readonly: a change made for one picture would show in the others.
 */
export interface Look {
  readonly face: Face;
  /**
   * Any string passes the compiler here, as with the other colours. The lines use the constants
   * below.
   */
  readonly skin: string;
  readonly eyes: Eyes;
  /**
   * Set apart from the mark `old`: 4011 has white hair without being marked as old.
   */
  readonly hair: string;
  readonly beard: Beard;
  readonly headdress: Headdress;
  readonly dress: Dress;
  /** The colour he is known by: robe, or the cloth under the armour. */
  readonly main: string;
  /** Cloak, sash and tassels. */
  readonly accent: string;
  /** Armour, helmet and ornaments. */
  readonly metal: string;
  readonly weapon: Weapon;
  /**
   * An empty list when the line ends with the weapon, never undefined.
   */
  readonly marks: readonly Mark[];
}

/**
 * Skin tones. In this and the next six lines names and values are paired by position, so a new
 * colour must go into both lists at the same place.
 */
const [PALE, FAIR, TAN, DARK, RUDDY] = ['#fde8d8', '#f6d5b4', '#e2b083', '#b57d55', '#cf5f48'];
/**
 * Hair colours. One hero, 2011, has a shade of her own written straight into her line.
 */
const [BLACK, BROWN, AUBURN, GREY, WHITE, PLUM] = ['#262230', '#53341f', '#9a3d20', '#8b8b92', '#e9e8ea', '#55305e'];
/**
 * The four colours used in the metal column.
 */
const [GOLD, SILVER, IRON, BRONZE] = ['#e2b24e', '#cfd9e4', '#66707f', '#b07c48'];
/**
 * Colours of cloth from here on, used for both `main` and `accent`. The heroes in the 1000s take
 * their main colour from this row or wear `SLATE`, except 1009 in `SNOW`.
 */
const [NAVY, BLUE, SKY, TEAL, VIOLET] = ['#27397a', '#3568bd', '#8cc0e8', '#2a8590', '#68409c'];
/**
 * Ten of the fifteen heroes in the 2000s take their main colour from this row.
 */
const [GREEN, PINE, LIME, JADE, OCHRE] = ['#2f8a4c', '#24573f', '#8fb34a', '#7fcbb0', '#b98535'];
/**
 * The main colours of the heroes in the 3000s, except 3007 in `SNOW`.
 */
const [RED, WINE, FLAME, PINK, YELLOW] = ['#c9322c', '#82203a', '#e8742c', '#f29bb4', '#edc338'];
/**
 * Colours that go with any group: `SNOW` is a main colour in each of the four.
 */
const [SNOW, COAL, EARTH, LILAC, SLATE] = ['#f1eee6', '#33303c', '#7b5538', '#b99be0', '#5d7391'];

/**
 * One hero as a row, in the order of the fields of `Look`, with the marks as an open end. The
 * compiler catches a word in the wrong column, but the colours are all plain strings: swapping
 * `main` and `accent`, or skin and hair, goes unnoticed and shows only in the picture.
 */
type Line = [number, Face, string, Eyes, string, Beard, Headdress, Dress, string, string, string, Weapon, ...Mark[]];

/**
 * Reading 1001 from the left: lean face, fair skin, narrow eyes, black hair, goatee, crown, armour
 * over navy, red accents, gold metal, a sword, and fur as the one mark.
 */
const HEROES: readonly Line[] = [
  [1001, 'lean', FAIR, 'narrow', BLACK, 'goatee', 'crown', 'armour', NAVY, RED, GOLD, 'sword', 'fur'],
  [1002, 'heavy', DARK, 'round', BROWN, 'bristle', 'horned', 'bare', NAVY, OCHRE, IRON, 'halberd', 'scar'],
  [1003, 'lean', PALE, 'narrow', BLACK, 'moustache', 'official', 'robe', VIOLET, COAL, GOLD, 'fan', 'loose', 'fur'],
  [1004, 'square', TAN, 'fierce', BLACK, 'short', 'knot', 'armour', BLUE, NAVY, IRON, 'sabre', 'patch'],
  [1005, 'lean', FAIR, 'keen', BLACK, 'moustache', 'winged', 'armour', BLUE, SKY, SILVER, 'glaive'],
  [1006, 'young', PALE, 'calm', BROWN, 'none', 'knot', 'robe', SKY, NAVY, SILVER, 'gourd', 'loose'],
  [1007, 'heavy', TAN, 'round', BLACK, 'short', 'band', 'bare', SLATE, BLUE, BRONZE, 'hammer'],
  [1008, 'lady', PALE, 'calm', BLACK, 'none', 'loops', 'gown', BLUE, SKY, SILVER, 'flute', 'dot'],
  [1009, 'square', FAIR, 'keen', BLACK, 'goatee', 'hood', 'armour', SNOW, BLUE, SILVER, 'axe'],
  [1010, 'young', FAIR, 'calm', BLACK, 'goatee', 'official', 'robe', TEAL, SNOW, SILVER, 'scroll'],
  [1011, 'square', TAN, 'keen', BROWN, 'full', 'helmet', 'armour', VIOLET, BLUE, BRONZE, 'bow'],
  [1012, 'heavy', FAIR, 'calm', BLACK, 'short', 'lion', 'armour', NAVY, SKY, IRON, 'sabre'],
  [1013, 'lean', FAIR, 'fierce', GREY, 'goatee', 'helmet', 'armour', SLATE, NAVY, IRON, 'sword'],
  [1014, 'young', TAN, 'keen', BROWN, 'none', 'band', 'armour', BLUE, BLUE, IRON, 'spear', 'scar'],
  [1015, 'young', FAIR, 'calm', BLACK, 'moustache', 'coronet', 'armour', TEAL, SLATE, SILVER, 'bow'],

  [2001, 'lean', FAIR, 'kind', BLACK, 'goatee', 'coronet', 'robe', GREEN, YELLOW, GOLD, 'sword', 'ears'],
  [2002, 'square', RUDDY, 'narrow', BLACK, 'long', 'hood', 'armour', GREEN, PINE, GOLD, 'glaive'],
  [2003, 'heavy', DARK, 'round', BLACK, 'bristle', 'band', 'armour', COAL, RED, GOLD, 'serpent'],
  [2004, 'young', FAIR, 'calm', BLACK, 'goatee', 'scholar', 'robe', SNOW, TEAL, GOLD, 'fan'],
  [2005, 'young', FAIR, 'fierce', BROWN, 'none', 'lion', 'armour', SNOW, GREEN, GOLD, 'spear', 'fur'],
  [2006, 'square', TAN, 'keen', WHITE, 'long', 'helmet', 'armour', OCHRE, RED, GOLD, 'bow', 'old'],
  [2007, 'young', TAN, 'calm', BROWN, 'moustache', 'helmet', 'armour', PINE, SNOW, SILVER, 'sabre', 'fur'],
  [2008, 'heavy', TAN, 'narrow', BROWN, 'goatee', 'straw', 'robe', EARTH, LIME, BRONZE, 'staff'],
  [2009, 'square', DARK, 'fierce', AUBURN, 'short', 'horned', 'armour', PINE, WINE, BRONZE, 'glaive', 'paint'],
  [2010, 'young', FAIR, 'keen', BLACK, 'none', 'winged', 'armour', SNOW, BLUE, SILVER, 'spear'],
  [2011, 'lady', FAIR, 'keen', '#b9752e', 'none', 'chignon', 'gown', LIME, YELLOW, BRONZE, 'crossbow'],
  [2012, 'young', FAIR, 'keen', BLACK, 'none', 'band', 'armour', GREEN, GREEN, SILVER, 'sabre'],
  [2013, 'heavy', DARK, 'round', BLACK, 'bristle', 'straw', 'armour', PINE, OCHRE, IRON, 'glaive'],
  [2014, 'lean', TAN, 'calm', GREY, 'short', 'hood', 'armour', LIME, EARTH, BRONZE, 'spear', 'old'],
  [2015, 'lean', FAIR, 'kind', BROWN, 'moustache', 'scholar', 'robe', JADE, PINE, BRONZE, 'scroll'],

  [3001, 'square', FAIR, 'keen', PLUM, 'full', 'crown', 'robe', RED, YELLOW, GOLD, 'sword'],
  [3002, 'young', TAN, 'fierce', BROWN, 'none', 'coronet', 'armour', RED, FLAME, GOLD, 'spear', 'fur'],
  [3003, 'young', PALE, 'keen', BROWN, 'none', 'scholar', 'robe', FLAME, RED, GOLD, 'sword'],
  [3004, 'square', FAIR, 'keen', BLACK, 'goatee', 'winged', 'armour', WINE, RED, GOLD, 'bow'],
  [3005, 'lady', FAIR, 'keen', BROWN, 'none', 'ponytail', 'armour', RED, FLAME, GOLD, 'bow'],
  [3006, 'young', TAN, 'fierce', AUBURN, 'none', 'feathers', 'bare', RED, YELLOW, GOLD, 'sabre', 'bells'],
  [3007, 'lean', TAN, 'keen', BLACK, 'short', 'straw', 'robe', SNOW, RED, SILVER, 'sword'],
  [3008, 'young', FAIR, 'calm', BLACK, 'none', 'ponytail', 'armour', FLAME, WINE, IRON, 'sabre'],
  [3009, 'lady', PALE, 'kind', BLACK, 'none', 'chignon', 'gown', RED, PINK, GOLD, 'silkFan', 'flower'],
  [3010, 'young', PALE, 'keen', BLACK, 'none', 'coronet', 'robe', WINE, SNOW, SILVER, 'sword', 'loose'],
  [3011, 'lady', PALE, 'round', BROWN, 'none', 'buns', 'gown', PINK, JADE, GOLD, 'silkFan', 'flower'],
  [3012, 'heavy', DARK, 'fierce', WHITE, 'full', 'knot', 'bare', WINE, RED, BRONZE, 'hammer', 'old', 'scar'],
  [3013, 'lean', FAIR, 'calm', GREY, 'long', 'helmet', 'armour', WINE, FLAME, IRON, 'serpent', 'old'],
  [3014, 'square', TAN, 'calm', BROWN, 'moustache', 'hood', 'armour', RED, EARTH, BRONZE, 'bow'],
  [3015, 'square', FAIR, 'fierce', BLACK, 'none', 'helmet', 'armour', FLAME, SNOW, BRONZE, 'sabre', 'fur'],

  [4001, 'young', FAIR, 'fierce', BLACK, 'none', 'plumes', 'armour', COAL, RED, GOLD, 'halberd'],
  [4002, 'lean', PALE, 'narrow', WHITE, 'long', 'lotus', 'robe', LILAC, SNOW, GOLD, 'staff', 'old', 'loose', 'dot'],
  [4003, 'lean', TAN, 'fierce', GREY, 'long', 'band', 'robe', YELLOW, YELLOW, BRONZE, 'staff', 'loose', 'paint'],
  [4004, 'heavy', TAN, 'narrow', BLACK, 'full', 'official', 'robe', WINE, VIOLET, GOLD, 'sabre', 'fur'],
  [4005, 'lean', FAIR, 'calm', BLACK, 'moustache', 'winged', 'armour', YELLOW, VIOLET, GOLD, 'sword'],
  [4006, 'lady', PALE, 'calm', BLACK, 'none', 'loops', 'gown', LILAC, PINK, GOLD, 'silkFan', 'flower', 'dot'],
  [4007, 'lean', FAIR, 'kind', WHITE, 'long', 'knot', 'robe', JADE, EARTH, BRONZE, 'gourd', 'old'],
  [4008, 'square', TAN, 'fierce', BLACK, 'full', 'horned', 'armour', VIOLET, YELLOW, GOLD, 'glaive'],
  [4009, 'heavy', TAN, 'fierce', AUBURN, 'bristle', 'lion', 'armour', COAL, WINE, BRONZE, 'glaive'],
  [4010, 'heavy', DARK, 'round', BROWN, 'full', 'feathers', 'bare', OCHRE, TEAL, GOLD, 'axe', 'paint', 'fur'],
  [4011, 'lady', TAN, 'fierce', WHITE, 'none', 'feathers', 'armour', FLAME, RED, GOLD, 'sabre', 'paint', 'loose'],
  [4012, 'lean', FAIR, 'keen', BLACK, 'short', 'helmet', 'armour', SNOW, SNOW, SILVER, 'spear'],
  [4013, 'heavy', FAIR, 'round', BLACK, 'moustache', 'horned', 'armour', EARTH, LIME, SILVER, 'axe'],
  [4014, 'square', DARK, 'calm', BLACK, 'goatee', 'helmet', 'armour', OCHRE, VIOLET, IRON, 'trident'],
  [4015, 'lean', TAN, 'narrow', BLACK, 'moustache', 'hood', 'robe', YELLOW, EARTH, BRONZE, 'sword', 'loose', 'paint'],
];

/** The nameless captains of foot, horse and bow that lead enemy troops. */
const CAPTAINS: readonly Line[] = [
  [9001, 'square', TAN, 'fierce', BLACK, 'moustache', 'hood', 'armour', EARTH, RED, IRON, 'sabre'],
  [9002, 'square', TAN, 'keen', BLACK, 'short', 'helmet', 'armour', COAL, RED, IRON, 'spear'],
  [9003, 'lean', TAN, 'narrow', BROWN, 'none', 'band', 'armour', EARTH, OCHRE, BRONZE, 'bow'],
];

/** The lord and the lady that a player can be. */
const RULERS: readonly Line[] = [
  [1, 'young', FAIR, 'keen', BLACK, 'none', 'coronet', 'armour', TEAL, RED, GOLD, 'sword'],
  [2, 'lady', PALE, 'keen', BLACK, 'none', 'ponytail', 'armour', SNOW, RED, GOLD, 'sword', 'dot'],
];

/**
 * Names the columns of each line and files the result under its id. Should an id occur twice, the
 * later line wins, with rulers after captains after heroes. The captains must keep the ids 9001 to
 * 9003, because `lookOf` falls back on them by remainder: an unknown 5005 leaves 1 when divided by
 * 3 and looks like 9002. There a negative id counts as its positive twin and NaN as 0, which gives
 * 9001. The cast in `lookOf` would hide a missing captain from the compiler.
 */
export const LOOKS: ReadonlyMap<number, Look> = new Map(
  [...HEROES, ...CAPTAINS, ...RULERS].map(
    ([id, face, skin, eyes, hair, beard, headdress, dress, main, accent, metal, weapon, ...marks]) => [
      id,
      { face, skin, eyes, hair, beard, headdress, dress, main, accent, metal, weapon, marks },
    ],
  ),
);

/** A hero without a line of his own looks like one of the captains. */
export const lookOf = (id: number): Look => LOOKS.get(id) ?? (LOOKS.get(9001 + ((Math.abs(id) || 0) % 3)) as Look);
