// The electric workshop: a riveted wall, the coil that feeds it all, and the benches.
const P = require("paint");

const steel = (from, to) => P.across(from, to, ["#2A3C98", "#D8ECFF", "#7F9CE8", "#3A50B0", "#1A2470"], [0, 0.25, 0.5, 0.78, 1]);

function gear(cx, cy, r, teeth) {
    const reach = i => r * (i % 4 < 2 ? 1 : 0.83);
    P.poly(P.ring(teeth * 4, 1, 1).map(([x, y], i) => [cx + x * reach(i), cy + y * reach(i)]), "#40081250");
    P.disc(cx, cy, r * 0.5, "#208FC8FF", r * 0.14);
}

exports["boosters/workshop"] = P.backdrop(() => {
    const R = P.dice(3);
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 720, ["#24147C", "#14248C", "#0E2C84", "#1A1468"]));
    P.glow(30, 240, 520, 460, "#20C0F8", 0.55);
    P.glow(1150, 60, 600, 330, "#A04BE6", 0.45);
    for (let row = 0; row < 6; row++) {
        for (let i = -2; i < 10; i++) {
            const left = i * 166 - (row % 2) * 83, top = row * 136 - 40;
            P.box(left, top, 162, 132, 8, P.alpha("#8FC8FF", 0.02 + R() * 0.035));
            for (const [x, y] of [[10, 10], [152, 10], [10, 122], [152, 122]]) P.disc(left + x, top + y, 2.4, "#308FC8FF");
        }
    }
    for (const wheel of [[330, 20, 70, 11], [1076, 50, 60, 9], [20, 470, 100, 12], [1240, 380, 90, 11]]) gear(...wheel);
}, { wide: true });

exports["boosters/bench"] = P.picture(1480, 98, () => {
    P.rect(0, 78, 1480, 18, P.down(78, 96, ["#88060A38", "#00060A38"]));
    P.rect(0, 0, 1480, 26, P.down(0, 26, ["#2A48B0", "#6A94EC"]));
    P.rect(0, 22, 1480, 58, P.down(22, 80, ["#9BC4FF", "#22348C", "#141C64"], [0, 0.06, 1]));
}, { density: 1 });

exports["boosters/rail"] = P.picture(20, 644, () => {
    P.box(3, 4, 14, 660, 7, steel(3, 17));
    for (const top of [0, 208, 478]) P.box(0, top, 20, 26, 6, steel(0, 20));
});

function cabinet(cx) {
    P.box(cx - 54, 508, 108, 24, 9, steel(cx - 54, cx + 54));
    P.box(cx - 76, 528, 152, 160, 20, P.down(528, 688, ["#A996FF", "#5238BE", "#22146A"], [0, 0.03, 1]));
    P.box(cx - 84, 676, 168, 20, 8, steel(cx - 84, cx + 84));
    P.disc(cx, 590, 46, steel(cx - 46, cx + 46));
    P.disc(cx, 590, 39, P.down(550, 630, ["#0B0630", "#1C2C88"]));
    for (let i = 0; i < 9; i++) {
        const on = r => [cx + Math.sin((i - 4) * 0.5) * r, 592 - Math.cos((i - 4) * 0.5) * r];
        P.line([on(25), on(32)], P.ramp(["#4FE0F8", "#3FE3A4", "#FFDD62"], i / 8), 5);
    }
    P.line([[cx, 592], [cx + 24, 578]], "#FFFFFF", 4);
    P.disc(cx, 592, 6, "#D8ECFF");
    for (let i = 0; i < 5; i++) {
        P.glow(cx - 48 + i * 24, 656, 15, 15, "#4FE0F8", i < 4 ? 0.8 : 0);
        P.disc(cx - 48 + i * 24, 656, 6, i < 4 ? "#C8FCFF" : "#141C64");
    }
}

function globe(cx) {
    P.glow(cx, 200, 170, 170, "#4FE0F8", 0.85);
    P.disc(cx, 200, 74, P.rad(cx, 200, 74, ["#FFFFFF", "#7FE8FF", "#2A70E8", "#3A3CC8", "#9BDCFF"], [0, 0.2, 0.55, 0.88, 1]));
    for (let i = 0; i < 8; i++) P.bolt(cx, 200, cx + Math.sin(i * 0.8 + 0.3) * 70, 200 + Math.cos(i * 0.8 + 0.3) * 70, i + 1, "#9BF4FF", 1.3);
    P.glow(cx, 200, 40, 40, "#FFFFFF", 1);
    P.disc(cx, 200, 74, "#CCE8FBFF", 2.5);
    P.arc(cx, 200, 62, 3.5, 4.4, "#BBFFFFFF", 6);
    P.bolt(166, 170, 206, 186, 4, "#6FE8FF", 2.4);
    P.bolt(46, 150, -10, 104, 6, "#6FE8FF", 1.8);
    P.bolt(42, 246, 0, 330, 9, "#6FE8FF", 1.5);
}

exports["boosters/coil"] = P.picture(380, 720, () => {
    const cx = 100, R = P.dice(3);
    for (const cable of [[[150, 600], [182, 640], [192, 590], [206, 566]], [[140, 540], [178, 500], [176, 340], [206, 296]]]) {
        for (const [color, width] of [["#0A1048", 14], ["#1E8CD8", 8], ["#9BF4FF", 2.5]]) P.line(P.smooth(cable), color, width);
    }
    P.glow(cx, 696, 120, 22, "#05062C", 0.9);
    P.rect(cx - 20, 260, 40, 280, steel(cx - 20, cx + 20));
    const copper = [["#6A2414", "#F0A878", "#C8642C", "#5A1C10"], ["#7A2E18", "#FFC8A0", "#E07C40", "#6A2414"]];
    for (let i = 0; i < 20; i++) P.box(cx - 33, 500 - i * 8.6, 66, 10, 5, P.across(cx - 33, cx + 33, copper[i % 2], [0, 0.25, 0.55, 1]));
    for (const [top, r] of [[318, 62], [294, 50], [272, 38]]) {
        P.box(cx - r, top + 3, r * 2, 16, 8, "#141C64");
        P.box(cx - r, top, r * 2, 15, 7.5, steel(cx - r, cx + r));
    }
    cabinet(cx);
    globe(cx);
    for (let i = 0; i < 14; i++) P.sparkle(10 + R() * 180, 100 + R() * 400, 2 + R() * 5, "#6FE8FF");
}, { left: -100, density: 1.5 });

exports["boosters/stage"] = P.stage(["#C8FCFF", "#20A8F0", "#1E42B8", "#1A1468"], () => {
    P.bolt(0, 60, 90, 190, 4, "#9BF4FF", 2);
    P.bolt(308, 90, 220, 210, 7, "#9BF4FF", 2);
    P.plinth(154, 356, 132, 28, 40, ["#9BC4FF", "#3A50B0", "#141C64"]);
});

exports["boosters/trail"] = P.picture(100, 220, () => {
    P.glow(50, 90, 48, 90, "#FFC24A", 0.8);
    P.poly([32, 10, 68, 10, 58, 220, 42, 220], P.down(0, 220, ["#FFFFFF", "#CCFFDD62", "#00FF8A3C"]));
});

exports["boosters/sale rays"] = P.picture(140, 54, () => {
    P.box(2, 0, 200, 54, 20);
    P.inside(() => P.rays(26, 28, 110, 14, "#FFE0A0", 0.5));
});
