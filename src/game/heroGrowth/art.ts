import './soulForging/art';
import './tactics/art';
import './talent/art';
import './warSoul/art';
