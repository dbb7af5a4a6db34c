const P = require("paint");

const RED = ["#6E0620", "#E0284A", "#A30F30", "#6E0620"];
const fold = (left, width) => P.across(left, left + width, RED);

exports["adgift/stage"] = P.picture(876, 616, () => {
    for (const i of P.range(15)) P.rect(i * 59, 0, 60, 470, fold(i * 59, 60));
    P.rect(0, 0, 876, 470, P.down(0, 470, ["#D0200418", "#50200418", "#90200418"]));
    P.rect(0, 450, 876, 166, P.down(450, 616, ["#7A3410", "#D08A3C", "#8A4414"]));
    for (const i of P.range(15)) P.poly([i * 62, 450, i * 62 + 2, 450, i * 96 - 232, 616, i * 96 - 236, 616], "#40401400");
    for (const x of [188, 438, 688]) {
        P.beam(x, 60, 30, x, 480, 240, "#FFE9A8", 0.3);
        P.glow(x, 484, 140, 38, "#FFF0B8", 0.9);
    }
    P.mirrored(438, () => {
        for (const i of [2, 1, 0])
            P.svg(`M0 0 H${44 + i * 36} Q${44 + i * 34} 240 ${22 + i * 12} 350 Q${34 + i * 16} 440 ${30 + i * 20} 520 H0 Z`, fold(i * 14, 60 + i * 26));
        P.box(-8, 342, 62, 16, 8, P.gold(342, 358));
    });
    for (const i of P.range(6)) {
        const swag = `M${i * 146} 76 Q${i * 146 + 73} 132 ${i * 146 + 146} 76`;
        P.svg(`${swag} V0 H${i * 146} Z`, P.down(0, 104, ["#5A0418", "#8E0C2A", "#D82446"]));
        P.svg(swag, "#FFC43A", 6);
    }
    P.rect(0, 596, 876, 20, P.gold(596, 616));
    for (const i of P.range(22)) P.bulb(18 + i * 40, 606, 5, true);
    P.corners(16);
}, { density: 1.5 });

const WRAPS = [
    { paper: ["#6FE0FF", "#1878E0"], band: ["#FF9AC8", "#E82880"], mark: (x, y) => P.disc(x, y, 7, "#90FFFFFF") },
    { paper: ["#C88AFF", "#6424D0"], band: ["#FFF0A0", "#F0A010"], mark: (x, y) => P.sparkle(x, y, 11) },
    { paper: ["#7CF0A0", "#109858"], band: ["#FF8A70", "#E02424"], mark: (x, y) => P.poly([x - 9, y, x, y - 11, x + 9, y, x, y + 11], "#80FFFFFF") },
];

function wrapped(wrap, left, top, w, h) {
    P.box(left, top, w, h, 12, P.lin(left, top, left + w, top + h, wrap.paper));
    P.inside(() => {
        for (const row of P.range(5)) for (const i of P.range(7)) wrap.mark(left + 14 + i * 34 + (row % 2) * 17, top + 20 + row * 28);
        P.rect(92, top, 36, h, P.across(92, 128, [wrap.band[1], wrap.band[0], wrap.band[1]]));
        P.rect(left, top, w, h, P.down(top, top + h, ["#50FFFFFF", "#00FFFFFF", "#50100030"]));
    });
}

WRAPS.forEach((wrap, i) => {
    const body = () => wrapped(wrap, 26, 2, 168, 134);
    exports[`adgift/box ${i}`] = P.picture(220, 140, body);
    exports[`adgift/grey box ${i}`] = P.picture(220, 140, () => P.layer({ grey: 1 }, body));
    exports[`adgift/lid ${i}`] = P.picture(220, 124, () => {
        P.mirrored(110, () => {
            P.svg("M110 66 C70 -14 14 20 44 58 C56 72 90 70 110 66 Z", P.down(10, 70, wrap.band));
            P.svg("M104 62 C76 26 50 34 62 52 C70 60 90 62 104 62 Z", P.darker(wrap.band[1], 1.4));
        });
        P.box(26, 104, 168, 16, 4, "#50100030");
        wrapped(wrap, 14, 66, 192, 44);
        P.box(94, 44, 32, 28, 11, P.down(44, 72, wrap.band));
    });
});

exports["adgift/burst"] = P.picture(320, 280, () => P.sparkles([[30, 70, 20], [290, 50, 16], [296, 190, 20], [22, 210, 13], [240, 16, 11]]));

exports["videoads/teaser"] = P.picture(256, 256, () => {
    P.kit("1f3ac", 104, 104, 200, { turn: -8 });
    P.kit("1f381", 172, 172, 156, { turn: 6, shadow: 4 });
});
