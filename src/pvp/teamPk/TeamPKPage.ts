import { PopTabView } from '#ui/base/PopTabView';

/** A page as large as its window, whose close button it leaves within reach. */
export class TeamPKPage extends PopTabView {
  constructor(skinName: string) {
    super(skinName);
    this.touchArea = false;
  }
}
