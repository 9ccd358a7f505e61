export type FigureAction = 'stand' | 'run' | 'attack' | 'skill' | 'die';

/** The value for one action in a row of the model table. */
export type FrameRow = readonly [startFrame: number, endFrame: number, delay: number];

/** The frames of a model's sheet that show one action. */
export class ModelFrameConfigVo {
  readonly startFrame: number;
  readonly endFrame: number;
  /** Milliseconds that a frame is shown. */
  readonly delay: number;

  constructor([startFrame, endFrame, delay]: FrameRow) {
    this.startFrame = startFrame;
    this.endFrame = endFrame;
    this.delay = delay;
  }

  get duration(): number {
    return (this.endFrame - this.startFrame + 1) * this.delay;
  }
}
