import './fallback';
import './house';
