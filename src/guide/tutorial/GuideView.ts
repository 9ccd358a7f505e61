import { StageView } from '#ui/base/StageView';

/** A view of the tutorial that has the whole screen, and all touches, while it is shown. */
export class GuideView extends StageView {
  constructor(skinName?: string) {
    super(skinName);
    this.touchEnabled = this.touchArea = true;
  }
}
