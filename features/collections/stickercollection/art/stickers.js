const P = require("paint");
const { SETS, pattern, maple } = require("./parts.js");
const CONTENT = "stickercollection/content", GRAPHICS = "stickercollection/graphics";
const W = 190, H = 262;
const WHITE = ["#FFFFFF", "#FFF0E0", "#D8BCC0"];

// A sticker is laid together from its frame, its ground, its picture and its ribbon. Frames stand out by 14 for their
// shadow.
const frame = colors =>
    P.picture(W + 28, H + 32, () => {
        P.softBox(3, 9, W - 6, H - 4, 18, 8, 0.5);
        P.box(1, 1, W - 2, H - 2, 18, P.down(0, H, colors));
    }, { left: -14, top: -12 });
exports[`${CONTENT}/collections/autumn-season/frame`] = frame(WHITE);
exports[`${CONTENT}/collections/seaside-season/frame`] = frame(["#FFFFFF", "#E8FAFA", "#A8CCD8"]);
exports[`${CONTENT}/collections/_fallback/frame`] = frame(WHITE);
exports[`${GRAPHICS}/sticker/frame-gold`] = P.picture(W + 28, H + 32, () => {
    P.softBox(0, 2, W, H, 18, 9, 0.75, "#FFC43A");
    P.box(1, 1, W - 2, H - 2, 18, P.down(0, H, P.GOLD));
}, { left: -14, top: -12 });

const ground = draw =>
    P.picture(W - 18, H - 18, (x, w, h) => {
        draw(w, h);
        P.box(0, 0, w, h, 11, P.alpha("#461428", 0.3), 4);
        P.corners(11);
    });
for (const [name, [colors, motif]] of Object.entries(SETS))
    exports[`${CONTENT}/sets/${name}/sticker-bg`] = ground((w, h) => {
        P.rect(0, 0, w, h, P.down(0, h, colors));
        pattern(motif, w, h);
        P.glow(w / 2, 108, 116, 116, "#FFF8D8", 0.75);
    });
// Legendary ones are of foil, whatever their set.
exports[`${GRAPHICS}/sticker/foil`] = ground((w, h) => {
    P.rect(0, 0, w, h, P.lin(0, 0, w, h, ["#FF4FB0", "#FFC43A", "#3FE3A4", "#2FA8FF", "#9A4CFF", "#FF4FB0", "#FFA51E"]));
    pattern("rays", w, h, P.alpha("#FFFFFF", 0.24));
    P.glow(w / 2, 108, 120, 120, "#FFF8D8", 0.85);
});
exports[`${GRAPHICS}/sticker/shine`] = ground((w, h) => {
    P.poly([0, 110, 110, 0, 158, 0, 0, 158], P.alpha("#FFFFFF", 0.5));
    P.poly([0, 176, 176, 0, 190, 0, 0, 190], P.alpha("#FFFFFF", 0.45));
});

const back = (colors, paper, motif) =>
    P.picture(W + 28, H + 32, () => {
        P.softBox(3, 9, W - 6, H - 4, 18, 8, 0.5);
        P.box(1, 1, W - 2, H - 2, 18, P.down(0, H, colors));
        P.inside(() => {
            P.rect(0, 0, W, H, P.down(0, H, paper));
            pattern("leaves", W, H, motif);
        }, () => P.box(9, 9, W - 18, H - 18, 11));
        P.disc(W / 2, H / 2, 58, P.down(70, 190, ["#A8408E", "#54186A"]));
        P.stroke("#FFFFFF", 5);
        P.kit("2b50", W / 2, H / 2, 80, { shadow: 3 });
    }, { left: -14, top: -12 });
exports[`${GRAPHICS}/sticker/backside-white`] = back(WHITE, ["#FFF6EC", "#EAD4E4"], P.alpha("#A06EAA", 0.25));
exports[`${GRAPHICS}/sticker/backside-gold`] = back(P.GOLD, ["#FFF0B0", "#F0B040"], P.alpha("#A05A10", 0.25));

// The gap that a missing sticker leaves.
for (const [name, rim, colors] of [["white", "#A996FF", ["#120838", "#2A1870"]], ["gold", "#FFC43A", ["#2A1408", "#6A3E0A"]]])
    exports[`${GRAPHICS}/common/sticker-uncollected-${name}`] = P.picture(W, H, () => {
        P.box(1, 1, W - 2, H - 2, 18, P.down(0, H, colors.map(color => P.alpha(color, 0.88))));
        P.box(2.5, 2.5, W - 5, H - 5, 16, P.down(0, H, [P.alpha(rim, 0.3), P.alpha(rim, 0.9)]), name === "gold" ? 4 : 2);
    });

// Rarity: stars on an arched plate.
for (let n = 1; n <= 5; n++)
    for (const grey of [false, true])
        exports[`${GRAPHICS}/sticker/stars/stars-${n}${grey ? "-grey" : ""}`] = P.picture(210, 64, x => {
            const place = i => (i - (n - 1) / 2) * 33;
            const way = () => {
                x.beginPath();
                for (let i = 0; i <= 10; i++) {
                    const u = (i / 10 - 0.5) * 2 * Math.max(0.3, -place(0));
                    x.lineTo(105 + u, 26 + (u * u) / 520);
                }
            };
            way();
            P.stroke(grey ? P.alpha("#8A78D0", 0.8) : "#FFFFFF", 44);
            way();
            P.stroke(grey ? "#241258" : "#54186A", 38);
            for (const i of P.range(n)) {
                const u = place(i);
                P.kit("2b50", 105 + u, 26 + (u * u) / 520, 34, { turn: u / 4, ...(grey ? { grey: true, opacity: 0.55 } : { shadow: 2 }) });
            }
        });

const STYLES = {
    plum: ["#D070C0", "#96308E", "#641A6E"],
    amber: ["#FFB85A", "#A04A10", "#6E2A08"],
    coral: ["#FFA8A0", "#B82A48", "#7A1434"],
    turquoise: ["#8AF0E8", "#0C6E80", "#083E5C"],
};
for (const [name, [high, middle, low]] of Object.entries(STYLES)) {
    const band = (w, h) => () => {
        P.mirrored(w / 2, () => P.poly([1, 12, 30, 12, 30, h - 6, 1, h - 6, 9, h / 2 + 3], P.darker(low, 1.4)));
        P.box(16, 6, w - 32, h - 14, 5, P.alpha("#1E0428", 0.4));
        P.box(16, 2, w - 32, h - 14, 5, P.down(2, h - 12, [high, [0.1, middle], [1, low]]));
    };
    exports[`${CONTENT}/styles/${name}/ribbon`] = P.picture(W + 20, 52, band(W + 20, 52));
    exports[`${CONTENT}/styles/${name}/banderole`] = P.picture(340, 60, band(340, 60));
}

for (const [name, [colors, motif, code]] of Object.entries(SETS)) {
    exports[`${CONTENT}/sets/${name}/set-icon`] = P.picture(150, 150, () => {
        P.shade(75, 134, 62, 14, 0.6);
        P.disc(75, 72, 66, P.down(6, 140, P.GOLD));
        P.disc(75, 72, 59, P.down(13, 131, colors));
        P.inside(() => {
            pattern(motif, 150, 150);
            P.glow(75, 66, 62, 62, "#FFF8D8", 0.8);
        });
        P.disc(75, 72, 59, P.alpha("#461428", 0.35), 3);
        P.kit(code, 75, 68, 98, { shadow: 4 });
    });
    exports[`${CONTENT}/sets/${name}/info-box-bg`] = P.picture(340, 604, () => {
        P.rect(0, 0, 340, 604, P.down(0, 604, [P.darker(colors[0], 1.5), P.darker(colors[1], 1.7), "#1A0A38"]));
        pattern(motif, 340, 604, P.alpha("#FFFFFF", 0.07));
        P.rays(170, 170, 330, 16, "#FFF3C0", 0.28);
        P.rect(0, 300, 340, 304, P.down(300, 604, [P.alpha("#140428", 0), [0.25, P.alpha("#140428", 0.8)], [1, P.alpha("#140428", 0.9)]]));
        P.box(2, 2, 336, 600, 21, P.down(0, 604, [P.alpha("#FFFFFF", 0.6), P.alpha("#FFFFFF", 0.08)]), 2);
        P.corners(22);
    });
}
exports["stickercollection/maple"] = P.picture(128, 128, () => maple(64, 62, 116));
