/*
 * Texts that the account and social routes send on a frugal day as their whole body.
 */
import type { FrugalAnswers } from './answers';

export const accountAnswers: FrugalAnswers = {
  'PUT /v6/customerAccount': 'Saved',
  'DELETE /v6/customerAccount': '',
  'POST /v6/customerAccount/email-resend': '',
  'POST /v6/customerAccount/associate': '{}',
  'POST /v6/social/link': '',
  'POST /v6/social/unlink': 'OK',
};
