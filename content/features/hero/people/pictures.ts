/*
 * Maps picture addresses to a width, a height and a painter. The id caught in an address goes
 * through who to a person, and the views turn that person into a head, card or figure. Names and
 * item tokens are painted here.
 */
import type { Draw } from '../../../brush/canvas';
import { GOLD_LIGHT, quality } from '../../../brush/colours';
import { fade, rounded, write } from '../../../brush/shapes';
import type { Pictures } from '../../../features';
import { rosterHero } from '../roster';
import { lighter } from './ink';
import { card, figure, grey, halfFigure, head, personOf, roundHead } from './views';

const DIAO_CHAN = 4006;
const DA_QIAO = 3009;

/**
 * A missing or non-numeric id becomes NaN, which personOf also has to accept.
 */
const who = (id?: string) => personOf(Number(id));

const name =
  (id: number, rank: number): Draw =>
  (g, w, h) => {
    const { light, dark } = quality(rank);
    const text = rosterHero(id)?.name ?? '无名武将';
    // The wide dark edge goes under the narrower one and shows as a rim of 2 around it.
    write(g, text, w / 2, h / 2, h * 0.84, { fill: dark, edge: '#160c08', edgeWidth: 7 });
    write(g, text, w / 2, h / 2, h * 0.84, {
      fill: fade(g, h, ['#ffffff', lighter(light, 0.4), light]),
      edge: dark,
      edgeWidth: 3,
    });
  };

/** Stays inside the rim of an item's cell, whose colour tells the quality. */
const token =
  (draw: Draw): Draw =>
  (g, w, h) => {
    g.save();
    rounded(g, 1, 1, w - 2, h - 2, 8);
    g.clip();
    draw(g, w, h);
    g.restore();
    // The outline is laid again because draw may have replaced the path, and stroked after restore
    // so the clip cannot halve it.
    rounded(g, 1, 1, w - 2, h - 2, 8);
    g.strokeStyle = GOLD_LIGHT;
    g.lineWidth = 1.5;
    g.stroke();
  };

/**
 * The conquerBeauty address also fits the wider pattern after it, where its id would be NaN, so it
 * stands first.
 */
export default {
  addresses: [
    [/image\/hero\/(?:head|headRect|headBoss)\/(\w+)$/, ([, id]) => [125, 125, head(who(id))]],
    [/image\/hero\/headInactive\/(\w+)$/, ([, id]) => [125, 125, grey(head(who(id)))]],
    [/image\/hero\/headRound\/(\w+)$/, ([, id]) => [125, 125, roundHead(who(id))]],
    [/image\/hero\/portrait\/(\w+)$/, ([, id]) => [200, 300, card(who(id))]],
    [/image\/hero\/transparent\/conquerBeauty$/, () => [420, 760, figure(personOf(DIAO_CHAN))]],
    [/(?:image\/hero\/transparent\/|\/role_(?=[12]$))(\w+)$/, ([, id]) => [420, 760, figure(who(id))]],
    [/image\/hero\/talkFigure\/(\w+)$/, ([, id]) => [380, 410, halfFigure(who(id))]],
    [/image\/(?:hero\/propIcon\/|prop\/(?:icon\/)?hero_)(\d+)$/, ([, id]) => [80, 80, token(head(who(id)))]],
    [/image\/hero\/nameImg(\d+)\/(\w+)$/, ([, rank, id]) => [220, 48, name(Number(id), Number(rank))]],
    // The hostess, who speaks to the player where there is nothing else to see.
    [/activity\/detailsBg$/, () => [300, 300, halfFigure(personOf(DA_QIAO))]],
    [/recharge\/recharge_tip_bg_\d+$/, () => [210, 320, halfFigure(personOf(DA_QIAO))]],
  ],
} satisfies Pictures;
