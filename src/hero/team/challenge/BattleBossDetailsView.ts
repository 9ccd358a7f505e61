/*
 * Displays one stage record and hands the taps on its buttons back to the functions in that
 * record. The record is stored first when the window opens, the skin is filled from it, and later
 * taps look up their function in it by name. The team button closes the window before it runs its
 * function, while the attack button closes it only after a successful request. The tutorial is
 * pointed at the team button on activation and on each guide step.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { ArrayUtls } from '#core/util/ArrayUtls';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { tutorial } from '#guide/tutorial/tutorial';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { EnemyLineUp } from '../place/EnemyLineUp';
import type { BattleBossDetailsVo } from './BattleBossDetailsVo';

const TITLE = 280;
/** The widest text that fits on the band above the enemies. */
const RECORD_WIDTH = 540;
const GUIDED = ['THOUSAND_FLOORS_TOWER', 'DAILY_COPY'];
const GUIDE_STEP = 5;

/** Shows the enemies and the rewards of a stage. The mode decides what the buttons do. */
export class BattleBossDetailsView extends PopPanel {
  gBgImage: Image;
  gFightTxt: ImageFront;
  gLineUp: EnemyLineUp;
  gImgPrize: Image;
  gTxtFirst: Label;
  gRewards: PropRow;
  gScroller: Scroller;
  gRecordGroup: Group;
  gTxtRecord: Label;
  gBtnRecord: SimpleButton;
  gBtnEmbattle: SimpleButton;
  gBtnSweep: SimpleButton;
  gBtnAttack: SimpleButton;
  private gVo: BattleBossDetailsVo;

  constructor() {
    super('skins.BattleBossDetailsView', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gBgImage.loadByURL(UrlManager.getHeroEmbattleBg());
    this.onTap(this.gBtnRecord, () => this.ask('recordBtnFun'));
    this.onTap(this.gBtnSweep, () => this.ask('sweepBtnFun'));
    // The window closes only when the function returns true, so a request that wasn't sent leaves
    // the stage open for another try.
    this.onTap(this.gBtnAttack, () => this.ask('attBtnFun') && this.close());
    this.onTap(this.gBtnEmbattle, this.toTeam);
  }

  override active(): void {
    super.active();
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    this.addGuide();
  }

  override open(details: BattleBossDetailsVo): void {
    this.gVo = details;
    this.setTitleName(details.title);
    // Empty places add 0: fights of 1200, none and 800 give 2000.
    this.gFightTxt.setText(
      ArrayUtls.sum(details.heroList, (hero) => hero?.fight ?? 0),
      'front_signIn',
    );
    this.gLineUp.show(details.heroList);
    this.gImgPrize.source = details.prizePic;
    this.gTxtFirst.visible = details.hasFirstAward;
    this.gRewards.show(details.rewards);
    this.gRewards.centerIn(this.gScroller.width);
    this.gRecordGroup.visible = details.showRecord;
    this.gTxtRecord.htmlText = details.recordLblStr;
    // Text wider than the band shrinks to fit, and narrower text keeps its size: a width of 720
    // gives 540 / 720 = 0.75, a width of 300 gives 1.
    this.gTxtRecord.scale.set(Math.min(1, RECORD_WIDTH / this.gTxtRecord.textWidth));
    this.gBtnSweep.visible = details.canSweep;
    super.open();
  }

  private toTeam(): void {
    // This window closes, since the team window can start the fight itself, and has its own way back here.
    this.close();
    this.ask('embattleBtnFun');
  }

  private addGuide(): void {
    const place = { step: GUIDE_STEP, view: this.gBtnEmbattle };
    for (const stage of GUIDED) tutorial.pointAt({ stage, ...place, tap: () => this.toTeam() });
  }

  /**
   * Runs the function with `funThisObject` as its `this` and the record as its argument. Where the
   * mode has set none, the result is undefined and the tap does nothing.
   */
  private ask(action: 'attBtnFun' | 'embattleBtnFun' | 'recordBtnFun' | 'sweepBtnFun'): unknown {
    const { gVo } = this;
    return gVo[action]?.call(gVo.funThisObject, gVo);
  }
}
