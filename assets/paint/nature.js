// Skies, land and plants.

const { alpha, mix, ramp, darker } = require("./colors");
const { x, LEFT, RIGHT } = require("./canvas");
const { degrees, dice, sow, rnd, move, smooth, along } = require("./numbers");
const { down, rad, fill, stroke, oval, disc, poly, line, curve, at, inside } = require("./shapes");
const { glow } = require("./light");

/** Stars that fade towards the horizon. */
function stars(count, seed, h, w = 1280) {
    sow(seed);
    for (let i = 0; i < count; i++) {
        const cx = rnd() * w,
            cy = rnd() * h;
        disc(cx, cy, 0.5 + rnd() * rnd() * 1.8, alpha("#FFF3E0", (0.25 + rnd() * 0.7) * (1 - (cy / h) * 0.7)));
    }
}

function starField(count, left, top, w, h) {
    for (let i = 0; i < count; i++)
        disc(rnd(left, left + w), rnd(top, top + h), 0.5 + rnd(0, 1.2) * rnd(0, 1.3), alpha("#FFF3DC", rnd(0.25, 0.9)));
}

function cloud(cx, cy, scale, top, bottom) {
    at(cx, cy, scale, 0, () => {
        const puffs = [
            [-14, -34, 40],
            [38, -22, 32],
            [-60, -14, 28],
            [78, -7, 21],
            [-94, -2, 16],
            [106, 0, 13],
        ];
        x.beginPath();
        for (const puff of puffs) x.ellipse(puff[0] - puff[2], puff[1] - puff[2], puff[2] * 2, puff[2] * 2);
        x.ellipse(-100, -22, 212, 40);
        fill(
            down(-74, 16, [
                [0, top],
                [0.72, mix(top, bottom, 0.8)],
                [1, bottom],
            ]),
        );
        inside(() =>
            puffs.forEach(puff =>
                glow(puff[0] - puff[2] * 0.15, puff[1] - puff[2] * 0.55, puff[2] * 1.1, puff[2] * 0.8, top, 0.8),
            ),
        );
    });
}

/** A long cloud with a flat base. */
function cloudBank(cx, cy, w, colors, seed) {
    const next = dice(seed),
        style = down(cy - w * 0.42, cy + w * 0.16, colors);
    x.beginPath();
    x.fillRule = "nonzero";
    for (let i = 0; i < 8; i++) {
        const u = (i / 7) * 2 - 1,
            r = w * (0.12 + 0.17 * (1 - u * u) * (0.55 + next() * 0.6));
        x.ellipse(cx + u * w * 0.82 - r * 1.15, cy + w * 0.1 - r * 1.85, r * 2.3, r * 2);
    }
    fill(style);
}

/** The height of a ridge at a place. */
function ridgeY(place, y, amp, seed) {
    return (
        y +
        amp *
            (Math.sin(place / 190 + seed) * 0.6 +
                Math.sin(place / 83 + seed * 2.3) * 0.28 +
                Math.sin(place / 410 + seed * 0.7) * 0.5)
    );
}

/** Rolling land across the whole screen. */
function ridge(y, amp, seed, style, rim) {
    const points = [];
    for (let place = LEFT - 8; place <= RIGHT + 8; place += 8) points.push(place, ridgeY(place, y, amp, seed));
    poly(points.concat([RIGHT + 8, 730, LEFT - 8, 730]), style);
    if (rim) line(points, rim, 2);
}

/** Land below a smooth line through the points. */
function hills(points, bottom, style) {
    poly(
        smooth(points).concat([
            [points[points.length - 1][0], bottom],
            [points[0][0], bottom],
        ]),
        style,
    );
}

/** Mountains across the screen. */
function peaks(y, h, seed, lit, dark) {
    sow(seed);
    for (let cx = -60; cx < 1360; cx += 110 + rnd() * 90) {
        const high = h * (0.5 + rnd() * 0.5),
            wide = high * (1.3 + rnd() * 0.5);
        poly(
            [
                cx - wide,
                y,
                cx - wide * 0.35,
                y - high * 0.6,
                cx,
                y - high,
                cx + wide * 0.45,
                y - high * 0.5,
                cx + wide,
                y,
            ],
            down(y - high, y, dark),
        );
        poly(
            [
                cx - wide,
                y,
                cx - wide * 0.35,
                y - high * 0.6,
                cx,
                y - high,
                cx - wide * 0.08,
                y - high * 0.55,
                cx + wide * 0.1,
                y - high * 0.35,
                cx - wide * 0.1,
                y,
            ],
            down(y - high, y, lit),
        );
    }
}

/** Ground with a cliff below it. */
function plateau(points, deep, rock, top, seed) {
    for (let d = deep; d > 0; d -= 1.5) poly(move(points, 0, d), ramp(rock, d / deep));
    const next = dice(seed);
    along(points.concat([points[0]]), 17).forEach(q => {
        const a = deep * (0.2 + next() * 0.25),
            b = deep * (0.65 + next() * 0.25);
        line(
            [
                [q[0], q[1] + a],
                [q[0] + next() * 3, q[1] + b],
            ],
            next() < 0.5 ? alpha(rock[rock.length - 1], 0.45) : alpha(rock[0], 0.4),
            2 + next() * 4,
        );
    });
    const ys = points.map(q => q[1]),
        dark = darker(top[top.length - 1], 1.25);
    along(points.concat([points[0]]), 12).forEach(q => oval(q[0], q[1] + 2, 8, 4 + next() * 5, dark));
    poly(points, down(Math.min(...ys), Math.max(...ys), top));
    stroke(alpha(top[0], 0.55), 2);
}

function fir(cx, bottom, h, style) {
    for (let i = 0; i < 4; i++) {
        const w = h * (0.3 - i * 0.055),
            y = bottom - h * i * 0.2;
        curve(
            [
                cx - w,
                y,
                cx - w * 0.4,
                y - h * 0.12,
                cx - w * 0.15,
                y - h * 0.26,
                cx,
                y - h * 0.42,
                cx + w * 0.15,
                y - h * 0.26,
                cx + w * 0.4,
                y - h * 0.12,
                cx + w,
                y,
                cx + w * 0.4,
                y + h * 0.03,
                cx - w * 0.4,
                y + h * 0.03,
                cx - w,
                y,
            ],
            style,
        );
    }
}

function cypress(cx, bottom, h, style) {
    const w = h * 0.13;
    curve(
        [
            cx,
            bottom - h,
            cx + w * 0.7,
            bottom - h * 0.7,
            cx + w * 1.6,
            bottom - h * 0.1,
            cx,
            bottom,
            cx - w * 1.6,
            bottom - h * 0.1,
            cx - w * 0.7,
            bottom - h * 0.7,
            cx,
            bottom - h,
        ],
        style,
    );
}

function leaves(cx, cy, scale, turn, colors) {
    at(cx, cy, scale, turn, () => {
        for (const blade of [
            [-62, 0.7],
            [58, 0.74],
            [-34, 0.92],
            [30, 0.9],
            [-2, 1.05],
        ])
            at(0, 0, blade[1], blade[0], () => {
                curve([0, 0, -26, -36, -20, -76, 0, -104, 20, -76, 26, -36, 0, 0], down(-104, 0, colors));
                line([0, -8, 0, -84], alpha(colors[1], 0.55), 1.6);
            });
    });
}

/** A leaf, turned by radians. */
function leaf(cx, cy, length, wide, turn, tip, base, rib) {
    at(cx, cy, 1, degrees(turn), () => {
        x.beginPath();
        x.moveTo(0, 0);
        x.bezierCurveTo(wide, -length * 0.2, wide * 0.8, -length * 0.7, 0, -length);
        x.bezierCurveTo(-wide * 0.8, -length * 0.7, -wide, -length * 0.2, 0, 0);
        fill(down(-length, 0, [tip, base]));
        if (rib) {
            x.beginPath();
            x.moveTo(0, 0);
            x.bezierCurveTo(wide, -length * 0.2, wide * 0.8, -length * 0.7, 0, -length);
            fill(alpha(base, 0.35));
            line(
                [
                    [0, 0],
                    [0, -length * 0.88],
                ],
                rib,
                Math.max(1, length / 70),
            );
        }
    });
}

function fern(cx, cy, length, turn, spread, count, tip, base, rib) {
    const order = [...Array(count).keys()]
        .map(i => (i / (count - 1)) * 2 - 1)
        .sort((a, b) => Math.abs(b) - Math.abs(a));
    for (const u of order)
        leaf(cx, cy, length * (1 - Math.abs(u) * 0.22), length * 0.22, turn + u * spread, tip, base, rib);
}

/** A heap of lit balls: bush, crown of a tree, blossom. */
function bush(cx, cy, w, h, colors, seed, count) {
    const next = dice(seed),
        balls = [];
    for (let i = 0; i < (count || 12); i++) {
        const a = next() * 6.28,
            d = Math.sqrt(next());
        balls.push([cx + Math.cos(a) * d * w, cy + Math.sin(a) * d * h, h * (0.55 + next() * 0.35)]);
    }
    balls
        .sort((p, q) => p[1] - q[1])
        .forEach(q => disc(q[0], q[1], q[2], rad(q[0] - q[2] * 0.25, q[1] - q[2] * 0.6, q[2] * 1.65, colors)));
}

/** The way across a map, golden where it is done. */
function dashes(points, done, scale) {
    scale = scale || 1;
    along(smooth(points), 23 * scale).forEach(q => {
        const d = (dy, f, w) =>
            line(
                [
                    [q[0] - Math.cos(q[2]) * 4 * scale, q[1] - Math.sin(q[2]) * 4 * scale + dy],
                    [q[0] + Math.cos(q[2]) * 4 * scale, q[1] + Math.sin(q[2]) * 4 * scale + dy],
                ],
                f,
                w * scale,
            );
        d(2.5, done ? "#7A3A00" : "#3A2A8C", 9);
        d(0, done ? "#FFC43A" : "#B9A8FF", 8);
        d(-1.5, done ? "#FFF3B0" : "#EDE6FF", 3.5);
    });
}

module.exports = {
    stars,
    starField,
    cloud,
    cloudBank,
    ridgeY,
    ridge,
    hills,
    peaks,
    plateau,
    fir,
    cypress,
    leaves,
    leaf,
    fern,
    bush,
    dashes,
};
