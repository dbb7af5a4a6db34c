const P = require("paint");
const { snowyFir, winter } = require("./parts.js");

exports["xmaslottery/night"] = P.backdrop(() => {
    winter(300, 400);
    snowyFir(300, 640, 560, ["#3FC48A", "#0A5A44"]);
    P.sow(3);
    const balls = [
        [300, 196], [250, 300], [345, 306], [300, 350], [214, 404], [386, 410], [300, 446], [180, 512], [262, 520], [346, 524], [424, 508],
        [150, 610], [240, 618], [330, 622], [420, 614]
    ];
    balls.forEach(([cx, cy], i) => {
        const color = ["#E8283E", "#FFC43A", "#5AA8FF"][i % 3];
        P.glow(cx, cy, 26, 26, color, 0.8);
        P.disc(cx, cy, 12, P.rad(cx - 4, cy - 4, 16, ["#FFFFFF", color, P.darker(color, 1.8)]));
    });
    P.glow(300, 96, 120, 120, "#FFE27A", 1);
    P.kit("2b50", 300, 96, 92);
    P.kit("1f381", 150, 650, 120, { shadow: 5 });
    P.kit("1f9f8", 470, 650, 110, { shadow: 5 });
    P.kit("1f381", 250, 672, 96, { hue: 120, shadow: 5 });
    P.kit("1f381", 376, 676, 84, { hue: 220, shadow: 5 });
    P.headShade("#06281F", 0.7);
}, { wide: true });

exports["xmaslottery/ticket"] = P.picture(600, 290, () => {
    P.shade(300, 270, 280, 18, 0.5);
    P.poly([20, 20, 580, 20, 580, 112, 560, 140, 580, 168, 580, 260, 20, 260, 20, 168, 40, 140, 20, 112], P.down(20, 260, ["#FFFBEA", "#FFE9B0", "#F5C96A"]));
    P.stroke("#C9700A", 3);
    P.box(46, 34, 508, 212, 14, "#D9A23A", 2.5);
    P.kit("1f384", 84, 66, 46);
    P.kit("1f384", 516, 66, 46);
});

// Open, with bundles of notes up to its brim.
exports["xmaslottery/suitcase"] = P.picture(380, 340, () => {
    const leather = ["#D98A4C", "#A85A28", "#6A3010"];
    P.glow(190, 160, 190, 160, "#FFE27A", 0.8);
    P.shade(190, 322, 170, 16, 0.8);
    // the lid, from inside
    P.poly([40, 170, 58, 34, 74, 22, 306, 22, 322, 34, 340, 170], P.down(22, 170, leather), 0);
    P.poly([58, 168, 72, 42, 308, 42, 322, 168], P.down(42, 168, ["#8A1E3C", "#C8344E"]));
    for (const i of P.range(5)) P.line([[92 + i * 49, 46], [84 + i * 53, 166]], P.alpha("#FFFFFF", 0.12), 3);
    const bundle = (cx, cy, turn, size = 1) => P.at(cx, cy, size, turn, () => {
        for (const i of P.range(4)) P.box(-48, 4 - i * 6, 96, 30, 4, i % 2 ? "#E8FFE8" : "#9AD8A0");
        P.box(-48, -20, 96, 32, 4, P.down(-20, 12, ["#A8F0A8", "#4CB86A"]));
        P.box(-43, -16, 86, 24, 3, P.alpha("#0C5A34", 0.45), 2);
        P.disc(0, -4, 9, "#E8FFE8");
        P.star(0, -4, 7, 0.5, 5, "#1C8A4C");
        P.rect(-34, -20, 13, 54, P.down(-20, 34, ["#FFF6C9", "#F0A42C"]));
    });
    for (const [cx, cy, turn] of [
             [104, 120, -8], [190, 108, 3], [276, 120, 9], [88, 156, -3], [160, 150, 5], [232, 150, -4], [292, 156, 4]])
        bundle(cx, cy, turn);
    // the case
    P.box(22, 172, 336, 146, 18, P.down(172, 318, leather));
    P.box(22, 172, 336, 14, 6, P.down(172, 186, P.GOLD));
    P.box(34, 194, 312, 114, 12, P.alpha("#FFE0B0", 0.35), 2);
    for (const left of [70, 278]) {
        P.box(left, 172, 32, 146, 0, P.across(left, left + 32, [leather[2], leather[1], leather[2]]));
        P.box(left - 3, 206, 38, 30, 6, P.down(206, 236, P.GOLD));
        P.disc(left + 16, 221, 5, "#6A3404");
    }
    for (const cx of [34, 346]) for (const cy of [186, 306]) P.disc(cx, cy, 12, P.gold(cy - 12, cy + 12));
    P.outline([[146, 216], [146, 254, 234, 254], [234, 216]], "transparent");
    P.line(P.smooth([[146, 216], [154, 246], [190, 254], [226, 246], [234, 216]]), "#4A1C08", 15);
    P.line(P.smooth([[146, 214], [154, 244], [190, 252], [226, 244], [234, 214]]), P.down(214, 254, leather), 10);
    P.sparkles([[40, 60, 12], [344, 80, 14], [190, 30, 10]]);
});

exports["xmaslottery/sleigh"] = P.picture(380, 240, () => {
    P.kit("1f6f7", 120, 146, 170, { flip: true, shadow: 4 });
    P.kit("1f385", 116, 82, 120, { shadow: 3 });
    P.line([190, 140, 262, 132], "#FFC43A", 4);
    P.kit("1f98c", 306, 118, 140, { flip: true, shadow: 4 });
    P.sparkles([[40, 190, 12], [70, 218, 8], [16, 150, 9]]);
});
