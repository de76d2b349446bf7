import { colors } from '#/foundation/colors';

const BURST_COLORS = [colors.red, '#96061f', colors.yellow, '#ff9428', '#db878d'];
const FULL_TURN = 2 * Math.PI;
/** In units a second, a second. */
const GRAVITY = 640;

let count = 0;

const randomSide = () => Math.round(Math.random() * 25) + 5;

/** A direction in space, none likelier than another. */
function randomAxis() {
  const z = Math.random() * 2 - 1;
  const azimuth = Math.random() * FULL_TURN;
  const radius = Math.sqrt(1 - z * z);
  return [radius * Math.cos(azimuth), radius * Math.sin(azimuth), z] as const;
}

/** Upwards, within forty degrees. */
function randomVelocity() {
  const speed = Math.ceil(Math.random() * 220) + 260;
  const direction = ((Math.random() * 40 - 110) * Math.PI) / 180;
  return { x: speed * Math.cos(direction), y: speed * Math.sin(direction) };
}

export type ConfettiPiece = ReturnType<typeof createPiece>;

export function createPiece() {
  const width = randomSide();
  const height = randomSide();
  const padding = Math.max(width, height) * Math.SQRT2;
  count += 1;
  return {
    // Later bursts fly above earlier ones.
    index: count,
    width,
    height,
    padding,
    color: BURST_COLORS[Math.floor(Math.random() * BURST_COLORS.length)],
    axis: randomAxis(),
    velocity: randomVelocity(),
    angle: Math.random() * FULL_TURN,
    position: { x: 0, y: height - padding },
    /** Seconds for a whole turn. */
    rotationDuration: (1.4 * (width ** 2 + height ** 2)) / 1000,
  };
}

/** Moves a piece on by some seconds. It turns and falls, and nothing slows it down. */
export function moveOn(piece: ConfettiPiece, seconds: number) {
  piece.angle += (seconds / piece.rotationDuration) * FULL_TURN;
  piece.position.x += piece.velocity.x * seconds;
  piece.position.y += piece.velocity.y * seconds;
  piece.velocity.y += GRAVITY * seconds;
  if (piece.angle > FULL_TURN) piece.angle -= FULL_TURN;
}

/** The turn about the piece's axis, then the way it has come: a 4 by 4 matrix, row by row. */
export function getTransformMatrix({ position, axis: [x, y, z], angle }: ConfettiPiece) {
  const s = Math.sin(angle / 2);
  const c = Math.cos(angle / 2);
  return [
    [1 - 2 * (y * y + z * z) * s * s, 2 * (x * y * s * s - z * s * c), 2 * (x * z * s * s + y * s * c), 0],
    [2 * (x * y * s * s + z * s * c), 1 - 2 * (x * x + z * z) * s * s, 2 * (y * z * s * s - x * s * c), 0],
    [2 * (x * z * s * s - y * s * c), 2 * (y * z * s * s + x * s * c), 1 - 2 * (x * x + y * y) * s * s, 0],
    [position.x, position.y, 0, 1],
  ].flat();
}
