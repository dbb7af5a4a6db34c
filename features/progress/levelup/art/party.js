const P = require("paint");

exports["levelup/star"] = P.picture(380, 352, () => {
    P.glow(190, 176, 190, 176, "#FFC24A", 0.8);
    const star = (r, style, dy = 0) => {
        const corners = P.range(10).map(i => {
            const t = -Math.PI / 2 + (i * Math.PI) / 5, q = i % 2 ? r * 0.6 : r;
            return [190 + Math.cos(t) * q, 190 + dy + Math.sin(t) * q];
        });
        P.x.lineJoin = "round";
        P.poly(corners, style);
        P.stroke(style, 34);
    };
    star(150, "#8A3A04", 12);
    star(150, P.down(20, 340, ["#FFF6C9", [0.3, "#FFD25A"], [0.65, "#F2A01E"], "#B85E04"]));
    star(132, P.down(40, 320, ["#8A4BF0", "#5A22C0", "#2E1078"]));
    P.inside(() => {
        P.rays(190, 190, 170, 16, "#E0B8FF", 0.4);
        P.glow(190, 180, 120, 120, "#C78CFF", 0.7);
    });
    P.sparkles([[62, 70, 18], [330, 96, 14], [318, 268, 16], [52, 262, 11]]);
});
exports["levelup/ribbon"] = P.picture(380, 92, () => P.ribbon(190, 38, 270, 56, ["#9A4BF5", "#5A1FC0", "#35108A"], 7));
exports["levelup/crown"] = P.picture(300, 220, () => {
    P.glow(150, 116, 150, 110, "#FFC24A", 0.8);
    P.crown(150, 206, 250, 0);
    P.sparkles([[36, 60, 16], [268, 72, 14], [150, 14, 12]]);
});
exports["levelup/paper"] = P.picture(24, 14, () => P.poly([[2, 0], [24, 3], [22, 14], [0, 11]], "#FFFFFF"), { density: 3 });
