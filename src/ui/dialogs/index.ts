export { AdPanel } from './AdPanel';
export { Alert } from './Alert';
export { CommonHelpPanel } from './CommonHelpPanel';
export { CommonTipPanel } from './CommonTipPanel';
