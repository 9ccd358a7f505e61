/** How far a movement has come when `ratio` of its time, from 0 to 1, is over. */
export type Easing = (ratio: number) => number;

export interface EasingFamily {
  /** Begins gently. */
  readonly in: Easing;
  /** Ends gently. */
  readonly out: Easing;
  readonly inOut: Easing;
}

/** Everything follows from the first curve; `both` is the one for the halves of `inOut` where that differs. */
function family(curve: Easing, both = curve): EasingFamily {
  return {
    in: curve,
    out: (t) => 1 - curve(1 - t),
    inOut: (t) => (t < 0.5 ? both(2 * t) / 2 : 1 - both(2 - 2 * t) / 2),
  };
}

function back(overshoot: number): Easing {
  return (t) => t * t * ((overshoot + 1) * t - overshoot);
}

/** A ball's way to rest: four parabolas, each a quarter as high as the one before. */
function bounceOut(t: number): number {
  if (t < 1 / 2.75) return 7.5625 * t ** 2;
  if (t < 2 / 2.75) return 7.5625 * (t - 1.5 / 2.75) ** 2 + 0.75;
  if (t < 2.5 / 2.75) return 7.5625 * (t - 2.25 / 2.75) ** 2 + 0.9375;
  return 7.5625 * (t - 2.625 / 2.75) ** 2 + 0.984375;
}

/** `ease.quad.out` and so on. */
export const ease = {
  linear: ((t) => t) as Easing,
  sine: family((t) => 1 - Math.cos((t * Math.PI) / 2)),
  quad: family((t) => t ** 2),
  cubic: family((t) => t ** 3),
  quart: family((t) => t ** 4),
  quint: family((t) => t ** 5),
  circ: family((t) => 1 - Math.sqrt(1 - t * t)),
  /** Goes a tenth too far. */
  back: family(back(1.70158), back(1.70158 * 1.525)),
  bounce: family((t) => 1 - bounceOut(1 - t)),
};
