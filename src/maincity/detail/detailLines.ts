import type { DetailLine } from './BuildDetailView';
import { BuildDetailViewItem, BuildInfoDetailVo } from './BuildDetailViewItem';
import type { DetailWindow } from './levelTables';

export class AlterBuildDetailViewItem extends BuildDetailViewItem {}
export class CampBuildDetailViewItem extends BuildDetailViewItem {}
export class MainBuildDetailViewItem extends BuildDetailViewItem {}
export class ResBuildDetailViewItem extends BuildDetailViewItem {}
export class ScienceBuildDetailViewItem extends BuildDetailViewItem {}
export class StorehouseBuildDetailViewItem extends BuildDetailViewItem {}
export class WallBuildDetailViewItem extends BuildDetailViewItem {}

export class AlterBuildInfoDetailVo extends BuildInfoDetailVo {}
export class CampBuildInfoDetailVo extends BuildInfoDetailVo {}
export class ForgeBuildInfoDetailVo extends BuildInfoDetailVo {}
export class MainBuildInfoDetailVo extends BuildInfoDetailVo {}
export class ScienceBuildInfoDetailVo extends BuildInfoDetailVo {}
export class StorehouseBuildInfoDetailVo extends BuildInfoDetailVo {}
export class WallBuildInfoDetailVo extends BuildInfoDetailVo {}

export const DETAIL_LINES: Readonly<Record<DetailWindow, DetailLine>> = {
  'mainCity.AlterBuildDetailView': { Item: AlterBuildDetailViewItem, Vo: AlterBuildInfoDetailVo },
  'mainCity.CampBuildDetailView': { Item: CampBuildDetailViewItem, Vo: CampBuildInfoDetailVo },
  'mainCity.ForgeBuildDetailView': { Item: ScienceBuildDetailViewItem, Vo: ForgeBuildInfoDetailVo },
  'mainCity.MainBuildDetailView': { Item: MainBuildDetailViewItem, Vo: MainBuildInfoDetailVo },
  'mainCity.ResBuildDetailView': { Item: ResBuildDetailViewItem, Vo: BuildInfoDetailVo },
  'mainCity.ScienceBuildDetailView': { Item: ScienceBuildDetailViewItem, Vo: ScienceBuildInfoDetailVo },
  'mainCity.StorehouseBuildDetailView': { Item: StorehouseBuildDetailViewItem, Vo: StorehouseBuildInfoDetailVo },
  'mainCity.WallBuildDetailView': { Item: WallBuildDetailViewItem, Vo: WallBuildInfoDetailVo },
};
