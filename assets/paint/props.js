// What stages are furnished with. Lists of colours are light, middle and dark.

const { alpha, mix, darker, GOLD } = require("./colors");
const { x, picture, corners } = require("./canvas");
const { range, rnd, pick } = require("./numbers");
const { down, across, rad, fill, stroke, rect, box, oval, disc, poly, curve, at, mirrored } = require("./shapes");
const { shade } = require("./light");

/** A round stage. */
function plinth(cx, cy, rx, ry, h, colors, trim) {
    const wall = (y0, y1, f) => {
        x.beginPath();
        for (let i = 0; i <= 48; i++)
            x.lineTo(cx + Math.cos((i * Math.PI) / 48) * rx, cy + y0 + Math.sin((i * Math.PI) / 48) * ry);
        for (let i = 48; i >= 0; i--)
            x.lineTo(cx + Math.cos((i * Math.PI) / 48) * rx, cy + y1 + Math.sin((i * Math.PI) / 48) * ry);
        x.closePath();
        fill(f);
    };
    shade(cx, cy + h + ry * 0.35, rx * 1.35, ry * 1.7, 0.9);
    wall(
        0,
        h,
        across(cx - rx, cx + rx, [
            [0, colors[2]],
            [0.3, colors[1]],
            [0.55, colors[1]],
            [1, colors[2]],
        ]),
    );
    wall(0, h * 0.3, alpha("#0A0228", 0.16));
    if (trim) {
        const g = across(cx - rx, cx + rx, trim);
        wall(0, 6, g);
        wall(h - 5, h, g);
    }
    oval(cx, cy, rx, ry, down(cy - ry, cy + ry, [colors[1], colors[0]]));
    if (trim) stroke(across(cx - rx, cx + rx, trim), 2.5);
}

function column(cx, top, bottom, w, colors, trim) {
    const body = k =>
        across(cx - w * k, cx + w * k, [
            [0, colors[2]],
            [0.14, colors[1]],
            [0.34, colors[0]],
            [0.66, colors[1]],
            [1, colors[2]],
        ]);
    const metal = k => (trim ? across(cx - w * k, cx + w * k, trim) : body(k));
    poly([cx - w * 0.45, top, cx + w * 0.45, top, cx + w * 0.5, bottom, cx - w * 0.5, bottom], body(0.5));
    for (let i = -2; i <= 2; i++) {
        const X = cx + Math.sin(i * 0.47) * w * 0.45,
            W = w * 0.095 * Math.cos(i * 0.47);
        box(
            X - W / 2,
            top + w * 0.72,
            W,
            bottom - top - w * 1.28,
            W / 2,
            across(X - W / 2, X + W / 2, [alpha(colors[2], 0.6), alpha(colors[2], 0.12)]),
        );
    }
    rect(
        cx - w * 0.46,
        top + w * 0.4,
        w * 0.92,
        w * 0.4,
        down(top + w * 0.4, top + w * 0.8, [alpha(colors[2], 0.7), alpha(colors[2], 0)]),
    );
    box(cx - w * 0.52, top + w * 0.44, w * 1.04, w * 0.09, w * 0.045, metal(0.52));
    box(cx - w * 0.6, top + w * 0.12, w * 1.2, w * 0.3, w * 0.08, metal(0.6));
    for (const d of [-1, 1]) {
        const X = cx + d * w * 0.58,
            Y = top + w * 0.33;
        disc(X, Y, w * 0.21, down(Y - w * 0.2, Y + w * 0.2, trim ? GOLD : colors));
        x.beginPath();
        for (let t = 0; t < 11; t += 0.3)
            x.lineTo(X + d * Math.cos(t) * t * w * 0.0145, Y + Math.sin(t) * t * w * 0.0145);
        stroke(alpha(trim ? "#8A4304" : colors[2], 0.8), w * 0.028);
    }
    box(cx - w * 0.74, top, w * 1.48, w * 0.14, w * 0.03, body(0.74));
    box(cx - w * 0.56, bottom - w * 0.44, w * 1.12, w * 0.11, w * 0.055, metal(0.56));
    box(cx - w * 0.64, bottom - w * 0.34, w * 1.28, w * 0.16, w * 0.08, body(0.64));
    box(cx - w * 0.72, bottom - w * 0.19, w * 1.44, w * 0.19, w * 0.03, body(0.72));
}

function ribbon(cx, cy, w, h, colors, bow) {
    mirrored(cx, () => {
        const X = cx - w / 2;
        poly(
            [
                X + h * 0.5,
                cy - h * 0.2,
                X - h * 0.72,
                cy - h * 0.14,
                X - h * 0.42,
                cy + h * 0.32,
                X - h * 0.76,
                cy + h * 0.82,
                X + h * 0.5,
                cy + h * 0.76,
            ],
            down(cy - h * 0.2, cy + h * 0.8, [colors[1], colors[2]]),
        );
        poly([X, cy + h * 0.48, X + h * 0.5, cy + h * 0.76, X + h * 0.5, cy + h * 0.3], darker(colors[2], 1.6));
    });
    const l = cx - w / 2,
        r = cx + w / 2,
        edge = y => [l, y, l + w * 0.3, y - bow, r - w * 0.3, y - bow, r, y],
        t = cy - h / 2,
        b = cy + h / 2;
    curve(
        edge(t).concat([r, t, r, b, r, b, r - w * 0.3, b - bow, l + w * 0.3, b - bow, l, b]),
        down(t - bow, b, colors),
    );
    x.lineCap = "butt";
    for (const y of [t + h * 0.07, b - h * 0.07]) {
        curve(edge(y));
        stroke(across(l, r, ["#D9780A", "#FFF0A8", "#FFC43A", "#FFF0A8", "#D9780A"]), Math.max(2, h * 0.04));
    }
    x.lineCap = "round";
}

function stud(cx, cy, r, colors = ["#FFF6D8", "#E2AC55", "#7C4519"]) {
    disc(cx, cy + r * 0.3, r, "#66140626");
    disc(cx, cy, r, rad(cx - r * 0.25, cy - r * 0.45, r * 1.5, colors));
}

function confetti(count, left, top, w, h) {
    for (let i = 0; i < count; i++)
        at(rnd(left, left + w), rnd(top, top + h), 1, rnd(0, 360), () =>
            rect(0, 0, rnd(5, 13), rnd(3, 7), alpha(pick(["#FFDD62", "#FF5C93", "#A68CFF", "#FFFFFF"]), rnd(0.55, 1))),
        );
}

/** The stage of a StagePopup, 308 x 464: rays in four colours from the middle outwards, and what stands in them. */
function stage(colors, draw) {
    return picture(308, 464, (context, w, h) => {
        rect(0, 0, w, h, rad(154, 188, 330, colors));
        const light = mix(colors[0], "white", 0.5);
        for (const i of range(16))
            at(154, 188, 1, i * 22.5, () =>
                poly([0, 0, -34, -340, 34, -340], down(-300, 0, [alpha(light, 0.05), alpha(light, 0.8)])),
            );
        draw?.(context, w, h);
        corners(16);
    });
}

/** What lies over the thing on a stage, in the stage's coordinates. It may stand out by 16, and by 80 at the top. */
function stageFront(draw) {
    return picture(340, 560, draw, { left: -16, top: -80 });
}

module.exports = { plinth, column, ribbon, stud, confetti, stage, stageFront };
