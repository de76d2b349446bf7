/*
 * A browser gets `botDefenceStandIn` whatever the build's backend is.
 */
import { botDefenceStandIn } from './botDefenceStandIn';

export const botDefenceKit = botDefenceStandIn;
