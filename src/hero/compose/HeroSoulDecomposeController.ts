/*
 * Sends the chosen cards and heroes to the server and opens windows with what comes back. Preview
 * and decomposition share one command and one answer class and differ just in `opType`. A
 * preview's result is handled where it was asked for. The result of a decomposition goes through
 * the general message listener, which also tells the page to update.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { type Attempt, attempt } from '#core/wire/Attempt';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { type MaterialPick, PickType } from '../config/materials';
import { C_HERO_SOUL_DECOMPOSE, DecomposeOp, M_HERO_SOUL_DECOMPOSE } from './messages';

const { creatPanel } = PopPanelManager;
/**
 * The count goes through its text to become a plain number, which is exact up to 2^53 - 1.
 */
const itemsOf = ({ list }: M_HERO_SOUL_DECOMPOSE) =>
  list.map(({ tid, count }) => ({ tid, count: Number(count.toString()) }));

export class HeroSoulDecomposeController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_HERO_SOUL_PANEL, ({ data }) =>
      creatPanel('heroSoulDecompose.HeroSoulPanel')?.showPanel(data ?? 0),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_HERO_SOUL_DECOMPOSE, (answer) => {
      // A preview answers with the same message class. Without this return it would update the
      // page and show a reward window, though nothing has been decomposed.
      if (answer.opType.value === DecomposeOp.PREVIEW) return;
      this.dispatcherEvent(EventName.HERO_SOUL_DECOMPOSE_UPDATE);
      creatPanel('heroSoulDecompose.HeroSoulDecomposeGetPropPanel')?.showPanel(itemsOf(answer));
    });
  }

  /** Shows what these cards and heroes would give. The preview's button decomposes exactly these. */
  preview(picks: readonly MaterialPick[]): void {
    this.send(picks, DecomposeOp.PREVIEW).done((answer) => {
      // The player may have left the window, or still has to answer an earlier preview.
      if (PopPanelManager.getPanel('heroSoulDecompose.HeroSoulPanel')?.isOnTop)
        creatPanel('heroSoulDecompose.HeroSoulDecomposePreviewPanel')?.showPanel(itemsOf(answer), picks);
    });
  }

  decompose(picks: readonly MaterialPick[]): Attempt<unknown> {
    return this.send(picks, DecomposeOp.DECOMPOSE);
  }

  private send(picks: readonly MaterialPick[], opType: number): Attempt<M_HERO_SOUL_DECOMPOSE> {
    // Cards and heroes travel in separate lists, because their ids are looked up in different
    // places. Item 5, hero 7 and item 9 become `soulList` [5, 9] and `heroList` [7].
    const idsOf = (wanted: number) => picks.filter(({ type }) => type === wanted).map(({ id }) => id);
    const command = { soulList: idsOf(PickType.ITEM), heroList: idsOf(PickType.HERO), opType };
    return attempt(C_HERO_SOUL_DECOMPOSE, command).until(M_HERO_SOUL_DECOMPOSE);
  }
}
