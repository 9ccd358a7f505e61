/*
 * Writes a title and then one line of pictures for each bonus of a skill, and fades them all out
 * together. A single chain of tween steps on the container sets the pace, from the first line to
 * the final callback. Each line also has its own fade-in and a gleam as wide as itself. Because
 * the chain belongs to the container, reset can break it off at any point, and the callbacks still
 * to come are then not called.
 */
import { AttType } from '#core/const/AttType';
import { Container } from '#engine/display/Container';
import { stopTweens } from '#engine/time/tween';
import type { HeroGroupSkillConfigVo } from '#hero/config/configs';
import { ImageFront } from '#ui/text/ImageFront';
import { HeldEffects } from '../../field/HeldEffects';
import { FightTween } from '../../time/FightClock';
import { FightEffect } from '../../time/FightEffect';

const GLEAM = { effectId: 1512, width: 200 };
const LINE_PITCH = 40;
const NEXT_LINE = 200;
const STANDS = 500;
const FADES = 500;

/** Some bonuses have no picture of their own, and use that of the attribute that they raise. */
const PICTURED_AS: Readonly<Record<number, number | undefined>> = {
  [AttType.BING_LI_JIA_CHENG]: AttType.DAI_BING_SHU,
  [AttType.BING_LI_2]: AttType.DAI_BING_SHU,
  [AttType.MING_ZHONG_JIA_CHENG]: AttType.MING_ZHONG,
  [AttType.SHAN_BI_JIA_CHENG]: AttType.SHAN_BI,
  [AttType.BAO_JI_JIA_CHENG]: AttType.BAO_JI,
  [AttType.KANG_BAO_JIA_CHENG]: AttType.KANG_BAO,
  [AttType.GONG_JI_JIA_CHENG]: AttType.GONG_JI,
  [AttType.FANG_YU_JIA_CHENG]: AttType.FANG_YU,
  [AttType.SOLDIER_STRONG_INC]: AttType.SOLDIER_STRONG,
};

/**
 * A value other than 0 is written as it is, otherwise the rate is written in whole percent,
 * rounded down: 1599 becomes "15%". Each character, the percent sign included, becomes a picture
 * of its own.
 */
export function bonusPictures({ type, value, rate }: { type: number; value: number; rate: number }): string[] {
  const amount = value ? `${value}` : `${Math.floor(rate / 100)}%`;
  return [
    `front_fightAtt_json.${PICTURED_AS[type] ?? type}_png`,
    ...[...amount].map((sign) => `fight50_json.${sign}_png`),
  ];
}

/** The bonuses of a combo skill, one in each line. */
export class FightComboSkillAtt extends Container {
  private readonly lines: ImageFront[] = [];
  private readonly gleams = new HeldEffects();

  /** `onIcon` is called when the lines begin to fade, and `onEnd` when they have disappeared. */
  show({ attList }: HeroGroupSkillConfigVo, onIcon: () => void, onEnd: () => void, owner?: unknown): void {
    this.reset();
    this.addLine(['front_fightAtt_json.title_png']);
    // With three bonuses the last line comes after 600 ms, onIcon after 1100 and onEnd after 1600.
    const steps = FightTween.get<Container>(this);
    for (const bonus of attList) steps.wait(NEXT_LINE).call(() => this.addLine(bonusPictures(bonus)));
    steps
      .wait(STANDS)
      .call(onIcon, owner)
      .to({ alpha: 0 }, FADES)
      .call(() => {
        // This has to come before onEnd, which may start the next show. Afterwards it would wipe
        // out the new lines and stop their steps.
        this.reset();
        onEnd.call(owner);
      });
  }

  reset(): void {
    stopTweens(this);
    this.gleams.clear();
    for (const line of this.lines.splice(0)) {
      // The fade-in runs on the line and not on the container, so it has to be stopped separately.
      stopTweens(line);
      line.reset();
    }
    this.alpha = 1;
  }

  private addLine(pictures: readonly string[]): void {
    const line = ImageFront.getImageFront();
    line.setTextByClassName(pictures);
    // The line isn't in the list yet, so its length is this line's index: the title stands at 0,
    // the first bonus at 40.
    line.y = LINE_PITCH * this.lines.length;
    line.alpha = 0;
    FightTween.get(line).to({ alpha: 1 }, 300);
    const gleam = FightEffect.createFightEffect(GLEAM.effectId);
    gleam.setScaleX(line.width / GLEAM.width);
    this.gleams.show(this.lines.length, gleam, Math.floor(line.width / 2), line.y + LINE_PITCH / 2, this);
    this.lines.push(this.addChild(line));
  }
}
