const P = require("paint");
const { ABOVE, MARBLE, SKIES, sky } = require("./parts.js");

const CY = 392;

function constellations() {
    for (const stars of [[150, 120, 196, 146, 250, 132, 262, 190, 214, 206], [1040, 128, 1086, 104, 1118, 140], [1130, 340, 1150, 290, 1236, 270]]) {
        P.line(stars, P.alpha("#B4E6FF", 0.3), 1.2);
        for (let i = 0; i < stars.length; i += 2) P.sparkle(stars[i], stars[i + 1], 5, "#B4E6FF");
    }
}

function roof(colors) {
    const stone = (top, bottom) => P.down(top, bottom, ["#FFFFFF", "#A8B4EE"]);
    P.poly([268, 106, 640, 8, 1012, 106], stone(8, 106));
    P.stroke(stone(8, 106), 8);
    P.poly([352, 97, 640, 22, 928, 97], P.down(22, 97, [colors[1], colors[2]]));
    P.stroke("#FFC43A", 2.5);
    const leaf = () => P.curve([0, 0, -7, -8, -5, -17, 0, -23, 5, -17, 7, -8, 0, 0], P.down(-23, 0, ["#FFF0A8", "#E8940F"]));
    P.mirrored(640, () => {
        for (const i of P.range(8)) for (const side of [-1, 1]) P.at(584 - i * 17, 76 + i * 1.3, 1 - i * 0.07, -90 + side * 38, leaf);
    });
    P.rect(282, 108, 716, 40, P.down(108, 148, ["#5A66B8", "#C8D2FA", "#A8B4EE"]));
    for (let X = 296; X < 980; X += 29) P.line([X, 139, X, 121, X + 19, 121, X + 19, 133, X + 9, 133, X + 9, 128], "#46509E", 2.4);
    P.box(260, 102, 760, 11, 4, stone(102, 113));
    P.box(276, 143, 728, 6, 3, P.down(143, 149, P.GOLD));
    P.glow(640, 74, 110, 100, colors[4], 0.8);
    P.shade(640, 88, 76, 76, 0.7);
}

function temple(colors) {
    P.rect(340, 140, 600, 520, P.down(140, 660, [colors[0], colors[1], colors[1]]));
    P.glow(640, CY, 400, 330, colors[4], 1);
    for (const [left, top, height] of [[250, 634, 24], [190, 658, 28], [120, 686, 36]]) {
        P.poly([left + 26, top - 6, 1254 - left, top - 6, 1280 - left, top + 5, left, top + 5], P.across(left, 1280 - left, ["#9AA8E8", "#F2F6FF", "#9AA8E8"]));
        P.rect(left, top + 5, 1280 - 2 * left, height, P.down(top, top + height, ["#6A78CC", "#323C94"]));
    }
    P.box(376, CY - 20, 528, 40, 6, P.down(CY - 20, CY + 20, P.GOLD_ROD));
    for (const X of [340, 940]) P.column(X, 146, 636, 78, MARBLE, P.GOLD_ROD);
    roof(colors);
    P.shade(640, 634, 270, 20, 1);
    P.mirrored(640, () => {
        P.glow(196, 484, 130, 130, "#FF8A6A", 0.75);
        P.shade(196, 690, 76, 14, 0.8);
        P.column(196, 576, 690, 44, MARBLE, P.GOLD_ROD);
        P.curve([140, 540, 146, 590, 246, 590, 252, 540], P.across(140, 252, P.GOLD_ROD));
        P.box(134, 532, 124, 13, 6, P.down(532, 545, P.GOLD));
        P.flame(196, 533, 1);
        P.motes(7, 2, 150, 380, 90, 70, "#FFC46A");
        P.cloud(10, 716, 1.5, "#E6F0FF", "#7A96EE");
    });
}

function tile(colors, draw) {
    return P.picture(412, 180, () => {
        P.rect(0, 0, 412, 180, P.down(0, 180, colors));
        draw();
        for (const y of [0, 177]) P.rect(0, y, 412, 3, P.across(0, 412, ["#D9780A", "#FFF6C9", "#FFC43A", "#D9780A"]));
        P.rect(0, 3, 412, 3, P.alpha("#070A3C", 0.3));
    });
}

function marker(colors) {
    const arrow = (dy, style) => P.curve([72, dy, 72, dy, 4, -36 + dy, 4, -36 + dy, -48, -50 + dy, -48, 50 + dy, 4, 36 + dy], style);
    arrow(9, P.alpha("#070A3C", 0.45));
    arrow(4, "#0E1468");
    P.stroke("#0E1468", 6);
    arrow(0, P.down(-40, 40, colors));
    P.stroke("#FFFFFF", 4);
    P.disc(-2, 2, 22, "#0E1468");
    P.disc(-2, 0, 22, P.down(-22, 22, P.GOLD));
    P.gem(-2, 0, 16, ["#FFFFFF", colors[0], colors[1]]);
}

SKIES.forEach((colors, rarity) => {
    const wheel = `fortunaswheel/graphics/wheel/token/r${rarity + 1}`;
    const background = () => {
        sky(colors, 640, 860);
        constellations();
        temple(colors);
    };
    exports[`${wheel}/background`] = P.picture(1680, 720, background, { left: P.LEFT, density: 1.25 });
    exports[`${wheel}/background above`] = P.picture(1680, 4 - ABOVE, background, { left: P.LEFT, top: ABOVE, density: 1.25 });
    exports[`${wheel}/tile`] = tile([P.mix(colors[2], colors[1], 0.15), P.mix(colors[2], colors[1], 0.7)], () => P.glow(116, 90, 130, 100, colors[4], 0.6));
    exports[`${wheel}/marker`] = P.picture(152, 112, () => marker(P.RARITY[rarity]), { left: -76, top: -56 });
    if (rarity === 5) exports[`tovrin/${wheel}/marker`] = exports[`${wheel}/marker`]; // as its token
});

exports["fortunaswheel/main tile"] = tile(["#FFF0A8", "#FFCF4A", "#F5A01E"], () => {
    for (const i of P.range(16))
        P.at(116, 90, 1, i * 22.5, () => P.poly([0, 0, -30, -330, 30, -330], P.down(-300, 0, [P.alpha("#FFFFFF", 0), P.alpha("#FFFFFF", 0.6)])));
    P.glow(116, 90, 150, 130, "#FFF0B8", 0.9);
});
exports["fortunaswheel/drum shade"] = P.picture(420, 476, (x, w, h) => {
    const night = strength => P.alpha("#070A3C", strength);
    P.poly([30, 0, w - 30, 0, w, 140, w, h - 140, w - 30, h, 30, h, 0, h - 140, 0, 140],
        P.down(0, h, [[0, night(0.9)], [0.08, night(0.35)], [0.3, night(0)], [0.66, night(0)], [0.9, night(0.45)], [1, night(0.95)]]));
}, { density: 0.5 });
exports["fortunaswheel/drum rim"] = P.picture(80, 488, () => {
    const t = CY - 240, b = CY + 240;
    P.curve(
        [
            470, t, 446, t + 70, 438, CY - 90, 438, CY, 438, CY + 90, 446, b - 70, 470, b, 470, b, 444, b, 444, b, 416, b - 60, 404,
            CY + 90, 404, CY, 404, CY - 90, 416, t + 60, 444, t
        ],
        P.down(t, b, ["#9A4A04", "#FFC43A", "#FFF6C9", "#FFC43A", "#C96A08", "#6A2E00"]));
    P.stroke("#7A3A00", 2);
    for (const i of P.range(10)) {
        const angle = ((i * 15 - 67.5) * Math.PI) / 180, s = Math.sin(angle);
        P.bulb(421 + s * s * (24 + 10.5 * Math.abs(s)), CY + s * 236, 3.5 + 3 * Math.cos(angle), i % 2 === 0);
    }
}, { left: 400, top: CY - 244 });
