// What the themes of the chains have in common. They come from the content network, with the chain.
const P = require("paint");

/** Where the small steps stand: as OfferChain::places() says. */
const FEET = [[154, 590], [394, 452], [588, 566], [782, 452], [976, 566], [1170, 452]];

/** A ribbon from foot to foot. */
exports.way = (color, bright) => {
    const lay = () => {
        P.x.beginPath();
        P.x.moveTo(FEET[0][0], FEET[0][1] + 10);
        [...FEET, [1370, 560], [1560, 470]].forEach(([cx, y], i, all) => {
            if (!i) return;
            const [before, above] = all[i - 1], middle = (before + cx) / 2;
            P.x.bezierCurveTo(middle, above + 10, middle, y + 10, cx, y + 10);
        });
    };
    for (const [width, power] of [[44, 0.08], [30, 0.12], [16, 0.22], [4, 0.7]]) {
        lay();
        P.stroke(P.alpha(width > 4 ? color : bright, power), width);
    }
};

/** A step on its ground, 300 x 470; the card itself is 228 x 338. */
exports.step = ({ rim, face, ground, top, light }, foot) => P.picture(300, 470, () => {
    P.glow(150, 392, 140, 80, light, 0.55);
    foot(ground);
    P.oval(150, 349, 133, 27, P.darker(top[0], 1.5));
    P.oval(150, 342, 133, 27, P.down(316, 368, top));
    P.box(36, 6, 228, 338, 26, P.down(6, 344, rim));
    P.box(41, 11, 218, 328, 21, P.down(11, 339, face));
    P.inside(() => {
        for (const i of P.range(14))
            P.at(150, 106, 1, (i * 360) / 14, () => P.poly([0, 0, -18, -170, 18, -170], P.down(-160, 0, [P.alpha("#FFFFFF", 0), P.alpha("#FFFFFF", 0.4)])));
        P.glow(150, 106, 130, 110, "#FFF6C9", 0.75);
        P.rect(36, 190, 228, 160, P.down(190, 260, [P.alpha(face[2], 0), P.alpha(face[2], 0.75)]));
    });
}, { density: 1.5 });

exports.rock = colors => P.at(150, 342, 1.42, 0, () => {
    P.poly([-92, 4, -76, 32, -50, 42, -36, 66, 8, 80, 34, 56, 62, 46, 80, 26, 92, 4], P.down(0, 80, colors));
    P.poly([-92, 4, -76, 32, -50, 42, -40, 10], P.alpha("#FFFFFF", 0.2));
    P.poly([-12, 12, -36, 66, 8, 80, 16, 40], P.alpha("#FFFFFF", 0.14));
    P.poly([44, 10, 34, 56, 62, 46, 80, 26, 92, 4], P.alpha("#14003C", 0.28));
});

exports.arrow = (colors, ink) => P.picture(60, 60, () => {
    P.disc(30, 33, 27, P.alpha("#0A0228", 0.5));
    P.disc(30, 30, 27, P.down(3, 57, colors));
    P.line([26, 18, 38, 30, 26, 42], ink, 6);
});

/** The themes differ, the name is what their tiles say. */
exports.NAMES = { en: "TREASURE TRAIL", de: "SCHATZPFAD", pl: "SZLAK SKARBÓW" };

exports.headline = (words, colors, edge) => P.picture(360, 72, () => {
    const size = Math.min(50, 550 / words.length);
    P.text(words, 180, 42, size, edge, { edge, edgeWidth: size * 0.16 });
    P.text(words, 180, 37, size, P.down(14, 60, colors), { edge, edgeWidth: size * 0.13 });
    P.text(words, 180, 37, size, P.down(14, 60, colors));
});

/** For the screen on which one chain among several is chosen. */
exports.poster = (words, colors, edge, draw) => P.picture(360, 200, () => {
    draw();
    P.rect(0, 110, 360, 90, P.down(110, 200, [P.alpha("#0A0228", 0), P.alpha("#0A0228", 0.7)]));
    const size = Math.min(40, 500 / words.length);
    P.text(words, 180, 112, size, P.down(92, 132, colors), { edge, edgeWidth: size * 0.16 });
    P.text(words, 180, 112, size, P.down(92, 132, colors));
});
