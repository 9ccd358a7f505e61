import type { Draw } from '../../brush/canvas';
import { TONES } from '../../brush/colours';
import { disc, fade, goldRim } from '../../brush/shapes';
import type { Pictures } from '../../features';

/** The stud on which the level of a skill is written. */
const stud: Draw = (g, w, h) => {
  disc(g, w / 2, h / 2, w / 2 - 1.5);
  g.fillStyle = fade(g, h, [TONES.red.base, TONES.red.dark]);
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 2;
  g.stroke();
};

export default { frames: { hero: { HeroUpgrade_skillGrade: [32, 32, stud] } } } satisfies Pictures;
