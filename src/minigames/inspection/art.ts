import './bubble/art';
