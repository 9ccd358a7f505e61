/*
 * Keeps eighteen glowing pictures drifting upwards over the whole stage. They are made once and
 * reused: one that passes the top edge starts again at the bottom, at a new random x. The frame
 * callback is registered while the container is on the stage and removed when it leaves, so a
 * container that was taken off costs no work per frame.
 */
import { Image } from '#core/picture/Image';
import { GameUtil } from '#core/util/GameUtil';
import { Container } from '#engine/display/Container';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Clock } from '#engine/time/Clock';

const COUNT = 18;
/** The speed in pixels per millisecond. */
const RISE = 0.05;

interface Spark {
  readonly image: Image;
  readonly speed: number;
  /** The spark's progress on its way. Its sideways movement and its brightness depend on this. */
  phase: number;
}

/** Sparks that rise from the torches in the background picture. */
export class Sparks extends Container {
  /**
   * This initializer runs right after super(), so addChild already works here, and the list is
   * complete before the first frame.
   */
  private readonly sparks: Spark[] = Array.from({ length: COUNT }, () => {
    const image = this.addChild(new Image('login_json.spark_png'));
    const size = 0.4 + Math.random() * 0.9;
    image.scale.set(size, size);
    image.blendMode = 'add';
    image.position.set(Math.random() * GameUtil.stageWidth, Math.random() * GameUtil.stageHeight);
    // Speeds lie between 0.025 and 0.075; at 0.05, a spark takes 20 seconds for 1000 pixels.
    return { image, speed: RISE * (0.5 + Math.random()), phase: Math.random() * 10 };
  });

  constructor() {
    super();
    const clock = Clock.getInstance();
    this.addEventListener(EngineEvent.ADDED_TO_STAGE, () => clock.addFrame(this.move, this));
    this.addEventListener(EngineEvent.REMOVED_FROM_STAGE, () => clock.removeFrame(this.move, this));
  }

  private move(elapsed: number): void {
    for (const spark of this.sparks) {
      const { image, speed } = spark;
      spark.phase += elapsed / 900;
      image.x += Math.sin(spark.phase) * 0.6;
      image.y -= speed * elapsed;
      // Stays between 0.05 and 0.85, so a spark gets faint but doesn't vanish.
      image.alpha = 0.45 + 0.4 * Math.sin(spark.phase * 1.7);
      if (image.y > 0) continue;
      image.position.set(Math.random() * GameUtil.stageWidth, GameUtil.stageHeight);
    }
  }
}
