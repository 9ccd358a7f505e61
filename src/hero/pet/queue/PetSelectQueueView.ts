/*
 * Shows saved queues as rows and turns taps on their buttons into events. The caller hands the
 * queues to show, which cuts the list, sizes the window and fills the rows. The rows change
 * nothing themselves: choosing sends the whole queue, while overwriting and renaming send just its
 * id. When PET_QUEUE_UPDATE arrives, the same queue objects are drawn again.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PET_PLACES } from '../configs';
import { PetManager } from '../PetManager';
import { PetQueueVo } from '../PetQueueVo';
import { PetHeadMiniItem2 } from './PetHeadMiniItem2';

const TEXT_UNNAMED = 14330;
const TEXT_TITLE = 14362;
const WIDTH = 588;
const ROW = { x: 20, y: 66, pitch: 168 };

/** A row with a saved queue: its name, its pets and its buttons. */
class PetSelectQueueItem extends BaseContainer {
  gTxtName: Label;
  gGroupPets: Group;
  gBtnChoose: SimpleButton;
  gBtnKeep: SimpleButton;
  gBtnRename: SimpleButton;
  private readonly faces = Array.from({ length: PET_PLACES }, () => new PetHeadMiniItem2());
  private queue = new PetQueueVo();

  constructor() {
    super('skins.petSelectQueueItemSkin');
    for (const [at, face] of this.faces.entries()) this.gGroupPets.addChild(face).x = at * 112;
    this.onTap(this.gBtnChoose, () => this.appDispatcher(EventName.PET_SELECT_SAVE_QUEUE, this.queue));
    this.onTap(this.gBtnKeep, () => this.appDispatcher(EventName.PET_OVERWRITE_QUEUE, this.queue.id));
    this.onTap(this.gBtnRename, () => this.appDispatcher(EventName.OPEN_PET_QUEUE_RENAME, this.queue.id));
  }

  setData(index: number, queue: PetQueueVo): void {
    this.queue = queue;
    this.gTxtName.text = `${index}.${queue.name || LanguageUtil.getLanguage(TEXT_UNNAMED, index)}`;
    // Places count from 1 and faces from 0, so the first face looks for pos 1. A place that isn't
    // in posList gives null, which empties its face.
    for (const [at, face] of this.faces.entries())
      face.setData(queue.posList.find(({ pos }) => pos === at + 1) ?? null);
  }
}

/** Lists the queues that are unlocked. */
export class PetSelectQueueView extends PopPanel {
  private readonly rows: PetSelectQueueItem[] = [];
  private queues: readonly PetQueueVo[] = [];

  constructor() {
    super('', Frame.DIALOG);
    this.setTitle(LanguageUtil.getLanguage(TEXT_TITLE));
  }

  static getInstance(): PetSelectQueueView {
    return single(PetSelectQueueView);
  }

  show(queues: readonly PetQueueVo[]): void {
    // The slice holds the same queue objects, so changes inside them appear at the next
    // updateRows. Queues added to the caller's list later need another show.
    this.queues = queues.slice(0, PetManager.getInstance().petQueueUnlockNum);
    // Three queues give a height of 66 + 3 * 168 + 14 = 584.
    this.setSize(WIDTH, ROW.y + this.queues.length * ROW.pitch + 14);
    this.open();
    this.updateRows();
  }

  hide(): void {
    this.close();
  }

  override active(): void {
    super.active();
    this.listen(EventName.PET_QUEUE_UPDATE, this.updateRows);
    // The window hears the event of its own rows, so choosing a queue also closes it.
    this.listen(EventName.PET_SELECT_SAVE_QUEUE, this.hide);
  }

  private updateRows(): void {
    const { rows, queues } = this;
    for (const [at, queue] of queues.entries()) {
      // A row is made when its index is first needed and is then reused.
      rows[at] ??= this.addChild(new PetSelectQueueItem());
      rows[at].position.set(ROW.x, ROW.y + at * ROW.pitch);
      rows[at].setData(queue.id, queue);
    }
    // Rows left from a longer list are hidden, not removed, so that a later list can use them
    // again.
    for (const [at, row] of rows.entries()) row.visible = at < queues.length;
  }
}
