const P = require("paint");

/** A sign of the wall: eye, key of life, water, sun, bird, pyramid. */
function sign(kind, style) {
    const w = 3.2;
    if (kind === 0) {
        P.outline([[-15, 0], [0, -14, 15, 0], [0, 12, -15, 0]], style, w);
        P.disc(0, 0, 4.4, style);
        P.line([-3, 8, -3, 16], style, w);
    } else if (kind === 1) {
        P.oval(0, -9, 6, 8, style, w);
        P.line([0, 0, 0, 17], style, w);
        P.line([-10, 2, 10, 2], style, w);
    } else if (kind === 2) {
        for (const y of [-8, 1, 10]) P.line([-14, y, -9, y - 5, -4, y, 1, y - 5, 6, y, 11, y - 5, 15, y], style, 2.6);
    } else if (kind === 3) {
        P.disc(0, 0, 12, style, w);
        P.disc(0, 0, 4, style);
    } else if (kind === 4) {
        P.outline([[-14, 8], [-4, -2], [-4, -18, 7, -13], [14, -10], [7, -7], [10, 8, -14, 8]], style);
        P.line([0, 6, 0, 16, 6, 16], style, 2.6);
    } else P.line([-14, 12, 0, -13, 14, 12, -14, 12], style, w);
}

/** A beetle around the origin, 86 high, its head up. */
function beetle(shell = ["#D8FFF8", [0.35, "#3FF0E0"], "#0888B0"]) {
    for (const [color, width] of [["#06305C", 8], ["#FFD25A", 5]])
        for (const side of [-1, 1])
            for (const leg of [[12, -10, 22, -19], [18, 4, 28, 4], [14, 18, 22, 26], [4, -26, 8, -34]])
                P.line(leg.map((v, i) => (i % 2 ? v : v * side)), color, width);
    for (const [style, grown] of [["#06183C", 2], [P.gold(-36, 50), 0]]) {
        P.oval(0, -22, 10 + grown, 8 + grown, style);
        P.oval(0, 4, 23 + grown, 26 + grown, style);
    }
    P.inside(
        () => {
            P.rect(-22, -22, 44, 52, P.rad(-5, -2, 32, shell));
            P.outline([[-22, -8], [0, 1, 22, -8]], "#FFD25A", 3);
            P.line([0, -3, 0, 28], "#FFD25A", 3);
            P.oval(-9, 7, 3, 7, "#BBFFFFFF");
        },
        () => P.oval(0, 4, 20, 23),
    );
    for (const side of [-4, 4]) P.disc(side, -25, 1.8, "#06183C");
}

function urn(colors) {
    const shape = [
        [-22, 0], [-40, -30, -62, -70, -48, -100], [-40, -118, -18, -116, -19, -134], [19, -134], [18, -116, 40, -118, 48, -100],
        [62, -70, 40, -30, 22, 0]
    ];
    const gold = P.across(-52, 52, ["#A86414", [0.35, "#FFF0A8"], [0.6, "#F5B83A"], "#8A4A10"]);
    P.glow(0, 0, 70, 14, "#240A2C", 0.95);
    for (const side of [-1, 1]) P.outline([[side * 20, -130], [side * 62, -146, side * 68, -106, side * 48, -96]], "#E8A838", 7);
    P.inside(
        () => {
            P.rect(-60, -140, 120, 140, P.across(-54, 54, [colors[1], [0.3, colors[0]], [0.62, colors[1]], colors[2]]));
            for (const y of [-98, -60]) P.outline([[-60, y], [0, y + 14, 60, y]], gold, 6);
            for (let u = -42; u < 50; u += 21) P.at(u, -72 - (u * u) / 560, 1, 45, () => P.box(-5.5, -5.5, 11, 11, 1, "#FFE08A"));
        },
        () => P.outline(shape),
    );
    P.outline(shape, P.alpha(colors[2], 0.6), 1.2);
    P.box(-29, -143, 58, 12, 6, gold);
    P.box(-29, -8, 58, 11, 5, gold);
}

module.exports = { sign, beetle, urn };
