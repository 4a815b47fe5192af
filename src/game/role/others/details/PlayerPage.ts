import { Msg, type RoleBase } from '../../../../net';
import { Panel } from '../../../../ui';

/** Something that another player has, asked for each time it is shown. */
export abstract class PlayerPage extends Panel {
  protected abstract readonly infoType: number;
  private roleBase!: RoleBase;

  show(roleBase: RoleBase): void {
    this.roleBase = roleBase;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    this.clear();
    Msg.CG_CHAT_MID_PLAYER_INFO(this.infoType, this.roleBase.uuid, this.roleBase.svrIndex);
  }

  /** Forgets what was shown, or has come so far, of the player before. */
  protected abstract clear(): void;
}
