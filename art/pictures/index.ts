import './camps';
import './fallback';
import './grid';
import './house';
import './items';
