import { RewardNoticeCondition } from '../bounty/RewardNoticeCondition';

/** The camp that an errand asks for. */
export class InspectionTaskConditionItem extends RewardNoticeCondition {
  override setData(camp: number): void {
    super.setData(RewardNoticeCondition.CAMP, camp);
  }
}
