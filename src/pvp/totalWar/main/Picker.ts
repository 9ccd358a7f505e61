/*
 * Keeps a button and its fold-out list of choices in step. The owner calls `offer` with the labels
 * and then `mark` with the present choice. A tap on a choice only reports its index, and the
 * button changes when the owner calls `mark`.
 */
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { CHIP_PITCH, type ChipRow } from '../../shared/ChipRow';

const PER_LINE = 4;
const MARGIN = 20;

/** A button that shows the present choice. A tap opens a list below it, in which another one can be chosen. */
export class Picker extends BaseContainer {
  gBtnChoice: SimpleButton;
  gGroupChoices: Group;
  gChoices: ChipRow;
  private labels: readonly string[] = [];
  private chosen = -1;

  constructor() {
    super('skins.totalWarPicker');
    this.onTap(this.gBtnChoice, () => {
      this.gGroupChoices.visible = !this.gGroupChoices.visible;
    });
  }

  offer(labels: readonly string[], choose: (index: number) => void): void {
    this.labels = labels;
    this.gChoices.offer(
      labels,
      (index) => {
        this.gGroupChoices.visible = false;
        // Tapping the present choice just closes the list.
        if (index !== this.chosen) choose(index);
      },
      PER_LINE,
    );
    // A started row counts in full: 13 labels at 4 per line need 4 rows.
    this.gGroupChoices.height = Math.ceil(labels.length / PER_LINE) * CHIP_PITCH + MARGIN;
  }

  /**
   * Doesn't call `choose`, so the owner can use it inside that callback without a loop. An index
   * without a label, such as -1, leaves the button blank.
   */
  mark(index: number): void {
    this.chosen = index;
    this.gChoices.mark(index);
    this.gBtnChoice.label = this.labels[index] ?? '';
    this.gGroupChoices.visible = false;
  }
}
