import { PlatformType } from '#boot/host/PlatformType';
import { announceChanges } from '#core/state/announceChanges';
import { EventDispatcher } from '#engine/events/EventDispatcher';

/**
 * What is known about any player. The record dispatches events about its changes; listeners read the new value from it.
 */
export class BasePlayerVo extends EventDispatcher {
  static readonly NAME_CHANGE = 'NAME_CHANGE';
  static readonly LEVEL_CHANGE = 'LEVEL_CHANGE';
  static readonly EXP_CHANGE = 'EXP_CHANGE';
  static readonly BINGLI_CHANGE = 'BINGLI_CHANGE';
  static readonly FIGHT_CHANGE = 'FIGHT_CHANGE';
  static readonly UPDATE_AVATAR = 'UPDATE_AVATAR_';

  name = '';
  /** The number of the player's server. */
  serverId = 0;
  private portrait = 0;

  /** 1 and 2 are the portraits that everyone has; any other is that of a hero. */
  set headId(value: number) {
    if (!value || value === this.portrait) return;
    this.portrait = value;
    this.dispatchEventWith(BasePlayerVo.UPDATE_AVATAR);
  }

  /** The portrait to draw. If the player hasn't chosen one, one of the two standard portraits is picked at random. */
  get sexResId(): number {
    this.portrait ||= Math.random() < 0.5 ? 1 : 2;
    return this.portrait;
  }

  /** The player's name with his server's name in front. */
  get serverName(): string {
    return `${PlatformType.getServerIdStr(this.serverId)}${this.name}`;
  }
}

announceChanges(BasePlayerVo, { name: BasePlayerVo.NAME_CHANGE });
