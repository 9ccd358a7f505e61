/*
 * Rewards the player for sharing. The count of shares opens two gifts that can be had once and
 * moves the invitation tiers forward, while a third gift depends only on the time since it was
 * last taken. `count` is the one place where shares rise; it then sends the states that depend on
 * them. A last event just shows a group number taken from the parameters.
 */
import { rowsOf } from '#content/tables';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { MoneyId } from '#core/money/MoneyId';
import { amountsOf } from '#items/prop/amounts';
import * as wire from '#social/share/messages';
import { addItems } from '../bag/items';
import { hallEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { SLACK } from '../time';

const { GOLD_COIN, COPPER_COIN, WOOD, FOOD, HERO_STAR } = MoneyId;
const { NOT_YET, CLAIMABLE, TAKEN } = wire.ShareState;
const PARAM_GROUP = 547;
/**
 * In seconds, so half an hour between two timed gifts.
 */
const PAUSE = 1800;

const ONCE = [
  {
    Config: wire.M_SHARE_AWARD_CFG,
    Info: wire.M_SHARE_AWARD_INFO,
    Claim: wire.C_SHARE_AWARD_GET,
    awards: [
      { tid: GOLD_COIN, count: 100 },
      { tid: COPPER_COIN, count: 20_000 },
      { tid: FOOD, count: 20_000 },
    ],
  },
  {
    Config: wire.M_WECHAT_ATTENTION_CFG,
    Info: wire.M_WECHAT_ATTENTION_INFO,
    Claim: wire.C_WECHAT_ATTENTION_GET,
    awards: [
      { tid: GOLD_COIN, count: 200 },
      { tid: HERO_STAR, count: 20 },
    ],
  },
];
const TIMED = [
  { tid: GOLD_COIN, count: 10 },
  { tid: WOOD, count: 3000 },
  { tid: FOOD, count: 3000 },
];
const INVITE_ROWS = rowsOf('inviteAward') as Record<
  string,
  { invite_num: number; award: { tid: number; num: number }[] }
>;
/**
 * Object keys are strings, so the id is turned back into a number.
 */
const TIERS = Object.entries(INVITE_ROWS).map(([id, { invite_num, award }]) => ({
  id: Number(id),
  need: invite_num,
  awards: amountsOf(award),
}));

class Sharing {
  /** Each share brings a friend; the first also counts as following the game. */
  shares = 0;
  /**
   * Holds the reward objects of `ONCE` themselves. They are matched by identity, so a copy of a
   * reward would count as not taken.
   */
  readonly taken = new Set<unknown>();
  /**
   * At 0 the pause has long passed, so the first timed gift is due at once.
   */
  lastTimed = 0;
}

export default function share(game: Game): void {
  const sharing = () => game.state(Sharing);

  const stateOf = (reward: (typeof ONCE)[number]) => {
    if (sharing().taken.has(reward)) return TAKEN;
    // A single share opens both gifts, and more shares add nothing to them.
    return sharing().shares ? CLAIMABLE : NOT_YET;
  };
  const tellOnce = () => {
    for (const reward of ONCE) game.send(reward.Info, { state: stateOf(reward) });
  };
  // Each reward has its own three message classes, so each gets its own handler for claims.
  for (const reward of ONCE) {
    game.onEnter(() =>
      game.send(reward.Config, { awardArr: reward.awards.map(({ tid, count }) => ({ id: tid, num: count })) }),
    );
    game.on(reward.Claim, () => {
      need(stateOf(reward) === CLAIMABLE, Refused.NOT_MET);
      // Marked before the states are sent, so the client sees this gift as taken.
      sharing().taken.add(reward);
      addItems(game, reward.awards);
      tellOnce();
    });
  }
  game.onEnter(tellOnce);

  const tellTimed = () =>
    game.send(wire.M_WX_ONLINE_SHARE_INFO, {
      startTime: sharing().lastTimed,
      awardTime: sharing().lastTimed + PAUSE,
      awardList: TIMED,
    });
  game.onEnter(tellTimed);
  game.on(wire.C_WX_ONLINE_SHARE_DRWA, () => {
    // `SLACK` accepts a request that comes a little early, for instance when the client's clock
    // runs ahead. After a gift at 10,000 the next is due at 11,800, less the slack.
    need(game.now() + SLACK >= sharing().lastTimed + PAUSE, Refused.NOT_MET);
    sharing().lastTimed = game.now();
    addItems(game, TIMED);
    game.send(wire.M_WX_ONLINE_SHARE_DRAW, { awardList: TIMED });
    tellTimed();
  });

  const invitations = hallEvent(game, {
    id: CampaignType.INVISITE_FRIENDS,
    hall: HallType.WELFARE,
    sort: 80,
    // Reads `tiers`, which is made below from this very event, so it can run only after both
    // exist.
    tell: (): void =>
      game.send(wire.M_WX_INVITE_AWARD_INFO, { invitedNum: sharing().shares, idList: [...tiers.taken()] }),
  });
  const tiers = new Tiers(game, invitations, { rows: TIERS, progress: () => sharing().shares });
  invitations.on(wire.C_WX_INVITE_AWARD_DRAW, ({ id }) => {
    // The claim is evaluated before the send, so a claim that throws sends no awards.
    game.send(wire.M_WX_INVITE_AWARD_DRAW, { awardList: tiers.claim(id.value).awards });
    invitations.tell();
  });

  hallEvent(game, {
    id: CampaignType.OFFICAL_GROUP,
    hall: HallType.CAMPAIGN,
    sort: 95,
    tell: () => game.send(wire.M_OFFICIAL_GROUP, { groupNum: `${parameter(PARAM_GROUP)}` }),
  });

  const count = () => {
    sharing().shares++;
    tellOnce();
    invitations.tell();
  };
  // The share is put on the game's own schedule for the present moment instead of being counted
  // inside the caller's call. The GM command below runs `count` directly.
  game.world.hearShare = () => void game.at(game.now(), count);
  game.onGm({ module: '分享', desc: '模拟一次分享', cmd: 'share', example: 'share' }, count);
}
