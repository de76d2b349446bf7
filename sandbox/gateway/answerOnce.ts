import type { FastifyRequest } from 'fastify';
import { header } from '../headers';

/**
 * A browser repeats a request by itself when its connection breaks off. The repeat has the same id, so it gets the first answer,
 * and nothing is paid twice. A forgetful gateway ignores the id.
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
