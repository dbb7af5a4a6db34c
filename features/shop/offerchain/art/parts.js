// What the themes of the chains have in common. They come from the content network, with the chain.
const P = require("paint");

/** Where the steps stand, small ones and big ones: as OfferChain::places() says. Behind the first, so large are they. */
const SMALL = { feet: [[154, 590], [394, 452], [588, 566], [782, 452], [976, 566], [1170, 452]], share: 0.684 };
const BIG = { feet: [[204, 590], [512, 480], [796, 580], [1080, 480]], share: 0.86 };
Object.assign(exports, { SMALL, BIG });

/** A ribbon from foot to foot. */
exports.way = ({ feet }, color, bright) => {
    const lay = () => {
        P.x.beginPath();
        P.x.moveTo(feet[0][0], feet[0][1] + 10);
        [...feet, [1370, 560], [1560, 470]].forEach(([cx, y], i, all) => {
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

/** The ground below each step: the first one's own, and that of the others. It is drawn around the middle of a foot. */
exports.grounds = ({ feet, share }, foot, first, other) => feet.forEach(([cx, y], i) => P.at(cx, y + 4, i ? share : 1, 0, () => {
    const { ground, top, light } = i ? other : first;
    P.glow(0, 48, 140, 80, light, 0.55);
    foot(ground);
    P.oval(0, 5, 133, 27, P.darker(top[0], 1.5));
    P.oval(0, -2, 133, 27, P.down(-28, 24, top));
}));

/** What lies behind a step. */
exports.step = ({ rim, face }) => P.picture(228, 338, () => {
    P.box(0, 0, 228, 338, 26, P.down(0, 338, rim));
    P.box(5, 5, 218, 328, 21, P.down(5, 333, face));
    P.inside(() => {
        for (const i of P.range(14))
            P.at(114, 100, 1, (i * 360) / 14, () => P.poly([0, 0, -18, -170, 18, -170], P.down(-160, 0, [P.alpha("#FFFFFF", 0), P.alpha("#FFFFFF", 0.4)])));
        P.glow(114, 100, 130, 110, "#FFF6C9", 0.75);
        P.rect(0, 184, 228, 160, P.down(184, 254, [P.alpha(face[2], 0), P.alpha(face[2], 0.75)]));
    });
}, { density: 1.5 });

exports.rock = colors => P.at(0, -2, 1.42, 0, () => {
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
