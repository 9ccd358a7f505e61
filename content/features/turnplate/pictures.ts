/*
 * Dresses the shared wheel art for the turnplate. The disc and its rim take the same FESTIVE
 * tones, so they match when laid together, while the hall behind them takes SKY. Only the strip
 * behind the coin is painted here.
 */
import { TONES, type Tone } from '../../brush/colours';
import { fade, goldRim, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { LUCKY_COIN } from '../../pictures/items/coins';
import { type WheelTones, wheelDisc, wheelHall, wheelRim } from '../wheel/art';

const FESTIVE: WheelTones = {
  field: { light: '#f08a5c', base: '#b8301f', dark: '#5e0e0c' },
  other: { light: '#fff0b4', base: '#e0a440', dark: '#8a5214' },
  rim: TONES.red,
};
const SKY: Tone = { light: '#e08a4c', base: '#8c2420', dark: '#2e0a10' };

export default {
  frames: {
    happyTurnplate: {
      prop: [44, 44, hundred(LUCKY_COIN)],
      propBg: [
        176,
        44,
        (g, w, h) => {
          // The inset of 1.5 leaves room for the outer half of the rim, which is 2 wide, and a
          // radius of half the height rounds the ends fully.
          rounded(g, 1.5, 1.5, w - 3, h - 3, h / 2);
          g.fillStyle = fade(g, h, ['#120a08f0', '#3a2418f0']);
          g.fill();
          g.strokeStyle = goldRim(g, h);
          g.lineWidth = 2;
          g.stroke();
        },
      ],
    },
  },
  addresses: [
    [/activity\/turntable\/turntable_1$/, () => [480, 480, wheelDisc(FESTIVE)]],
    [/activity\/turntable\/turnplateBg$/, () => [540, 540, wheelRim(FESTIVE)]],
    [/activity\/operateBg\/turnplate$/, () => [620, 846, wheelHall(SKY, 318)]],
  ],
} satisfies Pictures;
