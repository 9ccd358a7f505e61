import { Group } from '../layout/Group';
import { enterStage } from './asDisplay';
import { IdleGroups } from './IdleGroups';

/** The root of the display list. Its size is in design pixels. */
export class Stage extends Group {
  readonly idleGroups = new IdleGroups();

  /** How many objects have come onto the stage since the last frame. */
  newcomers = 0;

  constructor(width: number, height: number) {
    super();
    this.width = width;
    this.height = height;
    this.touchEnabled = true;
    enterStage(this, this);
  }

  get stageWidth(): number {
    return this.width;
  }

  set stageWidth(value: number) {
    this.width = value;
  }

  get stageHeight(): number {
    return this.height;
  }

  set stageHeight(value: number) {
    this.height = value;
  }
}
