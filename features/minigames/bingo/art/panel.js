const P = require("paint");
const { HUES, ball, bolt, spark } = require("./parts.js");

/** A small drum on its stand, for the tile and beside a game. */
function drum(cx, cy, r, count) {
    P.glow(cx, cy, r * 1.7, r * 1.6, "#4FD8FF", 0.7);
    P.outline(
        [[cx - r * 0.45, cy + r * 0.8], [cx + r * 0.45, cy + r * 0.8], [cx + r * 0.8, cy + r * 1.38], [cx - r * 0.8, cy + r * 1.38]],
        P.across(cx - r, cx + r, ["#141C78", [0.38, "#6C8CF5"], "#10186C"]),
    );
    P.box(cx - r * 0.9, cy + r * 1.28, r * 1.8, r * 0.24, r * 0.1, P.down(cy + r * 1.28, cy + r * 1.52, ["#B8CCFF", [0.25, "#4C68D8"], "#141C78"]));
    P.disc(cx, cy, r, P.rad(cx, cy, r, ["#3C9CFF", [0.6, "#1C4CD0"], [0.9, "#2A6CE8"], "#9CE8FF"]));
    for (const turn of [-2.4, -1.5, -0.5]) spark(cx, cy, cx + Math.cos(turn) * r * 0.92, cy + Math.sin(turn) * r * 0.92, r / 90, r / 15);
    const places = [[0, 0.62], [-0.48, 0.5], [0.5, 0.48], [-0.26, 0.12], [0.3, 0.06], [-0.62, 0], [0.02, -0.36], [0.6, -0.3]];
    places.slice(0, count).forEach(([u, v], i) => {
        ball(cx + u * r, cy + v * r, r * 0.24, HUES[(i * 3) % 5]);
        P.at(cx + u * r, cy + v * r, r * 0.0035, 0, () => bolt("#1B1160"));
    });
    P.disc(cx, cy, r, "#CCC8F4FF", r * 0.03);
    P.arc(cx, cy, r * 0.86, 3.5, 4.35, "#AAFFFFFF", r * 0.08);
}

exports["blitzbingo/tile"] = P.picture(200, 200, () => drum(100, 84, 72, 8));
/** As far as the player's own has been filled, in quarters. */
for (const quarter of P.range(4)) exports[`blitzbingo/tile ${quarter}`] = P.picture(200, 200, () => drum(100, 84, 72, quarter * 2));

exports["blitzbingo/panel"] = P.picture(400, 638, () => {
    P.sow(9);
    P.rect(0, 0, 400, 638, P.down(0, 638, ["#0C1060", "#1636B4", [0.62, "#1A4CC8"], "#0A1058"]));
    for (const cx of [50, 200, 350]) {
        const arch = [[cx - 58, 362], [cx - 58, 150], [cx - 58, 62, cx + 58, 62, cx + 58, 150], [cx + 58, 362]];
        P.outline(arch, P.down(70, 362, ["#0A0E58", "#1A48C8"]));
        P.outline(arch, "#1A4FD8FF", 14);
        P.outline(arch, "#885CC8FF", 2.5);
    }
    P.additive(() => P.glow(200, 220, 260, 240, "#10A0FF", 0.6));
    P.rect(0, 362, 400, 276, P.down(362, 638, ["#1848C0", "#0A1058"]));
    for (let i = -8; i < 9; i++) P.line([200 + i * 40, 362, 200 + i * 96, 638], "#335CD8FF", 1.5);
    P.rect(0, 360, 400, 3, "#8CE8FF");
    drum(200, 216, 112, 0);
    P.corners(22);
});

/** The help: a ball and its field, and a full line. */
const field = (left, top, size, draw) => {
    P.box(left, top, size, size, 12, "#7C94D8");
    P.box(left, top, size, size - 5, 12, P.down(top, top + size, ["#FFFFFF", "#D4E4FF"]));
    draw?.(left + size / 2, top + size / 2);
};
exports["blitzbingo/help hit"] = P.picture(240, 200, () => {
    P.sow(6);
    P.glow(120, 110, 120, 90, "#4FD8FF", 0.5);
    ball(66, 62, 48, HUES[2]);
    P.text("31", 66, 62, 40, "#1B1160");
    field(120, 86, 96, (cx, cy) => P.text("31", cx, cy - 3, 48, "#1B1C78"));
    spark(98, 92, 134, 118, 2.4, 8);
    P.kit("1f446", 196, 166, 72, { shadow: 3 });
});
exports["blitzbingo/help line"] = P.picture(240, 200, () => {
    P.glow(120, 100, 120, 90, "#FFD25A", 0.5);
    for (const i of P.range(5)) {
        for (const k of [-1, 1]) field(3 + i * 47, 78 + k * 47, 44);
        P.box(3 + i * 47, 78, 44, 44, 10, "#B85E04");
        P.box(3 + i * 47, 78, 44, 40, 10, P.down(78, 120, ["#FFF0A0", "#FFAC1E"]));
        P.at(26 + i * 47, 98, 0.42, 0, () => bolt("#FFFFFF"));
    }
    P.sparkles([[10, 78, 12], [230, 120, 14]]);
});
