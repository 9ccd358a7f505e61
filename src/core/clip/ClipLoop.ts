import { reportFault } from '#engine/base/fault';
import { single } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import { FrameTimer } from '../time/FrameTimer';

/** What the loop needs of a clip. */
interface Stepped {
  /** False takes it out of the loop with the end of the frame. */
  readonly runs: boolean;
  /** Kept by the loop. */
  inLoop: boolean;
  step(now: number): void;
}

/** Moves on all clips that play, with nothing to allocate in a frame: there may be hundreds. */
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
    // Those that come while others end have their first step in the next frame.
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
