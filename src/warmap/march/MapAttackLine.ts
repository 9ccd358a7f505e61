import { Container } from '#engine/display/Container';
import { EngineImage } from '#engine/ui/EngineImage';

/** Whether a march belongs to the player, an enemy or a friend. */
export const LineKind = { OWN: 1, ENEMY: 2, FRIEND: 3 } as const;

const STRIP_WIDTH = 20;
const STRIP_LENGTH = 512;
const OTHERS_ALPHA = 0.8;

/** The way of a march, drawn as a row of arrowheads. They don't move, so hundreds of lines need no work in a frame. */
export class MapAttackLine extends Container {
  /** The picture of a strip has a fixed length. Two strips are long enough for most marches. */
  private readonly strips = [this.addChild(new EngineImage()), this.addChild(new EngineImage())];

  /** Draws the line. At a rotation of 0 it leads straight down. */
  drawLine(length: number, kind: number, rotation: number): void {
    const { strips } = this;
    while (strips.length * STRIP_LENGTH < length) strips.push(this.addChild(new EngineImage()));
    for (const [i, strip] of strips.entries()) {
      strip.position.set(-STRIP_WIDTH / 2, i * STRIP_LENGTH);
      strip.source = `march_json.march_line_${kind}_png`;
      // A strip that isn't needed is cropped to nothing, since hiding it makes the renderer rebuild the whole layer.
      strip.crop = { x: 0, y: 0, width: 1, height: Math.min(1, Math.max(0, length / STRIP_LENGTH - i)) };
    }
    this.angle = rotation;
    this.alpha = kind === LineKind.OWN ? 1 : OTHERS_ALPHA;
  }
}
