// The figure of eight that both worlds drive on.

const TAU = Math.PI * 2;

/** A point of the way, moved sideways, with its direction in radians. The whole way is TAU. */
function at(t, aside = 0) {
    const r = 90, d = 119, e = Math.acos(r / d), run = Math.sqrt(d * d - r * r), bend = r * (Math.PI - e);
    // A quarter, from the top to the crossing; the others are its mirrors.
    const quarter = u => {
        const s = u * (bend + run);
        if (s < bend) return [r * Math.sin(s / r), -d - r * Math.cos(s / r)];
        const k = 1 - (s - bend) / run;
        return [r * Math.sin(e) * k, (r * Math.cos(e) - d) * k];
    };
    const point = v => {
        const w = (v / (Math.PI / 2)) % 4, n = Math.floor(w), q = quarter(n % 2 ? n + 1 - w : w - n);
        return [200 + 1.56 * q[0] * [1, -1, 1, -1][n], 309 + q[1] * [1, -1, -1, 1][n]];
    };
    const a = point(t), b = point(t + 0.001), turn = Math.atan2(b[1] - a[1], b[0] - a[0]);
    return [a[0] - Math.sin(turn) * aside, a[1] + Math.cos(turn) * aside, turn];
}

function lane(from, to, aside = 0) {
    const count = Math.max(3, Math.ceil((to - from) * 50));
    return Array.from({ length: count + 1 }, (_, i) => at(from + ((to - from) * i) / count, aside));
}

/** The first half passes over the second here. */
const BRIDGE = [(TAU * 26) / 132, (TAU * 40) / 132];
const START = 2.62;

module.exports = { TAU, BRIDGE, START, at, lane };
