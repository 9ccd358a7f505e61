/*
 * Draws posters and icons for the paid gifts. The number in a hero gift's address picks its words,
 * hero, sky and gift colour, while the level and city gifts have fixed ones. Posters lay two lines
 * of title over a scene; icons lay a small picture over a larger one.
 */
import type { Draw, Made } from '../../brush/canvas';
import { quality } from '../../brush/colours';
import type { Pictures } from '../../features';
import { chest } from '../../pictures/goods';
import { title } from '../../pictures/marks';
import { all, gate, gift, helmet, ingots, type Paint, type Pictogram, put, rise } from '../../pictures/pictograms';
import { pageIcon } from '../events/banners';
import { keeper, PINE, PLUM } from '../recharge/stall';
import { palace } from '../royal/windows/pictures';
import { DUSK, NIGHT, type Prop, vista } from '../sweep/vista';

const [W, H] = [608, 392];

/** Words on the left, and on the right what the gift is for. */
function poster(words: string, line: string, sky: readonly string[], props: readonly Prop[]): Made {
  const [w, h, scene] = vista(W, H, sky, words, props);
  // Ignores the size it is called with and paints at w by h, for which the titles are laid out.
  const draw: Draw = (g) => {
    scene(g, w, h);
    g.translate(30, 36);
    title(words)(g, 290, 92);
    // Moves add up, so the second line starts at (30, 140).
    g.translate(0, 104);
    title(line, ['#fff4e0', '#ffd0a0', '#e8935c'])(g, 290, 44);
  };
  return [w, h, draw];
}

/**
 * Stands at x 448 with the foot at H, the poster's lower edge.
 */
const person = (heroId: number): Prop => [keeper(heroId), W - 160, H, 372];

/** The hero on the poster, by the quality of the heroes that the gift is for. */
const HEROES: Record<number, readonly [words: string, heroId: number, sky: readonly string[], gift: Paint]> = {
  4: ['良将来投', 3011, PINE, 'purple'],
  5: ['名将来投', 2005, NIGHT, 'orange'],
  6: ['神将来投', 2010, PLUM, 'red'],
  7: ['天将降临', 3002, DUSK, 'gold'],
};
/**
 * A quality outside 4 to 7 gets the entry for 4.
 */
const heroOf = (quality: string) => HEROES[Number(quality)] ?? HEROES[4]!;

/**
 * The front picture is put second and smaller, 0.56 to 0.86, toward the lower right, so the back
 * one stays in view.
 */
const icon = (sky: Parameters<typeof pageIcon>[0], back: Pictogram, front: Pictogram): Made => [
  96,
  96,
  pageIcon(sky, all(put(back, -6, 0.86, -8, -6), put(front, 8, 0.56, 24, 22))),
];

export default {
  addresses: [
    [
      /pay\/heroGiftBg_(\d+)$/,
      ([, n]) => {
        const [words, heroId, sky] = heroOf(n);
        const ware = chest(quality(Number(n)));
        return poster(words, '贺礼限时奉上', sky, [person(heroId), [ware, 290, 378, 130]]);
      },
    ],
    [
      /pay\/levelGiftBg$/,
      () => poster('步步高升', '恭贺主城升至', DUSK, [person(4006), [chest(quality(5)), 330, 380, 120]]),
    ],
    [/pay\/cityGiftBg$/, () => poster('筑城大礼', '恭贺主城升至', PINE, [[palace(0.7), W - 164, H - 70, 0]])],
    [/pay\/heroGiftIcon\/(\d+)$/, ([, n]) => icon('violet', helmet, gift(heroOf(n)[3]))],
    [/pay\/levelGiftIcon$/, () => icon('amber', rise, gift('red'))],
    [/pay\/cityGiftIcon$/, () => icon('jade', gate, ingots)],
  ],
} satisfies Pictures;
