import type { Page } from 'playwright-core';
import { DEMO_PASSWORD } from '../sandbox/world/accounts';

/** Signs a customer in as a person does, and waits for the tabs. */
export async function signIn(page: Page, email = 'ann@example.com') {
