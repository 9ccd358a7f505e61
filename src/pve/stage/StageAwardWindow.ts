import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { claimOrder } from '#activity/shared/ClaimState';
import type { BusEvent } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LumScroller } from '#ui/list/LumScroller';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';

/** A row with an award to claim, for dialogs. */
export class StageAwardItem extends ClaimRow<Claim> {
  constructor() {
    super('skins.StageAwardItem');
  }

  protected describe(claim: Claim): Claim {
    return claim;
  }
}

/** The awards for progress in a challenge, below a banner of 564 × 170. Those that can be claimed come first. */
export abstract class StageAwardWindow extends PopPanel {
  gImgBanner: Image;
  private readonly gList: LumScroller;

  /** `event` is sent on the bus when a state has changed. */
  constructor(
    titleId: number,
    bannerUrl: string,
    private readonly event: BusEvent,
    Row: typeof StageAwardItem,
  ) {
    super('skins.StageAwardWindow', Frame.DIALOG);
    this.setSubImgTitle(titleId);
    this.gImgBanner.loadByURL(bannerUrl);
    this.gList = this.addChild(new LumScroller(Row, 564, 582, 0, 9));
    this.gList.position.set(12, 240);
  }

  protected abstract claims(): Claim[];

  override active(): void {
    super.active();
    this.listen(this.event, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    this.gList.dataProvider = this.claims().sort((a, b) => claimOrder(a.state) - claimOrder(b.state));
  }
}
