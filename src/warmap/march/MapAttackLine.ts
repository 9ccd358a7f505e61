import { Pool } from '#core/pool/Pool';
import { Container } from '#engine/display/Container';
import { Image } from '#engine/ui/Image';

/** Whose march it is, as the player sees it. */
export const LineKind = { OWN: 1, ENEMY: 2, FRIEND: 3 } as const;

const STRIP_WIDTH = 20;
const STRIP_LENGTH = 512;
const IDLE_LINES = 60;
const OTHERS_ALPHA = 0.8;

/** A march's way, as a row of arrowheads. Nothing in it moves, so hundreds of them cost a frame nothing. */
export class MapAttackLine extends Container {
  private static readonly pool = new Pool(() => new MapAttackLine(), IDLE_LINES);
  private readonly strips: Image[] = [];

  static getLine(): MapAttackLine {
    return MapAttackLine.pool.take();
  }

  /** At a rotation of 0 it leads straight down. */
  drawLine(length: number, kind: number, rotation: number): void {
    const { strips } = this;
    while (strips.length * STRIP_LENGTH < length) strips.push(this.addChild(new Image()));
    for (const [i, strip] of strips.entries()) {
      const share = length / STRIP_LENGTH - i;
      strip.visible = share > 0;
      if (!strip.visible) continue;
      strip.position.set(-STRIP_WIDTH / 2, i * STRIP_LENGTH);
      strip.source = `march_json.march_line_${kind}_png`;
      strip.crop = share < 1 ? { x: 0, y: 0, width: 1, height: share } : null;
    }
    this.angle = rotation;
    this.alpha = kind === LineKind.OWN ? 1 : OTHERS_ALPHA;
  }

  destory(): void {
    this.removeFromParent();
    MapAttackLine.pool.giveBack(this);
  }
}
