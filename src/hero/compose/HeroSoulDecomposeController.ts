import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { type MaterialPick, PickType } from '../config/materials';
import { C_HERO_SOUL_DECOMPOSE, DecomposeOp, M_HERO_SOUL_DECOMPOSE } from './messages';

const { creatPanel } = PopPanelManager;

export class HeroSoulDecomposeController extends Controller {
  /** What the last request was about, and so what a preview speaks of. */
  decomposeList: readonly MaterialPick[] = [];

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_HERO_SOUL_PANEL, ({ data }) =>
      creatPanel('heroSoulDecompose.HeroSoulPanel')?.showPanel(data ?? 0),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_HERO_SOUL_DECOMPOSE, ({ list, opType }) => {
      const items = list.map(({ tid, count }) => ({ tid, count: Number(count.toString()) }));
      if (opType.value === DecomposeOp.PREVIEW) {
        creatPanel('heroSoulDecompose.HeroSoulDecomposePreviewPanel')?.showPanel(items);
        return;
      }
      this.dispatcherEvent(EventName.HERO_SOUL_DECOMPOSE_UPDATE);
      creatPanel('heroSoulDecompose.HeroSoulDecomposeGetPropPanel')?.showPanel(items);
    });
  }

  override clear(): void {
    this.decomposeList = [];
  }

  sendHeroSoulDecompose(list: readonly MaterialPick[], opType: number = DecomposeOp.PREVIEW): void {
    const idsOf = (wanted: number) => list.filter(({ type }) => type === wanted).map(({ id }) => id);
    this.decomposeList = list;
    attempt(C_HERO_SOUL_DECOMPOSE, { soulList: idsOf(PickType.ITEM), heroList: idsOf(PickType.HERO), opType }).until(
      M_HERO_SOUL_DECOMPOSE,
    );
  }
}
