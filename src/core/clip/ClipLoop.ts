import { reportFault } from '#engine/base/fault';
import { single } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import { FrameTimer } from '../time/FrameTimer';

/** The parts of a clip that the loop uses. */
interface Stepped {
  /** If this is false, the clip is removed from the loop at the end of the frame. */
  readonly runs: boolean;
  /** Set by the loop. */
  inLoop: boolean;
  step(now: number): void;
}

/** Updates all running clips. There may be hundreds, so nothing is allocated in a frame. */
export class ClipLoop {
  private readonly clips: Stepped[] = [];
  private readonly clock = Clock.getInstance();

  constructor() {
    FrameTimer.getInstance().add(1, 0, this, this.frame);
  }

  static getInstance(): ClipLoop {
    return single(ClipLoop);
  }

  add(clip: Stepped): void {
    if (clip.inLoop) return;
    clip.inLoop = true;
    this.clips.push(clip);
  }

  private frame(): void {
    const { clips } = this;
    const now = this.clock.ran;
    // Clips that are added during this loop have their first step in the next frame.
    const count = clips.length;
    for (let i = 0; i < count; i++) {
      try {
        if (clips[i].runs) clips[i].step(now);
      } catch (error) {
        reportFault(error, 'clip');
      }
    }
    let kept = 0;
    for (const clip of clips) {
      clip.inLoop = clip.runs;
      if (clip.inLoop) clips[kept++] = clip;
    }
    clips.length = kept;
  }
}
