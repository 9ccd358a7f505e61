/** A row of the effect configuration. */
export class EffectConfigVo {
  id = 0;
  /** Names the animation's files. */
  src = '';
  /** 1 plays on until the effect is reset. */
  loop = 1;
  /** Milliseconds that a frame is shown. */
  delay = 68;
  scaleX = 1;
  scaleY = 1;
}
