export { botDefenceStandIn as botDefenceKit } from './botDefenceStandIn';
