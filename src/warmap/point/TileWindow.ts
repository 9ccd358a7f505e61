import { EventName } from '#core/bus/EventName';
import { Timer } from '#core/time/Timer';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { MapCheckVo } from '../tile/MapCheckVo';

const TITLE = 51;
const TICKS_A_SECOND = 2;

/** A window with the details of a tile. It updates when the server sends new ones. */
export abstract class TileWindow extends PopPanel {
  protected detail: MapCheckVo;

  constructor(skinName: string) {
    super(skinName, Frame.DIALOG_RISING);
    this.setSubImgTitle(TITLE);
  }

  protected abstract updateView(): void;

  /** Runs once a second while `isTicking` is set. */
  protected abstract onSecond(): void;

  protected set isTicking(value: boolean) {
    if (value) Timer.add(TICKS_A_SECOND, 0, this, this.onSecond);
    else Timer.remove(this, this.onSecond);
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.MAP_CHECK_VO_UPDATE, ({ data }) => {
      if (data.posKey !== this.detail.posKey) return;
      this.detail = data;
      this.updateView();
    });
  }

  override deActive(): void {
    super.deActive();
    this.isTicking = false;
  }

  showPanel(detail: MapCheckVo): void {
    this.detail = detail;
    this.open();
    this.updateView();
  }
}
