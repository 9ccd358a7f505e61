/*
 * Lists the kinds as pet rows; the id doubles as sorting order and head picture.
 */
import type { PetRow } from '#hero/pet/configs';
import { KINDS, modelOf } from '../kinds';

export default Object.fromEntries(
  KINDS.map(({ id, name, quality, tips }): [number, PetRow] => [
    id,
    { name, quality, seq: id, headpic: id, model_id: modelOf(id), type_desc: tips },
  ]),
);
