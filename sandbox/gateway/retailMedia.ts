/*
 * Serves the pictures and links with which the chain advertises, and notes what was seen or
 * tapped. Ads come from the world's tables, are picked by placement, category or key, and go out
 * through one shared description that adds the poster's address and headline. Reports go the other
 * way, into a list in the world, which a sandbox route reads out without emptying it.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { AdBlockReply, AdSearchReply, HomeAdsReply } from '../../src/state/actions/menu/retailMediaRecord';
import { pictureOf } from '../addresses';
import { header } from '../headers';
import { bodyWith } from '../schema';
import { adBlocks, campaigns, homeAds, type PosterName, placedAds, posters, promotions } from '../world/ads';
import { requireCustomer } from './guards';

const drawPoster = (request: FastifyRequest, poster: PosterName) => pictureOf(request, `posters/${poster}`);

/**
 * A lookup that finds nothing passes undefined, and the default turns that into an empty list.
 */
const describeAds = (request: FastifyRequest, ads: (typeof placedAds)[string] = []) =>
  ads.map(({ id, poster, type, link, position }) => ({
    id,
    type,
    ctaLink: link,
    position,
    imageUrl: drawPoster(request, poster),
    imageText: posters[poster].headline,
  }));

function describePromotions(request: FastifyRequest) {
  // The end hour is excluded: 11 to 14 shows from 11:00 to 13:59, by the server's local clock. A
  // span over midnight, such as 22 to 2, would never match.
  const hour = new Date().getHours();
  return promotions
    .filter(({ hours: [from, to] }) => from <= hour && hour < to)
    .map(({ poster, category }) => ({
      imageUrl: drawPoster(request, poster),
      type: 'category',
      tapName: category,
    }));
}

type Search = { placement: string; category?: string };

export function retailMediaRoutes(app: FastifyInstance) {
  app.get('/v6/application/customer/home/campaign', async request => {
    await requireCustomer(request);
    return {
      campaigns: campaigns.map(({ id, poster, type, tapName }, index) => ({
        campaignId: id,
        imageUrl: drawPoster(request, poster),
        type,
        tapName,
        sortOrder: index,
        title: posters[poster].headline,
      })),
      banners: describeAds(request, homeAds),
    } satisfies HomeAdsReply;
  });

  // Banners find their ads by the placement and the category that the answer names.
  app.post<{ Body: Search }>(
    '/v6/rmn/ads/search',
    { schema: bodyWith({ placement: 'string' }, { category: 'string' }) },
    async request => {
      await requireCustomer(request);
      const { placement, category } = request.body;
      // The key is the placement alone, or with the category after a space, as in "menu drinks". A
      // missing category is filtered out first, as join would otherwise leave a space at the end.
      return {
        placement,
        category,
        banners: describeAds(request, placedAds[[placement, category].filter(Boolean).join(' ')]),
        promotionalBanners: placement === 'menu' ? describePromotions(request) : [],
      } satisfies AdSearchReply;
    },
  );

  app.get<{ Querystring: { key?: string } }>('/v6/application/appDefaults/type/adBlock', async request => {
    await requireCustomer(request);
    const ads = adBlocks[request.query.key ?? ''];
    return { appDefaults: ads ? [{ values: describeAds(request, ads) }] : [] } satisfies AdBlockReply;
  });

  const takeReport = async (request: FastifyRequest<{ Params: { adId: string } }>, what: 'view' | 'tap') => {
    await requireCustomer(request);
    request.world.adReports.push({ adId: request.params.adId, what, storeNumber: header(request, 'VRK-storeNumber') });
    return {};
  };
  // A tap is reported with GET and a view with POST, so the two differ in method as well as in
  // path.
  app.get<{ Params: { adId: string } }>('/v6/rmn/ads/report/click/:adId', request => takeReport(request, 'tap'));
  app.post<{ Params: { adId: string } }>('/v6/rmn/ads/report/impression/:adId', request => takeReport(request, 'view'));
  app.get('/sandbox/ad-reports', async ({ world }) => world.adReports);
}
