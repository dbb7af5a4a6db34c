const P = require("paint");

// The parts of the wheel around its middle, 340 across. Shares of the turn run clockwise from the top.
const TAU = 2 * Math.PI;
const R = 143;
const angle = share => share * TAU - Math.PI / 2;

function wedge(from, to, r) {
    P.x.beginPath();
    P.x.moveTo(0, 0);
    P.x.arc(0, 0, r, angle(from), angle(to));
    P.x.closePath();
}

function rim() {
    P.glow(0, 10, 180, 180, "#12010E", 0.9);
    P.disc(0, 3, 169, "#6A2C00");
    P.disc(0, 0, 169, P.down(-170, 170, ["#FFF9DC", "#FFC43A", "#B85E04"]));
    P.disc(0, 0, 166, P.lin(-120, -150, 120, 150, ["#FFD75E", "#D9860E", "#FFD75E", "#C96A08", "#F5A623"]));
    P.disc(0, 0, 157, P.down(-160, 160, ["#5A0620", "#8A0A2E"]), 14);
    P.disc(0, 0, R + 5, P.down(-R, R, ["#8A4304", "#FFF0B0"]));
    P.disc(0, 0, R + 1, "#2A0420");
    for (const i of P.range(24)) P.bulb(Math.cos(angle(i / 24)) * 157, Math.sin(angle(i / 24)) * 157, 5.2, false);
}

/** Every second one burns. */
function bulbs() {
    for (const i of P.range(12)) P.bulb(Math.cos(angle(i / 12)) * 157, Math.sin(angle(i / 12)) * 157, 5.2, true);
}

function shine() {
    for (const i of P.range(36)) {
        wedge(i / 36, (i + 0.5) / 36, R);
        P.fill("#0DFFFFFF");
    }
    P.svg("M-134 -30 A137 137 0 0 1 134 -30 Q0 -84 -134 -30 Z", P.down(-137, -30, ["#29FFFFFF", "#05FFFFFF"]));
}

/** Slices of [share, colour]; one of them may have a white rim. */
function wheel(slices, marked = -1) {
    let end = 0;
    const places = slices.map(([share, color]) => [end, (end += share), color]);
    for (const [from, to, color] of places) {
        wedge(from, to, R);
        P.fill(P.rad(0, 0, R, [[0.25, P.darker(color, 1.9)], [0.62, color], [0.88, P.lighter(color, 1.08)], [1, P.darker(color, 1.25)]]));
    }
    for (const [from] of places) P.line([0, 0, Math.cos(angle(from)) * R, Math.sin(angle(from)) * R], "#FFE9A0", 2.5);
    shine();
    if (marked >= 0) {
        wedge(places[marked][0] + 0.004, places[marked][1] - 0.004, R - 4);
        P.neon("#FFFFFF", 6, 7);
    }
}

/** A needle that points up. */
function needle() {
    const half = [0, -139, 19, -40, 9, 36, 15, 66, 0, 80];
    const other = half.map((value, i) => (i % 2 ? value : -value));
    P.poly(half, P.across(0, 19, ["#F5A623", "#C96A08"]));
    P.poly(other, P.across(-19, 0, ["#FFD75E", "#FFFBE0"]));
    P.poly([...half, -15, 66, -9, 36, -19, -40], "#6A2C00", 2.5);
}

function hub() {
    P.disc(0, 4, 53, "#661E021E");
    P.disc(0, 0, 52, P.down(-52, 52, ["#FFF9DC", "#FFC43A", "#B85E04"]));
    P.disc(0, 0, 46, P.down(-46, 46, ["#8A4304", "#FFE9A0"]));
    P.disc(0, 0, 43, P.rad(0, 12, 54, ["#B8143A", "#3A0318"]));
}

const around = (size, draw) => P.picture(size, size, () => P.at(size / 2, size / 2, 0.96, 0, draw));
exports["betroulette/rim"] = around(346, rim);
exports["betroulette/bulb"] = around(46, () => P.bulb(0, 0, 5.2, true));
exports["betroulette/shine"] = around(276, shine);
exports["betroulette/needle"] = P.picture(60, 300, () => P.at(30, 150, 0.96, 0, needle));
exports["betroulette/hub"] = around(108, hub);

Object.assign(exports, { rim, bulbs, wheel, needle, hub });
