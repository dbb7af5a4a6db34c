// Chance that falls the same way in every build, and points along curves.

const TAU = Math.PI * 2;
function degrees(radians) {
    return (radians * 180) / Math.PI;
}

function range(count) {
    return [...Array(count).keys()];
}

/** A row of numbers of its own, from 0 to 1. */
function dice(seed) {
    let state = Math.abs(Math.round(seed * 7919)) + 13;
    const next = () => (state = (state * 16807) % 2147483647) / 2147483647;
    next();
    next();
    return next;
}
let roll = dice(1);
/** Starts rnd() and pick() anew, as every picture does. */
function sow(seed) {
    roll = dice(seed);
}

function rnd(from = 0, to = 1) {
    return from + (to - from) * roll();
}

function pick(list) {
    return list[Math.floor(rnd(0, list.length))];
}

function move(points, dx, dy) {
    return points.map(q => [q[0] + dx, q[1] + dy]);
}

/** A smooth curve through the points. */
function smooth(points, closed, steps) {
    const out = [],
        count = points.length,
        point = i => (closed ? points[(i + count) % count] : points[Math.max(0, Math.min(count - 1, i))]);
    steps = steps || 14;
    for (let i = 0; i < (closed ? count : count - 1); i++)
        for (let k = 0; k < steps; k++) {
            const t = k / steps,
                a = point(i - 1),
                b = point(i),
                c = point(i + 1),
                d = point(i + 2);
            out.push(
                [0, 1].map(
                    j =>
                        0.5 *
                        (2 * b[j] +
                            (c[j] - a[j]) * t +
                            (2 * a[j] - 5 * b[j] + 4 * c[j] - d[j]) * t * t +
                            (3 * b[j] - a[j] - 3 * c[j] + d[j]) * t * t * t),
                ),
            );
        }
    if (!closed) out.push(points[count - 1]);
    return out;
}

/** Points at equal distances along a curve, each with its direction. */
function along(points, step) {
    const out = [];
    let need = step / 2;
    for (let i = 1; i < points.length; i++) {
        const dx = points[i][0] - points[i - 1][0],
            dy = points[i][1] - points[i - 1][1],
            d = Math.hypot(dx, dy);
        for (; need < d; need += step)
            out.push([points[i - 1][0] + (dx * need) / d, points[i - 1][1] + (dy * need) / d, Math.atan2(dy, dx)]);
        need -= d;
    }
    return out;
}

/** The corners of a regular shape around 0, 0. */
function ring(count, rx, ry, turn) {
    return [...Array(count).keys()].map(i => {
        const t = ((i + (turn || 0)) * 2 * Math.PI) / count;
        return [Math.sin(t) * rx, -Math.cos(t) * ry];
    });
}

module.exports = { TAU, degrees, range, dice, sow, rnd, pick, move, smooth, along, ring };
