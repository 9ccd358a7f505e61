/*
 * Sets what each material is merged from and broken into.
 */
import type { MaterialExchangeRow } from '#items/forge/recipes';
import { MATERIALS, materialId, RATE } from '../catalogue';

export default Object.fromEntries(
  MATERIALS.flatMap((ladder, kind) =>
    ladder.map((_, grade): [number, MaterialExchangeRow] => {
      // The lowest grade gets neither list. Elsewhere both are the same, so breaking returns what
      // merging took.
      const lower = grade ? { 1: { tid: materialId(kind, grade - 1), num: RATE } } : undefined;
      return [
        materialId(kind, grade),
        { type: kind + 1, ...(lower && { merge_material_list: lower, break_material_list: lower }) },
      ];
    }),
  ),
);
