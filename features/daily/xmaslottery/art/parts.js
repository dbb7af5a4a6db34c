const P = require("paint");

/** A fir with snow on its boughs. */
exports.snowyFir = (cx, bottom, h, colors = ["#2FA070", "#0A4A3C"]) => {
    P.rect(cx - h * 0.03, bottom - h * 0.03, h * 0.06, h * 0.1, "#5A3018");
    P.fir(cx, bottom, h, P.down(bottom - h, bottom, colors));
    for (const i of P.range(4)) {
        const w = h * (0.3 - i * 0.055), y = bottom - h * i * 0.2;
        P.curve(
            [
                cx - w, y, cx - w * 0.5, y - h * 0.1, cx - w * 0.2, y - h * 0.16, cx, y - h * 0.17, cx - w * 0.25, y - h * 0.09,
                cx - w * 0.5, y - h * 0.03, cx - w, y
            ],
            P.alpha("#FFFFFF", 0.85));
    }
};

/** Night, hills and a wood in the snow. */
exports.winter = (glowX, glowY) => {
    P.rect(P.LEFT, 0, P.RIGHT - P.LEFT, 720, P.down(0, 620, ["#06281F", "#0B4A3A", "#14705A", "#3FA88A"]));
    P.stars(160, 4, 360);
    P.glow(glowX, glowY, 620, 420, "#FFD98A", 0.7);
    P.ridge(470, 26, 3, P.down(440, 620, ["#BFE6E0", "#4F9A90"]), P.alpha("#FFFFFF", 0.8));
    P.sow(11);
    for (const i of P.range(26)) exports.snowyFir(P.LEFT + i * 66 + P.rnd(-18, 18), 530 + P.rnd(-14, 18), P.rnd(110, 190), ["#1F7A62", "#0A3F38"]);
    P.ridge(560, 18, 7, P.down(540, 720, ["#FFFFFF", "#B8DCE8", "#7AA8C8"]), "#FFFFFF");
    P.motes(60, 6, P.LEFT, 80, 1680, 560, "#FFFFFF");
};
