// The badges of the ranks, from bronze to diamond, the dots of their road, and the club's pot.
const P = require("paint");
const { ranks } = require("./dravo.json")["clubs/palette"];

const NUMERALS = ["", "I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX", "X"];

// The last one stands for all that are higher.
[...ranks, ranks[10]].forEach((color, rank) => {
    const metal = [P.lighter(color, 1.5), color, P.darker(color, 2.4)];
    exports[`clubs/rank/icons/icon_${rank}`] = P.picture(184, 184, () => {
        const cx = 80, cy = 82;
        if (rank > 2)
            P.mirrored(cx, () => {
                for (let i = 0; i < Math.min(5, rank - 1); i++)
                    P.at(cx - 50, cy + 30 - i * 14, 1, -62 + i * 22, () => P.outline([[0, 0], [-16, -12, -38, 0], [-16, 12, 0, 0]], P.across(-38, 0, P.GOLD)));
            });
        P.poly(P.ring(6, 62, 62).map(([x, y]) => [cx + x, cy + y + 5]), "#73140628");
        P.poly(P.ring(6, 62, 62).map(([x, y]) => [cx + x, cy + y]), P.down(cy - 62, cy + 62, metal));
        P.poly(P.ring(6, 51, 51).map(([x, y]) => [cx + x, cy + y]), P.darker(color, 3));
        P.poly(P.ring(6, 47, 47).map(([x, y]) => [cx + x, cy + y]), P.lin(30, 30, 130, 130, [P.lighter(color, 1.25), P.darker(color, 1.7)]));
        P.inside(() => P.rays(cx, cy, 60, 12, "#FFFFFF", 0.35));
        if (rank > 10) P.kit("2b50", cx, cy, 62, { shadow: 2 });
        else if (rank > 0) P.text(NUMERALS[rank], cx, cy, rank === 8 ? 34 : 44, "#FFFFFF", { edge: P.darker(color, 3.4), edgeWidth: 5 });
        else P.kit("1f331", cx, cy, 64, { shadow: 2 });
        if (rank > 5) P.crown(cx, 26, 46, 0);
        P.sparkles([[36, 40, 7], [124, 112, 5 + rank * 0.5]]);
    }, { left: -12, top: -12 });
});

exports["clubs/rank/dot"] = P.picture(16, 16, () => P.disc(8, 8, 6, P.down(2, 14, ["#8A6AA0", "#4A2C5C"])));
exports["clubs/rank/dot done"] = P.picture(16, 16, () => { P.glow(8, 8, 8, 8, "#FFC24A", 0.8); P.disc(8, 8, 5.5, P.gold(2, 14)); });

function pot(cx, top, w) {
    P.at(cx, top, w / 400, 0, () => {
        P.shade(0, 322, 190, 30, 1);
        for (const s of [-1, 1]) P.poly([s * 104, 262, s * 140, 318, s * 116, 322, s * 70, 280], P.down(262, 322, ["#C96A08", "#6A3004"]));
        P.glow(0, 20, 200, 120, "#FFE27A", 0.9);
        P.heap(0, 112, 168, 128, 26, 5);
        P.curve([-178, 88, -226, 240, -130, 316, 0, 316, 130, 316, 226, 240, 178, 88],
            P.across(-200, 200, [[0, "#9A4A04"], [0.2, "#FFC43A"], [0.36, "#FFF3B8"], [0.6, "#F2A01E"], [1, "#7A3A00"]]));
        P.box(-192, 66, 384, 40, 20, P.across(-192, 192, [[0, "#B85E04"], [0.3, "#FFF6C9"], [0.6, "#FFC43A"], [1, "#9A4A04"]]));
        P.box(-176, 72, 352, 8, 4, "#66FFFFFF");
        P.kit("1f6e1-fe0f", 0, 200, 130, { shadow: 4 });
        P.sparkles([[-120, 10, 20], [130, -10, 24], [30, -60, 14], [-150, 150, 12]]);
    });
}
exports["clubs/jackpot/pot"] = P.picture(460, 414, () => pot(230, 70, 400));
exports["clubs/jackpot/pot small"] = P.picture(170, 170, () => pot(85, 36, 150));
