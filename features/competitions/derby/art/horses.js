const P = require("paint");

// The player's, and those of the others.
const SILKS = [["#7CC4FF", "#1F74F0"], ["#FFEE8A", "#F5B81E"], ["#C09BFF", "#8A45F0"], ["#FF9BD0", "#F0489E"]];

/** In a box of 100 by 100, running to the right; the jockey's head is his picture. */
function horse([light, body]) {
    P.kit("1f40e", 50, 50, 100, { flip: true });
    P.svg("M21 37 L56 37 L56 61 Q56 67 50 67 L27 67 Q21 67 21 61 Z", P.down(37, 66, [body, P.darker(body, 1.25)]));
    P.svg("M21 37 L56 37 L56 61 Q56 67 50 67 L27 67 Q21 67 21 61 Z", light, 1.5);
    P.x.lineCap = "round";
    P.line([38, 32, 54, 39, 53, 50], "#FFFFFF", 8);
    P.line([53, 48, 52, 57, 57, 58], "#2A1450", 6.5);
    P.line([38, 29, 50, 15], body, 17);
    P.line([37, 26, 48, 13], light, 8);
    P.line([52, 19, 59, 29, 68, 27], body, 6);
    P.svg("M69 27 Q80 36 91 31", "#FFE9C0", 1.6);
    P.disc(69, 27, 3.2, "#FFFFFF");
    P.disc(35, 53, 12.5, "#FFFFFF");
}

SILKS.forEach((silk, color) => {
    exports[`derby/horse ${color}`] = P.picture(120, 124, () => {
        P.glow(60, 114, 46, 10, "#4A1C20", 0.7);
        P.at(10, 20, 1, 0, () => horse(silk));
    });
});
for (const [address, size] of [["tile", 128], ["hero", 200]])
    exports[`derby/${address}`] = P.picture(size, size, () => {
        P.glow(size / 2, size / 2, size / 2, size / 2, "#FFF2B0", 0.7);
        P.at(size * 0.06, size * 0.12, (size * 0.86) / 100, 0, () => {
            horse(SILKS[0]);
            P.disc(51, 0, 11, "#FFD9B8");
            P.arc(51, -2, 12, Math.PI, 0, "#1F74F0");
            P.box(52, -4, 17, 4, 2, "#7CC4FF");
        });
    });
exports["derby/dust"] = P.picture(90, 50, () => {
    P.sow(9);
    for (const i of P.range(9)) {
        const cx = 80 - i * 8, cy = 32 - i * 2 + P.rnd(-5, 5), r = 11 - i * 0.8;
        P.disc(cx, cy, r, P.rad(cx - r * 0.3, cy - r * 0.4, r * 1.4, [P.alpha("#FFF6E0", 0.95 - i * 0.08), P.alpha("#F2C48A", 0.7 - i * 0.07)]));
    }
});
exports["derby/halo"] = P.picture(140, 110, () => {
    P.glow(70, 60, 68, 48, "#FFFFFF", 0.7);
    P.glow(70, 84, 68, 24, "#FFF2B0", 0.9);
});
/** Under a reward that waits on the track. */
exports["derby/marker"] = P.picture(80, 96, () => {
    P.glow(40, 40, 40, 40, "#FFFFFF", 0.9);
    P.glow(40, 84, 22, 7, "#4A1C20", 0.7);
    P.poly([28, 62, 52, 62, 40, 81], "#D9780A");
    P.disc(40, 40, 29, P.down(11, 69, ["#FFF6C9", "#FFC43A", "#D9780A"]));
    P.disc(40, 40, 25, P.down(15, 65, ["#7A4BE8", "#3A1F9C"]));
    P.sparkle(65, 17, 8);
});
exports["derby/slot"] = P.picture(50, 50, () => {
    P.box(0, 0, 50, 50, 15, P.alpha("#7F68E0", 0.9));
    P.box(1.5, 1.5, 47, 47, 14, P.down(0, 50, ["#150B48", "#2A1C80"]));
    P.text("?", 25, 25, 24, "#6A52D1");
});
