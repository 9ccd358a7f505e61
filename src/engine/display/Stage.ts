import { enterStage } from './asDisplay';
import { Container } from './Container';

/** The root of the display list, as large as the page shows of it, in design pixels. */
export class Stage extends Container {
  stageWidth: number;
  stageHeight: number;

  constructor(width: number, height: number) {
    super();
    this.stageWidth = width;
    this.stageHeight = height;
    this.touchEnabled = true;
    enterStage(this, this);
  }

  override get width(): number {
    return this.stageWidth;
  }

  override get height(): number {
    return this.stageHeight;
  }
}
