// The shows of a new hero, and the lights of the summons.
import type { Draw } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, quality, type Tone } from '../../brush/colours';
import { clear, cloud, disc, fade, fret, goldRim, hills, mirrored, notched, polygon } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { cloudBank, dusk, gilded, heavens, inBox, motes, ribbon, shine, wheel } from '../heroParty/splendour';
import { campBlaze, dawn, flames, glitter, ray, reveal } from './clips';

const CRIMSON: Tone = { light: '#c8482a', base: '#7a1a14', dark: '#380b0b' };
const VIOLET: Tone = { light: '#8a58c8', base: '#452478', dark: '#1c1040' };
/**
 * Blue and purple give violet and any other word crimson, so the plain border name without a
 * colour is crimson too. The test looks anywhere in the text, which lets it take a whole name such
 * as newHero_purple_borderBg.
 */
const toneOf = (word: string) => (/blue|purple/.test(word) ? VIOLET : CRIMSON);

/**
 * The keys are the same four words that the title address accepts; a word added there needs an
 * entry here.
 */
const TITLES: Readonly<Record<string, readonly [words: string, glint: string]>> = {
  purple: ['猛将来投', '#d49af5'],
  yellow: ['名将来投', '#f5a14a'],
  red: ['神将降世', '#ff7a50'],
  gold: ['天下无双', '#ffcc33'],
};

/**
 * The tall ground behind a show, laid from far to near: sky, wheel, hills, motes and two banks of
 * cloud. Sky and wheel share the height 606, so the two must move together.
 */
const backdrop =
  (tone: Tone): Draw =>
  (g, w, h) => {
    heavens(g, w, h, 606, tone);
    wheel(g, w / 2, 606, 262, clear(GOLD_LIGHT, 0.5));
    hills(g, w, 1020, 260, tone.dark, 'show');
    motes(g, w, h, 130);
    cloudBank(g, w, 960, h, 54, { light: tone.base, base: tone.dark, dark: '#140a0a' });
    // The nearer bank starts lower and ends in the colour of the dusk that follows, so the foot of
    // the picture closes without a seam.
    cloudBank(g, w, 1100, h, 66, { light: tone.base, base: tone.dark, dark: '#0b0606' });
    dusk(g, w, 1080, 1260, h, '#0b0606');
  };

const cloth =
  (tone: Tone): Draw =>
  (g, w, h) => {
    // Sets the path of a hanging cloth with a pointed lower end, drawn in by the given amount. At
    // a height of 327, an inset of 3 puts the tip at 324 and the corners at 281.5. The outer path
    // serves the fills and the gold rim, the inner one the thin line.
    const outline = (by: number) =>
      polygon(g, [by, 0], [w - by, 0], [w - by, h - 44 - by / 2], [w / 2, h - by], [by, h - 44 - by / 2]);
    outline(3);
    g.fillStyle = fade(g, w, [tone.dark, tone.base, tone.dark, tone.base, tone.dark], 'x');
    g.fill();
    g.fillStyle = '#00000040';
    // The same path is filled again with a quarter black, which mutes the folds before the gold
    // goes on.
    g.fill();
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = 5;
    g.stroke();
    outline(14);
    g.strokeStyle = clear(GOLD, 0.5);
    g.lineWidth = 1.5;
    g.stroke();
    mirrored(g, w, () => cloud(g, w / 2 + 2, h - 42, 44, GOLD));
  };

const pole =
  (tone: Tone): Draw =>
  (g, w, h) => {
    g.fillStyle = fade(g, h, [tone.light, tone.light, tone.dark, '#000000']);
    g.fillRect(20, 8, w - 40, h - 16);
    g.fillStyle = fade(g, h, ['#fff6cf', GOLD, GOLD_DARK]);
    // Paints both ends from one description. The knob covers 1 to 29 across and the rod starts at
    // 20, so no gap opens between them.
    mirrored(g, w, () => {
      g.fillRect(26, 5, 12, h - 10);
      disc(g, 15, h / 2, 14);
      g.fill();
    });
  };

const card =
  (tone: Tone): Draw =>
  (g, w, h) => {
    g.save();
    // The clip holds sky, hills and ground inside the notched shape.
    notched(g, 3, 3, w - 6, h - 6, 14);
    g.clip();
    heavens(g, w, h, 220, tone);
    wheel(g, w / 2, 220, 180, clear(GOLD_LIGHT, 0.35));
    hills(g, w, 480, 170, tone.dark, 'card');
    // The ground starts in the same dark as the hills, which hides the line where they meet at
    // 460.
    g.fillStyle = fade(g, 160, [tone.dark, '#14100d'], 'y', 460);
    g.fillRect(0, 460, w, h);
    g.restore();
    // The outline is set again because the painting in between has replaced the path. It is
    // stroked after the restore, since the clip would cut off the outer half of the rim; with a
    // width of 6 and an inset of 3, that half just reaches the edge of the card.
    notched(g, 3, 3, w - 6, h - 6, 14);
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = 6;
    g.stroke();
    fret(g, 24, h - 26, w - 48, 12, clear(GOLD, 0.5));
  };

const medallion =
  (tone: Tone): Draw =>
  (g, w, h) => {
    shine(g, w / 2, h / 2, w / 2, tone.dark);
  };

const plainTitle =
  (tone: Tone): Draw =>
  (g, w, h) => {
    // The ribbon leaves 22 free above and below, so in the height of 140 it is 96 tall behind a
    // title of 80.
    inBox(g, ribbon(tone.dark), 0, 22, w, h - 44);
    gilded(g, '喜得良将', w / 2, h / 2, 80, tone.light);
  };

/**
 * The words stand left of the middle, at 98 of 320, which leaves the right part of the plate
 * empty.
 */
const fightPlate: Draw = (g, w, h) => {
  ribbon('#000000', 0.45)(g, w, h);
  gilded(g, '战力', 98, h / 2, 38);
};

/**
 * Band and title share these two colours. The flames use the second at the foot of each tongue and
 * the first towards its tip.
 */
const FIRE = ['#ff6a20', '#ffd060'] as const;

/**
 * Every address pattern captures what its painter needs: a colour word goes through toneOf, a
 * digit through quality(). Name plates and fight titles accept several colours but look the same
 * in all of them, so they capture nothing.
 */
export default {
  addresses: [
    [/image\/newHero\/panel\/(newHero_(?:purple_)?borderBg)$/, ([, name]) => [640, 1386, backdrop(toneOf(name))]],
    [/image\/newHero\/band\/newHero_(purple|red)TitleBg$/, ([, word]) => [640, 120, ribbon(toneOf(word).dark)]],
    [
      /image\/newHero\/title\/newHero_(purple|yellow|red|gold)Title$/,
      ([, word]) => [440, 130, (g, w, h) => gilded(g, TITLES[word][0], w / 2, h / 2, 96, TITLES[word][1])],
    ],
    [/image\/newHero\/nameBg_(blue|purple|orange)$/, () => [460, 84, ribbon('#120808')]],
    [/image\/newHero\/pole_(blue|purple|orange|red)$/, ([, word]) => [494, 36, pole(toneOf(word))]],
    [/image\/newHero\/infoBg_(blue|purple|orange|red)$/, ([, word]) => [435, 327, cloth(toneOf(word))]],
    [/image\/newHero\/fightTitle_(blue|purple|orange|red)$/, () => [320, 56, fightPlate]],
    [/image\/newHero\/panelBg_(\d)$/, ([, n]) => [460, 620, card(quality(Number(n)))]],
    [/image\/newHero\/campBg_(\d)$/, ([, n]) => [84, 84, medallion(quality(Number(n)))]],
    [/image\/newHero\/title_(\d)$/, ([, n]) => [640, 140, plainTitle(quality(Number(n)))]],
  ],
  clips: [
    [/effect\/summon\/ray_gold$/, () => ray('#ffe08a')],
    [/effect\/summon\/ray_purple$/, () => ray('#e2b8ff')],
    [/effect\/summon\/bandFire$/, () => flames(320, 100, FIRE, 300)],
    [/effect\/summon\/titleFire$/, () => flames(150, 100, FIRE)],
    [/effect\/summon\/purpleFire$/, () => flames(600, 100, ['#8a40f0', '#d8b0ff'])],
    [/effect\/summon\/glitter$/, () => glitter],
    [/effect\/summon\/reveal$/, () => reveal],
    [/effect\/summon\/dawn$/, () => dawn],
    [/effect\/summon\/camp_([1-4])$/, ([, n]) => campBlaze(Number(n))],
  ],
} satisfies Pictures;
