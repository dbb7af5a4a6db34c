// A toy works in brass and teal. Every level adds a piece to its machine.

const P = require("paint");

const TEAL = ["#7CE8DC", "#1C9C98", "#0C4C58"];
const BRASS = ["#FFE8B0", "#D8A04C", "#7C4818"];
const IRON = ["#8CA4C0", "#485C80", "#1C2848"];

exports["dailybonuscalendar/factory/backdrop"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 720, ["#10283C", "#1C4C60", "#2C7480", "#143C48"]));
    for (const row of P.range(10))
        for (const i of P.range(29))
            P.box(
                -206 + i * 62 - (row % 2) * 31, 92 + row * 46, 58, 42, 4, P.alpha(P.rnd() < 0.5 ? "#7CE8DC" : "#04141C", P.rnd(0.03, 0.1)));
    for (const cx of [5, 427, 853, 1275]) {
        P.disc(cx, 196, 70, P.down(126, 266, ["#F8B870", "#FFE8B8"]));
        P.disc(cx, 196, 70, P.brass(120, 270), 10);
        P.line([[cx, 130], [cx, 262]], "#8C5420", 6);
        P.line([[cx - 66, 196], [cx + 66, 196]], "#8C5420", 6);
        P.shaft(cx, 150, 60, cx - 90, 620, 190, "#FFE8B0", 0.5);
    }
    for (const top of [92, 300]) {
        P.box(P.LEFT - 10, top, 1700, 18, 9, P.brass(top, top + 18));
        for (const i of P.range(12)) P.box(-190 + i * 150, top - 5, 22, 28, 5, P.brass(top - 5, top + 23));
    }
    P.rect(P.LEFT, 580, 1680, 140, P.down(580, 720, ["#3C5C68", "#14303C"]));
    for (const i of P.range(21)) P.line([[640 + (i - 10) * 90, 582], [640 + (i - 10) * 170, 720]], P.alpha("#04141C", 0.5), 3);
    P.rect(P.LEFT, 576, 1680, 8, P.brass(576, 584));
    P.headShade("#04141C", 0.8);
}, { wide: true });

exports["dailybonuscalendar/factory/gear"] = P.picture(140, 140, () => {
    for (const i of P.range(12)) P.at(70, 70, 1, i * 30, () => P.box(-9, -68, 18, 26, 4, P.brass(-68, -42)));
    P.disc(70, 70, 54, P.lin(30, 20, 110, 120, BRASS));
    P.disc(70, 70, 42, BRASS[2], 4);
    for (const i of P.range(5)) P.disc(70 + Math.cos(i * 1.257) * 28, 70 + Math.sin(i * 1.257) * 28, 9, "#3C2008");
    P.disc(70, 70, 13, P.rad(66, 64, 16, TEAL));
});

const machine = draw => P.picture(360, 330, () => {
    P.shade(180, 312, 190, 24, 0.85);
    draw();
});
const cabinet = (left, top, w, h, tone) => {
    P.box(left, top + 6, w, h, 18, P.darker(tone[2], 1.5));
    P.box(left, top, w, h, 18, P.across(left, left + w, [tone[1], tone[0], tone[1], tone[2]], [0, 0.16, 0.5, 1]));
    P.box(left + 7, top + 7, w - 14, h - 14, 13, P.brass(top, top + h), 4);
    for (const cx of [left + 18, left + w - 18]) for (const cy of [top + 18, top + h - 18]) P.stud(cx, cy, 5);
};

exports["dailybonuscalendar/factory/production"] = machine(() => {
    cabinet(20, 96, 210, 206, TEAL);
    P.box(44, 126, 162, 128, 14, P.down(126, 254, ["#0C2030", "#1C4458"]));
    P.box(150, 262, 206, 30, 15, P.down(262, 292, ["#3C4C64", "#141C30"]));
    for (const i of P.range(6)) P.disc(168 + i * 34, 277, 9, P.rad(166 + i * 34, 273, 11, BRASS));
    P.poly([80, 98, 92, 46, 158, 46, 170, 98], P.brass(46, 98));
    P.box(84, 36, 82, 14, 7, P.brass(36, 50));
});
exports["dailybonuscalendar/factory/storage"] = machine(() => {
    cabinet(20, 30, 320, 272, IRON);
    for (const row of P.range(2)) {
        P.box(42, 58 + row * 116, 276, 98, 10, P.down(58 + row * 116, 156 + row * 116, ["#0C1428", "#2C3C60"]));
        P.box(38, 148 + row * 116, 284, 12, 5, P.brass(148 + row * 116, 160 + row * 116));
    }
});
exports["dailybonuscalendar/factory/casino"] = machine(() => {
    cabinet(40, 74, 280, 228, ["#F88CB0", "#C42C68", "#5C0C34"]);
    P.box(72, 128, 216, 96, 14, P.down(128, 224, ["#FFFFFF", "#D8D0E8"]));
    for (const cx of [144, 216]) P.rect(cx - 2, 128, 4, 96, "#8C6C9C");
    P.arch(88, 16, 184, 62, P.brass(16, 80));
    P.star(180, 52, 22, 0.5, 5, "#FFF8DA");
    P.box(322, 118, 12, 92, 6, P.brass(118, 210));
    P.disc(328, 112, 16, P.rad(323, 106, 18, ["#FFC0C0", "#F0304E", "#82062A"]));
    P.box(92, 244, 176, 34, 10, P.down(244, 278, ["#3C0C28", "#140410"]));
    P.chips([[120, 262, 13, 0.6, 0, 1], [150, 264, 13, 0.6, 20, 0], [186, 262, 13, 0.6, -10, 2], [222, 264, 13, 0.6, 0, 3]]);
});

// What the three levels add to each.
const parts = {
    "production 1": () => {
        P.box(232, 130, 18, 130, 9, P.across(232, 250, BRASS));
        P.disc(241, 124, 24, P.rad(234, 116, 28, ["#FFFFFF", "#FFD8A0", "#C04C1C"]));
        P.line([[241, 124], [252, 112]], "#3C1004", 4);
    },
    "production 2": () => {
        P.box(34, 10, 26, 92, 6, P.across(34, 60, BRASS));
        P.box(28, 4, 38, 14, 6, P.brass(4, 18));
        P.cloud(52, -6, 0.3, "#CCFFFFFF", "#00FFFFFF");
    },
    "production 3": () => {
        P.garland(24, 90, 200, 14, 8, 6);
        P.bolt(180, 40, 236, 20, 4, "#7CF0FF", 3);
        P.disc(242, 18, 14, P.rad(238, 14, 16, ["#FFFFFF", "#7CF0FF", "#1C6CA0"]));
    },
    "storage 1": () => {
        P.box(60, 4, 90, 30, 8, P.down(4, 34, BRASS));
        P.box(70, 12, 70, 10, 5, "#5C3410");
    },
    "storage 2": () => {
        P.box(176, -10, 124, 44, 8, P.down(-10, 34, TEAL));
        P.star(238, 12, 15, 0.5, 5, "#FFE27A");
    },
    "storage 3": () => {
        P.crown?.(180, -14, 0.4, 0);
        P.garland(30, 44, 300, 12, 11, 6);
    },
    "casino 1": () => P.garland(50, 92, 260, 12, 10, 6),
    "casino 2": () => P.mirrored(180, () => P.chips([[18, 290, 24, 0.4, 0, 1], [18, 278, 24, 0.4, 0, 0], [18, 266, 24, 0.4, 0, 2], [18, 254, 24, 0.4, 0, 1]])),
    "casino 3": () => {
        P.rays(180, 40, 90, 12, "#FFE27A", 0.7);
        P.kit("1f451", 180, 6, 66);
    },
};
for (const [name, draw] of Object.entries(parts)) exports[`dailybonuscalendar/factory/${name}`] = P.picture(360, 380, draw, { top: -50 });
