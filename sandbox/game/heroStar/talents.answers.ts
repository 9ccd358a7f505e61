/*
 * Swaps the talent that a hero holds at one star for another of that star, at a fixed price. The
 * wanted talent must exist and differ from the held one, and a star without a talent is refused,
 * all before the charge.
 */
import { C_HERO_CHANGE_TALENT, M_HERO_CHANGE_TALENT } from '#hero/star/messages';
import { TALENT_CHANGE_PRICE } from '#hero/star/talent/price';
import { TEXT_IN_USE } from '#hero/star/texts';
import { addItems, charge } from '../bag/items';
import type { Game } from '../Game';
import { ownHero, tellHero } from '../hero/owning';
import { talentRow } from '../hero/tables';
import { need, Refused } from '../refusal';

export default function talents(game: Game): void {
  game.onSeed((start) => start === 'middle' && addItems(game, [{ tid: TALENT_CHANGE_PRICE.tid, count: 2 }]));

  game.on(C_HERO_CHANGE_TALENT, (command) => {
    const hero = ownHero(game, command.heroId);
    const { star, seq } = need(talentRow(command.star.value, command.seq.value));
    const held = need(hero.talents.get(star), Refused.NOT_MET);
    need(held !== seq, TEXT_IN_USE);
    charge(game, [TALENT_CHANGE_PRICE]);
    // Talents are keyed by star, so this replaces the old one.
    hero.talents.set(star, seq);
    tellHero(game, hero);
    game.send(M_HERO_CHANGE_TALENT, { heroId: hero.id });
  });
}
