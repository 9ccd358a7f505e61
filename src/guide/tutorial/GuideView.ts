import { StageView } from '#ui/base/StageView';

/** The base for views of the tutorial that cover the whole screen and take all touches. */
export class GuideView extends StageView {
  constructor(skinName?: string) {
    super(skinName);
    this.touchEnabled = this.touchArea = true;
  }
}
