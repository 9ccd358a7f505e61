/** A window by its registered name, the data with which it opens, and the reason why no tap leads to it. */
interface Doorless {
  readonly window?: string;
  readonly with?: unknown;
  readonly why: string;
}

const WECHAT = 'its icon shows within WeChat alone';

/** Windows that no tap opens, by their classes. The tour doesn't report them as missing, and the gallery shows them. */
export const withoutDoor: Readonly<Record<string, Doorless>> = {
  ArenaRankPanel: { window: 'arena.ArenaRankPanel', why: "the arena's button opens the leaderboards" },
  ConquerSelectTip: { window: 'ConquerSelectTip', with: 110001, why: 'nothing says which item it is for' },
  GetHeroAndPropPanel: { why: 'every draw shows its heroes in a window of its own' },
  HeroAppendEquipTips: { why: 'no window leads to it' },
  HeroAltarPanel: { window: 'heroAltar.HeroAltarPanel', why: 'its pages have moved to the school of heroes' },
  HeroListPanel: { window: 'hero.HeroListPanel', why: 'the heroes for a piece of equipment are chosen elsewhere' },
  MapAttackedCompensateView: { window: 'warMap.MapAttackedCompensateView', why: 'comes by itself after a great loss' },
  OnlineSharePanel: { window: 'OnlineSharePanel', why: WECHAT },
  PetTips: { why: 'a finger has to rest on a pet, and the tour only taps' },
  RechargeQRcodeView: { why: 'comes from a host where one pays by a picture' },
  RedPacketShopView: { window: 'RedPacketShopView', why: WECHAT },
  RedPacketView: { window: 'RedPacketView', why: WECHAT },
  SelectBattleTeamNewPanel: {
    window: 'warMap.SelectBattleTeamNewPanel',
    why: 'the formations of the map have taken its place',
  },
  SelectBattleTeamPanel: { window: 'warMap.SelectBattleTeamPanel', why: 'the same list, with tabs' },
  ShareView: { window: 'share.ShareView', why: WECHAT },
};
