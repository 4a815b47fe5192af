import { Msg, type PET_BASE_INFO } from '../../net';
import { PetDialog } from '../lineup/PetInfoDailog';

/** A god as it will be at its highest growth. */
export class GodMaxDailog extends PetDialog {
  static readonly instance = new GodMaxDailog();

  /** Opens when the server has told. */
  show(petID: number): void {
    this.request(() => Msg.CG_PET_MAX_PREVIEW(petID));
  }

  GC_PET_MAX_PREVIEW(pet: PET_BASE_INFO): void {
    this.pet = pet;
    this.showAnswer();
  }
}
