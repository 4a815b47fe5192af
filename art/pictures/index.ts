import './fallback';
import './house';
import './items';
