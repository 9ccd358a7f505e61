/** A row of the effect configuration. */
export class EffectConfigVo {
  id = 0;
  /** The name of the animation's files. */
  src = '';
  /** 1 for an animation that is repeated until the effect is reset. */
  loop = 1;
  /** The time in milliseconds for which each frame is shown. */
  delay = 68;
  scaleX = 1;
  scaleY = 1;
}
