/*
 * Fills the strip above a battle from a FightVo: faces, strength, troops, round and the results of
 * a series. configUI prepares what stays the same for all fights, and setData then fills in one
 * fight. During the fight, callers refresh only the part that has changed, through the update
 * methods and setRound. The troops bars watch the hero lists that setData gives them, so an update
 * needs no numbers. reset lets go of the fight.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { ImageFront } from '#ui/text/ImageFront';
import { ImageFrontHorizontalAlign, ImageFrontVerticalAlign } from '#ui/text/ImageFrontAlign';
import type { Label } from '#ui/text/Label';
import { FightManager } from '../data/FightManager';
import type { FightVo } from '../data/FightVo';
import type { FightFace } from '../data/fightModes';
import { attackerFace, bannerFigures, defenderFace } from './faces';
import { TroopsBar } from './TroopsBar';

const SLOTS = [1, 2, 3, 4, 5] as const;
const SIDES = ['L', 'R'] as const;
/**
 * The left row is laid out by this: slot 1 is at 33 * 4 = 132 and slot 5 at 0.
 */
const SLOT_PITCH = 33;
const WON = 'fight_new_json.win_png';
const LOST = 'fight_new_json.lose_png';

type Slot = (typeof SLOTS)[number];
type Side = (typeof SIDES)[number];
/** The parts that the skin repeats for each fight of a series. */
type SlotParts = Record<`gGroup${Side}FightResut${Slot}`, Group> &
  Record<`gImg${Side}Result${Slot}`, Image> &
  Record<`g${Side}FightNum${Slot}`, ImageFront>;

function centre(number: ImageFront): void {
  number.horizontalAlign = ImageFrontHorizontalAlign.CENTER;
  number.verticalAlign = ImageFrontVerticalAlign.CENTER;
}

function showFace({ name = '', level, headUrl }: FightFace, txtName: Label, txtLevel: Label, head: Image): void {
  txtName.text = name;
  // A face without a level hides the label, while a level of 0 is shown as Lv.0.
  txtLevel.visible = level !== undefined;
  txtLevel.text = `Lv.${level ?? 0}`;
  // Without a picture the head is emptied, or the one from the last fight would stay.
  if (headUrl) head.loadByURL(headUrl);
  else head.reset();
}

/** The strip at the top of a battle, with the two sides, their troops and the round. */
export class FightUI extends BaseContainer {
  gLFight: ImageFront;
  gRFight: ImageFront;
  gRound: ImageFront;
  gTxtName_1: Label;
  gTxtName_2: Label;
  gTxtLv_1: Label;
  gTxtLv_2: Label;
  gHeadIcon_1: Image;
  gHeadIcon_2: Image;
  gHeadFrame_1: Image;
  gHeadFrame_2: Image;
  gImgHpBar_1: Image;
  gImgHpBar_2: Image;
  gTxtHp_1: Label;
  gTxtHp_2: Label;
  gGroupMultiFightResult: Group;
  gGroupLFightResult: Group;
  gGroupRFightResult: Group;
  /**
   * The bars are made in configUI, because they wrap parts of the skin.
   */
  private attBar: TroopsBar;
  private defBar: TroopsBar;
  private gVo?: FightVo;

  constructor() {
    super('skins.fightUI');
  }

  protected override configUI(): void {
    this.isRenderGroup = true;
    this.touchEnabled = false;
    this.touchChildren = false;
    this.attBar = new TroopsBar(this.gImgHpBar_1, this.gTxtHp_1);
    this.defBar = new TroopsBar(this.gImgHpBar_2, this.gTxtHp_2);
    // Each side's bar gets shorter towards the side's head, so the right one is mirrored.
    this.gImgHpBar_2.scale.x = -1;
    this.gRFight.horizontalAlign = ImageFrontHorizontalAlign.RIGHT;
    centre(this.gRound);
    for (const side of SIDES) {
      for (const slot of SLOTS) {
        const number = this.slotParts[`g${side}FightNum${slot}`];
        centre(number);
        // The numbers of the slots never change, so they are set once here and not in setData.
        number.setText(slot, 'heroStage');
      }
    }
  }

  getEffResList(fight: FightVo): string[] {
    return bannerFigures(fight);
  }

  setData(fight: FightVo): void {
    // This has to come before updateMultiFightResult, which reads the fight's type from it.
    this.gVo = fight;
    this.gLFight.setText(fight.attFight, 'font_fightHero', -5);
    this.gRFight.setText(fight.defFight, 'font_fightHero', -5);
    for (const frame of [this.gHeadFrame_1, this.gHeadFrame_2]) frame.loadByURL(UrlManager.getRoleHeadIconFrame());
    showFace(attackerFace(fight), this.gTxtName_1, this.gTxtLv_1, this.gHeadIcon_1);
    showFace(defenderFace(fight), this.gTxtName_2, this.gTxtLv_2, this.gHeadIcon_2);
    this.attBar.watch(fight.attHeroList);
    // Only the defender has a wall, which is handed to the bar along with the heroes.
    this.defBar.watch(fight.defHeroList, fight.defWall);
    // The bars have to watch the new lists by now. They jump to the first value without an
    // animation, since a slide from the last fight's troops would look like a loss.
    this.updateAttHp(false);
    this.updateDefHp(false);
    this.updateMultiFightResult();
    this.setRound(0);
  }

  setRound(round: number): void {
    this.gRound.setText(round, 'front_fightRound', -4);
  }

  updateAttHp(animate = true): void {
    this.attBar.update(animate);
  }

  updateDefHp(animate = true): void {
    this.defBar.update(animate);
  }

  updateMultiFightResult(): void {
    const manager = FightManager.getInstance();
    const { fightVoArray: fights, fightNum } = manager;
    // A series needs a fight type that allows one and more than one fight. Otherwise the whole
    // group is hidden and its slots are left as they were.
    const isSeries = !!this.gVo && manager.checkIsMultiFightType(this.gVo.fightType) && fights.length > 1;
    this.gGroupMultiFightResult.visible = isSeries;
    if (!isSeries) return;
    const parts = this.slotParts;
    for (const slot of SLOTS) {
      // The type names undefined because there may be fewer fights than slots. With three fights,
      // slots 4 and 5 find none and are hidden.
      const fight: FightVo | undefined = fights[slot - 1];
      // In both rows, the first fight is next to the middle.
      parts[`gGroupLFightResut${slot}`].x = SLOT_PITCH * (SLOTS.length - slot);
      for (const side of SIDES) {
        parts[`gGroup${side}FightResut${slot}`].visible = !!fight;
        const mark = parts[`gImg${side}Result${slot}`];
        // Results show up to fightNum: at 2, slots 1 and 2 have a mark and the later ones only
        // their number.
        mark.visible = slot <= fightNum;
        // isWin is told from the left side. If it is true, the left row shows WON and the right
        // one LOST, and if it is false the other way round.
        mark.source = fight?.isWin === (side === 'L') ? WON : LOST;
      }
    }
  }

  reset(): void {
    this.attBar.reset();
    this.defBar.reset();
    // Without a fight, updateMultiFightResult hides the results instead of reading an old type.
    this.gVo = undefined;
  }

  private get slotParts(): SlotParts {
    // The cast only tells the compiler about the names that are put together from side and slot.
    // Nothing checks at run time that the skin has them.
    return this as this & SlotParts;
  }
}
