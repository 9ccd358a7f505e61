/*
 * Draws one look as a cell of a list: its picture, name, lock, marks and remaining time. The entry
 * gives the kind, which selects the wardrobe in `RoleMsgManager` that knows the worn look and the
 * new ones. A look that can expire gets a countdown, whose end draws the cell again. The
 * subclasses only fix the size for their kind.
 */
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { LookPicture } from './LookPicture';
import type { LookVo } from './LookVo';
import type { LookKind } from './messages';
import { RoleMsgManager } from './RoleMsgManager';

/**
 * Carries the kind beside the look, as a `LookVo` doesn't tell its own kind.
 */
export interface LookEntry {
  readonly kind: LookKind;
  readonly look: LookVo;
}

/** The size of a cell for each kind of look. */
export const LOOK_CELLS: Record<LookKind, { width: number; height: number }> = {
  headFrame: { width: 170, height: 190 },
  talkFrame: { width: 170, height: 160 },
  mainCitySkin: { width: 260, height: 196 },
  title: { width: 260, height: 130 },
  mainCityPlate: { width: 260, height: 130 },
};

/** The height at the bottom of a cell for the look's name, or for its name and the remaining time. */
const FOOT = { named: 36, timed: 58 };

/** The base for cells that show a look: a frame, a title, a city's skin or its name plate. */
export abstract class LookItem extends BaseItemRenderer<LookEntry> {
  gPlace: Group;
  gImgSelect: Image;
  gImgUsed: Image;
  gImgNew: Image;
  gLock: Group;
  gTxtName: Label;
  gTxtTime: Label;
  private gPicture: LookPicture;

  constructor(size: { readonly width: number; readonly height: number }) {
    super('skins.mainRoleLookItem');
    Object.assign(this, size);
  }

  protected override configUI(): void {
    // `draw` relies on this picture, so it must exist before the first row is drawn.
    this.gPicture = this.gPlace.addChild(new LookPicture());
  }

  protected override drawRow(): void {
    this.draw();
  }

  /**
   * The selection has no field of its own; the visible marker is the state.
   */
  override get selected(): boolean {
    return this.gImgSelect.visible;
  }

  override set selected(value: boolean) {
    this.gImgSelect.visible = value;
  }

  /**
   * Apart from `drawRow` so that the countdown can call it too. It sets every part anew, as the
   * cell may have shown another look before.
   */
  private draw(): void {
    const { kind, look } = this.data;
    const { used, marks } = RoleMsgManager.getInstance()[kind];
    this.gPicture.show(kind, look);
    this.gTxtName.text = look.name;
    this.gLock.visible = !look.isActive;
    // Compares objects and not ids, so `used` must be the very object that the list holds.
    this.gImgUsed.visible = look === used;
    this.gImgNew.visible = marks.has(look.id);
    // A countdown left from the look drawn before would go on writing its time into this cell.
    stopCountDown(this.gTxtTime);
    this.gTxtTime.text = '';
    // `expireDate` is 0 for a look that doesn't expire, and an expired look isn't active; both go
    // without a time.
    const isTimed = look.isActive && !!look.expireDate;
    // Only `bottom` changes; the time needs a second line, so the picture's place ends 58 above
    // the cell's bottom instead of 36.
    this.gPlace.anchors = { ...this.gPlace.anchors, bottom: isTimed ? FOOT.timed : FOOT.named };
    if (!isTimed) return;
    countDown(
      this.gTxtTime,
      look.expireDate,
      (seconds) => TimeUtil.getTimeStrBySeconds5(seconds),
      () => {
        // An expired look shouldn't count as new any longer. Drawing again then shows the lock and
        // drops the time.
        marks.remove(look.id);
        this.draw();
      },
    );
  }
}

/**
 * Takes no arguments, like its siblings, because the list creates its cells from the bare class.
 */
export class MainRoleChangHeadFrameItem extends LookItem {
  constructor() {
    super(LOOK_CELLS.headFrame);
  }
}

export class MainRoleChangeTalkFrameItem extends LookItem {
  constructor() {
    super(LOOK_CELLS.talkFrame);
  }
}

export class MainRoleChangeMainCitySkinItem extends LookItem {
  constructor() {
    super(LOOK_CELLS.mainCitySkin);
  }
}

export class MainRoleChangeTitleItem extends LookItem {
  constructor() {
    super(LOOK_CELLS.title);
  }
}

export class MainRoleChangeMainCityPlateItem extends LookItem {
  constructor() {
    super(LOOK_CELLS.mainCityPlate);
  }
}
