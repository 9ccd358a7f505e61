/*
 * Shows for each side the adviser skill that its units have together, and explains it on a tap.
 * setData looks up both skills, sets the icons and keeps the ids, which the tap handlers read
 * later. An event can light the attackers' mark separately, and leaving the stage hides the
 * explanation.
 */
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { GameUtil } from '#core/util/GameUtil';
import type { Group } from '#engine/layout/Group';
import { HeroManager } from '#hero/own/HeroManager';
import { HeroAdviserSkillTips } from '#hero/skill/HeroAdviserSkillTips';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/message/Message';
import type { LivethingVo } from '../data/LivethingVo';

const TEXT_NO_ADVISER = 93001;

/** Shows the adviser skill that these units have together, and returns its id. */
function showSkill(units: readonly LivethingVo[], group: Group, icon: Image): number | null {
  const heroes = HeroManager.getInstance();
  const id = heroes.getActiveArmyAdviserSkillId(units.map(({ tid }) => tid));
  // Without an id or a config the group is hidden and the icon emptied, so no skill of an earlier
  // fight stays.
  const skill = id === null ? null : heroes.getArmyAdviserSkillConfig(id);
  group.visible = !!skill;
  if (skill) icon.loadByURL(skill.iconUrl);
  else icon.reset();
  return id;
}

function explain(skillId: number | null): void {
  // The tips are placed from the middle and the bottom: on a stage of 720 by 1280 they are at 84,
  // 930.
  const { stageWidth, stageHeight } = GameUtil;
  if (skillId === null) Message.say(TEXT_NO_ADVISER);
  else HeroAdviserSkillTips.getInstance().show(skillId, LayerManager.popLayer, stageWidth / 2 - 276, stageHeight - 350);
}

/** The adviser skill that each side has, which depends on the camps of its heroes. */
export class FightArmyAdviserSkillUI extends BaseContainer {
  /**
   * The skin's parts have no initial values here: the base constructor has filled them by the time
   * the handlers are added, and an initializer would run after it and overwrite them.
   */
  gAttAdviser: Group;
  gDefAdviser: Group;
  gAttIcon: Image;
  gDefIcon: Image;
  private attSkillId: number | null;
  private defSkillId: number | null;

  constructor() {
    super('skins.FightArmyAdviserSkillUI');
    this.touchEnabled = false;
    // The id is read at the tap and not here, because setData comes later and may come again.
    this.onTap(this.gAttAdviser, () => explain(this.attSkillId));
    this.onTap(this.gDefAdviser, () => explain(this.defSkillId));
  }

  setData(attackers: readonly LivethingVo[], defenders: readonly LivethingVo[]): void {
    this.attSkillId = showSkill(attackers, this.gAttAdviser, this.gAttIcon);
    this.defSkillId = showSkill(defenders, this.gDefAdviser, this.gDefIcon);
  }

  reset(): void {
    HeroAdviserSkillTips.getInstance().hide();
  }

  override active(): void {
    super.active();
    this.listen(EventName.LIGHT_ARMY_ADVISER_ATTACK_ICON, this.showAttackers);
  }

  override deActive(): void {
    super.deActive();
    this.reset();
  }

  private showAttackers(): void {
    // This shows the mark even if setData has hidden it. If the side has no skill, a tap then
    // gives the message instead of the tips.
    this.gAttAdviser.visible = true;
  }
}
