/*
 * Registers one route per font file and streams the file from the installed font package. A
 * package that can't be found throws at registration, not at the first request.
 */
import { createReadStream } from 'node:fs';
import { createRequire } from 'node:module';
import type { FastifyInstance } from 'fastify';

const fonts = ['Asap_400Regular', 'Asap_600SemiBold', 'Asap_700Bold'];
const { resolve } = createRequire(import.meta.url);

/** The app's typeface for the pages that the sandbox draws. */
export function pageFonts(app: FastifyInstance) {
  for (const font of fonts) {
    // 'Asap_400Regular' resolves to asap/400Regular/Asap_400Regular.ttf.
    const file = resolve(`@expo-google-fonts/asap/${font.slice('Asap_'.length)}/${font}.ttf`);
    app.get(`/fonts/${font}.ttf`, (_, reply) => {
      reply.type('font/ttf').header('cache-control', 'max-age=604800').send(createReadStream(file));
    });
  }
}
