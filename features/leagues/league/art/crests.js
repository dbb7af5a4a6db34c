// One shield for all divisions: its colours and what stands on it tell how high they are. And the rings of their players.
const P = require("paint");

const DIVISIONS = [
    [null, ["#8A84B8", "#4A4484", "#221C54"]],
    ["1f451", ["#FF9AB8", "#E0124E", "#6A0230"]],
    ["1f525", ["#FFC07A", "#E8500E", "#7A1A04"]],
    ["1f3c6", ["#D8A0FF", "#8A2CE0", "#3A0A80"]],
    ["1f396-fe0f", ["#8FB8FF", "#2C58E0", "#10207A"]],
    ["1f31f", ["#7A9CFF", "#3A34C0", "#140E5A"]],
    ["1f48e", ["#C4B0FF", "#6A48E0", "#2A1278"]],
    ["1f48d", ["#C8F4FF", "#3CA0C8", "#0E4870"]],
    ["1f947", ["#7FE0C0", "#128A68", "#06443E"]],
    ["1f948", ["#9AB4E8", "#4A64B0", "#1C2A66"]],
    ["1f949", ["#C8A0D8", "#7A4494", "#361A52"]],
    ["1f529", ["#B8C890", "#66803A", "#2A3C18"]],
];
const W = 196, H = 220;

function shield(margin, dy = 0) {
    const l = margin, r = W - margin, t = H * 0.13 + margin * 0.9 + dy, b = H * 0.95 - margin * 1.25 + dy;
    P.outline([
        [W / 2, t - H * 0.03],
        [W * 0.62, t + H * 0.05, W * 0.8, t + H * 0.055, r - W * 0.03, t + H * 0.012],
        [r + W * 0.015, t + H * 0.3, r, t + H * 0.52, W / 2, b],
        [l, t + H * 0.52, l - W * 0.015, t + H * 0.3, l + W * 0.03, t + H * 0.012],
        [W * 0.2, t + H * 0.055, W * 0.38, t + H * 0.05, W / 2, t - H * 0.03],
    ]);
}

function crest(code, colors, locked) {
    for (const i of P.range(7)) { shield(4 - i * 1.2, 9); P.fill("#17050018"); }
    shield(6, 6); P.fill("#8A4304");
    shield(6); P.fill(P.down(22, 209, P.GOLD));
    shield(17); P.fill("#7A3A00");
    shield(20); P.fill(P.down(26, 209, colors));
    P.inside(() => {
        P.rays(98, 110, 200, 12, "#FFE1BE", 0.3);
        P.outline([[0, 0], [W, 0], [W, 66], [98, 101, 0, 66]], "#29FFFFFF");
        if (code) P.glow(98, 108, 80, 80, P.lighter(colors[0], 1.2), 0.6);
    });
    if (code) P.kit(code, 98, 108, 106, { shadow: 5 });
    if (locked) P.kit("1f512", 98, 112, 92, { shadow: 5 });
}

DIVISIONS.forEach(([code, colors], division) => {
    exports[`league/icons/division_${division}`] = P.picture(W, H, () => crest(code, colors));
    if (division === 0) return;
    exports[`league/frame_solo_${division}`] = P.picture(126, 126, () => {
        const ring = (r, style, width) => { P.disc(63, 63, r); P.stroke(style, width); };
        ring(56.5, P.alpha("#12022E", 0.55), 12);
        ring(56, P.down(4, 122, colors), 9);
        ring(60.5, P.down(4, 122, P.GOLD), 2.4);
        ring(51.5, P.down(4, 122, P.GOLD), 2);
        for (const i of P.range(8)) {
            const a = (i * P.TAU) / 8 + P.TAU / 16;
            P.disc(63 + Math.cos(a) * 56, 63 + Math.sin(a) * 56, 2.8, "#FFF3C4");
        }
    });
});

exports["league/locked crest"] = P.picture(260, 260, () => P.at(20, 14, 1.08, 0, () => crest(null, DIVISIONS[1][1], true)));
exports["league/chest"] = P.picture(220, 160, () => P.chest(110, 138, 150));

function hall(light, cloth) {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 720, cloth));
    P.glow(640, 300, 720, 460, light, 0.7);
    for (const i of [-1, 0, 1, 2, 3, 4, 5]) P.shaft(120 + i * 260, -20, 40, 60 + i * 290, 700, 120, light, 0.3);
    P.rect(P.LEFT, 640, 1680, 80, P.down(640, 720, ["#4A2CA8", "#1C0E58"]));
    P.rect(P.LEFT, 638, 1680, 3, "#FFC43A");
    for (const i of [-2, -1, 0, 1, 2, 3])
        P.mirrored(640, () => P.column(40 + i * 96, 110 + i * 34, 676 - i * 9, 52 - i * 6, ["#D8CCFF", "#7A62D0", "#30187E"], P.GOLD));
    P.glow(640, 668, 560, 60, light, 0.6);
    P.vignette("#0C0430", 0.7);
}
exports["league/hall bright"] = P.backdrop(() => hall("#FFD98A", ["#4A1C9A", "#7A34C8", "#2A1270"]), { wide: true });
exports["league/hall"] = P.backdrop(() => hall("#8FA8FF", ["#14124A", "#2E2A80", "#141040"]), { wide: true });
