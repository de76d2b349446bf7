import { getCustomerHome } from '../../services/customerHome';
import { createLoadCustomerHomeEpic } from '../customerHome';
import type { EpicTable } from '../epicOrder';

export const homeEpics = {
  createLoadCustomerHomeEpic: createLoadCustomerHomeEpic(getCustomerHome),
} satisfies EpicTable;
