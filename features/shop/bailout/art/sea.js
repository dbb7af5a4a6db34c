const P = require("paint");

exports["bailout/sea"] = P.backdrop(() => {
    const sky = P.down(0, 400, ["#17479E", "#3F93DC", "#A5E4F5", "#FFF3D2"]);
    P.rect(P.LEFT, 0, P.RIGHT - P.LEFT, 400, sky);
    P.glow(330, 380, 520, 260, "#FFF6D0", 0.85);
    P.disc(330, 372, 62, P.down(310, 400, ["#FFFFF2", "#FFE9A0"]));
    for (const [x, y, size] of [[90, 210, 1], [560, 160, 0.7], [1180, 250, 1.1], [-120, 310, 0.6], [1400, 150, 0.8]])
        P.cloud(x, y, size, "#FFFFFF", "#BFE0F7");
    P.kit("26f5", 610, 372, 76);
    P.kit("1f3dd-fe0f", 60, 346, 140);
    P.rect(P.LEFT, 392, P.RIGHT - P.LEFT, 328, P.down(392, 720, ["#6FDCE8", "#1FA5D4", "#1260B0", "#12307E"]));
    P.glow(330, 430, 230, 70, "#FFF6D0", 0.7);
    P.sow(5);
    for (const i of P.range(110)) {
        const depth = P.rnd() ** 1.6;
        const x = P.rnd(P.LEFT, P.RIGHT);
        const y = 398 + depth * 320;
        const half = 10 + depth * 46;
        P.svg(`M${x - half} ${y} Q${x} ${y + 2 + depth * 10} ${x + half} ${y}`, P.alpha("white", P.rnd(0.12, 0.4)), 1.5 + depth * 3);
    }
    P.sparkles([[250, 420, 9], [390, 446, 12], [330, 408, 7], [170, 470, 8]]);
}, { wide: true });

exports["bailout/buoy"] = P.picture(380, 380, () => {
    P.glow(190, 190, 186, 186, "#FFFFFF", 0.5);
    P.kit("1f6df", 190, 200, 350);
}, { density: 1.5 });

// Lies over the lower rim of the buoy, which so seems to sit in the water.
exports["bailout/ripples"] = P.picture(570, 137, () => {
    P.glow(285, 62, 250, 56, "#1787C8", 1);
    P.glow(285, 62, 190, 44, "#1787C8", 1);
    for (const [half, y, power] of [[150, 34, 0.85], [205, 52, 0.5], [262, 72, 0.25]])
        P.svg(`M${285 - half} ${y} C${285 - half} ${y + half * 0.24} ${285 + half} ${y + half * 0.24} ${285 + half} ${y}`, P.alpha("white", power), 5);
});
