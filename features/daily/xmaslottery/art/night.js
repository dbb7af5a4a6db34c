const P = require("paint");
const { snowyFir, winter } = require("./parts.js");

exports["xmaslottery/night"] = P.backdrop(() => {
    winter(300, 400);
    snowyFir(300, 640, 560, ["#3FC48A", "#0A5A44"]);
    P.sow(3);
    const balls = [[300, 196], [250, 300], [345, 306], [300, 350], [214, 404], [386, 410], [300, 446], [180, 512], [262, 520], [346, 524], [424, 508], [150, 610], [240, 618], [330, 622], [420, 614]];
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

exports["xmaslottery/suitcase"] = P.picture(300, 300, () => {
    P.glow(150, 150, 150, 140, "#FFE27A", 0.7);
    P.kit("1f4bc", 150, 176, 230, { shadow: 6 });
    P.kit("1f4b5", 104, 92, 110, { turn: -18, shadow: 3 });
    P.kit("1f4b5", 190, 84, 110, { turn: 14, shadow: 3 });
    P.kit("1f380", 150, 178, 104);
});

exports["xmaslottery/sleigh"] = P.picture(380, 240, () => {
    P.kit("1f6f7", 120, 146, 170, { flip: true, shadow: 4 });
    P.kit("1f385", 116, 82, 120, { shadow: 3 });
    P.line([190, 140, 262, 132], "#FFC43A", 4);
    P.kit("1f98c", 306, 118, 140, { flip: true, shadow: 4 });
    P.sparkles([[40, 190, 12], [70, 218, 8], [16, 150, 9]]);
});
