import './warSoul/art';
