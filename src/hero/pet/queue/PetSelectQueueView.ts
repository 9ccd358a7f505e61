import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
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
const WIDTH = 540;
const ROW = { x: 15, y: 70, pitch: 100 };

/** A saved queue: its name and its pets, and what can be done with it. */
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
    for (const [at, face] of this.faces.entries())
      face.setData(queue.posList.find(({ pos }) => pos === at + 1) ?? null);
  }
}

/** The saved queues that are open. A touch beside it closes it. */
export class PetSelectQueueView extends PopPanel {
  gTipsBg: Image;
  private readonly rows: PetSelectQueueItem[] = [];
  private queues: readonly PetQueueVo[] = [];
  private owner: DisplayObject | null = null;

  constructor() {
    super('skins.petSelectQueueViewSkin', Frame.BARE);
    // Not a watch on the stage: the rename dialog opens over this, and a touch in there isn't one beside it.
    this.gBgMask.touchEnabled = true;
    this.onTap(this.gBgMask, this.hide);
  }

  static getInstance(): PetSelectQueueView {
    return single(PetSelectQueueView);
  }

  /** Puts the lower edge there, in the coordinates of the view that it was shown over. */
  set bottom(y: number) {
    this.y = Math.max(0, (this.owner?.toGlobal({ x: 0, y }).y ?? y) - this.height);
    this.dreawMask();
  }

  show(queues: readonly PetQueueVo[], owner: DisplayObject): void {
    this.queues = queues.slice(0, PetManager.getInstance().petQueueUnlockNum);
    this.owner = owner;
    this.setSize(WIDTH, ROW.y + this.queues.length * ROW.pitch + 14);
    this.open();
    this.updateRows();
  }

  hide(): void {
    this.close();
  }

  override active(): void {
    super.active();
    this.listen(GameDispatcher.getInstance(), EventName.PET_QUEUE_UPDATE, this.updateRows);
    this.listen(GameDispatcher.getInstance(), EventName.PET_SELECT_SAVE_QUEUE, this.hide);
  }

  private updateRows(): void {
    const { rows, queues } = this;
    for (const [at, queue] of queues.entries()) {
      rows[at] ??= this.addChild(new PetSelectQueueItem());
      rows[at].position.set(ROW.x, ROW.y + at * ROW.pitch);
      rows[at].setData(queue.id, queue);
    }
    for (const [at, row] of rows.entries()) row.visible = at < queues.length;
  }
}
