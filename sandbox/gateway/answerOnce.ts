import type { FastifyRequest } from 'fastify';
import { header } from '../headers';

/** A browser sends once more by itself what broke off. Who comes again with the same id hears the first answer, and pays no more. */
export async function answerOnce<Reply extends object>(
  request: FastifyRequest,
  answer: () => Promise<Reply>,
): Promise<object> {
  const { chargeAnswers } = request.world;
  const id = header(request, 'VRK-requestId');
  const known = id && chargeAnswers.get(id);
  if (known) return known;
  const reply = await answer();
  if (id) chargeAnswers.set(id, reply);
  return reply;
}
