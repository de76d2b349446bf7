/*
 * Reads, changes and deletes the signed-in customer's profile, and hands out links to the password
 * and second-factor pages. A change passes through readCustomer, which turns what was sent into
 * the customer's own fields; registration reads new customers with the same function, and the age
 * check shares readBirthday. The email takes a path of its own, as it is kept on both customer and
 * account and has to be verified again.
 */
import type { FastifyInstance } from 'fastify';
import { originOf } from '../../addresses';
import { openAccountPage } from '../../identity/accountPages';
import { sendVerification } from '../../identity/mail';
import { bodyWith } from '../../schema';
import { refuse } from '../../serviceError';
import type { World } from '../../world';
import { type Account, findOwner } from '../../world/accounts';
import { type Customer, describeVerifications } from '../../world/customers';
import { requireCustomer } from '../guards';

/**
 * UTC, like the getters below: in a zone west of it, the first of a month would get the name of
 * the month before.
 */
const MONTHS = new Intl.DateTimeFormat('en-US', { month: 'long', timeZone: 'UTC' });

function describeBirthday(birthdate: string) {
  // 1990-05-14 is read as UTC midnight and gives 14, MAY and 1990.
  const day = new Date(birthdate);
  return { birthDay: day.getUTCDate(), birthMonth: MONTHS.format(day).toUpperCase(), birthYear: day.getUTCFullYear() };
}

type SentBirthday = { birthDay?: number | string; birthMonth?: string; birthYear?: number | string };

/** Like 1990-05-14. */
export function readBirthday({ birthDay, birthMonth, birthYear }: SentBirthday) {
  // 14, MAY and 1990 make the text "MAY 14, 1990 UTC" and so 1990-05-14. A part left out puts the
  // word undefined into the text, which is then no date, and the result is undefined.
  const day = new Date(`${birthMonth} ${birthDay}, ${birthYear} UTC`);
  return Number.isNaN(day.valueOf()) ? undefined : day.toISOString().slice(0, 10);
}

type Preference = { preferenceCategory: string; description: string };
type Answer = { verificationResponse: string };

type Change = Partial<Pick<Customer, 'firstName' | 'lastName' | 'gender' | 'phoneNumber' | 'emailAddress'>> &
  SentBirthday & { preferences?: Preference[]; verifications?: Answer[] };

/** What is sent of a customer, whether new or known. */
export function readCustomer(
  { preferences = [], verifications = [], ...sent }: Change,
  known: Customer['preferences'],
) {
  // emailAddress isn't passed on, as both callers set it themselves.
  const { firstName, lastName, gender, phoneNumber } = sent;
  const birthdate = readBirthday(sent);
  // Fields that weren't sent are missing here rather than undefined, because the callers lay the
  // result over existing values. An empty name does count as sent. Preferences are merged by
  // category, so those not named stay, and for a category sent twice the last one holds. A claimed
  // age can be set here but not withdrawn.
  return {
    ...(firstName !== undefined && { firstName }),
    ...(lastName !== undefined && { lastName }),
    ...(gender !== undefined && { gender }),
    ...(phoneNumber !== undefined && { phoneNumber }),
    ...(birthdate && { birthdate }),
    ...(verifications.some(answer => answer.verificationResponse === 'YES') && { hasClaimedAge: true }),
    preferences: {
      ...known,
      ...Object.fromEntries(
        preferences.map(({ preferenceCategory, description }) => [preferenceCategory, description]),
      ),
    },
  };
}

function changeEmail(world: World, customer: Customer, account: Account, email: string) {
  const owner = findOwner(world.accounts, email);
  // The account's own address passes. The check comes before the first write, so a refusal changes
  // nothing.
  if (owner && owner !== account) throw refuse('VE409', 'This email is taken.');
  customer.emailAddress = email;
  account.email = email;
  account.isEmailVerified = false;
  sendVerification(world, account);
}

const texts = {
  firstName: 'string',
  lastName: 'string',
  gender: 'string',
  phoneNumber: 'string',
  emailAddress: 'string',
  birthMonth: 'string',
} as const;

export function profileRoutes(app: FastifyInstance) {
  app.get('/v6/customerAccount', async request => {
    const { customer } = await requireCustomer(request);
    const { customerId, altCustomerId, firstName, lastName, emailAddress, phoneNumber, gender, birthdate } = customer;
    return {
      customerId,
      altCustomerId,
      firstName,
      lastName,
      emailAddress,
      phoneNumber,
      gender,
      ...(birthdate && describeBirthday(birthdate)),
      preferences: Object.entries(customer.preferences).map(([preferenceCategory, description]) => ({
        preferenceCategory,
        description,
      })),
      verifications: describeVerifications(customer),
    };
  });

  app.put<{ Body: Change }>(
    '/v6/customerAccount',
    { schema: bodyWith({}, { ...texts, preferences: 'array', verifications: 'array' }) },
    async request => {
      const { world, body } = request;
      const { customer, account } = await requireCustomer(request);
      // Ahead of the other fields, so that a taken email refuses the whole change.
      if (body.emailAddress) changeEmail(world, customer, account, body.emailAddress);
      Object.assign(customer, readCustomer(body, customer.preferences));
      // Whatever the answer, it has been asked.
      if (body.preferences?.some(({ preferenceCategory }) => preferenceCategory === 'ROUNDUPPREFERENCE')) {
        world.questions.asksForDonation = false;
      }
      return {};
    },
  );

  app.delete('/v6/customerAccount', async request => {
    const { customer, account, session } = await requireCustomer(request);
    const { accounts, customers, sessions } = request.world;
    sessions.delete(session.id);
    // indexOf has to find the very objects the world holds; at -1, splice would take out the last
    // entry.
    customers.splice(customers.indexOf(customer), 1);
    accounts.splice(accounts.indexOf(account), 1);
    return {};
  });

  app.post('/v6/changePassword', async request => {
    const { account } = await requireCustomer(request);
    // openAccountPage gives a path, which needs the origin in front of it to be a full link.
    return { changePasswordLink: originOf(request) + openAccountPage(request.world, 'change-password', account) };
  });
  app.post('/v6/mfaenrollment', async request => {
    const { account } = await requireCustomer(request);
    return { mfaEnrollmentLink: originOf(request) + openAccountPage(request.world, 'second-factor', account) };
  });
}
