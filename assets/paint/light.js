// Light and shadow. A power runs from 0 to 1.

const { alpha, mix } = require("./colors");
const { x, LEFT, RIGHT } = require("./canvas");
const { range, dice, sow, rnd } = require("./numbers");
const { down, across, rad, stroke, rect, box, disc, poly, line, curve, at } = require("./shapes");

function glow(cx, cy, rx, ry, color, power) {
    at(cx, cy, [1, ry / rx], 0, () =>
        disc(
            0,
            0,
            rx,
            rad(
                0,
                0,
                rx,
                [1, 0.72, 0.45, 0.22, 0.08, 0].map(share => alpha(color, share * power)),
            ),
        ),
    );
}

/** The shadow below a thing. */
function shade(cx, cy, rx, ry, power) {
    glow(cx, cy, rx, ry, "#0A0228", power);
}

/** The soft shadow of a box. */
function softBox(left, top, w, h, radius, softness, power, color = "#08031F") {
    for (const i of range(18)) {
        const grown = softness * (Math.pow(i / 17, 1.4) * 1.7 - 0.6);
        box(
            left - grown,
            top - grown,
            w + 2 * grown,
            h + 2 * grown,
            Math.max(1, radius + grown),
            alpha(color, power / 12),
        );
    }
}

/** What is drawn inside adds light. */
function additive(draw) {
    x.save();
    x.globalCompositeOperation = "lighter";
    draw();
    x.restore();
}

/** The edges of a room sink into a colour. */
function vignette(color, power, cx = 640, cy = 360) {
    at(cx, cy, [1, 0.64], 0, () =>
        rect(
            -1400,
            -1400,
            2800,
            2800,
            rad(
                0,
                0,
                860,
                [0, 0, 0.4, 1].map(share => alpha(color, share * power)),
                [0, 0.46, 0.72, 1],
            ),
        ),
    );
}

/** Calm ground for the head of a screen. */
function headShade(color, power) {
    rect(LEFT, 0, RIGHT - LEFT, 130, down(0, 130, [alpha(color, power), alpha(color, power / 2), alpha(color, 0)]));
}

function rays(cx, cy, r, count, color, power) {
    const fading = rad(cx, cy, r, [alpha(color, power), alpha(color, power * 0.5), alpha(color, 0)]);
    for (let i = 0; i < count; i++) {
        const from = (i * 2 * Math.PI) / count + 0.1,
            to = from + Math.PI / count;
        poly(
            [
                [cx, cy],
                [cx + Math.cos(from) * r, cy + Math.sin(from) * r],
                [cx + Math.cos(to) * r, cy + Math.sin(to) * r],
            ],
            fading,
        );
    }
}

/** A cone of light with soft flanks, from a point and half its width there to another. */
function beam(x0, y0, w0, x1, y1, w1, color, power) {
    const length = Math.hypot(x1 - x0, y1 - y0);
    x.save();
    x.translate(x0, y0);
    x.rotate(Math.atan2(y1 - y0, x1 - x0));
    for (let i = 0; i < 5; i++) {
        const k = 1 - i * 0.12;
        poly(
            [0, -w0 * k, length, -w1 * k, length, w1 * k, 0, w0 * k],
            across(0, length, [alpha(color, power / 3.6), alpha(color, power / 8), alpha(color, 0)]),
        );
    }
    x.restore();
}

/** A beam by its direction in radians and its length. */
function ray(cx, cy, turn, length, wide, color, power) {
    beam(cx, cy, 2, cx + Math.cos(turn) * length, cy + Math.sin(turn) * length, wide, color, power * 0.85);
}

/** Light from above, with level ends. */
function shaft(x0, y0, w0, x1, y1, w1, color, power, powerBelow = 0) {
    for (const i of range(7)) {
        const k = 1 - i * 0.05;
        poly(
            [x0 - w0 * k, y0, x0 + w0 * k, y0, x1 + w1 * k, y1, x1 - w1 * k, y1],
            down(y0, y1, [alpha(color, power / 6.5), alpha(color, powerBelow / 6.5)]),
        );
    }
}

/** The last shape as a neon tube. */
function neon(color, width, spread) {
    for (let i = 6; i > 0; i--) stroke(alpha(color, 0.07), width + (spread * i) / 3);
    stroke(color, width);
    stroke(alpha("white", 0.8), width * 0.36);
}

function sparkle(cx, cy, r, color) {
    glow(cx, cy, r * 1.3, r * 1.3, color || "#FFE9A0", 0.6);
    const k = r * 0.1;
    curve(
        [
            cx,
            cy - r,
            cx + k,
            cy - k * 2,
            cx + k * 2,
            cy - k,
            cx + r * 0.8,
            cy,
            cx + k * 2,
            cy + k,
            cx + k,
            cy + k * 2,
            cx,
            cy + r,
            cx - k,
            cy + k * 2,
            cx - k * 2,
            cy + k,
            cx - r * 0.8,
            cy,
            cx - k * 2,
            cy - k,
            cx - k,
            cy - k * 2,
            cx,
            cy - r,
        ],
        "#FFFDF0",
    );
}

/** Each is [x, y, radius]. */
function sparkles(list, color) {
    list.forEach(s => sparkle(s[0], s[1], s[2], color));
}

/** Specks of light that float in an area. */
function motes(count, seed, left, top, w, h, color) {
    sow(seed);
    for (let i = 0; i < count; i++) {
        const px = left + rnd() * w,
            py = top + rnd() * h,
            r = 1 + rnd() * rnd() * 2.6;
        glow(px, py, r * 5, r * 5, color, 0.5);
        disc(px, py, r, mix(color, "#FFFFFF", 0.6));
    }
}

function bulb(cx, cy, r, on) {
    disc(cx, cy + 1, r * 1.3, "#8A4304");
    if (on) glow(cx, cy, r * 4.2, r * 4.2, "#FFE9A0", 0.85);
    disc(
        cx,
        cy,
        r,
        rad(
            cx - r * 0.2,
            cy - r * 0.35,
            r * 1.4,
            on ? ["#FFFFFF", "#FFFFFF", "#FFE27A"] : ["#FFF0B8", "#F5A52A", "#B85E04"],
        ),
    );
}

function lamp(cx, cy, r, color = "#FFC24A") {
    glow(cx, cy, r * 4.2, r * 4.2, color, 0.85);
    disc(cx, cy, r, rad(cx, cy - r * 0.2, r * 1.1, ["#FFFFFF", "#FFF6D8", color]));
}

/** Lamps on a slack line. */
function garland(left, top, w, sag, count, r = 6) {
    const point = share => [left + share * w, top + sag * 4 * share * (1 - share)];
    line(
        range(41).map(i => point(i / 40)),
        "#140A3C",
        3,
    );
    for (const [cx, cy] of range(count).map(i => point((i + 0.5) / count))) lamp(cx, cy + r * 1.3, r);
}

function flame(cx, bottom, scale) {
    for (const tongue of [
        [1, "#FF6A2A", "#FF9A2A"],
        [0.72, "#FFB726", "#FFDD62"],
        [0.42, "#FFF6C9", "#FFFFFF"],
    ])
        at(cx, bottom, tongue[0] * scale, 0, () =>
            curve(
                [
                    -34, 0, -58, -26, -42, -48, -32, -70, -26, -58, -22, -54, -16, -52, -18, -80, -2, -98, 10, -116, 12,
                    -88, 30, -76, 30, -52, 34, -56, 38, -62, 40, -68, 54, -40, 54, -20, 34, 0,
                ],
                down(-116, 0, [tongue[1], tongue[2]]),
            ),
        );
}

/** A flame of that height with its light. */
function fire(cx, bottom, h) {
    glow(cx, bottom - h * 0.45, h * 1.5, h * 1.5, "#FFA53A", 0.7);
    flame(cx, bottom, h / 116);
}

/** Lightning between two points. */
function bolt(x0, y0, x1, y1, seed, color, width) {
    const next = dice(seed),
        d = Math.hypot(x1 - x0, y1 - y0),
        n = Math.max(4, Math.round(d / 15)),
        points = [];
    for (let i = 0; i <= n; i++) {
        const j = i % n ? ((next() - 0.5) * 24) / d : 0;
        points.push([x0 + ((x1 - x0) * i) / n - (y1 - y0) * j, y0 + ((y1 - y0) * i) / n + (x1 - x0) * j]);
    }
    line(points, alpha(color, 0.1), width * 8);
    line(points, alpha(color, 0.22), width * 4.5);
    line(points, color, width * 1.9);
    line(points, "#FFFFFF", width * 0.9);
}

module.exports = {
    glow,
    shade,
    softBox,
    additive,
    vignette,
    headShade,
    rays,
    beam,
    ray,
    shaft,
    neon,
    sparkle,
    sparkles,
    motes,
    bulb,
    lamp,
    garland,
    flame,
    fire,
    bolt,
};
