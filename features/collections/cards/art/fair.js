const P = require("paint");

function pack(colors, heart) {
    return P.picture(300, 418, x => {
        const w = 300, h = 418, n = 15, t = 8;
        const shape = () => {
            x.beginPath();
            x.moveTo(w * 0.04, t);
            for (const i of P.range(n)) {
                x.lineTo(w * 0.04 + (w * 0.92 * (i + 0.5)) / n, 0);
                x.lineTo(w * 0.04 + (w * 0.92 * (i + 1)) / n, t);
            }
            x.bezierCurveTo(w * 0.93, h * 0.3, w * 0.93, h * 0.7, w * 0.96, h - t);
            for (let i = n; i > 0; i--) {
                x.lineTo(w * 0.04 + (w * 0.92 * (i - 0.5)) / n, h);
                x.lineTo(w * 0.04 + (w * 0.92 * (i - 1)) / n, h - t);
            }
            x.bezierCurveTo(w * 0.07, h * 0.7, w * 0.07, h * 0.3, w * 0.04, t);
            x.closePath();
        };
        shape();
        P.fill(P.down(0, h, colors));
        P.inside(() => {
            P.rays(w / 2, h * 0.56, 330, 16, "#FFDC8C", 0.35);
            P.glow(w / 2, h * 0.56, 150, 150, "#FFD76A", 0.7);
            P.rect(0, 0, w, h, P.across(0, w, [
                P.alpha("#140046", 0.5), [0.1, P.alpha("#FFFFFF", 0.3)], [0.22, P.alpha("#FFFFFF", 0)], [0.8, P.alpha("#140046", 0)],
                [1, P.alpha("#140046", 0.5)]
            ]));
            P.poly([w * 0.62, 0, w * 0.78, 0, w * 0.42, h, w * 0.26, h], P.alpha("#FFFFFF", 0.09));
            for (const y of [0, h - 34]) {
                P.rect(0, y, w, 34, P.down(y, y + 34, ["#FFF0A8", "#FFC43A", "#D17A0C"]));
                for (const i of P.range(34)) P.rect((w * i) / 34, y, 3.4, 34, P.alpha("#783200", 0.28));
            }
        }, shape);
        heart(w / 2, h * 0.6);
    });
}
const fan = (cx, cy, code) => {
    for (const [turn, colors] of [[-18, ["#5AD070", "#0F7F58"]], [18, ["#FFB545", "#F0653A"]], [0, ["#B070FF", "#6A2BD0"]]])
        P.at(cx, cy + 50, 1, turn, () => {
            P.softBox(-54, -144, 108, 150, 10, 6, 0.4);
            P.box(-54, -148, 108, 150, 12, P.down(-148, 2, ["#FFFFFF", "#E0C8E8"]));
            P.box(-47, -141, 94, 136, 8, P.down(-141, -5, colors));
        });
    P.kit(code, cx, cy - 24, 104, { shadow: 6 });
    P.sparkles([[cx - 96, cy - 96, 12], [cx + 102, cy - 60, 9], [cx + 84, cy + 78, 11], [cx - 92, cy + 70, 8]]);
};
exports["symbols/unboxing/card_pack"] = pack(["#C06AFF", "#7A2BD0", "#35129A"], (cx, cy) => fan(cx, cy, "1f9f3"));
exports["symbols/unboxing/card_pack-green"] = pack(["#7AE88A", "#158A50", "#06402E"], (cx, cy) => fan(cx, cy, "1f384"));
/** The light behind a pack that is about to be opened. A tablet sees it from line -240 on. */
const stage = () => {
    P.rect(P.LEFT, -240, 1680, 960, P.down(0, 720, ["#1A0A34", "#3A1658", "#200C40"]));
    P.glow(640, 350, 640, 420, "#B05AD8", 0.8);
    P.rays(640, 350, 640, 18, "#FFD98A", 0.5);
    P.glow(640, 350, 330, 330, "#FFE9A8", 0.55);
    P.motes(80, 5, P.LEFT, 0, 1680, 720, "#FFE9A8");
    P.motes(26, 6, P.LEFT, -240, 1680, 240, "#FFE9A8");
    P.vignette("#0A0218", 0.7);
};
exports["symbols/unboxing/stage"] = P.backdrop(stage, { wide: true });
exports["symbols/unboxing/stage above"] = P.picture(1680, 242, stage, { left: P.LEFT, top: -240, density: 1.5 });
exports["symbols/cut"] = P.picture(420, 10, () => {
    for (let left = 0; left < 420; left += 20) P.box(left, 2, 11, 5, 2.5, "#FFFFFF");
});

// The fairground machine. Its window is at 70, 132 and 260 x 230.
const machine = lit =>
    P.picture(400, 500, () => {
        P.shade(200, 482, 190, 16, 0.9);
        P.box(34, 446, 332, 36, 12, P.down(446, 482, ["#8A2A5A", "#3A0C30"]));
        P.box(20, 90, 360, 366, 40, P.down(90, 456, P.GOLD));
        P.box(28, 98, 344, 350, 33, P.down(98, 448, ["#FF5A8C", "#C01A5A", "#6A0A40"]));
        for (const i of P.range(9)) P.inside(() => P.rect(28 + i * 40, 98, 20, 350, P.alpha("#FFFFFF", 0.08)), () => P.box(28, 98, 344, 350, 33));
        P.box(58, 120, 284, 254, 26, P.down(120, 374, ["#7C4519", "#FFF6C9", "#C96A08"]));
        P.box(70, 132, 260, 230, 18, P.down(132, 362, ["#1A0A38", "#3A1E6A", "#1A0A38"]));
        for (const i of P.range(8)) for (const side of [0, 1]) P.bulb(side ? 357 : 43, 126 + i * 34, 7, (i + side) % 2 === lit);
        for (const i of P.range(9)) P.bulb(64 + i * 34, 109, 7, i % 2 === lit);
        P.box(100, 388, 200, 46, 23, P.alpha("#2A0420", 0.7));
    });
exports["symbols/quickwin/machine 0"] = machine(0);
exports["symbols/quickwin/machine 1"] = machine(1);
// Over the reel: it is a drum.
exports["symbols/quickwin/glass"] = P.picture(260, 230, () => {
    P.box(0, 0, 260, 230, 18,
        P.down(0, 230,
            [P.alpha("#0A0220", 0.85), [0.28, P.alpha("#0A0220", 0)], [0.72, P.alpha("#0A0220", 0)], [1, P.alpha("#0A0220", 0.85)]]));
    P.poly([20, 0, 90, 0, 40, 230, 0, 230, 0, 60], P.alpha("#FFFFFF", 0.06));
    for (const [x, turn] of [[2, 0], [258, 180]]) P.at(x, 115, 1, turn, () => P.poly([0, -14, 18, 0, 0, 14], P.down(-14, 14, P.GOLD)));
});
exports["symbols/fair"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 720, ["#1E0A48", "#6A1E78", "#E0507A"]));
    P.stars(70, 3, 420);
    P.glow(640, 380, 460, 360, "#FFB05A", 0.85);
    P.rays(640, 350, 620, 22, "#FFF3C0", 0.3);
    for (const left of [-680, -20, 640, 1300]) P.garland(left, 96, 660, 60, 14);
    P.rect(P.LEFT, 610, 1680, 110, P.down(610, 720, ["#7A2A68", "#2A0C48"]));
    P.glow(640, 640, 420, 46, "#FFD98A", 0.5);
}, { wide: true });

// Where packs are sold: their cards fan out behind them. A pack is 184 wide, its middle at 154, 238.
exports["symbols/pack stage"] = P.stage(["#FFB08A", "#E8453F", "#A3163A", "#4A0630"], () => {
    P.plinth(154, 368, 126, 24, 34, ["#FFE0C8", "#F0705A", "#8A0F2E"]);
    for (const [turn, dx, dy, colors, code] of [
        [-28, -84, 38, ["#58B8F0", "#1C5FB0"], "26c4"], [28, 84, 38, ["#FFA05A", "#D0481E"], "1f381"],
        [-14, -46, 9, ["#B45CF5", "#5A1FA8"], "1f9e4"], [14, 46, 9, ["#47C06A", "#0F7F58"], "1f36a"], [0, 0, 0, ["#FFD65A", "#E8861A"], "1f514"],
    ])
        P.at(154 + dx, 89 + dy, 1, turn, () => {
            P.softBox(-48, -63, 96, 134, 12, 8, 0.5);
            P.box(-48, -67, 96, 134, 12, "#FFF9EC");
            P.box(-43, -62, 86, 124, 8, P.down(-62, 62, colors));
            P.kit(code, turn * 0.5, -23, 58, { shadow: 4 });
        });
});
