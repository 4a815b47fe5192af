export { HtmlElement } from './HtmlElement';
export { NodeEffectConfig } from './NodeEffectConfig';
export { NumberTextTweenCom } from './NumberTextTweenCom';
export { type EffectType, PanelEffect } from './PanelEffect';
export { ScaleButton, ScriptLogic } from './ScaleButton';
export { WindowEffect } from './WindowEffect';
