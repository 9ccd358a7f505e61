/** Returns how far a movement has come after a part of its time. Both numbers are from 0 to 1. */
export type Easing = (ratio: number) => number;

export interface EasingFamily {
  /** Begins slowly. */
  readonly in: Easing;
  /** Ends slowly. */
  readonly out: Easing;
  readonly inOut: Easing;
}

/** Creates the three easings from one curve. `both` is another curve for `inOut`, if that needs one. */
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

/**
 * Moves like a ball that bounces until it lies still. These are four parabolas, each a quarter as high as the one
 * before.
 */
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
  /** Moves a tenth too far and then back. */
  back: family(back(1.70158), back(1.70158 * 1.525)),
  bounce: family((t) => 1 - bounceOut(1 - t)),
};
