import type { Image } from '#core/picture/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropLike, PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';

/** What a row shows of its stage. */
export interface StageLook {
  /** One or two characters on the stage's crest. Its colour depends on `grade`, from 1 to 6. */
  readonly sign: string;
  readonly grade: number;
  readonly name: string;
  /** Markup beside the name. */
  readonly note: string;
  readonly awards: readonly PropLike[];
  /** Why the stage can't be entered yet; empty if it can. */
  readonly lock: string;
  readonly isPassed: boolean;
  readonly challenge: () => void;
  readonly sweep: () => void;
}

/** A stage in a list. It can be fought until it is passed, and swept after that. */
export abstract class StageRow<Row> extends BaseItemRenderer<Row> {
  gImgNext: Image;
  gImgCrest: Image;
  gTxtSign: Label;
  gTxtName: Label;
  gTxtNote: Label;
  gAwards: PropRow;
  gBtnChallenge: SimpleButton;
  gBtnSweep: SimpleButton;
  gImgLock: Image;
  gTxtLock: Label;
  private gStage?: StageLook;

  constructor(skinName = 'skins.StageRow') {
    super(skinName);
  }

  protected abstract describe(row: Row): StageLook;

  protected override configUI(): void {
    this.onTap(this.gBtnChallenge, () => this.gStage?.challenge());
    this.onTap(this.gBtnSweep, () => this.gStage?.sweep());
  }

  protected override drawRow(row: Row): void {
    this.gStage = this.describe(row);
    const { sign, grade, name, note, awards, lock, isPassed } = this.gStage;
    this.gImgCrest.source = `stage_json.stage_crest_${grade}_png`;
    this.gTxtSign.text = sign;
    this.gTxtName.text = name;
    this.gTxtNote.htmlText = note;
    this.gAwards.swap(awards);
    this.gImgNext.visible = this.gBtnChallenge.visible = !lock && !isPassed;
    this.gBtnSweep.visible = !lock && isPassed;
    this.gImgLock.visible = !!lock;
    this.gTxtLock.text = lock;
  }
}
