/*
 * Answers what the app asks about itself: its settings, the messages for a customer, the texts of
 * a screen and whether maintenance is on. The routes read the world that comes with the request
 * and change nothing in it, so whatever the sandbox controls have set shows in the next answer.
 * The settings wait for requireGuest and both kinds of messages for requireCustomer, while the
 * maintenance status calls neither guard.
 */
import type { FastifyInstance } from 'fastify';
import { originOf } from '../addresses';
import { header } from '../headers';
import { ServiceError } from '../serviceError';
import { requireCustomer, requireGuest } from './guards';
import { defaultCampaign, pageLinks } from './links';

export function applicationRoutes(app: FastifyInstance) {
  app.get('/v6/application/preferences', async request => {
    await requireGuest(request);
    const { preferences, appSupport, maintenance } = request.world;
    const origin = originOf(request);
    // The world's own preferences are spread after the default campaign, so a category that stands
    // in both keeps the world's value.
    return {
      preferences: Object.entries({ ...defaultCampaign(origin), ...preferences }).map(
        ([preferenceCategory, description]) => ({
          preferenceCategory,
          description,
        }),
      ),
      stateList: [],
      appSupport,
      autoReloadProperties: { loadAmountMin: 15, loadAmountMax: 65, thresholdMin: 10, thresholdMax: 99 },
      enableHomeCarouselAutoScroll: 'true',
      homeCarouselAutoScrollInterval: '6000',
      appMaintenanceCheckFrequency: String(maintenance.checkEveryMs),
      ...pageLinks(origin),
    };
  });

  app.get<{ Querystring: { messageType?: string } }>('/v6/application/customermessage', async request => {
    await requireCustomer(request);
    if (request.query.messageType !== 'spotlight') throw new ServiceError(400, 'VE400');
    return { messages: request.world.spotlights };
  });

  app.get('/v6/application/appMessage', async request => {
    await requireCustomer(request);
    const placement = header(request, 'VRK-placement') ?? '';
    const texts = request.world.screenTexts[placement];
    if (!texts) throw new ServiceError(400, 'VE400', { description: `There is no placement "${placement}".` });
    return { placement, content: Object.entries(texts).map(([key, value]) => ({ key, value })) };
  });

  // The frequency goes out as a number here, but as a string among the preferences.
  app.get('/maintenance-status', async ({ world }) => ({
    appMaintenanceActive: world.maintenance.active,
    displayText: world.maintenance.text,
    appMaintenanceCheckFrequency: world.maintenance.checkEveryMs,
  }));
}
