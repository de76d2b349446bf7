import type { FastifyRequest } from 'fastify';
import { header } from '../headers';

/**
 * A browser sends once more by itself what broke off. Who comes again with the same id hears the first answer, and pays no more;
 * but a forgetful gateway knows no ids.
 */
export async function answerOnce<Reply extends object>(
  request: FastifyRequest,
  answer: () => Promise<Reply>,
): Promise<object> {
  const { chargeAnswers, isForgetful } = request.world;
  const id = isForgetful ? undefined : header(request, 'VRK-requestId');
  const known = id && chargeAnswers.get(id);
  if (known) return known;
  const reply = answer();
  if (id) {
    // At once: the second may come while the first is still at work. A refusal changes nothing, so it may be tried anew.
    chargeAnswers.set(id, reply);
    // A world that is kept over a restart can't hold a promise.
    reply.then(
      answered => chargeAnswers.set(id, answered),
      () => chargeAnswers.delete(id),
    );
  }
  return reply;
}
