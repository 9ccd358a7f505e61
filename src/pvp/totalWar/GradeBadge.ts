/*
 * Draws the grade of a score as a main emblem, with a second picture for the step within it.
 * Setting `score` looks both up through the manager and exchanges the pictures.
 */
import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { totalWar } from './data/TotalWarManager';

/** The emblem of a score's grade, 200 × 200. */
export class GradeBadge extends BaseContainer {
  gImgGradeIcon: Image;
  gImgGrade2Icon: Image;

  constructor() {
    super('skins.totalWarGradeBadge');
  }

  set score(score: number) {
    const step = totalWar().getGrade2(score);
    this.gImgGradeIcon.source = `totalWar_json.grade_${totalWar().getGrade1(score)}_png`;
    // There is no picture for step 0, so the image is hidden and its source left alone.
    this.gImgGrade2Icon.visible = step > 0;
    if (step > 0) this.gImgGrade2Icon.source = `totalWar_json.grade2_${step}_png`;
  }
}
