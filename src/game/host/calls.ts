import type { Panel } from '../../ui';
import type { Screen } from '../features';

declare global {
  interface Features {
    H5DownloadPanel: { show(status: number): void };
    DyRecommendPanel: Screen;
    GamerecommendPanel: { onMainPanelOpen(): void };
    WxFirstSharePanel: { show(): void };
    /** The floating button that records the screen. */
    GameMaskPanel: Panel & { showBtnVideo(): void };
    /** Whether a phone is bound (1) or not (0), as the page says. */
    BindPhonePanel: { onShowBindPhone(status: number): void; onBindPhone(status: number): void };
    /** Whether the player follows the publisher's account. */
    FocusPanel: { onFocusStateRet(status: number): void };
    VipServicePanel: { onShowVipService(status: number, service: { vipText: string }): void };
    /** The player has come by the icon on his desktop, or has just put it there. */
    MTAddDesktopPanel: { changeReward(): void };
  }
}
