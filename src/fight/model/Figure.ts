import type { LumEvent } from '#core/bus/LumEvent';
import { MovieClip } from '#core/clip/MovieClip';
import { MovieClipDataManager } from '#core/clip/MovieClipDataManager';
import { UrlManager } from '#core/url/UrlManager';
import type { FigureAction } from './ModelFrameConfigVo';
import { ModelManager } from './ModelManager';

const { MOVIECLIP_DATA_READY } = MovieClipDataManager;

/**
 * One soldier or hero, facing right, with his feet at the origin. He loads his own pictures, and is invisible until
 * then.
 */
export class Figure extends MovieClip {
  modelId = 0;
  action: FigureAction = 'stand';
  /** How far the figure is ahead in its loop, as a share of it. Different values keep a squad from moving in step. */
  lead = 0;
  private url = '';
  private loops = true;
  private readonly sheets = MovieClipDataManager.getInstance();

  constructor() {
    super();
    this.isFrameAnimation = true;
  }

  /** Sets the pictures. Soldiers have one set for each side; a hero has only the attackers'. */
  setModel(modelId: number, isAttacker = true): void {
    this.modelId = modelId;
    this.url = UrlManager.getBodyURL2(modelId, isAttacker);
    this.sheets.addEventListener(MOVIECLIP_DATA_READY, this.onSheet, this);
    if (this.sheets.hasMovieClipData(this.url)) this.fill();
    else this.sheets.loadMovieClipData(this.url);
  }

  /**
   * Plays the action, and returns its duration in milliseconds, even if the pictures are missing. 0 if the model
   * doesn't have this action.
   */
  act(action: FigureAction, loop = false): number {
    const frames = ModelManager.getInstance().getModelFrame(this.modelId, action);
    if (!frames) return 0;
    const { startFrame, endFrame } = frames;
    this.action = action;
    this.loops = loop;
    this.delay = frames.delay;
    // The result may be a fraction of a frame. That spreads the figures' changes of pictures over the frames.
    const lead = loop ? (this.lead % 1) * (endFrame - startFrame) : 0;
    this.gotoAndPlay(startFrame + lead, loop, startFrame, endFrame);
    return frames.duration;
  }

  override dispose(): void {
    this.sheets.removeEventListener(MOVIECLIP_DATA_READY, this.onSheet, this);
    this.modelId = 0;
    this.url = '';
    this.action = 'stand';
    this.loops = true;
    super.dispose();
  }

  private onSheet({ data: url }: LumEvent<string>): void {
    if (url === this.url) this.fill();
  }

  private fill(): void {
    this.sheets.removeEventListener(MOVIECLIP_DATA_READY, this.onSheet, this);
    this.movieClipData = this.sheets.getMovieClipData(this.url);
    this.act(this.action, this.loops);
  }
}
