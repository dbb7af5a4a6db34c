const P = require("paint");
const { sign, beetle } = require("./parts.js");


exports["zudezuziv/panel"] = P.picture(400, 638, () => {
    P.sow(12);
    P.rect(0, 0, 400, 638, "#341424");
    for (let row = 0; row < 12; row++)
        for (let i = -1; i < 5; i++) {
            const left = i * 104 + (row % 2) * 52;
            const top = row * 56;
            const color = P.mix("#6E3428", "#8C4A2C", P.rnd(0, 1));
            P.box(left + 1.5, top + 1.5, 101, 53, 5, P.down(top, top + 54, [P.lighter(color, 1.18), [0.1, color], P.darker(color, 1.12)]));
        }
    P.additive(() => P.glow(200, 380, 230, 220, "#14B8C0", 0.5));
    for (const cx of [34, 366])
        for (let i = 0; i < 7; i++) P.at(cx, 150 + i * 52, 0.9, 0, () => sign((i + (cx > 99 ? 3 : 0)) % 6, "#C8F5C060"));
    P.rect(0, 560, 400, 78, P.down(560, 638, ["#8A4A28", "#D89850"]));
    P.rect(0, 0, 400, 150, P.down(0, 150, ["#DD240A3C", "#00240A3C"]));
    P.rect(0, 430, 400, 208, P.down(430, 638, ["#00240A3C", "#CC240A3C"]));
    P.corners(22);
});

/** The bowl: what is behind the liquid, and the rim before it. */
const BOWL = [[14, 40], [14, 130, 70, 168, 130, 168], [190, 168, 246, 130, 246, 40]];
exports["zudezuziv/bowl"] = P.picture(260, 210, () => {
    P.glow(130, 196, 110, 14, "#140620", 0.9);
    P.outline([[92, 164], [168, 164], [186, 204], [74, 204]], P.across(74, 186, ["#8A4A10", [0.35, "#FFF0A8"], [0.6, "#F5B83A"], "#7A3C10"]));
    P.outline([[6, 36], [6, 140, 66, 178, 130, 178], [194, 178, 254, 140, 254, 36]],
        P.across(6, 254, ["#8A4A10", [0.35, "#FFE9A0"], [0.6, "#E8A838"], "#7A3C10"]));
    P.outline(BOWL, P.down(40, 168, ["#0A1840", "#103058"]));
});
exports["zudezuziv/bowl rim"] = P.picture(260, 210, () => {

    const gold = P.across(6, 254, ["#8A4A10", [0.35, "#FFF6C8"], [0.6, "#F5B83A"], "#7A3C10"]);
    P.outline([[20, 48], [22, 126, 74, 160, 130, 162]], "#55FFFFFF", 4);
    P.box(0, 26, 260, 18, 9, gold);
    P.box(8, 29, 244, 4, 2, "#88FFFFFF");
});
exports["zudezuziv/liquid"] = P.picture(260, 210, () =>
    P.inside(
        () => {
            P.sow(5);
            P.rect(0, 0, 260, 210, P.down(40, 168, ["#6CFFF0", [0.3, "#2FE0D8"], "#0878A8"]));
            for (let i = 0; i < 22; i++) {
                const r = P.rnd(2.5, 7);
                const [cx, cy] = [P.rnd(20, 240), P.rnd(50, 164)];
                P.disc(cx, cy, r, "#33FFFFFF");
                P.disc(cx, cy, r, "#88E8FFFA", 1.3);
            }
            P.glow(86, 84, 60, 60, "#FFFFFF", 0.35);
        },
        () => P.outline(BOWL),
    ),
);
exports["zudezuziv/bubble"] = P.picture(20, 20, () => {
    P.disc(10, 10, 8, "#44FFFFFF");
    P.disc(10, 10, 8, "#CCE8FFFA", 1.5);
    P.disc(7, 7, 2.2, "#EEFFFFFF");
});

exports["zudezuziv/help drop"] = P.picture(240, 180, () => {
    for (const [row, count] of [[0, 5], [1, 4], [2, 5]])
        for (let i = 0; i < count; i++) {
            P.glow(24 + i * 48 + (row % 2) * 24, 66 + row * 46, 12, 11, "#030420", 0.7);
            P.stud(24 + i * 48 + (row % 2) * 24, 60 + row * 46, 9, ["#FFFBE0", "#FFC43A", "#A85404"]);
        }
    for (const [cx, cy, s] of [[96, 20, 4], [104, 36, 5], [118, 52, 6]]) {
        P.glow(cx, cy, s * 3, s * 3, "#3FF0E0", 0.8);
        P.disc(cx, cy, s * 0.6, "#D0FFF8");
    }
    P.at(122, 84, 0.85, 160, () => beetle());
});
exports["zudezuziv/help risk"] = P.picture(240, 180, () => {
    P.glow(120, 90, 118, 88, "#FF5A0A", 0.7);
    P.flame(52, 120, 0.64);
    P.flame(188, 120, 0.64);
    P.at(120, 88, 1.5, 0, () => beetle(["#FFE0C8", [0.35, "#FF6A3A"], "#A80E1C"]));
    P.stacks([[78, 166, 4, 1], [120, 169, 6, 0], [162, 166, 3, 2]], 18);
});
exports["zudezuziv/help bowl"] = P.picture(240, 180, () => {
    P.glow(120, 100, 118, 80, "#3FF0E0", 0.6);
    P.at(14, 10, 0.8, 0, () => {
        const gold = P.across(6, 254, ["#8A4A10", [0.35, "#FFE9A0"], [0.6, "#E8A838"], "#7A3C10"]);
        P.outline([[92, 164], [168, 164], [186, 204], [74, 204]], gold);
        P.outline([[6, 36], [6, 140, 66, 178, 130, 178], [194, 178, 254, 140, 254, 36]], gold);
        P.outline(BOWL, P.down(40, 168, ["#6CFFF0", [0.3, "#2FE0D8"], "#0878A8"]));
        P.box(0, 26, 260, 18, 9, gold);
    });
    P.at(120, 36, 0.9, 12, () => beetle());
});
