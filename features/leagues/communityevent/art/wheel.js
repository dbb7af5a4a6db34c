// The big wheel around 0, 0: dark as a whole, and its lit parts, each to be turned into its place.
const P = require("paint");

const R = 170, INNER = R - 62, TOP = -Math.PI / 2, PART = Math.PI / 12;
const CABINS = ["#F0582C", "#28B8A4", "#9A5CF5", "#4C94F5"];
const onRim = (turn, r) => [Math.cos(TOP + turn) * r, Math.sin(TOP + turn) * r];

function cabin(color, lit) {
    if (lit) P.glow(0, 20, 40, 40, "#FFD76A", 0.7);
    P.rect(-17, 10, 34, 18, lit ? "#FFF0B0" : "#14303C");
    for (const u of [-17, 0, 17]) P.rect(u - 1.5, 10, 3, 18, P.darker(color, 1.5));
    P.outline([[-23, 13], [-16, -2, 0, -2], [16, -2, 23, 13]], P.down(-2, 13, [P.lighter(color, 1.3), color]));
    P.outline([[-21, 25], [21, 25], [21, 44, 4, 44], [-4, 44], [-21, 44, -21, 25]], P.down(25, 44, [color, P.darker(color, 1.5)]));
}

exports["communityevent/wheel"] = P.picture(440, 470, () => {
    for (const side of [-1, 1]) {
        P.poly([0, 0, side * 116, 248], "#5A2C18", 19);
        P.poly([-2, 0, side * 116 - 2, 248], "#C8843C", 11);
    }
    P.poly([-84, 188, 84, 188], "#8A5028", 9);
    for (const i of P.range(24)) P.line([[0, 0], onRim(i * PART, R)], "#3A7488", i % 2 ? 2 : 5);
    for (const [r, thick, lamps, size] of [[R, 15, 48, 4.6], [INNER, 7, 24, 3.6]]) {
        P.disc(0, 3, r, "#66101828", thick + 4);
        P.disc(0, 0, r, "#3A7488", thick);
        for (const i of P.range(lamps)) P.disc(...onRim((i * 2 * Math.PI) / lamps, r), size, "#14384C");
    }
    for (const i of P.range(12)) P.at(...onRim((i + 0.5) * 2 * PART, R + 4), 1, 0, () => cabin("#4A849C", false));
}, { left: -220, top: -216 });

/** Clockwise from the top, a twenty-fourth of the way round. */
exports["communityevent/wheel part"] = P.picture(84, 206, () => {
    P.line([[0, 0], onRim(0, R)], "#FFE9A8", 3);
    for (const [r, thick] of [[R, 15], [INNER, 7]]) {
        for (let soft = 6; soft < 34; soft += 6) P.arc(0, 0, r, TOP, TOP + PART, "#12FFC24A", thick + soft);
        P.arc(0, 0, r, TOP, TOP + PART + 0.01, "#FFB02E", thick);
    }
    for (const turn of [0.25, 0.75]) P.lamp(...onRim(turn * PART, R), 4.6);
    P.lamp(...onRim(0.5 * PART, INNER), 3.6);
}, { left: -20, top: -204 });

CABINS.forEach((color, i) => {
    exports[`communityevent/cabin ${i}`] = P.picture(84, 84, () => cabin(color, true), { left: -42, top: -22 });
});

exports["communityevent/hub"] = P.picture(220, 220, () => {
    P.glow(0, 0, 108, 108, "#FFD76A", 0.8);
    P.disc(0, 4, 66, "#7A3A00");
    P.disc(0, 0, 66, P.gold(-66, 80));
    P.disc(0, 0, 58, P.down(-58, 58, ["#5238BE", "#22125E"]));
}, { left: -110, top: -110 });

exports["communityevent/spark"] = P.picture(48, 48, () => P.sparkle(24, 24, 22));
